#pragma once

#include "base/SceneManagement/SceneReference.h"
#include "engine/objects/Component.h"
#include "engine/tasks/Task.h"

#include <cstdint>
#include <stdexcept>
#include <string>

namespace Ambrell::SceneManagement
{

// The component that stands for its scene.
class ISceneComponent
{
public:
    virtual ~ISceneComponent() = default;
};

// A component that takes part in the coming and going of its scene, which waits for it.
class ISceneComponentLoadable
{
public:
    virtual ~ISceneComponentLoadable() = default;
    virtual Engine::Task<> Load() = 0;
    virtual Engine::Task<> Unload() = 0;
};

enum class LoadMode : std::uint8_t
{
    Single, // in place of all others
    Additive
};

// Loads and unloads scenes, one operation at a time for each. What can't be done throws into the awaiter, and leaves
// the scene as it was.
class Scenes
{
public:
    // Gives the first ISceneComponent of the scene, which has to be a T; none if it has none. Nothing in the scene has
    // been started by then.
    template<class T>
    static Engine::Task<Engine::Ref<T>> Load(SceneReference scene, LoadMode mode = LoadMode::Additive,
                                             bool setActive = true)
    {
        const Engine::Ref<ISceneComponent> found = co_await LoadScene(std::move(scene), mode, setActive);
        if (!found)
            co_return {};
        if (T* root = dynamic_cast<T*>(found.Get()))
            co_return Engine::Ref<T>(root, found.Id());
        throw std::runtime_error("the scene's component is not a " + std::string(Engine::TypeName<T>()));
    }

    // Ends when everything in the scene is gone.
    static Engine::Task<> Unload(SceneReference scene);

private:
    static Engine::Task<Engine::Ref<ISceneComponent>> LoadScene(SceneReference scene, LoadMode mode, bool setActive);
};

} // namespace Ambrell::SceneManagement

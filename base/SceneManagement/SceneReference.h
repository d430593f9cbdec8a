#pragma once

#include "engine/objects/Ref.h"
#include "engine/objects/ValueType.h"

#include <string>

namespace Engine
{

class Scene;

} // namespace Engine

namespace Ambrell
{

// A scene that can be loaded, by its name; data spells it so.
class SceneReference
{
public:
    SceneReference() = default;
    explicit SceneReference(std::string sceneName) : _sceneName(std::move(sceneName)) {}

    const std::string& Name() const { return _sceneName; }
    // Its place in the list of scenes, or -1 if it isn't there.
    int BuildIndex() const;
    // None while it isn't loaded.
    Engine::Ref<Engine::Scene> Scene() const;

    bool operator==(const SceneReference&) const = default;

private:
    std::string _sceneName;
};

} // namespace Ambrell

template<>
struct Engine::ValueTraits<Ambrell::SceneReference>
{
    static void Read(Ambrell::SceneReference& value, const Data& data, Reading& reading);
    static void Write(const Ambrell::SceneReference& value, DataWriter& out);
};

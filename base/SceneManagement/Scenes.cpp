/*
 * Loads and unloads scenes in coroutines and keeps two operations on one scene from overlapping.
 * Both check first and throw before they touch anything; then a Processing object keeps the
 * scene's name in a shared set until the coroutine ends. A loadable component is awaited on the
 * way: its Load once the scene is in, its Unload before the scene goes.
 */
#include "base/SceneManagement/Scenes.h"

#include "engine/objects/Scene.h"
#include "engine/objects/SceneList.h"
#include "engine/tasks/Waits.h"

#include <set>

namespace Ambrell::SceneManagement
{

using namespace std::chrono_literals;

namespace
{

// Marks a scene as being loaded or unloaded, for as long as the operation lasts.
class Processing
{
public:
    // The set holds a name once, so of two marks for one scene the first to go would erase both.
    // Callers therefore ask Has beforehand.
    explicit Processing(std::string scene) : _scene(std::move(scene)) { Scenes().insert(_scene); }
    ~Processing() { Scenes().erase(_scene); }
    Processing(const Processing&) = delete;
    Processing& operator=(const Processing&) = delete;

    static bool Has(const std::string& scene) { return Scenes().contains(scene); }

private:
    static std::set<std::string>& Scenes()
    {
        static std::set<std::string> scenes;
        return scenes;
    }

    std::string _scene;
};

void UnloadAllBut(const Engine::Scene& kept)
{
    const Engine::Scene& persistent = Engine::Scene::Persistent();
    for (const auto& scene : Engine::Scene::Loaded())
        if (scene.get() != &kept && scene.get() != &persistent)
            scene->Unload();
}

} // namespace

Engine::Task<Engine::Ref<ISceneComponent>> Scenes::LoadScene(SceneReference scene, LoadMode mode, bool setActive)
{
    if (Processing::Has(scene.Name()))
        throw std::runtime_error("Scene loading in progress");
    if (scene.Scene())
        throw std::runtime_error("Scene already loaded");
    const Engine::SceneEntry* const entry = Engine::SceneList::Named(scene.Name());
    if (!entry)
        throw std::runtime_error("There is no scene " + scene.Name());

    // No co_await stands between the check of Has and this mark, so no other coroutine of the same
    // thread can slip in. It is erased on an exception too.
    const Processing processing(scene.Name());
    // Nothing of the scene exists before the call that asks for it has returned.
    co_await Engine::Delay(0s);

    Engine::Scene& loaded = Engine::SceneList::Load(*entry);
    const auto component = loaded.Find<ISceneComponent>();
    // The others go only after the new scene is in, so an exception from SceneList::Load leaves
    // them alone.
    if (mode == LoadMode::Single)
        UnloadAllBut(loaded);
    if (setActive)
        loaded.SetActive();
    // A cast of null gives null, so a scene without a component skips the wait.
    if (auto* const loadable = dynamic_cast<ISceneComponentLoadable*>(component.Get())) {
        try {
            co_await loadable->Load();
        } catch (...) {
            // Looked up by name again, since the scene may have gone during the wait and the
            // reference from above would dangle.
            if (const Engine::Ref<Engine::Scene> failed = scene.Scene())
                failed->Unload();
            throw;
        }
    }
    co_return component;
}

Engine::Task<> Scenes::Unload(SceneReference scene)
{
    if (Processing::Has(scene.Name()))
        throw std::runtime_error("Scene already loading...");
    const Engine::Ref<Engine::Scene> loaded = scene.Scene();
    if (!loaded)
        throw std::runtime_error("Scene already unloaded");

    const Processing processing(scene.Name());
    if (const auto loadable = loaded->Find<ISceneComponentLoadable>())
        co_await loadable->Unload();
    // Asked once more, because the scene may have gone while its component was unloading.
    if (loaded)
        loaded->Unload();
    // The mark lives through this wait, so loading the same scene is refused until the old one is
    // really gone.
    co_await Engine::Until([loaded] { return !loaded; });
}

} // namespace Ambrell::SceneManagement

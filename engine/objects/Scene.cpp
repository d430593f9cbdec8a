/*
 * Owns the loaded scenes and keeps a history of the active ones, both in one shared record. Create
 * adds a scene; Unload only hands it to Lifecycle, and Forget is what drops it from the list and
 * so deletes it. Active tidies the history when it is asked, and falls back on the persistent
 * scene, which is made on first use.
 */
#include "engine/objects/Scene.h"

#include "engine/objects/Lifecycle.h"

#include <algorithm>

namespace Engine
{

namespace
{

struct Scenes
{
    std::vector<std::unique_ptr<Scene>> Loaded;
    // Those that were made active, the latest last.
    std::vector<Ref<Scene>> Active;
    Ref<Scene> Persistent;
};

Scenes& TheScenes()
{
    // Never deleted, so the record is still there for code that runs during static destruction.
    static Scenes& scenes = *new Scenes;
    return scenes;
}

std::size_t CountBelow(const SceneObject& object)
{
    std::size_t count = 1;
    for (const SceneObject* child : object.Children())
        count += CountBelow(*child);
    return count;
}

} // namespace

Scene& Scene::Create(std::string name, int index)
{
    return *TheScenes().Loaded.emplace_back(new Scene(std::move(name), index));
}

Ref<Scene> Scene::Named(std::string_view name)
{
    for (const auto& scene : TheScenes().Loaded)
        if (scene->_name == name)
            return *scene;
    return {};
}

std::span<const std::unique_ptr<Scene>> Scene::Loaded() { return TheScenes().Loaded; }

Scene& Scene::Active()
{
    std::vector<Ref<Scene>>& active = TheScenes().Active;
    // Drops gone or unloading scenes from the end. If that empties the history, the remaining
    // scenes with an index of 0 or more refill it, and the one loaded last wins. The persistent
    // scene has index -1 and so isn't among them.
    while (!active.empty() && (!active.back() || active.back()->_isUnloading)) {
        active.pop_back();
        if (!active.empty())
            continue;
        for (const auto& other : TheScenes().Loaded)
            if (other->_index >= 0 && !other->_isUnloading)
                active.emplace_back(*other);
    }
    return active.empty() ? Persistent() : *active.back();
}

void Scene::SetActive()
{
    std::vector<Ref<Scene>>& active = TheScenes().Active;
    // Erasing first keeps one entry per scene: with A, B in the history, activating A gives B, A,
    // so B follows when A goes.
    std::erase(active, Ref<Scene>(*this));
    active.emplace_back(*this);
}

Scene& Scene::Persistent()
{
    Ref<Scene>& persistent = TheScenes().Persistent;
    if (!persistent)
        persistent = Create("Persistent");
    return *persistent;
}

void Scene::TakeChildren(SceneObject& parent)
{
    // Detach erases from the parent's own list, so the loops run over a copy. References let the
    // last loop skip a child that has gone by then.
    std::vector<Ref<SceneObject>> children;
    for (SceneObject* child : parent._children)
        children.emplace_back(child);
    for (const Ref<SceneObject>& child : children) {
        child->Detach();
        child->Attach(nullptr, this);
        child->MarkMoved();
    }
    for (const Ref<SceneObject>& child : children)
        if (child)
            Lifecycle::Refresh(*child);
}

void Scene::Unload() { Lifecycle::Doom(*this); }

void Scene::Forget(Scene& scene)
{
    std::erase_if(TheScenes().Loaded, [&](const auto& loaded) { return loaded.get() == &scene; });
}

void Scene::UnloadAll()
{
    // Fetched before the loop, as this may create the scene and so grow the list.
    Scene& persistent = Persistent();
    for (const auto& scene : TheScenes().Loaded)
        if (scene.get() != &persistent)
            scene->Unload();
    Lifecycle::Bury();
    persistent.Unload();
    Lifecycle::Bury();
    TheScenes().Active.clear();
}

std::size_t Scene::CountObjects()
{
    std::size_t count = 0;
    for (const auto& scene : TheScenes().Loaded)
        for (const SceneObject* root : scene->_roots)
            count += CountBelow(*root);
    return count;
}

void MakePersistent(SceneObject& object) { object.MoveTo(Scene::Persistent()); }

} // namespace Engine

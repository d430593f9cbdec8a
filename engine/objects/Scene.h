#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/tasks/Cancellation.h"

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine
{

// A set of objects that come and go together. All loaded scenes share one space.
class Scene final : public Tracked
{
public:
    // An empty one. The index is its place in the list of scenes that can be loaded, or -1.
    static Scene& Create(std::string name, int index = -1);
    // The loaded scene of that name, or none.
    static Ref<Scene> Named(std::string_view name);
    static std::span<const std::unique_ptr<Scene>> Loaded();

    // Where new objects without a parent go. When it is unloaded, the one that was active before takes its place,
    // else one of the others from the list.
    static Scene& Active();
    void SetActive();

    // Keeps its objects while other scenes come and go.
    static Scene& Persistent();

    // Everything ends, persistent objects last.
    static void UnloadAll();

    // Living objects in all scenes.
    static std::size_t CountObjects();

    const std::string& Name() const { return _name; }
    int Index() const { return _index; }
    std::span<SceneObject* const> Roots() const { return _roots; }

    // Takes over the children of a template. All are here before the first of them hears that it lives.
    void TakeChildren(SceneObject& parent);

    // The coroutines and later calls that its objects have begun end when the wait that they are in is over. What they
    // begin from now on runs.
    void EndTasks() { std::exchange(_tasks, {}).Cancel(); }
    // Cancelled by the next EndTasks.
    CancellationToken TasksToken() const { return _tasks.Token(); }

    // Ends everything in it at the end of this frame, and then the scene itself: references to it are empty from then
    // on.
    void Unload();

    // The first component of a class or interface, roots in order, each with what is below it.
    template<class T>
    Ref<T> Find(Search search = Search::All) const
    {
        for (const SceneObject* root : _roots)
            if (Ref<T> found = root->Find<T>(search))
                return found;
        return {};
    }
    template<class T>
    std::vector<Ref<T>> FindAll(Search search = Search::All) const
    {
        std::vector<Ref<T>> found;
        for (const SceneObject* root : _roots)
            for (const Ref<T>& match : root->FindAll<T>(search))
                found.push_back(match);
        return found;
    }

private:
    friend class Lifecycle;
    friend class SceneObject;

    static void Forget(Scene& scene);

    Scene(std::string name, int index) : _name(std::move(name)), _index(index) {}

    std::string _name;
    int _index;
    bool _isUnloading = false;
    std::vector<SceneObject*> _roots;
    CancellationSource _tasks;
};

// Keeps an object and all below it when scenes are unloaded. It leaves its parent.
void MakePersistent(SceneObject& object);

} // namespace Engine

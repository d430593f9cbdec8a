/*
 * Calls the callbacks of components from creation to destruction, then frees them and their
 * objects. A change of activity goes through Refresh, which marks a whole tree first and then
 * settles its components; Start later calls OnStarted on those queued when they were enabled. An
 * end has two phases over one Ending: TellAll repeats the callbacks until nobody new has heard,
 * and only then does End unlink and delete. Destroy and Doom merely mark things in the ending that
 * Bury carries out, while DestroyNow makes an ending of its own or joins the one whose callbacks
 * run.
 */
#include "engine/objects/Lifecycle.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Steps.h"
#include "engine/tasks/Tasks.h"

#include <span>
#include <utility>
#include <vector>

namespace Engine
{

// What is marked to end, and what has heard of it.
struct Lifecycle::Ending
{
    std::vector<Ref<Scene>> Scenes;
    std::vector<Ref<SceneObject>> Objects;
    std::vector<Ref<Component>> Components;
    // Lent things are left out until everything else has heard.
    bool LeavesLoansOut = true;
    bool HasLeftLoansOut = false;

    // Plain pointers will do: _isEnded lets each in only once, and End deletes them after the last
    // callback.
    std::vector<SceneObject*> HeardObjects;
    std::vector<Component*> HeardComponents;

    // The one whose callbacks run right now.
    static inline Ending* Telling = nullptr;

    void Add(const Ref<SceneObject>& object) { Objects.push_back(object); }
    void Add(const Ref<Component>& component) { Components.push_back(component); }
    bool IsEmpty() const { return Scenes.empty() && Objects.empty() && Components.empty(); }

    void Clear()
    {
        Scenes.clear();
        Objects.clear();
        Components.clear();
        HeardObjects.clear();
        HeardComponents.clear();
        LeavesLoansOut = true;
        HasLeftLoansOut = false;
    }
};

Lifecycle::Ending& Lifecycle::EndOfFrame()
{
    // Made with new and never deleted, so it can still be used while other statics are destroyed
    // at exit.
    static Ending& ending = *new Ending;
    return ending;
}

namespace
{

std::vector<Ref<Component>>& ToStart()
{
    static auto& toStart = *new std::vector<Ref<Component>>;
    return toStart;
}

// Visits may change the list, and end what is in it.
template<class Visit>
void ForEach(std::span<SceneObject* const> objects, Visit&& visit)
{
    // One list serves nested calls like a stack. If the outer call holds entries 0 to 2, a visit
    // that calls ForEach with two objects uses 3 and 4, then cuts the list back to 3. Entries are
    // reached by index because such growth may move them.
    static std::vector<Ref<SceneObject>>& visited = *new std::vector<Ref<SceneObject>>;
    const std::size_t begin = visited.size();
    visited.insert(visited.end(), objects.begin(), objects.end());
    const std::size_t end = visited.size();
    for (std::size_t i = begin; i < end; ++i)
        if (SceneObject* object = visited[i].Get())
            visit(*object);
    visited.resize(begin);
}

} // namespace

// --- Active or not ---

void Lifecycle::Refresh(SceneObject& object)
{
    // A child follows its parent; an object without one is live only in a scene. If nothing
    // changes here, nothing changes below either, as children depend on this value alone.
    const bool isLive = object._isActive && (object._parent ? object._parent->_isLive : object._scene != nullptr);
    if (isLive == object._isLive)
        return;
    // Callbacks may take others of them elsewhere, which hear it all the same.
    static std::vector<Ref<SceneObject>>& changed = *new std::vector<Ref<SceneObject>>;
    const std::size_t begin = changed.size();
    // Every flag in the tree is set before the first callback runs, so callbacks never see it half
    // switched.
    SetLive(object, isLive, changed);
    const std::size_t end = changed.size();
    // The end is fixed, as a nested Refresh puts its own entries after it and removes them again.
    // The component count is read afresh each time, since callbacks may add some.
    for (std::size_t i = begin; i < end; ++i)
        if (const SceneObject* one = changed[i].Get())
            for (std::size_t j = 0; j < one->_components.size(); ++j)
                Settle(*one->_components[j]);
    changed.resize(begin);
}

// Lists parents before their children. A child that is switched off is passed over with all below
// it: it isn't live before or after.
void Lifecycle::SetLive(SceneObject& object, bool isLive, std::vector<Ref<SceneObject>>& changed)
{
    object._isLive = isLive;
    changed.emplace_back(object);
    for (SceneObject* child : object._children)
        if (child->_isActive)
            SetLive(*child, isLive, changed);
}

void Lifecycle::Settle(Component& component)
{
    if (!component._object->_isLive) {
        Tasks::StopRoutines(component.Id());
    } else if (component._object->_isEnded || component._isEnded) {
        return;
    } else if (!component._isCreated) {
        // Set before the callback, so that a Settle from within OnCreated doesn't create it twice.
        component._isCreated = true;
        Steps::Add(component);
        Guard(&component, [&] { component.OnCreated(); });
    }
    // Looks at the switches only after OnCreated: a component that disabled itself there never
    // hears OnEnabled.
    Refresh(component);
}

void Lifecycle::Refresh(Component& component)
{
    const bool isRunning = component._isEnabled && component._isCreated && component._object->_isLive;
    if (isRunning == component._isRunning || component._isEnded)
        return;
    // Stored before the callback, so that one which flips the switch again comes through here with
    // the right state to compare with.
    component._isRunning = isRunning;
    if (!isRunning) {
        Guard(&component, [&] { component.OnDisabled(); });
        return;
    }
    // May be queued twice, if it is disabled and enabled again before Start; the second entry is
    // skipped there because _isStarted is set by then.
    if (!component._isStarted)
        ToStart().emplace_back(component);
    Guard(&component, [&] { component.OnEnabled(); });
}

void Lifecycle::Start()
{
    std::vector<Ref<Component>>& toStart = ToStart();
    // The size is read each time round, so what OnStarted enables is started in this same pass.
    for (std::size_t i = 0; i < toStart.size(); ++i) {
        Component* component = toStart[i].Get();
        // One that rests by now waits for its next turn, when it asks again.
        if (!component || !component->_isRunning || component->_isStarted)
            continue;
        component->_isStarted = true;
        Guard(component, [&] { component->OnStarted(); });
    }
    toStart.clear();
}

// --- Components come ---

Component& Lifecycle::Attach(SceneObject& object, const ComponentType& type)
{
    Component& component = *type._make();
    component._object = &object;
    component._type = &type;
    object._components.push_back(&component);
    return component;
}

Component& Lifecycle::Add(SceneObject& object, const ComponentType& type)
{
    Component& component = Attach(object, type);
    // On an object that isn't live this calls nothing back: OnCreated waits until the object
    // becomes live.
    Settle(component);
    return component;
}

// It has no object yet while it is being made.
Scene* Component::OwnScene() const { return _object ? _object->OwnScene() : nullptr; }

void Component::SetEnabled(bool isEnabled)
{
    _isEnabled = isEnabled;
    Lifecycle::Refresh(*this);
}

// --- Everything ends ---

void Lifecycle::SetOnLoan(SceneObject& object, bool isOnLoan) { object._isOnLoan = isOnLoan; }

void Lifecycle::Tell(Component& component, Ending& ending)
{
    if (component._isEnded)
        return;
    // Set first, so a callback that destroys this component again, or a later round, finds nothing
    // left to tell.
    component._isEnded = true;
    Tasks::OwnerEnded(component.Id());
    if (std::exchange(component._isRunning, false))
        Guard(&component, [&] { component.OnDisabled(); });
    // One whose object was never live hears neither callback, but still goes on the list below,
    // from which End deletes.
    if (component._isCreated)
        Guard(&component, [&] { component.OnDestroyed(); });
    ending.HeardComponents.push_back(&component);
}

void Lifecycle::Tell(SceneObject& object, Ending& ending)
{
    // Leaves before the walk downwards, so all that hangs below a lent object waits with it.
    if (object._isOnLoan && ending.LeavesLoansOut) {
        ending.HasLeftLoansOut = true;
        return;
    }
    // Only the mark and the entry happen once. The walk below is repeated every round, to find
    // what callbacks have attached to an object that had already heard.
    if (!object._isEnded) {
        object._isEnded = true;
        Tasks::OwnerEnded(object.Id());
        ending.HeardObjects.push_back(&object);
    }
    for (std::size_t i = 0; i < object._components.size(); ++i)
        Tell(*object._components[i], ending);
    ForEach(object._children, [&](SceneObject& child) {
        // One that heard earlier may have taken it elsewhere.
        if (!child._isEnded && child._parent == &object)
            Tell(child, ending);
    });
}

// Callbacks may mark more, and put things under what has heard already: goes round until nobody new has heard.
void Lifecycle::TellAll(Ending& ending)
{
    // The count only grows, so an equal one means a round without news. If a callback of round 1
    // adds a component to an ended object, round 2 tells it and round 3 finds nothing new.
    const auto heard = [&] { return ending.HeardObjects.size() + ending.HeardComponents.size(); };
    std::size_t before;
    do {
        before = heard();
        // By index, because a callback may mark more and make the lists grow while they are
        // walked.
        for (std::size_t i = 0; i < ending.Scenes.size(); ++i)
            ForEach(ending.Scenes[i]->_roots, [&, scene = ending.Scenes[i].Get()](SceneObject& root) {
                if (root._scene == scene)
                    Tell(root, ending);
            });
        for (std::size_t i = 0; i < ending.Components.size(); ++i)
            if (Component* component = ending.Components[i].Get())
                Tell(*component, ending);
        for (std::size_t i = 0; i < ending.Objects.size(); ++i)
            if (SceneObject* object = ending.Objects[i].Get())
                Tell(*object, ending);
        for (std::size_t i = 0; i < ending.HeardObjects.size(); ++i)
            Tell(*ending.HeardObjects[i], ending);
    } while (before != heard());
}

void Lifecycle::End(Ending& ending)
{
    // While this is set, DestroyNow adds to this ending instead of freeing things under the
    // callbacks. The outer one is put back afterwards, since endings can be nested.
    Ending* const outer = std::exchange(Ending::Telling, &ending);
    TellAll(ending);
    // What was lent and has not been given back by now ends as well.
    ending.LeavesLoansOut = false;
    if (ending.HasLeftLoansOut)
        TellAll(ending);
    Ending::Telling = outer;

    // Callbacks may have started new ones.
    for (const Component* component : ending.HeardComponents)
        Tasks::OwnerEnded(component->Id());
    for (Component* component : ending.HeardComponents) {
        // Only an object that lives on needs its list corrected. This reads the object, so
        // components must go before the objects are deleted.
        if (!component->_object->_isEnded)
            std::erase(component->_object->_components, component);
        delete component;
    }
    // Detaches just the tops of what ends: further down, the parent ends too. It is a loop of its
    // own because it reads parents, which the next loop deletes.
    for (SceneObject* object : ending.HeardObjects)
        if (!object->_parent || !object->_parent->_isEnded)
            object->Detach();
    for (SceneObject* object : ending.HeardObjects)
        delete object;
    for (const Ref<Scene>& scene : ending.Scenes)
        Scene::Forget(*scene);
    // The ending of the frame is used again, so loans must be left out anew next time.
    ending.Clear();
}

void Lifecycle::Bury()
{
    if (!EndOfFrame().IsEmpty())
        End(EndOfFrame());
}

void Lifecycle::Doom(Scene& scene)
{
    // Marks a scene only the first time, so that it isn't forgotten twice.
    if (!std::exchange(scene._isUnloading, true))
        EndOfFrame().Scenes.emplace_back(scene);
}

void Destroy(Ref<SceneObject> object)
{
    // Marking the same object twice does no harm: its second turn finds _isEnded set.
    if (object)
        Lifecycle::EndOfFrame().Add(object);
}

void Destroy(Ref<Component> component)
{
    if (component)
        Lifecycle::EndOfFrame().Add(component);
}

// What a callback destroys at once while others hear of their end joins them: they may still look at it.
template<class T>
void Lifecycle::EndNow(const Ref<T>& thing, const SceneObject& object)
{
    if (thing->_isEnded)
        return;
    // A template doesn't join the others but ends right here, even in the midst of their
    // callbacks.
    if (Ending::Telling && !object.IsTemplate())
        return Ending::Telling->Add(thing);
    // Runs both phases before it returns, so the thing is already freed when DestroyNow comes
    // back.
    Ending ending;
    ending.Add(thing);
    End(ending);
}

void DestroyNow(Ref<SceneObject> object)
{
    if (object)
        Lifecycle::EndNow(object, *object);
}

void DestroyNow(Ref<Component> component)
{
    if (component)
        Lifecycle::EndNow(component, component->Object());
}

} // namespace Engine

#pragma once

#include <vector>

namespace Engine
{

class Component;
class ComponentType;
class Scene;
class SceneObject;
template<class T>
class Ref;

// Tells components that they are created, switched on and off, and destroyed, in the order that the game relies on.
class Lifecycle
{
public:
    // After a change of an object's parent or its own switch: whatever below it begins or stops to be active hears it,
    // parents first.
    static void Refresh(SceneObject& object);
    static void Refresh(Component& component);

    static Component& Add(SceneObject& object, const ComponentType& type);
    // The same without telling it anything yet.
    static Component& Attach(SceneObject& object, const ComponentType& type);

    // The scene and everything in it ends with this frame.
    static void Doom(Scene& scene);

    // Tells each component that has not been started yet, once.
    static void Start();
    // Ends all that is marked to end: first every callback runs, while everything is whole and readable, then it is
    // freed.
    static void Bury();

    // A thing lent by a pool: it hears of its end after everything else, so that its borrower can give it back first.
    static void SetOnLoan(SceneObject& object, bool isOnLoan);

private:
    static void SetLive(SceneObject& object, bool isLive, std::vector<Ref<SceneObject>>& changed);
    static void Settle(Component& component);

    struct Ending;
    static Ending& EndOfFrame();
    static void Tell(SceneObject& object, Ending& ending);
    static void Tell(Component& component, Ending& ending);
    static void TellAll(Ending& ending);
    static void End(Ending& ending);
    template<class T>
    static void EndNow(const Ref<T>& thing, const SceneObject& object);

    friend void Destroy(Ref<SceneObject>);
    friend void Destroy(Ref<Component>);
    friend void DestroyNow(Ref<SceneObject>);
    friend void DestroyNow(Ref<Component>);
};

} // namespace Engine

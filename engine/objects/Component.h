#pragma once

#include "engine/objects/Ref.h"

#include <cstdint>

namespace Engine
{

class Collider;
class ComponentType;
class SceneObject;
template<class T>
class Fields;

// A piece of behaviour or appearance on a scene object. Override the callbacks that you need; those that a class
// leaves alone cost nothing.
class Component : public Tracked
{
public:
    SceneObject& Object() const { return *_object; }
    const ComponentType& Type() const { return *_type; }
    Scene* OwnScene() const override;

    // The component's own switch, apart from its object's.
    bool IsEnabled() const { return _isEnabled; }
    void SetEnabled(bool isEnabled);
    // Switched on, on an object that is active in its hierarchy.
    bool IsRunning() const { return _isRunning; }

    // Hidden by the Describe of a class that has fields of its own to describe; public there too.
    static void Describe(Fields<Component>&) {}

protected:
    Component() = default;

    // Inside the copy, the load or the adding that makes the component, its described fields set; on an inactive
    // object at its first activation.
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    // Once, before the first step of any kind.
    virtual void OnStarted() {}
    virtual void OnDisabled() {}
    // Everything that ends in the same frame is still whole and readable.
    virtual void OnDestroyed() {}
    // On a copy, after its described fields are set: takes over what the source looks like right now.
    virtual void OnCopied(const Component&) {}

    // One finger on a collider of this object. After a press, held comes every frame until the lift, and released
    // wherever that happens; clicked follows when it was over the same collider.
    virtual void OnPointerPressed() {}
    virtual void OnPointerHeld() {}
    virtual void OnPointerReleased() {}
    virtual void OnPointerClicked() {}

    // Two colliders began to overlap or parted: the own one, and the other.
    virtual void OnTriggerEnter(Collider&, Collider&) {}
    virtual void OnTriggerExit(Collider&, Collider&) {}
    virtual void OnContactEnter(Collider&, Collider&) {}
    virtual void OnContactExit(Collider&, Collider&) {}

private:
    // Steps, while the component runs: once a frame, the fixed one every 1/60 s of game time. Private here, since the
    // engine leaves out the classes that have none: an override never calls this one.
    virtual void OnFixedUpdate();
    virtual void OnUpdate();
    virtual void OnLateUpdate();

    friend class Copier;
    friend class Lifecycle;
    friend class Pointer;
    friend class Contacts;
    friend class Steps;

    SceneObject* _object = nullptr;
    const ComponentType* _type = nullptr;
    bool _isEnabled = true;
    bool _isRunning = false;
    bool _isCreated = false;
    bool _isStarted = false;
    bool _isEnded = false;
};

} // namespace Engine

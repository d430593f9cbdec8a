#pragma once

#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/SuitcasePacking/Entity.h"
#include "minigames/SuitcasePacking/Grid.h"
#include "minigames/SuitcasePacking/things/IDropContainer.h"
#include "minigames/SuitcasePacking/things/ThingView.h"
#include "ui/input/Controls.h"

namespace Tarmora::SuitcasePacking
{

// Something to be packed. It lies on the table under physics, follows the finger, and flies into the cells over which
// it is let go.
class Thing : public Entity, public Ambrell::UI::IHoldable
{
public:
    // Any thing that may be dragged was touched. Emptied when any thing is destroyed.
    static inline Engine::Event<Thing&> Pressed;
    // It was let go, and no layer took it.
    Engine::Event<Thing&> Released;
    // Another thing has pushed it out of the suitcase.
    Engine::Event<Thing&> Kicked;

    // The root is where it returns to from the suitcase.
    virtual void Init(Engine::SceneObject& root);
    // It takes no touch before this.
    void StartGame() { _isStartGame = true; }
    void SetInteract(bool value) { _isInteract = value; }
    bool CanBeDragged() const { return _isStartGame && _isInteract; }

    GridSize Size() const { return _size; }
    // Whether it leaves that cell of the suitcase free.
    bool IsMask(GridPlace place) const;
    // From where the cells would put it to where it belongs.
    Engine::Vector3 Offset() const { return _offset; }
    // The box around it in the world, and half its size.
    const Engine::Bounds& Bounds() const { return _collider->WorldBounds(); }
    Engine::Vector3 Extents() const { return Bounds().Size() * 0.5f; }

    // The flight into its place in the suitcase, with a puff and a squash.
    void MoveTo(const Engine::Vector3& target);
    void OnRemoved();
    void TeleportToTable() { Kicked(*this); }
    void EnablePhysics();
    void SetFriction(float friction) { _collider->SetFriction(friction); }
    bool IsMoving() const;
    // It follows the finger.
    bool IsDragged() const { return _animationFinished; }
    // Stops it, and turns it as its template is turned.
    void ResetPose();
    // It shrinks away, and is switched off.
    Engine::Tween ScaleThing();

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint& point) override;
    void OnRelease(const Ambrell::UI::InputPoint& point) override;

    static void Describe(Engine::Fields<Thing>& fields);

private:
    void OnFixedUpdate() override;
    void OnDestroyed() override { Pressed.Clear(); }

    void PlayDragStartAnimation();
    bool OfferToContainers();

    GridSize _size;
    Engine::Ref<Engine::Collider> _collider;
    Engine::Ref<Engine::Body> _rigidbody;
    Engine::Ref<ThingView> View;
    Engine::Vector3 _offset{0, 0, 0};
    // How it is turned in the hand and in the suitcase.
    Engine::Vector3 _rotation{0, 0, 0};
    // Its holes, as places of the suitcase: so only a thing as large as a whole layer can have any.
    std::vector<GridPlace> _masks;

    Engine::Ref<Engine::SceneObject> _root;
    // The layer that was last asked to take it.
    Engine::Ref<IDropContainer<Thing>> _container;
    Engine::Vector3 _startRotation{0, 0, 0}, _startScale{1, 1, 1};
    Engine::Vector3 _dragOffset{0, 0, 0};
    Engine::Tween _flight;
    bool _isInteract = true;
    bool _isStartGame = false;
    bool _animationFinished = false;
};

} // namespace Tarmora::SuitcasePacking

#pragma once

#include "engine/objects/Static.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "minigames/WeightSuitcases/ThingType.h"
#include "ui/elements/Element.h"

namespace Tarmora::WeightSuitcases
{

class Suitcase;

// Something in a suitcase. The finger lifts it, and it drops back or is thrown. It only tells what happens to it: the
// suitcase keeps count of the weights.
class Thing final : public Ambrell::UI::Element
{
public:
    // Whether a quick tap throws a thing.
    static inline bool& UseButtonBehaviour = Engine::Static(false);

    // A moment after the press, which may be after a quick throw. With a point above it, and where a throw lands.
    Engine::Event<Thing&, Engine::Vector3, Engine::Vector3> Taken;
    // True when the finger comes, false when it goes.
    Engine::Event<bool> ShownMoveCollider;
    // It lies in its place again.
    Engine::Event<Thing&> Returned;
    // The player has thrown it. It waits for MoveToTrash or GiveAway.
    Engine::Event<Thing&> ItemThrown;
    // In this order, as its flight to the bin begins.
    Engine::Event<WeightSuitcases::ThingType> CharacterGotAngry;
    Engine::Event<Thing&> ThrownThing;

    // Without it the thing doesn't follow the finger, and every release throws it.
    bool CanDrag = true;

    WeightSuitcases::ThingType ThingType() const { return _thingType; }
    float Weight() const { return GetWeight(_thingType); }
    // False from a throw to the end of a restore.
    bool IsInSuitcase() const { return _isInSuitcase; }
    const Engine::Vector3& Size3D() const { return _size3D; }
    Engine::Collider& ThingCollider() const { return *_collider3D; }

    // It heeds the finger from Run until Settle.
    void Run();
    // Ends when the thing has arrived wherever it is going.
    Engine::Task<> Settle();
    void SetStateCollider(bool isEnabled) { _collider3D->SetEnabled(isEnabled); }

    Engine::Tween MoveToTrash();
    // Rises out of the suitcase, for the briber.
    Engine::Tween GiveAway();
    // From the bin back to its place. For a thing that is on that way already, this is the running task.
    Engine::Task<> RestoreThing(Suitcase& suitcase, float delay, bool isEnableCollider);

    void SetLayer(int layer);
    void ResetLayer() { SetLayer(_initLayer); }

    static void Describe(Engine::Fields<Thing>& fields);

private:
    void OnCreated() override;
    void OnPointerPressed() override;
    void OnPointerHeld() override;
    void OnPointerReleased() override;

    bool IsInReach() const { return _isRun && !_isRemoved && _wayBack.IsFinished() && _collider3D->IsEnabled(); }
    bool IsReleaseAThrow() const;
    Engine::Task<> ReturnInStartPosition();
    Engine::Task<> JumpBack(Engine::Ref<Suitcase> suitcase, float delay, bool isEnableCollider);
    Engine::Tween PlayDropAnimation();
    void DropIntoTrash();
    // Only in the bin does it fall and meet others.
    void SetLoose(bool isLoose);

    WeightSuitcases::ThingType _thingType{};

    Engine::Ref<Engine::Body> _rigidbody;
    Engine::Ref<Engine::Collider> _collider3D;
    Engine::Ref<Engine::Camera> _camera;
    // Its place in the suitcase.
    Engine::Vector3 _startPosition{0}, _startRotation{0}, _startScale{1};
    Engine::Vector3 _size3D{0};
    int _initLayer = 0;

    Engine::Tween _moveSequence;
    // A return or a restore.
    Engine::Task<> _wayBack;
    // How far it moved in the last frame of a drag.
    Engine::Vector3 _deltaMove{0};
    double _pressedTime = 0;
    std::int64_t _pressedFrame = 0;
    bool _isRun = false;
    // By a press that found it in reach.
    bool _isHeld = false;
    bool _isInSuitcase = true;
    bool _isRemoved = false;
};

} // namespace Tarmora::WeightSuitcases

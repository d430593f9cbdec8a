#pragma once

#include "base/GameKinds.h"
#include "base/ObjectPool/Pooled.h"
#include "core/kit/Drag3D.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"
#include "minigames/BaggageSorting/Direction.h"

#include <vector>

namespace Tarmora::BaggageSorting
{

// A piece of luggage: it rides the belt, follows the finger sideways, and jumps into a passenger's hand. It stands on a
// holder, which is what moves, so that it is squashed about its foot.
class Product final : public Drag3D, public Ambrell::ObjectPool::IReleasable
{
public:
    // It has come out of the curtain.
    Engine::Event<Product&> Out;
    // It has reached the belt's end.
    Engine::Event<Product&> Fell;
    // The start and the end of a drag. They hide the base's events: IsDragging is already false when Released is
    // raised.
    Engine::Event<> Down, Released;
    // In every frame of a drag.
    Engine::Event<Direction> Moved;

    // Call it once the item stands on its holder. The item stays locked and still, and destroys the holder when it goes
    // back to its pool.
    void Init(float conveyorSpeed, float speed, const Engine::Vector3& target, const Engine::Bounds& bounds,
              bool isFilm);

    // Does nothing once it has arrived or is handed over.
    void Run();
    void Stop();
    void Unlock() { _isLocked = false; }

    // The drag counts: it can't be picked up again.
    void Swipe();
    // Slides back to where the drag began.
    Engine::Task<> CancelSwipe();
    // Both end with the item hanging on that hand.
    Engine::Task<> GiveAway(Engine::Ref<Engine::SceneObject> hand);
    Engine::Task<> ThrowOver(Engine::Ref<Engine::SceneObject> hand);

    bool BelongsTo(CharacterType passenger) const;
    Engine::Vector3 Size3D() const { return Collider().WorldBounds().Size(); }
    // What the curtain's strips slide over.
    Engine::Ref<Engine::CapsuleCollider> ColliderForCloth() const { return Object().Get<Engine::CapsuleCollider>(); }
    Direction CurrentSwipeDirection() const { return _currentSwipeDirection; }
    bool CanSwipe() const { return _canSwipe; }
    bool Locked() const { return _isLocked; }
    bool Arrived() const { return _hasArrived; }
    bool IsSlidingBack() const { return static_cast<bool>(_cancelMoveTween); }

    void OnReleased() override;

    static void Describe(Engine::Fields<Product>& fields);

private:
    static constexpr float GiveTime = 0.5f, ThrowOverTime = 0.5f, TimeSlowDown = 0.2f;
    // A shorter drag has no side.
    static constexpr float LeastSwipe = 0.025f;

    void OnUpdate() override;
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& own, Engine::Collider& other) override;
    Engine::Vector3 Move(const Engine::Vector3& mousePosition) override;
    void BeginDrag() override;
    void EndDrag() override;

    // The box that takes presses and meets the zones.
    Engine::Collider& Collider() const;
    bool IsInZone(const Engine::Collider& own, const Engine::Collider& other, std::string_view tag) const;
    void EnablePhysics(bool enable);
    void FollowFinger();
    Engine::Task<> GiveAwayAnimation(Engine::Ref<Engine::SceneObject> hand, float time);

    // Its owners.
    std::vector<CharacterType> characterType;
    // The film; may be missing.
    Engine::Ref<Engine::SceneObject> _wrapperGo;
    // The way from the hand that holds it to its foot, along the world's axes.
    float _offsetY = 0, _offsetZ = 0;

    Engine::Ref<Engine::SceneObject> _container;
    Engine::Quaternion _initRotation{1, 0, 0, 0};
    Engine::Vector3 _targetPosition{0}, _beginDragPosition{0};
    Engine::Bounds _screenBounds;
    float _speed = 0;
    // Rises from 0 to 1 as it gets going.
    float _speedChanger = 1;
    Engine::Tween _speedTween, _cancelMoveTween;
    Direction _currentSwipeDirection = Direction::None;
    bool _isRun = false, _isGive = false, _hasArrived = false, _canSwipe = false, _isLocked = true;
};

} // namespace Tarmora::BaggageSorting

/*
 * Moves one item from the belt through the drag into a hand, and back to its pool. The holder is
 * moved by OnUpdate, along the belt or after the finger, or by a tween while it slides back or
 * jumps; the flags keep these apart. A drag needs both _isLocked off, which the controller sees
 * to, and _canSwipe on, which comes with leaving the Respawn zone. Init must come first, as it
 * takes over the holder that the other steps move and OnReleased destroys.
 */
#include "minigames/BaggageSorting/Product.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Body.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"

#include <algorithm>

namespace Tarmora::BaggageSorting
{

using namespace Engine;

void Product::Describe(Fields<Product>& fields)
{
    fields.Add<&Product::characterType, &Product::_wrapperGo, &Product::_offsetY, &Product::_offsetZ>();
}

bool Product::BelongsTo(CharacterType passenger) const
{
    return std::ranges::find(characterType, passenger) != characterType.end();
}

Engine::Collider& Product::Collider() const { return *Object().Get<BoxCollider>(); }

void Product::EnablePhysics(bool enable) { Object().Get<Body>()->SetKinematic(!enable); }

void Product::Init(float conveyorSpeed, float speed, const Vector3& target, const Engine::Bounds& bounds, bool isFilm)
{
    _container = Parent();
    _screenBounds = bounds;
    _speed = conveyorSpeed * speed;
    // The holder keeps its own height, whatever that of the target.
    _targetPosition = {target.x, _container->Position().y, target.z};
    _initRotation = Object().Rotation();
    Collider().SetEnabled(false);
    ColliderForCloth()->SetEnabled(false);
    EnablePhysics(false);
    if (_wrapperGo)
        _wrapperGo->SetActive(isFilm);
}

void Product::OnReleased()
{
    _isRun = _isGive = _hasArrived = _canSwipe = false;
    _isLocked = true;
    _currentSwipeDirection = Direction::None;
    SetDragging(false);
    // It moves the holder, so the pool hasn't ended it.
    _cancelMoveTween.Kill();
    // Otherwise the item's next round would still call the listeners of this one.
    Out.Clear();
    Fell.Clear();
    Down.Clear();
    Released.Clear();
    Moved.Clear();

    EnablePhysics(false);
    // The size of an item is read off its box before Init turns that off, so it goes back to the
    // pool switched on.
    Collider().SetEnabled(true);
    ColliderForCloth()->SetEnabled(true);
    if (_wrapperGo)
        _wrapperGo->SetActive(true);
    // The item has to leave the holder before that is destroyed, or it would go with it.
    Object().RemoveParent().SetLocalScale(1).SetRotation(_initRotation);
    Destroy(std::exchange(_container, {}));
}

// --- On the belt ---

void Product::Run()
{
    // A call on an item already under way changes nothing, so its speed doesn't start from 0
    // again.
    if (_isRun || _hasArrived || _isGive)
        return;
    Collider().SetEnabled(true);
    ColliderForCloth()->SetEnabled(true);
    EnablePhysics(true);
    _speedChanger = 0;
    _speedTween = TweenValue(*this, &Product::_speedChanger, 1, TimeSlowDown);
    _isRun = true;
}

void Product::Stop()
{
    // The colliders stay on, so that a halted item can still be picked up.
    EnablePhysics(false);
    _speedTween.Kill();
    _isRun = false;
}

void Product::OnUpdate()
{
    if (_isGive || BaseGameMode::Pause)
        return;
    if (IsDragging()) {
        FollowFinger();
    } else if (_isRun) {
        // At a speed of 3, halfway through getting going, a frame of 0.02 s makes 3 * 0.5 * 0.02 =
        // 0.03.
        const float way = _speed * _speedChanger * static_cast<float>(Clock::FrameTime());
        _container->SetPosition(MoveTowards(_container->Position(), _targetPosition, way));
    }
}

bool Product::IsInZone(const Engine::Collider& own, const Engine::Collider& other, std::string_view tag) const
{
    // The item carries a box and a capsule, but only its box counts here; the capsules of other
    // items are passed over.
    return &own == &Collider() && other.Shape() != ColliderShape::Capsule && other.Object().Tag() == tag;
}

void Product::OnTriggerExit(Engine::Collider& own, Engine::Collider& other)
{
    if (!IsInZone(own, other, "Respawn"))
        return;
    ColliderForCloth()->SetEnabled(false);
    _canSwipe = true;
    Out(*this);
}

void Product::OnTriggerEnter(Engine::Collider& own, Engine::Collider& other)
{
    if (!IsInZone(own, other, "Finish"))
        return;
    // Set before Fell is raised, so that its listeners already find the item arrived. It can still
    // be dragged from here.
    _hasArrived = true;
    Stop();
    Fell(*this);
}

// --- Under the finger ---

void Product::BeginDrag()
{
    if (_isLocked || !_canSwipe || IsSlidingBack())
        return;
    Stop();
    SetDragging(true);
    _currentSwipeDirection = Direction::None;
    _beginDragPosition = _container->Position();
    const Vector3 onScreen = Camera()->ToScreen(_beginDragPosition);
    ZPosition = onScreen.z;
    // The gap on screen between holder and finger: a holder at x 300 and a finger at 320 give -20.
    Offset = onScreen - Vector3(Pointer::Position(), 0);
    Down();
}

Vector3 Product::Move(const Vector3& mousePosition)
{
    const Vector3 wanted = Drag3D::Move(mousePosition);
    // The depth is kept, so a drag can't shift the item along the belt.
    return {std::clamp(wanted.x, _screenBounds.Min.x, _screenBounds.Max.x),
            std::clamp(wanted.y, _screenBounds.Min.y, _screenBounds.Max.y), _container->Position().z};
}

void Product::FollowFinger()
{
    _container->SetPosition(Move({Pointer::Position(), ZPosition}));
    // Measured from where the drag began, not from the last frame: 0.02 has no side, -0.03 is
    // Left, and going back to the start takes the side away again.
    const float aside = _container->Position().x - _beginDragPosition.x;
    if (std::abs(aside) < LeastSwipe)
        _currentSwipeDirection = Direction::None;
    else
        _currentSwipeDirection = aside > 0 ? Direction::Right : Direction::Left;
    Moved(_currentSwipeDirection);
}

void Product::EndDrag()
{
    // Without a drag there is nothing to release, as when BeginDrag turned the press down.
    if (!IsDragging())
        return;
    SetDragging(false);
    Released();
}

void Product::Swipe()
{
    Stop();
    _canSwipe = false;
    _isLocked = true;
}

Task<> Product::CancelSwipe()
{
    // A slide already under way is waited for, not started anew.
    if (!IsSlidingBack())
        _cancelMoveTween = MoveTo(_container, _beginDragPosition, 0.25f).Ease(Ease::OutQuart);
    co_await _cancelMoveTween;
    _canSwipe = true;
    _isLocked = false;
}

// --- Into a hand ---

Task<> Product::GiveAway(Ref<SceneObject> hand) { return GiveAwayAnimation(hand, GiveTime); }

Task<> Product::ThrowOver(Ref<SceneObject> hand) { return GiveAwayAnimation(hand, ThrowOverTime); }

Task<> Product::GiveAwayAnimation(Ref<SceneObject> hand, float time)
{
    // On a throw this takes the item off the first hand.
    _container->RemoveParent();
    Collider().SetEnabled(false);
    // Keeps OnUpdate and Run away from the holder, which the tween moves from now on.
    _isGive = true;

    // It crouches, stretches in the air, lands flat and wobbles.
    const Vector3 target = hand->Position() + Vector3(0, _offsetY, _offsetZ);
    const Vector3 flat(1.1f, 0.9f, 1);
    // The appended shares add up to 1, so the whole takes exactly the given time. The jump begins
    // after the crouch and ends at 0.12 + 0.49 = 0.61, just when the landing squash starts: with
    // 0.5 s it is in the air from 0.06 to 0.305 s. It aims at where the hand was at the start and
    // doesn't follow it.
    const Tween jump = Sequence()
                           .Append(ScaleTo(_container, flat, 0.12f * time))
                           .Join(RotateLocal(_container, {0, 0, 5}, 0.12f * time))
                           .Append(ScaleTo(_container, {0.9f, 1.15f, 1}, 0.29f * time))
                           .Join(RotateLocal(_container, Vector3(0), 0.29f * time))
                           .Append(ScaleTo(_container, 1, 0.2f * time))
                           .Append(ScaleTo(_container, flat, 0.09f * time))
                           .Append(ScaleTo(_container, {1, 1.1f, 1}, 0.2f * time))
                           .Append(ScaleTo(_container, 1, 0.1f * time))
                           .Insert(0.12f * time, JumpTo(_container, target, 0.5f, 1, 0.49f * time).Ease(Ease::Linear));
    co_await jump;
    _container->PutUnder(hand);
}

} // namespace Tarmora::BaggageSorting

/*
 * Moves the claw. ShowHand pops it in, Tutorial bobs it, and the first Move after that ends the
 * bobbing and gives control to the finger. Press and Move share _startDragPositionY, so Press has
 * to come first in a drag.
 */
#include "minigames/DutyFree/Hand.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

constexpr float TutorialMinY = 0.6f;
constexpr float TutorialMaxY = 1.3f;
constexpr float TutorialDuration = 0.75f;
// How much farther than the finger's point on the drag surface the claw wants to go.
constexpr float SpeedY = 8;
// The share of that way which it covers in a second.
constexpr float Speed = 30;
constexpr float MaxDistance = 50;

float DragHeight()
{
    const std::optional<RayHit> hit = Physics::Raycast(Camera::Main()->RayThrough(Pointer::Position()), MaxDistance);
    return hit ? hit->Point.y : 0;
}

} // namespace

void Hand::Init(float speed)
{
    _speedX = speed;
    _collider = Object().Get<BoxCollider>();
}

Tween Hand::ShowHand()
{
    // Off until the first Move, which also takes this as the sign that the bobbing must be ended.
    _collider->SetEnabled(false);
    _showSequence = Sequence()
                        .Append(ScaleTo(Object(), {1.1f, 0.9f, 1.1f}, 0.15f).Ease(Ease::OutSine))
                        .Append(ScaleTo(Object(), {0.95f, 1.05f, 0.95f}, 0.15f).Ease(Ease::InOutSine))
                        .Append(ScaleTo(Object(), 1, 0.2f).Ease(Ease::InOutSine))
                        .OnCompleted(*this, [this] { _isReady = true; });
    return _showSequence;
}

void Hand::Tutorial()
{
    _showSequence = Sequence()
                        .Append(MoveY(Object(), TutorialMinY, TutorialDuration).Ease(Ease::InOutQuad))
                        .Append(MoveY(Object(), TutorialMaxY, TutorialDuration).Ease(Ease::InOutQuad))
                        .Loops(Endless);
}

void Hand::Press() { _startDragPositionY = DragHeight(); }

void Hand::Move()
{
    if (!_isReady)
        return;
    if (!_collider->IsEnabled()) {
        _showSequence.Kill();
        _collider->SetEnabled(true);
    }
    const float height = DragHeight();
    // Takes the way since the last frame and stores the new height in one go.
    const float drag = height - std::exchange(_startDragPositionY, height);
    const auto time = static_cast<float>(Clock::FrameTime());
    const Vector3 place = Object().Position();
    const Vector3 target(place.x + time * _speedX, std::clamp(place.y + drag * SpeedY, MinY, MaxY), place.z);
    // At 60 frames a second the share is 30 / 60 = 0.5. A drag of 0.02 from height 1 aims at 1.16,
    // and the claw rises to 1.08. The cap of 1 keeps long frames from overshooting.
    Object().SetPosition(place + (target - place) * std::min(time * Speed, 1.0f));
    if (_targetPositionX <= Object().Position().x)
        CreatedNextPlatform();
}

void Hand::UpdateCollider() { _collider->SetSize(_collider->Size() * Vector3(1, 100, 1)); }

// The speed climbs evenly over five seconds.
void Hand::IncreaseSpeed(float targetSpeed) { TweenValue(*this, &Hand::_speedX, targetSpeed, 5).Ease(Ease::Linear); }

} // namespace Tarmora::DutyFree

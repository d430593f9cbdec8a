/*
 * Turns a held finger into spraying time. Each working frame aims, moves the bottle to the hit
 * point, tilts it for the layer there and adds the frame's time to a running total, which goes out
 * through Changed. Init has to come before that: with its spraying time still 0, the first frame
 * of spray would already complete.
 */
#include "minigames/FoodDiscovery/Cleaning/Purifier.h"

#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Purifier::Init(const Engine::Bounds& moveBounds, float sprayingTime, LayerMask moveLayers)
{
    Prepare(moveLayers, Rotation());
    _moveBounds = moveBounds;
    _sprayingTime = sprayingTime;
}

void Purifier::Ready() { DropIn().OnCompleted(*this, &Purifier::SetReady); }

Tween Purifier::PickUp(std::optional<int> layer)
{
    // For FirstFxLayer an empty tween is joined, so only the turn is animated, yet the end handler
    // still sets z to the far bound.
    return Sequence()
        .Append(RotateLocal(Object(), RotationOver(FirstFxLayer), RotationDuration))
        .Join(layer == FirstFxLayer ? Tween() : MoveZ(Object(), _moveBounds.Max.z, RotationDuration))
        .OnEnded(*this,
                 [this] { Object().SetPositionZ(_moveBounds.Max.z).SetLocalRotation(RotationOver(FirstFxLayer)); });
}

void Purifier::Work()
{
    const std::optional<RayHit> hit = Aim();
    Follow(hit ? hit->Point : Vector3(0));
    if (!hit)
        return;
    const int layer = hit->Collider->Object().Layer();
    // A turn under way is left to finish. Starting a new one in every frame would keep it from
    // ever getting there.
    if (!_rotationSequence.IsPlaying())
        _rotationSequence = RotateLocal(Object(), RotationOver(layer), RotationDuration);
    Spray(layer);
}

void Purifier::Spray(int layer)
{
    // The total is kept between presses. Changed is raised before the limit is checked, so its
    // last value may exceed the limit: with 2 seconds to spray, 1.99 plus a frame of 0.02 reports
    // 2.01.
    _splashingTimeAtFx += static_cast<float>(Clock::FrameTime());
    Changed(_splashingTimeAtFx, layer);
    if (_splashingTimeAtFx < _sprayingTime)
        return;
    Leave(0.5f, 1);
    Completed();
}

} // namespace Tarmora::FoodDiscovery

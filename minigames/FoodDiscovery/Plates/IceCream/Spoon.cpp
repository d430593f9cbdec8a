/*
 * Moves a spoon through a scoop and on to the serving. PrepareToDrag leads it to the groove and
 * stores the track and a progress action; OnUpdate then ploughs while the pointer is held and
 * reports through that action. DraggingComplete ends the reports and takes up the ball, and
 * DropBall hands it to the dish, so both need the track from PrepareToDrag. Some moves go to the
 * spoon's object and others to its model alone.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/Spoon.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/FoodDiscovery/Plates/IceCream/Track.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

// Per second: in a frame of 0.02 seconds the spoon moves 0.001.
constexpr float Speed = 0.05f;
// It dips in this far inside the rim.
constexpr float StartInset = 0.037f;
constexpr Vector3 CarryOffset{0.427f, 0, 0};

} // namespace

void Spoon::Describe(Fields<Spoon>& fields)
{
    fields.Add<&Spoon::_iceBallContainer, &Spoon::_modelTransform, &Spoon::_frontTrackDeformer, &Spoon::_offset,
               &Spoon::_invalidTrackingPosY>();
}

void Spoon::OnCreated()
{
    // Kept before Show moves the model; PrepareToDrag brings it back here.
    _initModelLocalPosition = _modelTransform->LocalPosition();
    _angleDestination = _modelTransform->LocalEulerAngles();
    _modelTransform->SetActive(false);
    SetEnabled(false);
}

void Spoon::Init(SceneObject& target)
{
    // OnUpdate does nothing until this deformer is allowed to update again.
    _frontTrackDeformer->SetUpdates(false);
    _targetTransform = target;
}

void Spoon::Show()
{
    _modelTransform->SetPositionY(5).SetActive(true);
    MoveLocalY(_modelTransform, _invalidTrackingPosY, 0.6f).Ease(Ease::InOutQuad);
}

void Spoon::BeginTracking()
{
    SetEnabled(true);
    // OnUpdate measures progress from here, so PrepareToDrag calls this again once the spoon
    // stands in the groove.
    _startMovePos = Object().Position();
}

Tween Spoon::Tilt(float degrees, float duration)
{
    return RotateLocal(_modelTransform, {degrees, _angleDestination.y, _angleDestination.z}, duration)
        .Ease(Ease::InOutQuad);
}

// After a second groove this is the second track's ball.
SceneObject& Spoon::Ball() const { return _iceCreamTrack->RollAnimator().Object(); }

Tween Spoon::PrepareToDrag(float startZ, std::function<void(float)> updateProgressAction, Track& iceCreamTrack)
{
    _updateProgressAction = std::move(updateProgressAction);
    _iceCreamTrack = iceCreamTrack;
    _angleDestination.x = 0;
    // The dip reports 0 to 0.2, just short of StartProgress, and leaves the model at tilt 0.
    return Sequence()
        .Append(MoveZ(Object(), startZ - StartInset, 0.6f))
        .Join(MoveLocal(_modelTransform, _initModelLocalPosition, 0.6f))
        .Join(Tilt(80, 0.3f))
        .AppendCallback(*this, [] { VibrationManager::Vibrate(HapticType::Selection); })
        .Append(TweenFromTo(*this, 0, 0.2f, 0.3f, &Spoon::ReportProgress))
        .Join(Tilt(0, 0.2f))
        .AppendCallback(*this, &Spoon::BeginTracking);
}

void Spoon::OnUpdate()
{
    if (BaseGameMode::Pause || !Pointer::IsHeld() || !_frontTrackDeformer->Updates() || _isComplete)
        return;
    const auto time = static_cast<float>(Clock::FrameTime());
    const Vector3 target = _targetTransform->Position();
    Object().SetPosition(MoveTowards(Object().Position(), target, Speed * time));
    // In a frame of 0.02 seconds it turns by a tenth of what is left.
    _modelTransform->SetLocalRotation(
        Between(_modelTransform->LocalRotation(), FromAngles(_angleDestination), time * 5));

    // Starting from 0.23, it reaches 1 after 0.77 of the way. With offset 0, start z 1 and target
    // z -1, that is at z -0.54, before the target.
    const float progress =
        StartProgress + InverseLerp(_startMovePos.z, target.z + _offset, Object().Position().z + _offset);
    _isComplete = progress >= 1;
    ReportProgress(progress);
}

void Spoon::ReportProgress(float progress)
{
    // The last report takes the action away while it runs.
    if (const std::function<void(float)> action = _updateProgressAction)
        action(progress);
}

Tween Spoon::DraggingComplete(const Vector3& spoonPosition)
{
    SetEnabled(false);
    _updateProgressAction = nullptr;
    Ball().PutUnder(_iceBallContainer).SetLocalPosition(0, 0, 0).SetLocalRotation(Vector3(0));
    return Sequence()
        .Append(Tilt(-75, 0.35f))
        .Append(MoveTo(Object(), spoonPosition + CarryOffset, 0.6f))
        .Join(RotateTo(Object(), Object().EulerAngles() + Vector3(0, 180, 0), 0.6f));
}

Tween Spoon::DropBall(const Vector3& position, Deformer& meltDeformer)
{
    Ball().PutUnder(_modelTransform);
    _iceCreamTrack->BakeIceCreamBall();
    // The fall starts at 0.3 seconds, when the tilt of 0.35 is nearly done, and ends at 0.6; only
    // then does the callback run.
    return Sequence()
        .Append(Tilt(75, 0.35f))
        .Join(MoveTo(Ball(), position, 0.3f).Ease(Ease::InCirc).Delay(0.3f))
        .Join(_iceCreamTrack->AddMelting(0.2f).Delay(0.1f))
        .AppendCallback(*this,
                        [this, dish = Ref<SceneObject>(meltDeformer.Object())] {
                            // Left under the model, the ball would go away with it in MoveToBegin.
                            Ball().PutUnder(dish);
                            VibrationManager::Vibrate(HapticType::MediumImpact);
                        })
        .Append(Tilt(0, 0.3f));
}

Tween Spoon::MoveToBegin()
{
    return Sequence().Append(MoveX(_modelTransform, -0.5f, 0.7f).Ease(Ease::InOutQuad)).Append(Tilt(0, 0.3f));
}

} // namespace Tarmora::FoodDiscovery

/*
 * Carries a hand stamp from its place to the passport and back. A press announces it through
 * SwitchedStamp and raises it; GetTapPosition and repeated calls of Move then drag it, and PlaceAt
 * keeps it within limits and recolours the mark. PutStamp lands it, leaves a print and sends it
 * home, while MissStamp lets it hover. Init must come first, since it records the home position,
 * the scale and the mark's colours that the rest relies on.
 */
#include "minigames/PassportStamp/Stamp.h"

#include "core/VibrationManager.h"
#include "core/kit/DragPlane.h"
#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

constexpr int PassportLayer = 1, DeskLayer = 10;
constexpr float MaxDistance = 10; // of all rays

constexpr float HoverHeight = 5.8f;
constexpr float LiftDepth = 0.2f; // how far a touch sends the stamp away from the finger
constexpr float MinZ = -1.05f, MaxZ = -0.3f;

constexpr float StampScaleUpperCoefficient = 1.05f, StampScaleLowerCoefficient = 0.94f;
constexpr Vector3 Squash{StampScaleUpperCoefficient, StampScaleLowerCoefficient, StampScaleUpperCoefficient};
constexpr float ScaleDuration = 0.1f;

constexpr Color MissBackground{1, 0, 0, 0.2f}, MissBounds{1, 0, 0, 1};
const Property MarkColor("_Color");

// How far from the middle a stamp may go: further at the back of the desk, where more of it is seen.
float SideBound(float z)
{
    constexpr float BoundXCoefficient = 1.05f, OffsetCoefficient = 0.03f;
    const Camera& camera = *Camera::Main();
    // On screens narrower than this a camera keeps its width. Wider ones show more of the desk in proportion.
    constexpr float Narrowest = 9.0f / 16;
    // With a camera size of 5, for example, the width is 5.625, so the bound is about 0.36 at the
    // front and 0.53 at the back. A 3:4 screen multiplies both by 4/3.
    const float width = 2 * camera.Size() * Narrowest;
    const float bound = width / 4 - BoundXCoefficient + InverseLerp(MinZ, MaxZ, z) * width * OffsetCoefficient;
    return bound * std::max(camera.Aspect() / Narrowest, 1.0f);
}

Tween ShakeCamera(float strength, float seconds)
{
    return ShakeRotation(Camera::Main()->Object(), strength, seconds, {.Vibrato = 20});
}

} // namespace

void Stamp::Describe(Fields<Stamp>& fields)
{
    fields.Add<&Stamp::_stampType, &Stamp::_backgroundStampRenderer, &Stamp::_boundsStampRenderer>();
}

void Stamp::Init(Ref<SceneObject> printTemplate)
{
    _printTemplate = printTemplate;
    _startPosition = Object().Position();
    _startScale = Object().LocalScale();
    // Both colours must be read before ColorMark runs, as it may paint the miss colours over them.
    _backgroundStampColor = _backgroundStampRenderer->ColorOf(MarkColor);
    _boundsStampColor = _boundsStampRenderer->ColorOf(MarkColor);
    ColorMark();
    SetInAir(false);
}

void Stamp::SetColliderState(bool isEnabled) { Object().Get<Collider>()->SetEnabled(isEnabled); }

void Stamp::OnPointerPressed()
{
    if (BaseGameMode::Pause)
        return;
    // Pressing a stamp that is already in the air does not announce it again.
    if (!_isAir)
        SwitchedStamp(*this);
    SetInAir(true);
    // Lifts only if the shift of 0.2 still fits before MaxZ, so from z below -0.5. Further back
    // there is no lift, and the first Move sets the hover height at once.
    if (Object().Position().z < MaxZ - LiftDepth)
        Lift();
}

void Stamp::OnUpdate()
{
    // The window may have become narrower.
    if (_isAir)
        PlaceAt(Object().Position());
}

void Stamp::Lift()
{
    // Each step adds its share to wherever the drag has put the stamp meanwhile.
    auto rise = [this, startHeight = Object().Position().y, done = 0.0f](float share) mutable {
        const Vector3 position = Object().Position();
        // Height is interpolated from its start, but depth gets only the difference: going from a
        // share of 0.4 to 0.7 adds 0.06. Setting depth outright would undo the drag.
        PlaceAt({position.x, std::lerp(startHeight, HoverHeight, share), position.z + (share - done) * LiftDepth});
        done = share;
    };
    _moveSequence = TweenFromTo(*this, 0, 1, 0.25f, rise).Ease(Ease::OutCubic);
}

void Stamp::Move()
{
    if (!_startDragPosition)
        return;
    // The new point is stored and the old one taken out in one step. If there is no point under
    // the finger now, the empty value ends the drag until GetTapPosition begins another.
    const Vector3 from = *std::exchange(_startDragPosition, PointUnderFinger());
    if (!_startDragPosition)
        return;
    const Vector3 position = Object().Position() + *_startDragPosition - from;
    // While the lift runs, it owns the height; after that the drag holds the stamp at hover
    // height.
    const bool isRising = static_cast<bool>(_moveSequence);
    PlaceAt({position.x, isRising ? position.y : HoverHeight, position.z});
}

void Stamp::PlaceAt(const Vector3& position)
{
    const float z = std::clamp(position.z, MinZ, MaxZ);
    // The clamp below needs a bound that is not negative, and at the front edge that takes a width
    // of at least 4.2 in SideBound.
    const float bound = SideBound(z);
    Object().SetPosition({std::clamp(position.x, -bound, bound), position.y, z});
    ColorMark();
}

bool Stamp::IsPassport() const { return IsAbove(PassportLayer); }

void Stamp::MissStamp()
{
    if (!IsAbove(DeskLayer))
        return;
    _startDragPosition.reset();
    // Finishing the previous shake first keeps two of them from turning the camera at once.
    _cameraTween.Complete();
    _cameraTween = ShakeCamera(1.5f, 0.35f);
    VibrationManager::Vibrate(HapticType::Failure, false);
}

Task<> Stamp::PutStamp(Ref<Passport> passport)
{
    SwitchedStamp(nullptr);
    SetInAir(false);
    const Vector3 onSlot = passport->TargetStamp().Position() + Vector3(0, 0.1f, 0);
    // The thump comes at contact, before the squash. The steps last 0.5 seconds, or a third of a
    // second at this time scale.
    _moveSequence = Sequence()
                        .Append(MoveTo(Object(), onSlot, 0.3f).Ease(Ease::InOutCubic))
                        .AppendCallback(*this, &Stamp::Thump)
                        .Append(ScaleTo(Object(), _startScale * Squash, ScaleDuration).Ease(Ease::OutSine))
                        .Append(ScaleTo(Object(), _startScale, ScaleDuration).Ease(Ease::OutSine))
                        .TimeScale(1.5f);
    co_await _moveSequence;
    passport->CreateLabel(*_printTemplate);
    // Here the jump home is also kept in _moveSequence, so a pause holds it. When
    // ReturnToStartPosition is called alone, only _returnSequence has it, and
    // PauseOrResumeGamePlay does not touch that.
    _moveSequence = ReturnToStartPosition().TimeScale(1.4f);
    co_await _moveSequence;
}

void Stamp::Thump()
{
    ShakeCamera(1, 0.2f);
    VibrationManager::Vibrate(HapticType::Success, false);
}

Tween Stamp::ReturnToStartPosition()
{
    SetInAir(false);
    _returnSequence = JumpTo(Object(), _startPosition, 0.5f, 1, 0.55f).Ease(Ease::InOutCubic);
    return _returnSequence;
}

void Stamp::SetInAir(bool isAir)
{
    _isAir = isAir;
    // Both tweens end whatever the new state is, so a caller must start its own move after this
    // call, or it would be killed too.
    _moveSequence.Kill();
    _returnSequence.Kill();
    _backgroundStampRenderer->SetEnabled(isAir);
    _boundsStampRenderer->SetEnabled(isAir);
}

void Stamp::ColorMark()
{
    const bool isPassport = IsPassport();
    _backgroundStampRenderer->OwnMaterial()->SetColor(MarkColor, isPassport ? _backgroundStampColor : MissBackground);
    _boundsStampRenderer->OwnMaterial()->SetColor(MarkColor, isPassport ? _boundsStampColor : MissBounds);
}

bool Stamp::IsAbove(int layer) const
{
    // A single ray from the stamp's position decides, so an edge that overlaps the passport is not
    // enough.
    return Physics::Raycast({Object().Position(), {0, -1, 0}}, MaxDistance, LayerMask::Of(layer)).has_value();
}

std::optional<Vector3> Stamp::PointUnderFinger()
{
    return PointOnDragPlane(*Camera::Main(), Pointer::Position(), MaxDistance);
}

} // namespace Tarmora::PassportStamp

/*
 * Lets the finger carry the stamp, and plays its way onto a ticket and home. SetActive decides
 * whether it heeds the pointer; a press raises MouseDown, a held stamp trails the pointer, and the
 * release raises MouseUp. It is then up to the caller to choose PutStamp, which leaves a print and
 * returns, or GlideHome. Home is the local position stored on creation.
 */
#include "minigames/WeightSuitcases/Stamp.h"

#include "core/VibrationManager.h"
#include "core/kit/DragPlane.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/WeightSuitcases/Trail.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

namespace
{

constexpr float StampScaleUpperCoefficient = 1.05f, StampScaleLowerCoefficient = 0.94f;
constexpr Vector3 Squashed{StampScaleUpperCoefficient, StampScaleLowerCoefficient, StampScaleUpperCoefficient};
constexpr float ScaleDuration = 0.1f;
constexpr float Duration = 0.4f;
constexpr float MaxDistance = 10;
constexpr float StampingTimeScale = 1.5f;
constexpr float JumpPower = 0.8f;
constexpr float LabelOffsetY = 0.01f;
constexpr Vector3 SoleToPivot{0, 0.2f, 0};

void Thump()
{
    ShakeRotation(Camera::Main()->Object(), 1.0f, 0.2f, {.Vibrato = 20});
    VibrationManager::Vibrate(Ambrell::HapticType::Selection);
}

} // namespace

void Stamp::Describe(Fields<Stamp>& fields)
{
    fields.Add<&Stamp::_printTemplate, &Stamp::_collider, &Stamp::_labelRotation>();
}

void Stamp::OnCreated()
{
    // Read before anything moves the stamp, since the ways home and the scale tweens end at these
    // values.
    _startPosition = Object().LocalPosition();
    _startScale = Object().LocalScale();
    SetActive(false);
}

void Stamp::SetActive(bool value)
{
    _interactable = value;
    _collider->SetEnabled(value);
}

void Stamp::BeginBounce()
{
    if (_bounceAnimation.IsPlaying())
        return;
    // One round lasts 1.3 s: a punch of 1 s and a rest of 0.3 s.
    _bounceAnimation = Sequence()
                           .Append(PunchScale(Object(), Vector3(0.3f), 1, {.Vibrato = 1, .Elasticity = 0}))
                           .AppendInterval(0.3f)
                           .Loops(Endless);
}

void Stamp::StopBounce()
{
    _bounceAnimation.Kill();
    _bounceAnimation = ScaleTo(Object(), _startScale, 0.3f);
}

void Stamp::OnPointerPressed()
{
    if (!_interactable || _isDragging)
        return;
    _bounceAnimation.Complete();
    // A stamp that is gliding home can be caught; otherwise the tween and the finger would both
    // set its position.
    _moveSequence.Kill();
    MouseDown();
    _isDragging = true;
}

void Stamp::OnPointerHeld()
{
    if (!_interactable)
        return;
    // Only x and z come from the pointer, as the height is fixed below. Without a point on the
    // plane both are 0.
    Vector3 target = PointOnDragPlane(*Camera::Main(), Pointer::Position(), MaxDistance).value_or(Vector3(0));
    target.y = IsCaseClosing ? 5.1f : 4.5f;
    Object().SetPosition(Trail(Object().Position(), target));
}

void Stamp::OnPointerReleased()
{
    if (_interactable)
        MouseUp();
    // Cleared even if the stamp was switched off during the drag, or the next press would be
    // refused.
    _isDragging = false;
}

Task<> Stamp::PutStamp(Ref<Ticket> ticket)
{
    _bounceAnimation.Complete();
    const Vector3 onTicket = ticket->LabelTargetTransform().Position() + SoleToPivot;
    // At 1.5 times the speed the jump of 0.4 s takes about 0.27 s. The thump waits for the
    // landing, as the joined scaling is shorter than the jump.
    _moveSequence = Sequence()
                        .Append(JumpTo(Object(), onTicket, JumpPower, 1, Duration).Ease(Ease::InOutCubic))
                        .Join(ScaleTo(Object(), _startScale, 0.2f))
                        .AppendCallback(&Thump)
                        .Append(ScaleTo(Object(), _startScale * Squashed, ScaleDuration).Ease(Ease::OutSine))
                        .Append(ScaleTo(Object(), _startScale, ScaleDuration).Ease(Ease::OutSine))
                        .TimeScale(StampingTimeScale);
    co_await _moveSequence;

    // The print takes its x and z from the stamp, so it has to be made before the stamp lifts off.
    CreateLabel(*ticket);
    _moveSequence = Sequence()
                        .Append(MoveBy(Object(), {0, 0.5f, 0}, 0.2f).Ease(Ease::InOutCubic))
                        .Append(MoveLocal(Object(), _startPosition, Duration).Ease(Ease::InQuart))
                        .TimeScale(StampingTimeScale);
    co_await _moveSequence;
}

void Stamp::GlideHome() { _moveSequence = MoveLocal(Object(), _startPosition, Duration); }

void Stamp::CreateLabel(const Ticket& ticket)
{
    // Slightly above the ticket, so that the two surfaces don't flicker through each other. Scale
    // and rotation come last because they are relative to the ticket.
    Copy(*_printTemplate)
        .SetPosition(Object().Position())
        .SetPositionY(ticket.Object().Position().y + LabelOffsetY)
        .PutUnder(ticket.Object())
        .SetLocalScale(3)
        .SetLocalRotation(_labelRotation);
}

} // namespace Tarmora::WeightSuitcases

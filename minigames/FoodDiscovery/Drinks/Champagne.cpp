/*
 * Takes the bottle from a looping hint through the popped cork to pouring by drag.
 * StartingSpillage records the waiting place and turns the collider on only when its moves are
 * complete; from then on a press tilts the bottle, frames move it, and a release sends it back.
 * _isDragging ties these together, and the end handlers of the tweens set exact poses even when a
 * tween is killed. Init must run first, since it finds the collider that the later steps switch.
 */
#include "minigames/FoodDiscovery/Drinks/Champagne.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float Duration = 0.5f;
constexpr Vector3 TargetPunchPosition{0.03f, 0.03f, 0};
// Where it waits to pour, in the world.
constexpr Vector3 BottleOffset{0.115002f, 0.165698f, 0.0736147f};
constexpr Vector3 PouringRotation{0, 0, 95.2f};
constexpr float TiltDuration = 0.3f;

} // namespace

void Champagne::Describe(Fields<Champagne>& fields)
{
    using C = Champagne;
    fields.Add<&C::Container, &C::_cap, &C::_sign, &C::_pouringSign, &C::_splashesFx, &C::_flowFx, &C::_screenBounds>();
}

void Champagne::Init()
{
    _startRotation = _targetRotation = Container->LocalEulerAngles();
    _moveCollider = Object().Get<Collider>();
    _moveCollider->SetEnabled(false);
    _splashesFx->Stop();
}

void Champagne::PlayAnimationSelectedFood()
{
    _sign->SetActive(true);
    // The rest position is captured now, before the first punch. Killing the endless loop in
    // mid-punch would otherwise leave the body displaced.
    _selectSequence = Sequence()
                          .Append(PunchPosition(Container, TargetPunchPosition, 0.75f, {.Vibrato = 8}))
                          .AppendInterval(0.25f)
                          .Loops(Endless)
                          .OnEnded(*this, [this, rest = Container->Position()] { Container->SetPosition(rest); });
}

Tween Champagne::StartingSpillage()
{
    _sign->SetActive(false);
    // The drag ray looks at this layer alone, so without the change it would not find the bottle's
    // collider.
    Object().SetLayer(MoveLayer);
    _splashesFx->Play();
    // The cork rises for half a second, then the body moves, turns and shrinks together for
    // another half: one second in all.
    return Sequence()
        .Append(MoveBy(_cap, {0, 0.45f, 0}, Duration))
        .Append(MoveTo(Container, BottleOffset, Duration))
        .Join(RotateLocal(Container, {0, 0, 0}, Duration))
        .Join(ScaleTo(Container, Container->LocalScale() * 0.8f, Duration))
        .OnCompleted(*this, [this] {
            // It waits above the picture, where its shadow would still fall on the wall ahead.
            _cap->RemoveParent().SetActive(false);
            // A release brings the body back to this place, so it is recorded before the collider
            // can take a press.
            _startContainerPosition = Container->Position();
            _moveCollider->SetEnabled(true);
        });
}

// --- Pouring ---

void Champagne::InviteToPour() { _pouringSign->SetActive(true); }

void Champagne::OnPointerPressed()
{
    if (BaseGameMode::Pause || _isDragging)
        return;
    _ray.Begin();
    _isDragging = true;
    _targetRotation = PouringRotation;
    // If the bottle is still on its way back, killing that sequence runs its end handler, which
    // puts the body at rest at once. The tilt then starts from there.
    _rotateTween.Kill();
    // The flow hangs on completion, the final rotation on any end: a tilt cut short by a release
    // sets the rotation but pours nothing.
    _rotateTween = RotateLocal(Container, PouringRotation, TiltDuration)
                       .OnCompleted(*this, &Champagne::OnTilted)
                       .OnEnded(*this, [this] { Container->SetLocalRotation(_targetRotation); });
}

void Champagne::OnTilted()
{
    // The last glass may have reported while it tilted.
    if (_isDragging)
        _flowFx->Play();
}

void Champagne::OnUpdate()
{
    if (BaseGameMode::Pause || !_isDragging)
        return;
    const std::optional<Vector3> delta = _ray.Advance();
    if (!delta)
        return;
    const auto& [low, high] = _screenBounds;
    const Vector3 position = Container->Position();
    // The finger's step moves x, while z comes from the height of the point under the finger, and
    // y stays. With y from 0 to 2 and z from 1 to 3, a point at height 0.5 is a quarter of the
    // way, so z becomes 1.5.
    Container->SetPosition({std::clamp(position.x + delta->x, low.x, high.x), position.y,
                            std::lerp(low.z, high.z, InverseLerp(low.y, high.y, _ray.Point().y))});
}

void Champagne::OnPointerReleased()
{
    if (BaseGameMode::Pause || !_isDragging)
        return;
    _isDragging = false;
    _flowFx->Stop();
    // Killing the tilt applies this.
    _targetRotation = _startRotation;
    _rotateTween.Kill();
    _rotateTween = Sequence()
                       .Append(RotateLocal(Container, _startRotation, TiltDuration))
                       .Join(MoveTo(Container, _startContainerPosition, TiltDuration))
                       .OnEnded(*this, [this] {
                           Container->SetLocalRotation(_startRotation).SetPosition(_startContainerPosition);
                       });
}

void Champagne::SmoothStop()
{
    _moveCollider->SetEnabled(false);
    // A tilt in progress isn't killed here and may still complete. With this flag cleared,
    // OnTilted doesn't start the flow again.
    _isDragging = false;
    _pouringSign->SetActive(false);
    _flowFx->Stop();
    SetEnabled(false);
}

} // namespace Tarmora::FoodDiscovery

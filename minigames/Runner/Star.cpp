/*
 * Spins a pickup for good and, once a character has been given to it, draws it to him from near
 * by. Init starts the spin that SetStateAnimation pauses and HideStar ends. A trigger entry raises
 * StarDeleted first and then switches the component off, which is what stops a second entry from
 * counting.
 */
#include "minigames/Runner/Star.h"

#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/tweens/Motions.h"

#include <cmath>

namespace Tarmora::Runner
{

using namespace Engine;

namespace
{

constexpr float Duration = 0.55f;
// The magnet reaches this far along the track, and pulls this fast.
constexpr float Reach = 4, Speed = 25;

} // namespace

void Star::Describe(Fields<Star>& fields) { fields.Add<&Star::_meshRenderer, &Star::_collider, &Star::_trail>(); }

void Star::Init()
{
    _rotationSequence = TurnInWorldBy(_meshRenderer->Object(), {0, 360, 0}, Duration).Ease(Ease::Linear).Loops(Endless);
}

void Star::OnUpdate()
{
    if (!_premiumCharacter)
        return;
    const Vector3 own = Object().Position(), rider = _premiumCharacter->Object().Position();
    // Only the distance along z counts, so he draws it from any lane.
    if (std::abs(own.z - rider.z) >= Reach)
        return;
    // Never cleared again, so from the first pull on Vanish does nothing.
    _isFlying = true;
    _trail->SetEnabled(true);
    // Its own height is kept. A frame of 0.02 s moves it by at most 0.5.
    Object().SetPosition(MoveTowards(own, {rider.x, own.y, rider.z}, static_cast<float>(Clock::FrameTime()) * Speed));
}

void Star::Vanish()
{
    if (_isFlying)
        return;
    _collider->SetEnabled(false);
    ScaleTo(_meshRenderer->Object(), 0, 0.15f);
}

void Star::OnTriggerEnter(Collider&, Collider&)
{
    // Two things may enter in one step.
    if (!IsEnabled())
        return;
    StarDeleted(*this);
    HideStar();
}

void Star::HideStar()
{
    _rotationSequence.Kill();
    _meshRenderer->SetEnabled(false);
    _collider->SetEnabled(false);
    SetEnabled(false);
}

} // namespace Tarmora::Runner

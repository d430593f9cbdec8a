/*
 * Moves and turns an object from where it started by a share that grows from 0 to 1 in _seconds,
 * then starts over.
 */
#include "core/kit/Drift.h"

#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

namespace Tarmora
{

using namespace Engine;

void Drift::Describe(Fields<Drift>& fields)
{
    fields.Add<&Drift::_way, &Drift::_turn, &Drift::_seconds, &Drift::_share>();
}

void Drift::OnCreated()
{
    _startPosition = Object().LocalPosition();
    _startAngles = Object().LocalEulerAngles();
}

void Drift::OnUpdate()
{
    // What goes beyond 1 is kept, so the pace stays even: 0.99 + 0.025 becomes 0.015.
    _share = glm::fract(_share + static_cast<float>(Clock::FrameTime()) / _seconds);
    Object().SetLocalPosition(_startPosition + _way * _share).SetLocalRotation(_startAngles + _turn * _share);
}

} // namespace Tarmora

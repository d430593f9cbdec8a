/*
 * Moves a dish between a waiting place and a target, both world positions. Init or
 * InitStartPosition sends it to wait, and Show returns the tween that brings it in.
 */
#include "minigames/FoodDiscovery/Dishes.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Dishes::Describe(Fields<Dishes>& fields)
{
    fields.Add<&Dishes::_grabbingHandParent, &Dishes::_startPosition, &Dishes::_targetPosition>();
}

void Dishes::Init()
{
    // Has to be read before the dish is sent to wait, or Show would lead to the waiting place.
    _targetPosition = Object().Position();
    InitStartPosition();
}

void Dishes::InitStartPosition() { Object().SetPosition(_startPosition); }

Tween Dishes::Show(float duration) { return MoveTo(Object(), _targetPosition, duration).Ease(Ease::OutCubic); }

} // namespace Tarmora::FoodDiscovery

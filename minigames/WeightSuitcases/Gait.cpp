/*
 * Compares the position with that of the last frame and fades between standing and stepping to
 * match.
 */
#include "minigames/WeightSuitcases/Gait.h"

#include "engine/objects/SceneObject.h"
#include "engine/platform/Random.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void Gait::OnCreated()
{
    _animator = Object().Get<Animator>();
    _animator->SetSpeed(Random::Real(0.9f, 1.25f));
}

void Gait::OnStarted() { _lastPosition = Object().Position(); }

void Gait::OnUpdate()
{
    const bool isMoving = Object().Position() != _lastPosition;
    _lastPosition = Object().Position();
    // A fade starts only from the opposite state, so any other animation is left to run.
    if (_animator->State() == (isMoving ? "Stand" : "Step"))
        _animator->FadeTo(isMoving ? "Step" : "Stand", 0.1f);
}

} // namespace Tarmora::WeightSuitcases

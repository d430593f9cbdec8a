/*
 * Passes the progress on to the base as it is, and to the animator held between 0 and 1, so 1.2
 * fills like 1.
 */
#include "minigames/BoardingThePlane/Plane.h"

#include "engine/objects/Values.h"

#include <algorithm>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void Plane::Describe(Fields<Plane>& fields) { fields.Base<BaseTarget>().Add<&Plane::_animator>(); }

void Plane::SetAnimationProgress(float value)
{
    BaseTarget::SetAnimationProgress(value);
    _animator->SetFloat("Fill", std::clamp(value, 0.0f, 1.0f));
}

} // namespace Tarmora::BoardingThePlane

/*
 * Makes the kind of surface a described field, which BaseTarget's Describe takes over through its
 * base.
 */
#include "minigames/BoardingThePlane/BaseRayCastTarget.h"

#include "engine/objects/Values.h"

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void BaseRayCastTarget::Describe(Fields<BaseRayCastTarget>& fields) { fields.Add<&BaseRayCastTarget::TargetType>(); }

} // namespace Tarmora::BoardingThePlane

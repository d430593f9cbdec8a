/*
 * Lists TargetType in Describe; a target that is given no value stays None.
 */
#include "core/kit/BaseRayCastTarget.h"

#include "engine/objects/Values.h"

namespace Tarmora::SeatingPeople
{

void BaseRayCastTarget::Describe(Engine::Fields<BaseRayCastTarget>& fields)
{
    fields.Add<&BaseRayCastTarget::TargetType>();
}

} // namespace Tarmora::SeatingPeople

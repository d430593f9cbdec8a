/*
 * Makes the body and the roll's holder known as scene fields, and turns the body to a point unless
 * the way there is too short to give a direction.
 */
#include "minigames/Wrapping/spool/SpoolControllerBase.h"

#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"

namespace Tarmora::Wrapping
{

using namespace Engine;

void SpoolControllerBase::Describe(Fields<SpoolControllerBase>& fields)
{
    fields.Add<&SpoolControllerBase::_body, &SpoolControllerBase::Model>();
}

void SpoolControllerBase::AimBodyAt(const Vector3& point)
{
    const Vector3 way = point - _body->Position();
    if (glm::length(way) > 0.001f)
        _body->SetRotation(Facing(way));
}

} // namespace Tarmora::Wrapping

/*
 * Puts its object at the source's position plus the offset in the late update, so that it follows
 * movements made earlier in the frame.
 */
#include "engine/animation/PositionConstraint.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

namespace Engine
{

void PositionConstraint::Describe(Fields<PositionConstraint>& fields)
{
    fields.Add<&PositionConstraint::Offset>().AddOptional<&PositionConstraint::Source>();
}

void PositionConstraint::OnLateUpdate()
{
    if (Source)
        Object().SetPosition(Source->Position() + Offset);
}

} // namespace Engine

/*
 * Lists the settings of a drawn line in Describe; one that isn't given keeps its member's default.
 */
#include "core/kit/DrawData.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void DrawData::Describe(Engine::Fields<DrawData>& fields)
{
    fields.Add<&DrawData::MaxKeyPointsSplitDistance, &DrawData::TargetKeyPointsSplitDistance, &DrawData::BezierFactor,
               &DrawData::MinDistance, &DrawData::Width, &DrawData::Height, &DrawData::LineColor>();
}

} // namespace Tarmora

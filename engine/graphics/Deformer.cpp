/*
 * Lets data set whether a deformer updates; its shape version isn't listed.
 */
#include "engine/graphics/Deformer.h"

#include "engine/objects/Values.h"

namespace Engine
{

void Deformer::Describe(Fields<Deformer>& fields) { fields.Add<&Deformer::_updates>(); }

} // namespace Engine

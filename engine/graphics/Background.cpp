/*
 * Registers both colours of a background as its described fields.
 */
#include "engine/graphics/Background.h"

#include "engine/objects/Values.h"

namespace Engine
{

void Background::Describe(Fields<Background>& fields) { fields.Add<&Background::Top, &Background::Bottom>(); }

} // namespace Engine

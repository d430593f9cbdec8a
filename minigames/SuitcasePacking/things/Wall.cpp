/*
 * Registers the collider from which Bounds reads the wall's box.
 */
#include "minigames/SuitcasePacking/things/Wall.h"

#include "engine/objects/Values.h"

namespace Tarmora::SuitcasePacking
{

void Wall::Describe(Engine::Fields<Wall>& fields) { fields.Add<&Wall::_collider>(); }

} // namespace Tarmora::SuitcasePacking

/*
 * Names the fields of a grid place and of a grid size for the engine's field lists.
 */
#include "minigames/SuitcasePacking/Grid.h"

#include "engine/objects/Values.h"

namespace Tarmora::SuitcasePacking
{

void GridPlace::Describe(Engine::Fields<GridPlace>& fields) { fields.Add<&GridPlace::Row, &GridPlace::Column>(); }

void GridSize::Describe(Engine::Fields<GridSize>& fields) { fields.Add<&GridSize::Columns, &GridSize::Rows>(); }

} // namespace Tarmora::SuitcasePacking

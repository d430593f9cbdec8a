/*
 * Registers a cell's neighbours with the engine, each of them optional because a cell at the edge
 * lacks some.
 */
#include "minigames/SuitcasePacking/suitcase/Cell.h"

#include "engine/objects/Values.h"

namespace Tarmora::SuitcasePacking
{

void Nearby::Describe(Engine::Fields<Nearby>& fields)
{
    fields.AddOptional<&Nearby::Top, &Nearby::Bottom, &Nearby::Left, &Nearby::Right>();
}

void Cell::Describe(Engine::Fields<Cell>& fields) { fields.Add<&Cell::_nearby>(); }

} // namespace Tarmora::SuitcasePacking

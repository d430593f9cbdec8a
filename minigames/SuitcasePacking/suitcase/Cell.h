#pragma once

#include "minigames/SuitcasePacking/things/Thing.h"

namespace Tarmora::SuitcasePacking
{

class Cell;

// A cell's neighbours; none at the edge of the layer.
struct Nearby
{
    Engine::Ref<Cell> Top, Bottom, Left, Right;

    static void Describe(Engine::Fields<Nearby>& fields);
};

// One square of a layer. It stands at the height at which things are dragged, not on the layer's floor.
class Cell final : public Entity
{
public:
    // What covers it.
    Engine::Ref<SuitcasePacking::Thing> Thing;
    GridPlace Index;

    const SuitcasePacking::Nearby& Nearby() const { return _nearby; }

    static void Describe(Engine::Fields<Cell>& fields);

private:
    SuitcasePacking::Nearby _nearby;
};

} // namespace Tarmora::SuitcasePacking

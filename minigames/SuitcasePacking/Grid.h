#pragma once

#include "engine/objects/Fields.h"

namespace Tarmora::SuitcasePacking
{

// Columns count from the left of the screen, towards -z; rows from the player, towards +x.
struct GridPlace
{
    int Row = 0, Column = 0;

    bool operator==(const GridPlace&) const = default;
    static void Describe(Engine::Fields<GridPlace>& fields);
};

struct GridSize
{
    int Columns = 1, Rows = 1;

    static void Describe(Engine::Fields<GridSize>& fields);
};

} // namespace Tarmora::SuitcasePacking

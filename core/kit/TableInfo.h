#pragma once

#include "engine/objects/Vectors.h"

#include <cstdint>

namespace Tarmora
{

enum class TableColor : std::int32_t
{
    Standard = 0,
    LightBrown = 1,
    Orange = 2,
    PaleBrown = 3,
    BrightBrown = 4
};

// How the tables look on which suitcases are packed and stencils painted.
class TableInfo
{
public:
    struct TableData
    {
        Engine::Color Color;
        Engine::Color EmissionColor;
        Engine::Vector2 Tilling;
    };

    // Null for no colour of a table.
    static const TableData* GetData(TableColor color);
};

} // namespace Tarmora

#pragma once

#include <cstdint>

namespace Tarmora::SeatingPeople
{

// The cabins that the debug panel can ask for. Each number is that of the cabin's option.
enum class DebugLevelType : std::int32_t
{
    None = 0,
    BlueWallAndCarpet = 8,
    BlueWallAndParquetFloor = 9,
    OrangeWallAndCarpet = 10,
    OrangeWallAndParquetFloor = 11,
    BlueWallAndCarpetDirt = 12,
    OrangeWallAndParquetFloorDirt = 13
};

} // namespace Tarmora::SeatingPeople

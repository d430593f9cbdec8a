#pragma once

#include <cstdint>

namespace Tarmora::DutyFree
{

// What stands on the shelves. The last two are garbage.
enum class ThingType : std::uint8_t
{
    Alcohol,
    Perfume,
    Glass,
    Gun,
    Cloth,
    Poo,
    Cactus
};

// The trolleys. All but the first are had for a video.
enum class BasketType : std::uint8_t
{
    Standard,
    Magnet,
    Swarm,
    Car,
    Railcar,
    Coach,
    Tank
};

} // namespace Tarmora::DutyFree

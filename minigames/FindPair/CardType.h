/*
 * Tells cards apart: two cards of equal value make a pair, and the value is the key to a card's
 * looks in the config's map.
 */
#pragma once

#include <cstdint>

namespace Tarmora::FindPair
{

// The picture on a card.
enum class CardType : std::uint8_t
{
    WomanCase,
    Cap,
    Passport,
    Airliner,
    Tickets,
    ManCase,
    Camera,
    Coffee,
    Cat,
    Truck,
    Food,
    People,
    Armchair,
    ConveyorBelt,
    Bottle,
    Guitar,
    Scales,
    Planet,
    Tower,
    WaitingRoom,
    Belt,
    WindMeter,
    Dog,
    Radar
};

} // namespace Tarmora::FindPair

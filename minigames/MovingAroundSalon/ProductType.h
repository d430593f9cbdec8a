/*
 * Numbers the things that can be ordered, from 0 for nothing to 44 without gaps; each value is
 * written out, so moving a line changes no number.
 */
#pragma once

#include <cstdint>

namespace Tarmora::MovingAroundSalon
{

// What a passenger can order.
enum class ProductType : std::int32_t
{
    // Zero, so a value-initialised ProductType{} orders nothing.
    None = 0,
    Cola = 1,
    Lemonade = 2,
    Orangeade = 3,
    Burger = 4,
    Donat = 5,
    BlinContainer = 6,
    DumplingsContainer = 7,
    VegetablesContainer = 8,
    Corn = 9,
    CandyPacket = 10,
    CricketPacket = 11,
    EyesPacket = 12,
    Nuts1Packet = 13,
    Nuts2Packet = 14,
    SpiderPacket = 15,
    GreenIceCream = 16,
    YellowIceCream = 17,
    Pizza = 18,
    Meat = 19,
    DragonFruit = 20,
    RedGrapes = 21,
    PurpureGrapes = 22,
    GreenGrapes = 23,
    Blin = 24,
    Banan = 25,
    Bomb = 26,
    Bunny = 27,
    Cactus = 28,
    Cat = 29,
    Chest = 30,
    Drum = 31,
    Kangaroo = 32,
    Masks = 33,
    Money = 34,
    Pistol = 35,
    Poop = 36,
    Pudel = 37,
    Rocket = 38,
    Samogon = 39,
    Shark = 40,
    Tnt = 41,
    Watch = 42,
    Colosseum = 43,
    // The highest number in use; 45 is the next free one.
    Condoms = 44
};

} // namespace Tarmora::MovingAroundSalon

/*
 * The kinds of food, by which places, dishes and offsets are chosen.
 */
#pragma once

namespace Tarmora::FoodDiscovery
{

enum class FoodType : int
{
    Soda,
    Packet,
    Container,
    IceCream,
    Steak,
    Champagne,
    Pizza,
    Grapes,
    Corn,
    Tea,
    Fruit
};

} // namespace Tarmora::FoodDiscovery

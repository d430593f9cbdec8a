/*
 * Declares the kinds of things and the one lookup that gives a kind its weight. The two go
 * together: a new kind needs an enumerator here and a case in GetWeight, or it weighs 0.
 */
#pragma once

namespace Tarmora::WeightSuitcases
{

// What can be packed. Data knows the kinds by these names.
enum class ThingType : int
{
    // The numbers are written out and run from 0 to 55 without a gap. A new kind can take 56 and
    // leave the others as they are, while inserting one in the middle would shift or repeat
    // values.
    Camera = 0,
    Bomb = 1,
    Cat = 2,
    Money = 3,
    Masks = 4,
    Gold = 5,
    Helmet = 6,
    Condoms = 7,
    Towel = 8,
    Grenade = 9,
    Guitar = 10,
    Ties = 11,
    Constitution = 12,
    Flags = 13,
    Portrait = 14,
    Glasses = 15,
    Parfums = 16,
    Shoes = 17,
    Bottles = 18,
    Bust = 19,
    CD = 20,
    MusicBox = 21,
    Drum = 22,
    Canister = 23,
    Rhino = 24,
    GuitarSmall = 25,
    BurgerGold = 26,
    CigarsGold = 27,
    GolfGold = 28,
    GrandstandGold = 29,
    PhoneGold = 30,
    PlaneGold = 31,
    SafeGold = 32,
    WatchGold = 33,
    YachtGold = 34,
    Belt = 35,
    Accordion = 36,
    Boots = 37,
    Samovar = 38,
    Kokoshnik = 39,
    Mitten = 40,
    Pancakes = 41,
    Bagel = 42,
    Alcohol1 = 43,
    Alcohol2 = 44,
    BenchmarkWatch = 45,
    Vantrossi = 46,
    BenchmarkCap = 47,
    BenchmarkShoes = 48,
    Dastrel_Knife = 49,
    Dastrel_Pistol = 50,
    Dastrel_Shoes = 51,
    Dastrel_Shirt = 52,
    Dastrel_Coins = 53,
    Dastrel_Bag = 54,
    Dynamite = 55
};

// In kilograms; 0 for a value that is no kind.
float GetWeight(ThingType type);

} // namespace Tarmora::WeightSuitcases

/*
 * Turns a ThingType into a weight by one switch and holds no state. The cases run from the
 * lightest to the heaviest, and kinds that weigh the same share a return.
 */
#include "minigames/WeightSuitcases/ThingType.h"

namespace Tarmora::WeightSuitcases
{

// The switch has no default, so a compiler that checks enum switches can point out a kind added
// without a weight. A number outside the enum, say 56, passes every case and reaches the last
// return.
float GetWeight(ThingType type)
{
    using enum ThingType;
    // clang-format off
    switch (type) {
    // This kind weighs nothing, so a result of 0 does not prove that the value was unknown.
    case GuitarSmall: return 0;
    case Towel: case Mitten: return 0.25f;
    case Condoms: case Glasses: return 0.35f;
    case Bust: return 0.45f;
    case Kokoshnik: case Dastrel_Shirt: case Dastrel_Coins: return 0.5f;
    case Alcohol1: case Alcohol2: case BenchmarkCap: case Dastrel_Knife: return 0.7f;
    case Money: case Masks: case Ties: case BurgerGold: case CigarsGold: return 0.8f;
    case CD: return 0.85f;
    case Gold: case Flags: case Portrait: case Shoes: case PhoneGold:
    case Boots: case Pancakes: case Bagel: case BenchmarkShoes: case Dastrel_Shoes: return 1;
    case Helmet: return 1.1f;
    case Camera: return 1.3f;
    case Dastrel_Pistol: return 1.5f;
    case Belt: return 1.8f;
    case Constitution: case WatchGold: case BenchmarkWatch: return 2;
    case Grenade: return 2.5f;
    case Parfums: case Bottles: case Drum: case SafeGold: case Accordion:
    case Dynamite: return 3;
    case GolfGold: return 4;
    case Canister: return 5;
    case Vantrossi: return 5.3f;
    case Bomb: return 5.8f;
    case Guitar: case MusicBox: return 6;
    case GrandstandGold: return 6.5f;
    case Cat: return 7.2f;
    case PlaneGold: return 7.3f;
    case YachtGold: case Samovar: case Dastrel_Bag: return 8;
    case Rhino: return 9;
    }
    // clang-format on
    return 0;
}

} // namespace Tarmora::WeightSuitcases

/*
 * Gives each kind of luggage a fixed number. The pool itself handles plain int keys, and
 * PoolableComponent::Key casts them back to an enum such as this one.
 */
#pragma once

namespace Tarmora::BaggageSorting
{

// The luggage on the belt of the reclaim hall, as its pool knows it.
enum class ProductType : int
{
    // The numbers run from 0 to 48 without a gap. A new entry needs one of its own, since
    // Stock::Init refuses a second kind with the same key.
    Guitar = 0,
    Kangaroo = 1,
    Matryoshka = 2,
    Rocket = 3,
    Sarcophagus = 4,
    BigBen = 5,
    Coliseum = 6,
    Drum = 7,
    StatueLiberty = 8,
    EiffelTower = 9,
    VelmorItem = 10,
    Bottle = 11,
    Cup = 12,
    LadySuitcase = 13,
    RocketSuitcase = 14,
    // A separate key from EgyptianSuitcase, which is 30; the other _Flag names have such a partner
    // too.
    EgyptianSuitcase_Flag = 15,
    AfricanSuitcase = 16,
    EnglishSuitcase = 17,
    FrenchSuitcase = 18,
    TouristSuitcase = 19,
    KoreanSuitcase = 20,
    ItalianSuitcase_Flag = 21,
    RussianSuitcase_Flag = 22,
    AmericanSuitcase_Flag = 23,
    HockeyStick = 24,
    VelmorSuitcase = 25,
    BagLady = 26,
    LotsLadyBags = 27,
    KoreanWeaponSet = 28,
    AmericanSuitcase = 29,
    EgyptianSuitcase = 30,
    ItalianSuitcase = 31,
    RussianSuitcase = 32,
    GoldenGolfCase = 33,
    BenchmarkCase = 34,
    Samovar = 35,
    DastrelCostume = 36,
    Backpack = 37,
    Bunny = 38,
    Chest = 39,
    HouseMan = 40,
    HouseWoman = 41,
    Rackets = 42,
    RocketMan = 43,
    RocketWoman = 44,
    SuitcaseDoctorMan = 45,
    SuitcaseDoctorWoman = 46,
    SuitcaseSpy = 47,
    SuitcaseWoman = 48
};

} // namespace Tarmora::BaggageSorting

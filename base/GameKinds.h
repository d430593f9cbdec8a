#pragma once

// The kinds of things in the game by which texts, pools and saved files know them. Their numbers are stored: they
// never change.
namespace Tarmora
{

// The mini-games.
enum class GameModes : int
{
    BaggageSorting = 0,
    SuitcasePacking = 1,
    Wrapping = 2,
    PassportControl = 3,
    WeightSuitcases = 4,
    Runner = 5,
    Obsolete_CheckinCounterSelection = 6,
    DutyFree = 7,
    FillBus = 8,
    SeatingPeople = 9,
    PassportStamp = 10,
    FindDifferences = 11,
    FindPair = 12,
    Dialog = 13,
    FoodDiscovery = 14,
    BoardingThePlane = 15,
    MovingAroundSalon = 16,
    HumanXRay = 17,
    StencilDrawing = 18,
    LayingPath3D = 19,
    DutyRace = 20,
    TicketsCutting = 21
};

enum class CharacterType : int
{
    None = 0,
    Rock = 1,
    Tourist = 2,
    Egyptian = 3,
    Russian = 4,
    Korean = 5,
    Englishman = 6,
    Italian = 7,
    African = 8,
    American = 9,
    French = 10,
    Velmor = 11,
    Footballer = 12,
    Lady = 13,
    Grendox = 14,
    Fanat = 15,
    PoliticMan = 16,
    PoliticWoman = 17,
    SecurityMan = 18,
    SecurityWoman = 19,
    ReceptionFemale = 20,
    ReceptionMan = 21,
    Zumbric = 22,
    Dastrel = 23,
    BuilderMan = 24,
    BuilderWoman = 25,
    CosmonautMan = 26,
    CosmonautWoman = 27,
    PirateMan = 28,
    Spy = 29,
    Girl1 = 30,
    Girl2 = 31,
    DoctorMan = 32,
    DoctorWoman = 33,
    Boy1 = 34,
    Girl3 = 35
};

enum class ProfessionType : int
{
    None = 0,
    Musician = 1,
    Travel = 2,
    Army = 3,
    Politic = 4
};

// The keepsakes.
enum class RewardType : int
{
    RockerMask1 = 0,
    RockerMask2 = 1,
    GolfCup = 2,
    MorquistMask = 3,
    WomensHat = 4,
    LadiesHandbag = 5,
    VelmorCD = 6,
    VelmorMicrophone = 7,
    AfricanDrum = 8,
    AfricanMask = 9,
    KoreanHelmet = 10,
    KoreanDynamite = 11,
    ZumbricHeadphones = 12,
    ZumbricVantrossi = 13,
    DastrelShoes = 14,
    DastrelBag = 15
};

// Faces, among them those on the progress of a level.
enum class EmojiType : int
{
    Positive = 0,
    Negative = 1,
    Star = 2,
    Premium = 3
};

// What can be offered for a video.
enum class SpecialOfferType : int
{
    None = 0,
    Card = 1
};

} // namespace Tarmora

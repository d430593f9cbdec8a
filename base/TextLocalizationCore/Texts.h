#pragma once

#include "base/GameKinds.h"
#include "base/TextLocalizationCore/TextArray.h"
#include "base/TextLocalizationCore/TextDictionary.h"

// clang-format off
namespace Ambrell::Localization
{

// All texts of the game by their names. This file is written by ./texts.
//
//     label.SetValue(Texts::Buttons::Claim);
struct Texts
{
    static constexpr TextReference SuitcasePacking{1474766167};
    static constexpr TextReference Wrapping{-536128242};
    static constexpr TextReference PassportControl{-1674885541};
    static constexpr TextReference WeightSuitcases{147186845};
    static constexpr TextReference DutyFree{1903098891};
    static constexpr TextReference FindPair{-407868132};
    static constexpr TextReference Runner{1991137240};
    static constexpr TextReference FillBus{1316443942};
    static constexpr TextReference SeatingPeople{-618417178};
    static constexpr TextReference FoodDiscovery{-995469674};
    static constexpr TextReference Dialog{-1891244603};
    static constexpr TextReference BaggageSorting{1782205899};
    static constexpr TextReference FindDifferences{-699025230};
    static constexpr TextReference PassportStamp{-614262291};
    static constexpr TextReference BoardingThePlane{-1683696579};
    static constexpr TextReference MovingAroundSalon{-855386932};
    static constexpr TextReference HumanXRay{1857743205};
    static constexpr TextReference StencilDrawing{-686620466};
    static constexpr TextReference LayingPath3D{453300143};
    static constexpr TextReference DutyRace{1425630176};
    static constexpr TextReference TicketsCutting{-1250585670};
    static constexpr TextReference Goal{-352320418};
    static constexpr TextReference Level{804113525};
    static constexpr TextReference VIP{1765935986};
    static constexpr TextReference TapToPlay{1645918569};
    static constexpr TextReference Spin{1684286304};
    static constexpr TextReference NoThankYou{433858230};
    static constexpr TextReference SpecialOfferText{-1262396014};
    static constexpr TextReference MissionCompleted{-1871171389};
    static constexpr TextReference Completed{1746991007};
    static constexpr TextReference Settings{-1039419625};
    static constexpr TextReference Haptic{-199181596};
    static constexpr TextReference ShareText{-920184303};
    static constexpr TextReference Subscribe{473102539};
    static constexpr TextReference VipPerson{2129437064};
    static constexpr TextReference Lady{-1224545415};
    static constexpr TextReference Dastrel{682905577};
    static constexpr TextReference Rock{1861814391};
    static constexpr TextReference Zumbric{1719158340};
    static constexpr TextReference Velmor{694644989};
    static constexpr TextReference African{729287161};
    static constexpr TextReference Korean{-15390873};
    static constexpr TextReference Grendox{744583800};
    static constexpr TextReference Musicians{-15060472};
    static constexpr TextReference Travelers{1848662673};
    static constexpr TextReference ArmyMen{-1687928906};
    static constexpr TextReference Politicians{1199012209};
    static constexpr TextReference GameName{-228931877};

    struct InternetPopup
    {
        static constexpr TextReference Title{249037402};
        static constexpr TextReference Message{-2010874730};
    }; // InternetPopup

    struct LikeTheGame
    {
        static constexpr TextReference Title{-1283279306};
    }; // LikeTheGame

    struct Buttons
    {
        static constexpr TextReference Yes{-320067293};
        static constexpr TextReference No{151286386};
        static constexpr TextReference Ok{2147453181};
        static constexpr TextReference Upgrade{-1673143302};
        static constexpr TextReference Retry{223169706};
        static constexpr TextReference Next{-1055112774};
        static constexpr TextReference GetIt{-383994041};
        static constexpr TextReference UnlockFree{-513145975};
        static constexpr TextReference Done{1202966131};
        static constexpr TextReference Visa{905295549};
        static constexpr TextReference Reject{-1832353818};
        static constexpr TextReference Approve{-874801797};
        static constexpr TextReference Claim{-716046302};
        static constexpr TextReference TapToContinue{1814625288};
    }; // Buttons

    struct AirplaneSeatUpgradePopup
    {
        static constexpr TextReference Title{1990556585};
    }; // AirplaneSeatUpgradePopup

    struct ChancePopup
    {
        static constexpr TextReference TopText{-59062184};
    }; // ChancePopup

    struct VictoryPopup
    {
        static constexpr TextReference Perfect{1221357143};
        static constexpr TextReference Awesome{1217968175};
        static constexpr TextReference GoosJob{264131877};
        static constexpr TextReference Fantastic{-908724288};
    }; // VictoryPopup

    struct Ads
    {
        static constexpr TextReference NotAvailable{1843782320};
    }; // Ads

    struct PassportControlScene
    {
        static constexpr TextReference PassengerInfo{-1948978951};
        static constexpr TextReference NameText{1573828406};
        static constexpr TextReference OtherText{-2123300385};
        static constexpr TextReference CorrectStamp{1967311157};
        static constexpr TextReference InCorrectStamp{1758756355};
    }; // PassportControlScene

    struct DutyRaceScene
    {
        static constexpr TextReference SaleText{-742132887};
    }; // DutyRaceScene

    struct WeightSuitcasesScene
    {
        static constexpr TextReference Kg{-1473987690};
    }; // WeightSuitcasesScene

    struct DutyFreeScene
    {
        static constexpr TextReference Select{-1419431732};
        static constexpr TextReference Combo{2094472190};
        static constexpr TextReference Great{-1183309339};
    }; // DutyFreeScene

    struct CardSpecialOffer
    {
        static constexpr TextReference Title{101111858};
    }; // CardSpecialOffer

    struct SeatingPeopleScene
    {
        static constexpr TextReference PostName{841052886};
        static constexpr TextReference HashTag{-386072732};
    }; // SeatingPeopleScene

    struct DialogScene
    {
        static constexpr TextReference FirstReplica{1554519024};
        static constexpr TextReference Answer1FirstReplica{-1714639257};
        static constexpr TextReference Answer2FirstReplica{14983493};
        static constexpr TextReference AngryReplica{-280026777};
        static constexpr TextReference SecondReplica{-1656162542};
        static constexpr TextReference Answer1SecondReplica{67153710};
        static constexpr TextReference Answer2SecondReplica{1618415066};
        static constexpr TextReference LastReplica{-314175319};
        static constexpr TextReference Answer1LastReplica{-355657404};
        static constexpr TextReference StatusText{395622106};
    }; // DialogScene

    struct DefeatPopup
    {
        static constexpr TextReference Title{304958141};
    }; // DefeatPopup

    struct Wheel
    {
        static constexpr TextReference Title{1094962264};
        static constexpr TextReference VipTitle{-2000193331};
    }; // Wheel

    struct RunnerScene
    {
        static constexpr TextReference ChooseRide{2135108492};
    }; // RunnerScene

    static inline TextArray Task{{
        SuitcasePacking,
        Wrapping,
        PassportControl,
        WeightSuitcases,
        DutyFree,
        FindPair,
        Runner,
        FillBus,
        SeatingPeople,
        FoodDiscovery,
        Dialog,
        BaggageSorting,
        FindDifferences,
        PassportStamp,
        BoardingThePlane,
        MovingAroundSalon,
        HumanXRay,
        StencilDrawing,
        LayingPath3D,
        DutyRace,
        TicketsCutting,
    }};
    static inline const TextDictionary<Tarmora::GameModes> TaskDictionary{
        {Tarmora::GameModes::SuitcasePacking, SuitcasePacking},
        {Tarmora::GameModes::Wrapping, Wrapping},
        {Tarmora::GameModes::PassportControl, PassportControl},
        {Tarmora::GameModes::WeightSuitcases, WeightSuitcases},
        {Tarmora::GameModes::DutyFree, DutyFree},
        {Tarmora::GameModes::FindPair, FindPair},
        {Tarmora::GameModes::Runner, Runner},
        {Tarmora::GameModes::FillBus, FillBus},
        {Tarmora::GameModes::SeatingPeople, SeatingPeople},
        {Tarmora::GameModes::FoodDiscovery, FoodDiscovery},
        {Tarmora::GameModes::Dialog, Dialog},
        {Tarmora::GameModes::BaggageSorting, BaggageSorting},
        {Tarmora::GameModes::FindDifferences, FindDifferences},
        {Tarmora::GameModes::PassportStamp, PassportStamp},
        {Tarmora::GameModes::BoardingThePlane, BoardingThePlane},
        {Tarmora::GameModes::MovingAroundSalon, MovingAroundSalon},
        {Tarmora::GameModes::HumanXRay, HumanXRay},
        {Tarmora::GameModes::StencilDrawing, StencilDrawing},
        {Tarmora::GameModes::LayingPath3D, LayingPath3D},
        {Tarmora::GameModes::DutyRace, DutyRace},
        {Tarmora::GameModes::TicketsCutting, TicketsCutting},
    };

    static inline TextArray CharactersName{{
        Lady,
        Dastrel,
        Rock,
        Zumbric,
        Velmor,
        African,
        Korean,
        Grendox,
    }};
    static inline const TextDictionary<Tarmora::CharacterType> CharactersNameDictionary{
        {Tarmora::CharacterType::Lady, Lady},
        {Tarmora::CharacterType::Dastrel, Dastrel},
        {Tarmora::CharacterType::Rock, Rock},
        {Tarmora::CharacterType::Zumbric, Zumbric},
        {Tarmora::CharacterType::Velmor, Velmor},
        {Tarmora::CharacterType::African, African},
        {Tarmora::CharacterType::Korean, Korean},
        {Tarmora::CharacterType::Grendox, Grendox},
    };

    static inline TextArray PassportControlGoal{{
        Musicians,
        Travelers,
        ArmyMen,
        Politicians,
    }};
    static inline const TextDictionary<Tarmora::ProfessionType> PassportControlGoalDictionary{
        {Tarmora::ProfessionType::Musician, Musicians},
        {Tarmora::ProfessionType::Travel, Travelers},
        {Tarmora::ProfessionType::Army, ArmyMen},
        {Tarmora::ProfessionType::Politic, Politicians},
    };
};

} // namespace Ambrell::Localization

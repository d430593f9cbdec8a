/*
 * Turns what happens in the game into calls to Quorvik, with fixed words and no state of its own.
 * Starts and completions of levels are tagged by mode and character, choices and gifts go out as
 * named events, and stars as amounts with a total and a place. Items pass through Gain when the
 * player gets them and through Lose when they go again. Both use the same ItemData for one kind,
 * so that the two reports can be matched.
 */
#include "core/publisher/AnalyticsController.h"

#include "engine/objects/EnumNames.h"

#include <string>

namespace Tarmora
{

using Engine::NameOf;

namespace
{

// In each of these the first text is sent as Type and the second as Source. They are part of the
// reports, so a changed word splits an item's figures into old and new.
constexpr Quorvik::ItemData Keepsake{"RewardItem", "ChestPopup"};
constexpr Quorvik::ItemData Film{"WrappingFilm", "WrappingGameMode"};
constexpr Quorvik::ItemData Basket{"PremiumBasket", "DutyFreeGameMode"};
constexpr Quorvik::ItemData Suitcase{"PremiumSuitcase", "RunnerGameMode"};
constexpr Quorvik::ItemData Cards{"PremiumCards", "FindPairGameMode"};
constexpr Quorvik::ItemData Auto{"PremiumAuto", "FillBusGameMode"};
// The publisher's reports know stencils by the mini-game that had them first.
constexpr Quorvik::ItemData Stencil{"PremiumStencil", "SuitcasePackingGameMode"};
constexpr Quorvik::ItemData Wheel{"PremiumWheel", "WheelPage"};

std::string LevelTag(std::string_view gameModeName, CharacterType character)
{
    // The mode's name, an underscore and the character's name, so that the same mode is counted
    // apart for each character.
    return std::string(gameModeName) + "_" + NameOf(character);
}

void Gain(std::string_view name, Quorvik::SourceKind sourceId, const Quorvik::ItemData& data)
{
    // The 0 is the number already owned: it is the same for every item, whatever the player has.
    Quorvik::TrackItem(name, 0, sourceId, data);
}

void Lose(std::string_view name, Quorvik::SourceKind sourceId, const Quorvik::ItemData& data)
{
    // Takes the same arguments as Gain and differs only in the report it makes, again with 0 as
    // the number owned.
    Quorvik::TrackItemLoss(name, 0, sourceId, data);
}

} // namespace

// The day is taken but not sent; the tag and the global level are all that is reported.
void AnalyticsController::LevelStarted(std::string_view gameModeName, int globalLevel, CharacterType characterType,
                                       int /*day*/)
{
    Quorvik::LevelStarted(LevelTag(gameModeName, characterType), globalLevel);
}

void AnalyticsController::LevelCompleted(std::string_view gameModeName, int globalLevel, CharacterType characterType,
                                         int /*day*/)
{
    // The last argument is the score, which is reported as 0 for each level.
    Quorvik::LevelCompleted(LevelTag(gameModeName, characterType), globalLevel, 0);
}

// The tag is the bare name of the mode, without the character, so failures don't carry the same
// tag as the starts and completions of that level.
void AnalyticsController::TrackLevelFailed(std::string_view gameModeName, int currentLevel)
{
    Quorvik::LevelFailed(gameModeName, currentLevel, 0);
}

void AnalyticsController::GiftOpened(int globalLevel, CharacterType characterType, int day)
{
    // The event has room for one number, which the level takes, so the day goes along as text in
    // the second text field.
    Quorvik::TrackEvent("GiftOpened", globalLevel, NameOf(characterType), std::to_string(day));
}

void AnalyticsController::PremiumFoodSelected(int globalLevel)
{
    Quorvik::TrackEvent("PremiumFoodSelected", globalLevel);
}

void AnalyticsController::SimpleRollSelected(int globalLevel)
{
    Quorvik::TrackEvent("SimpleRollSelected", globalLevel);
}

void AnalyticsController::PremiumRollSelected(int globalLevel)
{
    Quorvik::TrackEvent("PremiumRollSelected", globalLevel);
}

// Passes the total on as it comes. PlayerData calls this before it changes the balance, so the
// total is the one before the income.
void AnalyticsController::TrackSoftIncome(int amount, int total, std::string_view place)
{
    Quorvik::TrackSoftIncome(amount, total, place);
}

void AnalyticsController::TrackSoftOutcome(int amount, int total, std::string_view place)
{
    Quorvik::TrackSoftOutcome(amount, total, place);
}

void AnalyticsController::TrackRewardedOffer(std::string_view place)
{
    // The prefix is put on here, so callers give the bare place: "shop" is reported as
    // "ad_rewarded_shop".
    Quorvik::TrackRewardedOffer("ad_rewarded_" + std::string(place));
}

void AnalyticsController::OpenChestTrackItem(RewardType rewardType, SourceKind sourceId)
{
    // The only item whose name comes from an enum shared by the game; the others arrive as text.
    // It has no counterpart that reports a loss.
    Gain(NameOf(rewardType), sourceId, Keepsake);
}

void AnalyticsController::OpenFilmTrackItem(std::string_view filmType, SourceKind sourceId)
{
    Gain(filmType, sourceId, Film);
}

void AnalyticsController::FilmItemLoss(std::string_view filmType, SourceKind sourceId)
{
    Lose(filmType, sourceId, Film);
}

void AnalyticsController::SelectPremiumBasketTrackItem(std::string_view typeBasket, SourceKind sourceId)
{
    Gain(typeBasket, sourceId, Basket);
}

void AnalyticsController::PremiumBasketItemLoss(std::string_view typeBasket, SourceKind sourceId)
{
    Lose(typeBasket, sourceId, Basket);
}

// Whatever the parameter is called, it is sent as the name of an item of the suitcase kind.
void AnalyticsController::SelectPremiumSuitcaseTrackItem(std::string_view typeAuto, SourceKind sourceId)
{
    Gain(typeAuto, sourceId, Suitcase);
}

void AnalyticsController::PremiumSuitcaseItemLoss(std::string_view typeAuto, SourceKind sourceId)
{
    Lose(typeAuto, sourceId, Suitcase);
}

void AnalyticsController::SelectPremiumCardsTrackItem(std::string_view typeCard, SourceKind sourceId)
{
    Gain(typeCard, sourceId, Cards);
}

void AnalyticsController::PremiumCardsItemLoss(std::string_view typeCard, SourceKind sourceId)
{
    Lose(typeCard, sourceId, Cards);
}

void AnalyticsController::SelectPremiumAutoTrackItem(std::string_view typeAuto, SourceKind sourceId)
{
    Gain(typeAuto, sourceId, Auto);
}

void AnalyticsController::PremiumAutoItemLoss(std::string_view typeAuto, SourceKind sourceId)
{
    Lose(typeAuto, sourceId, Auto);
}

// Sent with the Stencil data whichever mini-game calls, so stencils aren't told apart by where
// they were used.
void AnalyticsController::SelectPremiumStencilTrackItem(std::string_view stencilType, SourceKind sourceId)
{
    Gain(stencilType, sourceId, Stencil);
}

void AnalyticsController::PremiumStencilItemLoss(std::string_view stencilType, SourceKind sourceId)
{
    Lose(stencilType, sourceId, Stencil);
}

// There is one kind of wheel, so its name is fixed here and in the loss below; the two must stay
// the same.
void AnalyticsController::SelectPremiumWheelTrackItem(SourceKind sourceId) { Gain("PremiumWheel", sourceId, Wheel); }

void AnalyticsController::PremiumWheelItemLoss(SourceKind sourceId) { Lose("PremiumWheel", sourceId, Wheel); }

} // namespace Tarmora

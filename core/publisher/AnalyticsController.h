/*
 * Offers one static call for each thing worth reporting, so that callers never spell out event
 * names or item data themselves. Levels, choices and stars are reported by single calls. Items
 * mostly have two, one for getting and one for losing, and a caller should give both the same name
 * and source if the reports are to match.
 */
#pragma once

#include "base/GameKinds.h"
#include "core/publisher/Quorvik.h"

#include <string_view>

namespace Tarmora
{

// Tells the publisher what happens in the game, always in the same words. Kinds that belong to one mini-game are given
// by their names.
class AnalyticsController
{
public:
    using SourceKind = Quorvik::SourceKind;

    // The day is accepted but isn't part of the report, here and in LevelCompleted.
    static void LevelStarted(std::string_view gameModeName, int globalLevel, CharacterType characterType, int day);
    static void LevelCompleted(std::string_view gameModeName, int globalLevel, CharacterType characterType, int day);
    // Takes no character, so the report names only the mode.
    static void TrackLevelFailed(std::string_view gameModeName, int currentLevel);

    // Here the day is reported, unlike in the calls for levels.
    static void GiftOpened(int globalLevel, CharacterType characterType, int day);
    static void PremiumFoodSelected(int globalLevel);
    static void SimpleRollSelected(int globalLevel);
    static void PremiumRollSelected(int globalLevel);

    // For income and outcome alike, PlayerData gives a positive count and the balance before the
    // change; the direction lies in which of the two is called.
    static void TrackSoftIncome(int amount, int total, std::string_view place);
    static void TrackSoftOutcome(int amount, int total, std::string_view place);
    // The bare place, without a prefix.
    static void TrackRewardedOffer(std::string_view place);

    // --- What the player got, and what was only lent ---

    static void OpenChestTrackItem(RewardType rewardType, SourceKind sourceId);
    // The view is only read during the call by this class, so the caller keeps the text alive
    // until it returns.
    static void OpenFilmTrackItem(std::string_view filmType, SourceKind sourceId);
    static void FilmItemLoss(std::string_view filmType, SourceKind sourceId);
    static void SelectPremiumBasketTrackItem(std::string_view typeBasket, SourceKind sourceId);
    static void PremiumBasketItemLoss(std::string_view typeBasket, SourceKind sourceId);
    static void SelectPremiumSuitcaseTrackItem(std::string_view typeAuto, SourceKind sourceId);
    static void PremiumSuitcaseItemLoss(std::string_view typeAuto, SourceKind sourceId);
    static void SelectPremiumCardsTrackItem(std::string_view typeCard, SourceKind sourceId);
    static void PremiumCardsItemLoss(std::string_view typeCard, SourceKind sourceId);
    static void SelectPremiumAutoTrackItem(std::string_view typeAuto, SourceKind sourceId);
    static void PremiumAutoItemLoss(std::string_view typeAuto, SourceKind sourceId);
    static void SelectPremiumStencilTrackItem(std::string_view stencilType, SourceKind sourceId);
    static void PremiumStencilItemLoss(std::string_view stencilType, SourceKind sourceId);
    // Needs no name, since there is only one wheel.
    static void SelectPremiumWheelTrackItem(SourceKind sourceId);
    static void PremiumWheelItemLoss(SourceKind sourceId);
};

} // namespace Tarmora

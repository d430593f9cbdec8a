#pragma once

#include "base/GameKinds.h"
#include "base/ObjectPool/Pool.h"
#include "base/ProductType.h"

// The game's pools. What is in each stands in assets/ObjectPool, in a file of its name.
namespace Ambrell::ObjectPool
{

// Passengers.
class Characters final : public Pool<Characters, Tarmora::CharacterType>
{};

class EmojiList final : public Pool<EmojiList, Tarmora::EmojiType>
{};

// What stands in the middle of an offer.
class SpecialOffers final : public Pool<SpecialOffers, Tarmora::SpecialOfferType>
{};

// Keepsakes.
class CharacterRewards final : public Pool<CharacterRewards, Tarmora::RewardType>
{};

// Travellers at the sorting of baggage.
class BaggageSortingCharacters final : public Pool<BaggageSortingCharacters, Tarmora::CharacterType>
{};

// What they wait for.
class BaggageSortingProducts final : public Pool<BaggageSortingProducts, Tarmora::BaggageSorting::ProductType>
{};

// Their files can be read from then on.
void RegisterPools();
// After the first scene has loaded.
void InitPools();
void ReleaseUnusedOfPools();

} // namespace Ambrell::ObjectPool

/*
 * Hands the engine the members of three tuning structs, one list per struct. The nested WheelData
 * goes in as a single member and lists its own parts. A new setting needs a place in its struct's
 * list, too.
 */
#include "core/config/GameData.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void WheelData::Describe(Engine::Fields<WheelData>& fields)
{
    fields.Add<&WheelData::ShowWheel, &WheelData::StartLevel, &WheelData::Time>();
}

void GameData::Describe(Engine::Fields<GameData>& fields)
{
    fields.Add<&GameData::RateUsLoop, &GameData::RateUsLevel, &GameData::ShowPopupInternetConnection,
               &GameData::TaskViewType, &GameData::BreakGetVipButton, &GameData::StartingBannerLevel,
               &GameData::WheelData, &GameData::ShowSkipButton>();
}

void GameMechanicsData::Describe(Engine::Fields<GameMechanicsData>& fields)
{
    fields.Add<&GameMechanicsData::GameMode, &GameMechanicsData::ShowBanner>();
}

} // namespace Tarmora

/*
 * Lists the members of a loop, of its levels and of its rewards for the engine. SettingModel holds
 * the other two in vectors, so reading a loop relies on all three lists.
 */
#include "core/config/SettingModel.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

void SettingLevelData::Describe(Engine::Fields<SettingLevelData>& fields)
{
    fields.Add<&SettingLevelData::GameMode, &SettingLevelData::OptionIndex, &SettingLevelData::IsReward>();
}

void RewardModel::Describe(Engine::Fields<RewardModel>& fields)
{
    fields.Add<&RewardModel::Type, &RewardModel::GiftSpriteName>();
}

void SettingModel::Describe(Engine::Fields<SettingModel>& fields)
{
    fields.Add<&SettingModel::Vip, &SettingModel::CharacterType, &SettingModel::LevelData, &SettingModel::Rewards>();
}

} // namespace Tarmora

/*
 * Looks up the art of a loop's character and of a gift box by linear search, and lists the fields
 * of the asset and its entries. Where two entries share a key, the first one wins.
 */
#include "core/config/LevelCycleConfig.h"

#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Tarmora
{

const CycleData* LevelCycleConfig::GetDataForCycle(CharacterType characterType) const
{
    const auto found = std::ranges::find(Data, characterType, &CycleData::CharacterType);
    // None gets no entry even if Data lists one under it. The pointer leads into Data, so it is
    // good only until that vector changes.
    return characterType == CharacterType::None || found == Data.end() ? nullptr : &*found;
}

std::shared_ptr<Engine::Sprite> LevelCycleConfig::GetGiftSprite(GiftSpriteName name) const
{
    const auto found = std::ranges::find(GiftInfo, name, &GiftData::Name);
    return found == GiftInfo.end() ? nullptr : found->Sprite;
}

void CycleData::Describe(Engine::Fields<CycleData>& fields)
{
    fields.Add<&CycleData::CharacterType, &CycleData::Character, &CycleData::Suitcase, &CycleData::CharacterPhoto,
               &CycleData::CharacterSilhouette>();
}

void GiftData::Describe(Engine::Fields<GiftData>& fields) { fields.Add<&GiftData::Name, &GiftData::Sprite>(); }

void LevelCycleConfig::Describe(Engine::Fields<LevelCycleConfig>& fields)
{
    fields.Add<&LevelCycleConfig::Data, &LevelCycleConfig::GiftInfo>();
}

} // namespace Tarmora

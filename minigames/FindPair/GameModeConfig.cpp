/*
 * Lists the fields of the option, the premium block and the card pictures for the engine, and
 * builds the map by type in which the game controller looks pictures up.
 */
#include "minigames/FindPair/GameModeConfig.h"

#include "engine/objects/Values.h"

namespace Tarmora::FindPair
{

using Engine::Fields;

void Option::Describe(Fields<Option>& fields)
{
    fields.Base<BaseGameModeOption>();
    fields.Add<&Option::_cardTypes, &Option::_premiumCardTypes, &Option::CardTemplate, &Option::CountInRow,
               &Option::CountInCol, &Option::WidthIndent, &Option::HeightIndent, &Option::FrontTexture,
               &Option::IsContainPremium>();
}

void PremiumData::Describe(Fields<PremiumData>& fields)
{
    fields
        .Add<&PremiumData::GridBounds, &PremiumData::CameraRotation, &PremiumData::CameraPosition,
             &PremiumData::TableScale, &PremiumData::WidthIndent, &PremiumData::HeightIndent, &PremiumData::GridOffset,
             &PremiumData::CountInRow, &PremiumData::CountInCol, &PremiumData::FrontTexture>();
}

void GameModeConfig::CardData::Describe(Fields<CardData>& fields)
{
    fields.Add<&CardData::Type, &CardData::Texture, &CardData::Icon, &CardData::Scale, &CardData::Offset,
               &CardData::FrontTexture>();
}

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions>().Add<&GameModeConfig::PremiumData, &GameModeConfig::_cardData>();
}

// Builds a new map of copies at each call, so the caller may keep or move it. An empty list gives
// an empty map.
GameModeConfig::CardDataByType GameModeConfig::GetCardData() const
{
    CardDataByType byType;
    // emplace leaves an existing key alone, so the first entry of a type counts: Cat, Dog, Cat
    // gives two entries, with the looks of the first Cat.
    for (const CardData& data : _cardData)
        byType.emplace(data.Type, data);
    return byType;
}

} // namespace Tarmora::FindPair

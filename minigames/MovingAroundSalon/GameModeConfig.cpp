/*
 * Describes the fields of the level data and turns the configured lists into tables. An option
 * says who sits where and orders what; the tables give the figure or product for each such kind.
 * They are built anew and returned by value at each call, so a caller should keep the result.
 */
#include "minigames/MovingAroundSalon/GameModeConfig.h"

#include "engine/objects/Values.h"

#include <stdexcept>

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

namespace
{

// Pointers to members tell it which field is the key and which names the entry, so one template
// serves products and characters alike.
template<class Kind, class Entry>
std::map<Kind, Entry> ByKind(const std::vector<Entry>& entries, Kind Entry::* kind, std::string Entry::* name)
{
    std::map<Kind, Entry> table;
    for (const Entry& entry : entries)
        if (!table.try_emplace(entry.*kind, entry).second)
            throw std::runtime_error("The kind of " + entry.*name + " is listed twice.");
    return table;
}

} // namespace

ProductTable GameModeConfig::GetAllProductData() const
{
    return ByKind(_productsData, &ProductData::ProductType, &ProductData::ProductName);
}

PassengerTable GameModeConfig::GetAllPassengerData() const
{
    return ByKind(_charactersData, &CharacterData::CharacterType, &CharacterData::CharacterName);
}

void CharacterData::Describe(Fields<CharacterData>& fields)
{
    fields.Add<&CharacterData::CharacterName, &CharacterData::CharacterType,
               &CharacterData::CharacterAnimatorController>();
}

void ProductData::Describe(Fields<ProductData>& fields)
{
    fields.Add<&ProductData::ProductName, &ProductData::ProductType, &ProductData::ProductTemplate,
               &ProductData::Bubble, &ProductData::Rotation, &ProductData::Scale>();
}

void OptionData::Describe(Fields<OptionData>& fields)
{
    fields.Add<&OptionData::SeatNumber, &OptionData::CharacterType, &OptionData::ProductType>();
}

void Option::Describe(Fields<Option>& fields) { fields.Base<BaseGameModeOption>().Add<&Option::_optionData>(); }

void GameModeConfig::Describe(Fields<GameModeConfig>& fields)
{
    fields.Base<BaseGameModeConfigOptions<Option>>();
    fields.Add<&GameModeConfig::_drawData, &GameModeConfig::_charactersData, &GameModeConfig::_productsData>();
}

} // namespace Tarmora::MovingAroundSalon

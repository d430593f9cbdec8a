/*
 * Registers a level's fields and builds readable names for its items. The names aren't registered
 * fields: UpdateName derives them, and Clone calls it on its copies, so the original's stay as
 * they were.
 */
#include "minigames/Wrapping/config/OptionConfig.h"

#include "engine/objects/Values.h"
#include "minigames/Wrapping/ItemData.h"

namespace Tarmora::Wrapping
{

using namespace Engine;

void OptionConfig::FilmInfo::Describe(Fields<FilmInfo>& fields) { fields.Add<&FilmInfo::Type, &FilmInfo::IsPremium>(); }

void OptionConfig::ItemConfig::Describe(Fields<ItemConfig>& fields)
{
    fields.Add<&ItemConfig::ItemTemplate, &ItemConfig::FilmData>();
}

void OptionConfig::Describe(Fields<OptionConfig>& fields)
{
    fields.Base<BaseGameModeOption>().Add<&OptionConfig::_characterTemplate, &OptionConfig::_wrappingItems>();
}

const ItemData& OptionConfig::ItemConfig::Template() const { return *ItemTemplate.Get()->Get<ItemData>(); }

void OptionConfig::ItemConfig::UpdateName()
{
    std::string films;
    for (FilmInfo& film : FilmData) {
        film.Name = NameOf(film.Type);
        films += (films.empty() ? "" : ", ") + film.Name;
    }
    const std::string& path = ItemTemplate.Path();
    // Without a slash rfind gives npos, and npos + 1 is 0, so the whole path is kept. "Items/Bag"
    // with Foil and Gold becomes "Bag", a space, a tab and "[Foil, Gold]".
    Name = path.substr(path.rfind('/') + 1) + " \t[" + (films.empty() ? "Default" : films) + "]";
}

OptionConfig OptionConfig::Clone() const
{
    OptionConfig clone;
    clone._characterTemplate = _characterTemplate;
    clone._wrappingItems = _wrappingItems;
    for (ItemConfig& item : clone._wrappingItems)
        item.UpdateName();
    return clone;
}

} // namespace Tarmora::Wrapping

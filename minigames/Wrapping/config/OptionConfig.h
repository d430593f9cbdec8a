#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"
#include "minigames/Wrapping/config/FilmTypes.h"

#include <string>
#include <vector>

namespace Tarmora::Wrapping
{

class ItemData;

// One level: the items in the order in which they are wrapped, and the rolls that are offered for each.
class OptionConfig : public BaseGameModeOption
{
public:
    struct FilmInfo
    {
        std::string Name;
        FilmTypes Type{};
        // It is had for a video.
        bool IsPremium = false;

        static void Describe(Engine::Fields<FilmInfo>& fields);
    };

    struct ItemConfig
    {
        std::string Name;
        Engine::LazyRef<Engine::SceneObject> ItemTemplate;
        // Two to four different films, in the order of the table's slots.
        std::vector<FilmInfo> FilmData;

        // The component on the template, which is loaded for this.
        const ItemData& Template() const;
        // Names the item after its template and its films, and each film after its kind.
        void UpdateName();

        static void Describe(Engine::Fields<ItemConfig>& fields);
    };

    // Whose luggage it is. Nobody is seen in the game.
    Engine::Ref<Engine::SceneObject> CharacterTemplate() const { return _characterTemplate.Get(); }
    const std::vector<ItemConfig>& WrappingItems() const { return _wrappingItems; }

    // The same customer and items, these with their names, but without the option's own name and character type.
    OptionConfig Clone() const;

    static void Describe(Engine::Fields<OptionConfig>& fields);

private:
    Engine::LazyRef<Engine::SceneObject> _characterTemplate;
    std::vector<ItemConfig> _wrappingItems;
};

} // namespace Tarmora::Wrapping

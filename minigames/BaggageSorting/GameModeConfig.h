#pragma once

#include "base/ProductType.h"
#include "core/config/BaseGameModeConfigOptions.h"

namespace Tarmora::BaggageSorting
{

// One level: who waits on either side, and what comes down the belt. Each list begins with its front.
struct Option : BaseGameModeOption
{
    struct ProductData
    {
        BaggageSorting::ProductType ProductType{};
        // Wrapped in film.
        bool IsWrapper = false;

        static void Describe(Engine::Fields<ProductData>& fields);
    };

    std::vector<Tarmora::CharacterType> LeftCharactersType, RightCharactersType;
    std::vector<ProductData> ProductList;

    static void Describe(Engine::Fields<Option>& fields);
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::BaggageSorting

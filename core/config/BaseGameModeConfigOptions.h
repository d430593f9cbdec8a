#pragma once

#include "core/config/BaseGameModeConfig.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <concepts>
#include <iterator>
#include <string>
#include <vector>

namespace Tarmora
{

// One variant of a mini-game's level. Each mini-game derives its own from it.
class BaseGameModeOption
{
public:
    const std::string& Name() const { return _name; }
    // The loop character that it was made for.
    Tarmora::CharacterType CharacterType() const { return _characterType; }

    static void Describe(Engine::Fields<BaseGameModeOption>& fields);

private:
    std::string _name;
    Tarmora::CharacterType _characterType{};
};

// A mini-game's settings with its list of options. Its class needs nothing of its own but a name:
//
//     class GameModeConfig final : public BaseGameModeConfigOptions<Option> {};
template<std::derived_from<BaseGameModeOption> T>
class BaseGameModeConfigOptions : public BaseGameModeConfig
{
public:
    const std::vector<T>& Options() const { return _options; }

    int OptionsCount() const override { return static_cast<int>(_options.size()); }

    std::vector<CharacterType> CharacterTypes() const override
    {
        std::vector<CharacterType> types;
        std::ranges::transform(_options, std::back_inserter(types), &T::CharacterType);
        return types;
    }

    static void Describe(Engine::Fields<BaseGameModeConfigOptions>& fields)
    {
        fields.template Base<BaseGameModeConfig>();
        fields.template Add<&BaseGameModeConfigOptions::_options>();
    }

private:
    std::vector<T> _options;
};

} // namespace Tarmora

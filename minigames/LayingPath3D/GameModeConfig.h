#pragma once

#include "core/config/DefaultGameModeConfig.h"

namespace Tarmora::LayingPath3D
{

// The top object of its template has a LevelInstance.
using Option = DefaultGameModeOption;

// The levels, and the templates that all of them are peopled from.
class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    // What a passenger of one type looks like.
    struct CharacterData
    {
        CharacterType Type{};
        Engine::LazyRef<Engine::SceneObject> Template;

        static void Describe(Engine::Fields<CharacterData>& fields);
    };

    Engine::LazyRef<Engine::SceneObject> BusTemplate, PlaneTemplate;
    std::vector<CharacterData> CharacterInfo;

    static void Describe(Engine::Fields<GameModeConfig>& fields);
};

} // namespace Tarmora::LayingPath3D

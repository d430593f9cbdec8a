#pragma once

#include "core/config/DefaultGameModeConfig.h"
#include "engine/graphics/Texture.h"

#include <memory>
#include <vector>

namespace Tarmora::BoardingThePlane
{

// Its template has a LevelInstance.
using Option = DefaultGameModeOption;

// What all aprons are filled with.
class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    // One look of passengers.
    struct CharacterData
    {
        CharacterType Type = CharacterType::None;
        Engine::LazyRef<Engine::SceneObject> Template;

        static void Describe(Engine::Fields<CharacterData>& fields);
    };

    Engine::LazyRef<Engine::SceneObject> BusTemplate;
    Engine::LazyRef<Engine::SceneObject> PlaneTemplate;
    // The chevrons that run along a finished line.
    std::shared_ptr<Engine::Texture> BrushMotionTexture;
    std::vector<CharacterData> CharacterInfo;

    static void Describe(Engine::Fields<GameModeConfig>& fields);
};

} // namespace Tarmora::BoardingThePlane

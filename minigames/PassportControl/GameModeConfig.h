#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/SceneObject.h"

#include <memory>

namespace Tarmora::PassportControl
{

// One queue, and the profession that may pass.
class Option final : public BaseGameModeOption
{
public:
    struct CharactersInfo
    {
        // The passenger's profession. The figure, or something that it carries, tells it to the player.
        ProfessionType Goal = ProfessionType::None;
        Tarmora::CharacterType Type = Tarmora::CharacterType::None;
        // What that passenger looks like today, in place of the pool's figure. May be missing.
        Engine::LazyRef<Engine::SceneObject> Costume{};

        static void Describe(Engine::Fields<CharactersInfo>& fields);
    };

    // The front one first.
    std::vector<CharactersInfo> Characters;

    ProfessionType GoalType() const { return _goalType; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    ProfessionType _goalType = ProfessionType::None;
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{
public:
    // A profession's icon on the monitor.
    struct GoalData
    {
        ProfessionType Type = ProfessionType::None;
        std::shared_ptr<Engine::Sprite> Sprite;

        static void Describe(Engine::Fields<GoalData>& fields);
    };

    // Every profession once.
    std::vector<GoalData> GoalInfo;

    static void Describe(Engine::Fields<GameModeConfig>& fields);
};

} // namespace Tarmora::PassportControl

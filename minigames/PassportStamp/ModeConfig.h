#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"

namespace Tarmora::PassportStamp
{

// One passenger and the passport that he shows.
struct UnitData
{
    // For whoever designs the level.
    std::string Name;
    Engine::LazyRef<Engine::SceneObject> CharacterTemplate;
    Engine::LazyRef<Engine::SceneObject> PassportTemplate;
    // The photo, by its path: only those of the level that is played are loaded.
    std::string CharacterSpite;
    // The photo is his.
    bool IsCorrect = true;
    // Which of the four slots is left empty for the player's print.
    int IndexHiddenStamp = 0;

    static void Describe(Engine::Fields<UnitData>& fields);
};

class Option final : public BaseGameModeOption
{
public:
    // A hand shows how the first passport is stamped, and that can only be done in green.
    bool IsShowTutorial = false;

    // In the order of the queue.
    const std::vector<UnitData>& Units() const { return _units; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    std::vector<UnitData> _units;
};

class ModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::PassportStamp

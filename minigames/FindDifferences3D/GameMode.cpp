/*
 * Ties a level to the life cycle of its mode. Load picks the option, has the controller build it
 * and connects Completed to Complete. Pausing and resuming run the base mode first, then the
 * controller, while UnloadAsync unhooks and clears the controller before the base unloads.
 */
#include "minigames/FindDifferences3D/GameMode.h"

#include "core/config/GameModeConfigs.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"

namespace Tarmora::FindDifferences3D
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_blocker, &GameMode::_optionConfig>();
}

void GameMode::Load(int optionIndex)
{
    // The dioramas are small, and shadows the finer for it.
    SetShadowDistance(5);

    const auto config = GameModeConfigs::GetModeConfig<DefaultGameModeConfig>(Mode());
    // With 3 options, index 2 is the last that passes; 3 falls back to what _optionConfig already
    // holds.
    if (config && optionIndex >= 0 && optionIndex < config->OptionsCount())
        _optionConfig = config->Options()[static_cast<std::size_t>(optionIndex)];
    else
        Log::Warning("[FindDifferences] Couldn't load mode config");
    _gameController->Init(*_optionConfig.OptionTemplate().Get());
    _gameController->Completed.Add<&GameMode::Complete>(*this);
    // Comes last, so that touches get through only when the level is built and Completed has its
    // listener.
    _blocker->SetEnabled(false);
}

void GameMode::PauseGamePlay()
{
    BaseGameMode::PauseGamePlay();
    _gameController->PauseOrResumeGamePlay(true);
}

void GameMode::ResumeGamePlay()
{
    BaseGameMode::ResumeGamePlay();
    _gameController->PauseOrResumeGamePlay(false);
}

Task<> GameMode::UnloadAsync()
{
    _gameController->Completed.Remove<&GameMode::Complete>(*this);
    _gameController->Clear();
    return BaseGameMode::UnloadAsync();
}

} // namespace Tarmora::FindDifferences3D

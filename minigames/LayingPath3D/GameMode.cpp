/*
 * Joins a level to the game mode: the chosen option is built by the GameController, whose
 * completion ends the mode and whose defeat restarts it.
 */
#include "minigames/LayingPath3D/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::LayingPath3D
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(100);
    const Option& option = RequireOption<GameModeConfig>(optionIndex);
    // Touches do nothing yet: the controller waits for StartGame, which OnLoaded calls.
    _gameController->Init(*option.OptionTemplate().Get(), RequireConfig<GameModeConfig>());
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePlay>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
    _gameController->Defeat.Add<&GameMode::RestartWithoutUi>(*this);
}

} // namespace Tarmora::LayingPath3D

/*
 * Sets a level up and ties it to this mode. Load gives the controller its template and the shared
 * config, then connects pauses, victory and defeat. Play begins only in OnLoaded, which relies on
 * that Init.
 */
#include "minigames/BoardingThePlane/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::BoardingThePlane
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    const Option& option = RequireOption<GameModeConfig>(optionIndex);
    _gameController->Init(*option.OptionTemplate().Get(), RequireConfig<GameModeConfig>());
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePlay>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
    _gameController->Defeat.Add<&GameMode::RestartWithoutUi>(*this);
    SetShadowDistance(100);
}

} // namespace Tarmora::BoardingThePlane

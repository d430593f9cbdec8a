/*
 * Sets up the race for the chosen option: config and option go down to the game controller, pauses
 * follow the same way, and the controller's Completed event comes back as the mode's own
 * completion.
 */
#include "minigames/DutyRace/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::DutyRace
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_camera>();
}

void GameMode::Load(int optionIndex)
{
    const Option& option = RequireOption<GameModeConfig>(optionIndex);
    SetShadowDistance(15);
    _gameController->Init(RequireConfig<GameModeConfig>(), option);
    PassPausesTo<&GameController::Pause, &GameController::Resume>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
    _camera->SetBackgroundColor(option.CameraBgrColor);
}

} // namespace Tarmora::DutyRace

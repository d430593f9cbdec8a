/*
 * Connects the mode to its controller: Load hands over the chosen option, passes pauses on, and
 * lets the controller's Completed event complete the mode.
 */
#include "minigames/HumanXRay/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::HumanXRay
{

void GameMode::Describe(Engine::Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController>();
}

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(7);
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGame, &GameController::ResumeGame>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::HumanXRay

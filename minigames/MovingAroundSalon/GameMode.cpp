/*
 * Ties the controller to the game mode: Load builds the level from the chosen option, passes
 * pauses on and waits for the controller's end, and OnLoaded starts play.
 */
#include "minigames/MovingAroundSalon/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_hint>();
}

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(10);
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex), RequireConfig<GameModeConfig>());
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePLay>(_gameController);
    // The hint runs in the first option only.
    _hint->SetEnabled(optionIndex == 0);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::MovingAroundSalon

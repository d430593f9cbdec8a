/*
 * Builds the level from the chosen option and turns the controller's result into the end of the
 * game.
 */
#include "minigames/BaggageSorting/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::BaggageSorting
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

// Only prepares: the controller's events are connected here, and play begins with StartGame in
// OnLoaded.
void GameMode::Load(int optionIndex)
{
    SetShadowDistance(20);
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePLay>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
    _gameController->Defeat.Add<&GameMode::OnDefeat>(*this);
}

} // namespace Tarmora::BaggageSorting

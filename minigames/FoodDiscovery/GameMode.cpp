/*
 * Joins the mode to its GameController: Load gives the controller the chosen option and the insect
 * templates, routes pauses to it and lets its Completed event complete the mode, while OnLoaded is
 * simply forwarded.
 */
#include "minigames/FoodDiscovery/GameMode.h"

#include "engine/objects/Values.h"
#include "minigames/FoodDiscovery/GameController.h"
#include "minigames/FoodDiscovery/GameModeConfig.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(1.5f);
    // The controller gets its option and insects before the other calls here reach it.
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex), RequireConfig<GameModeConfig>().GetInsectData());
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePLay>(_gameController);
    _gameController->SetTopAnchorOffset(TaskViewType());
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

void GameMode::OnLoaded() { _gameController->OnLoaded(); }

} // namespace Tarmora::FoodDiscovery

/*
 * Connects a level's controller to the mode: it loads the option, forwards pauses and turns the
 * controller's two outcomes into the mode's own. The count of defeats is static, so it carries
 * over from one attempt to the next.
 */
#include "minigames/FillBus/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::FillBus
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(26);
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePLay>(_gameController);
    _gameController->SetTopAnchorOffset(TaskViewType());
    _gameController->OnCompleted.Add<&GameMode::Win>(*this);
    _gameController->OnDefeat.Add<&GameMode::Lose>(*this);
    // Read before this attempt can end: 0 makes the restart free, 1 or more does not.
    SetFreeRestart(_countRestarts == 0);
}

void GameMode::ForcedLevelCompletion()
{
    GameController::DestroySaveUsd();
    _countRestarts = 0;
}

void GameMode::Win()
{
    _countRestarts = 0;
    Complete();
}

void GameMode::Lose()
{
    ++_countRestarts;
    OnDefeat();
}

} // namespace Tarmora::FillBus

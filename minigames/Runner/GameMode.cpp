/*
 * Loads the level from the option at the given index, passes pauses on to the controller, and
 * completes the mode when the controller raises Completed. The ride itself waits for OnLoaded.
 */
#include "minigames/Runner/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::Runner
{

void GameMode::Describe(Engine::Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_runnerController>();
}

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(60);
    _runnerController->Init(RequireOption<ModeConfig>(optionIndex));
    PassPausesTo<&RunnerController::PauseGamePlay, &RunnerController::ResumeGamePLay>(_runnerController);
    _runnerController->SetTopAnchorOffset(TaskViewType());
    _runnerController->Completed.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::Runner

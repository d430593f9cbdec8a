/*
 * Places the camera for the level, hands the chosen option to GameController, and passes pauses on
 * to it.
 */
#include "minigames/DutyFree/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_camerasTransform>();
}

void GameMode::Load(int optionIndex)
{
    _camerasTransform->SetPosition(_cameraPositionWithBanner);
    SetShadowDistance(3);
    _gameController->Init(RequireOption<ModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePLay>(_gameController);
    // The controller's end of the run becomes the end of the mode.
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::DutyFree

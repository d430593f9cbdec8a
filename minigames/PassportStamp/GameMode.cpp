/*
 * Places the camera, shortens the shadows, hands the chosen level to the controller, and then ties
 * the controller's pauses and completion to the mode.
 */
#include "minigames/PassportStamp/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;

namespace
{

constexpr Vector3 CameraPositionWithBanner{0, 7.3f, -1.2f};

} // namespace

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_camerasTransform>();
}

void GameMode::Load(int optionIndex)
{
    // Overwrites whatever position the scene data gave this transform.
    _camerasTransform->SetPosition(CameraPositionWithBanner);
    SetShadowDistance(2);
    _gameController->Init(RequireOption<ModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePLay>(_gameController);
    _gameController->OnCompleted.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::PassportStamp

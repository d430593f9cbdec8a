/*
 * Hooks the passport game into the mode's life cycle. Loading places the camera, hands the chosen
 * queue and the professions' icons to the controller, then routes pauses to it and its two
 * outcomes back; OnLoaded starts the first passenger.
 */
#include "minigames/PassportControl/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::PassportControl
{

using namespace Engine;

namespace
{

constexpr Vector3 CameraPositionWithBanner{1.675637f, -1.089f, -0.6f};

} // namespace

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_camerasTransform>();
}

void GameMode::Load(int optionIndex)
{
    _camerasTransform->SetPosition(CameraPositionWithBanner);
    SetShadowDistance(7);
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex), RequireConfig<GameModeConfig>().GoalInfo);
    PassPausesTo<&GameController::PauseGame, &GameController::ResumeGame>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
    _gameController->Defeat.Add<&GameMode::OnDefeat>(*this);
}

} // namespace Tarmora::PassportControl

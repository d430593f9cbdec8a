/*
 * Prepares a level: it places the cameras, hands config and option to the controller, and connects
 * pauses and completion. Play begins later, in OnLoaded.
 */
#include "minigames/StencilDrawing/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::StencilDrawing
{

void GameMode::Describe(Engine::Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>()
        .Add<&GameMode::_gameController, &GameMode::_camerasTransform, &GameMode::_cameraPositionWithBanner>();
}

void GameMode::Load(int optionIndex)
{
    _camerasTransform->SetPosition(_cameraPositionWithBanner);
    SetShadowDistance(TargetShadowDistance);
    _gameController->Init(RequireConfig<GameModeConfig>(), RequireOption<GameModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGame, &GameController::ResumeGame>(_gameController);
    // Completed is the controller's last step, so the mode ends after the final animation.
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::StencilDrawing

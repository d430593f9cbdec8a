#include "minigames/MovingAroundSalon/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(10);
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex), RequireConfig<GameModeConfig>());
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

void GameMode::PauseGamePlay()
{
    BaseGameMode::PauseGamePlay();
    _gameController->PauseGamePlay();
}

void GameMode::ResumeGamePlay()
{
    BaseGameMode::ResumeGamePlay();
    _gameController->ResumeGamePLay();
}

} // namespace Tarmora::MovingAroundSalon

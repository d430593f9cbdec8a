#include "minigames/TicketsCutting/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex), LevelToken());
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
    _gameController->ResumeGamePlay();
}

} // namespace Tarmora::TicketsCutting

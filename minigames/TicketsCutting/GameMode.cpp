/*
 * Starts the level by handing its option to the controller, which from then on gets the pauses and
 * reports when the level is complete.
 */
#include "minigames/TicketsCutting/GameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora::TicketsCutting
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex));
    PassPausesTo<&GameController::PauseGamePlay, &GameController::ResumeGamePlay>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

} // namespace Tarmora::TicketsCutting

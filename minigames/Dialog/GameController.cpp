/*
 * Runs a level from the phone's entry to its end. Init fills the header first and then starts
 * Open, which sends no message before the phone has arrived and StartGame has been called. The
 * four ends share one flag through TakeEnd, so a later end does nothing, even while the first is
 * still waiting for its slide or pause.
 */
#include "minigames/Dialog/GameController.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"

#include <utility>

namespace Tarmora::Dialog
{

using namespace Engine;

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_dialogManager, &GameController::_telephoneAnimator>();
    fields.AddOperations<&GameController::DialogComplete, &GameController::DialogDefeat, &GameController::Complete,
                         &GameController::Defeat>();
}

void GameController::Init(const Option& option, int dialogIndex)
{
    // The index must lie within the option's list, or at() throws. From here on the conversation
    // goes by its id.
    const DialogType dialogId = option.dialogOptions.at(static_cast<std::size_t>(dialogIndex))->DialogId;
    _dialogManager->Init(option.dialogOptions);
    _dialogManager->SetParticipants(dialogId);
    StartRoutine(*this, Open(dialogId));
}

Task<> GameController::Open(DialogType dialogId)
{
    co_await _telephoneAnimator->InAnimation();
    // StartGame may come during the slide: it sets a flag that stays set, so the call is not
    // missed.
    while (!_isLevelStarted)
        co_await NextFrame();
    _dialogManager->StartDialog(dialogId);
}

bool GameController::TakeEnd() { return !std::exchange(_hasEnded, true); }

void GameController::DialogComplete()
{
    if (TakeEnd())
        StartRoutine(*this, CompleteAfterSlide());
}

void GameController::DialogDefeat()
{
    if (TakeEnd())
        StartRoutine(*this, CompleteAfterSulk());
}

void GameController::Complete()
{
    if (TakeEnd())
        OnCompleted();
}

void GameController::Defeat()
{
    if (TakeEnd())
        OnDefeat();
}

Task<> GameController::CompleteAfterSlide()
{
    co_await _telephoneAnimator->OutAnimation();
    co_await WinAfterPause();
}

Task<> GameController::CompleteAfterSulk()
{
    co_await Delay(Seconds(1.5));
    co_await WinAfterPause();
}

Task<> GameController::WinAfterPause()
{
    // Holds the win back while the game is paused, looking again every tenth of a second.
    while (BaseGameMode::Pause)
        co_await Delay(Seconds(0.1));
    OnCompleted();
}

} // namespace Tarmora::Dialog

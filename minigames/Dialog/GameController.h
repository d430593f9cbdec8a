#pragma once

#include "engine/tasks/Event.h"
#include "minigames/Dialog/GameModeConfig.h"
#include "minigames/Dialog/Graph/DialogManager.h"
#include "minigames/Dialog/TelephoneAnimator.h"

namespace Tarmora::Dialog
{

// Brings the phone in, starts the conversation, and ends the level when one of its game events says so.
class GameController final : public Engine::Component
{
public:
    Engine::Event<> OnCompleted;
    Engine::Event<> OnDefeat;

    void Init(const Option& option, int dialogIndex);
    void StartGame() { _isLevelStarted = true; }

    // --- The ends that the scene wires to game events. Only the first one of a level counts. ---

    // The phone leaves, then the level is won.
    void DialogComplete();
    // The other side sulks. The phone stays, and the level is won all the same.
    void DialogDefeat();
    void Complete();
    void Defeat();

    static void Describe(Engine::Fields<GameController>& fields);

private:
    Engine::Task<> Open(DialogType dialogId);
    Engine::Task<> CompleteAfterSlide();
    Engine::Task<> CompleteAfterSulk();
    Engine::Task<> WinAfterPause();
    // True once.
    bool TakeEnd();

    Engine::Ref<DialogManager> _dialogManager;
    Engine::Ref<TelephoneAnimator> _telephoneAnimator;

    bool _isLevelStarted = false;
    bool _hasEnded = false;
};

} // namespace Tarmora::Dialog

#pragma once

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Static.h"
#include "minigames/Dialog/GameController.h"

namespace Tarmora::Dialog
{

// Somebody at home is writing, and the player picks replies until the conversation ends. Each level that is won or
// given up moves on to the next conversation.
class GameMode final : public BaseGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }
    void ForcedLevelCompletion() override { AdvanceDialog(); }

    void OnChatCompleted();
    void AdvanceDialog() const;

    static inline int& _currentDialogIndex = Engine::Static(0);

    Engine::Ref<GameController> _gameController;
    int _countOfDialoges = 0;
};

} // namespace Tarmora::Dialog

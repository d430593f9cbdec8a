#pragma once

#include "core/modes/BaseGameMode.h"
#include "minigames/TicketsCutting/GameController.h"

namespace Tarmora::TicketsCutting
{

// Stacks of printed tickets creep under a guillotine, and a tap drops the blade: it is to meet the dashed lines. The
// level can't be lost.
class GameMode final : public BaseGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }
    void PauseGamePlay() override;
    void ResumeGamePlay() override;

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::TicketsCutting

#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/TicketsCutting/GameController.h"

namespace Tarmora::TicketsCutting
{

// Stacks of printed tickets creep under a guillotine, and a tap drops the blade: it is to meet the dashed lines. The
// level can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::TicketsCutting

#pragma once

#include "core/modes/BaseGameMode.h"
#include "minigames/MovingAroundSalon/GameController.h"

namespace Tarmora::MovingAroundSalon
{

// A trolley rolls down the aisle, and the player draws each order from it to its seat. It can't be lost.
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

} // namespace Tarmora::MovingAroundSalon

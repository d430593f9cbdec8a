#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/MovingAroundSalon/GameController.h"
#include "minigames/MovingAroundSalon/ServingHint.h"

namespace Tarmora::MovingAroundSalon
{

// A trolley rolls down the aisle, and the player draws each order from it to its seat. It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }

    Engine::Ref<GameController> _gameController;
    Engine::Ref<ServingHint> _hint;
};

} // namespace Tarmora::MovingAroundSalon

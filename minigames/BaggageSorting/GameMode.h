#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/BaggageSorting/GameController.h"

namespace Tarmora::BaggageSorting
{

// A belt brings luggage, and the player flicks each piece to the traveller on the left or the right who looks like its
// owner. It is lost with fewer than half of them right.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::BaggageSorting

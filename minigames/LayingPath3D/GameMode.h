#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/LayingPath3D/GameController.h"

namespace Tarmora::LayingPath3D
{

// Two buses on the shore, two planes across the water. The player sweeps over hanging tiles, which drop and close up
// into walkways. If a busload runs into a gap, the level begins again.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::LayingPath3D

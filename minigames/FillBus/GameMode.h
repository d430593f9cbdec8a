#pragma once

#include "core/modes/ControlledGameMode.h"
#include "engine/objects/Static.h"
#include "minigames/FillBus/GameController.h"

namespace Tarmora::FillBus
{

// A crowd squeezes into a bus while the finger is down, and the bus leaves when it is lifted. Three buses must take
// everyone, and one passenger too many blows a bus apart.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }
    void ForcedLevelCompletion() override;

    void Win();
    void Lose();

    // Defeats since a level was last won or given up. Only the first has a free retry.
    static inline int& _countRestarts = Engine::Static(0);

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::FillBus

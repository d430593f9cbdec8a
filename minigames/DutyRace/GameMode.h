#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/DutyRace/GameController.h"

namespace Tarmora::DutyRace
{

// The traveller sprints down a shop's aisle and is steered through rows of goods. It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->RunGame(); }

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::Camera> _camera;
};

} // namespace Tarmora::DutyRace

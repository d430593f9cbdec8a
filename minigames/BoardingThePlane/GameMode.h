#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/BoardingThePlane/GameController.h"

namespace Tarmora::BoardingThePlane
{

// Buses and planes on an apron: the player draws a line from each bus to a plane, and then all crowds run at once. If
// two of them meet, the level begins again.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::BoardingThePlane

#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/HumanXRay/GameController.h"

namespace Tarmora::HumanXRay
{

// The security check: the player slides an x-ray window over each traveller, and approves or rejects him for what he
// hides. It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::HumanXRay

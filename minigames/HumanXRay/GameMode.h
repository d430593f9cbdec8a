#pragma once

#include "core/modes/BaseGameMode.h"
#include "minigames/HumanXRay/GameController.h"

namespace Tarmora::HumanXRay
{

// The security check: the player slides an x-ray window over each traveller, and approves or rejects him for what he
// hides. It can't be lost.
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

} // namespace Tarmora::HumanXRay

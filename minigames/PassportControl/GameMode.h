#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/PassportControl/GameController.h"

namespace Tarmora::PassportControl
{

// Only one profession may pass today: the player swipes each traveller to the right, through the gate, or to the left
// and out. Half of the decisions have to be right.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame().Forget(); }

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
};

} // namespace Tarmora::PassportControl

#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/DutyFree/GameController.h"

namespace Tarmora::DutyFree
{

// A claw glides along an endless shop wall and sweeps the goods on the list into a trolley. It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
    Engine::Vector3 _cameraPositionWithBanner{-0.84f, 1.1f, -2.85f};
};

} // namespace Tarmora::DutyFree

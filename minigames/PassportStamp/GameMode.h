#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/PassportStamp/GameController.h"

namespace Tarmora::PassportStamp
{

// Travellers show their passports, and the player stamps each green or red: does the photo match? It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
};

} // namespace Tarmora::PassportStamp

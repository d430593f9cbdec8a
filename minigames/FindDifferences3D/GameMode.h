#pragma once

#include "core/config/DefaultGameModeConfig.h"
#include "core/modes/BaseGameMode.h"
#include "engine/physics/BoxCollider.h"
#include "minigames/FindDifferences3D/GameController.h"

namespace Tarmora::FindDifferences3D
{

// Two small dioramas that differ in a few places: the player taps each of them. It can't be lost.
class GameMode final : public BaseGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }
    void PauseGamePlay() override;
    void ResumeGamePlay() override;
    Engine::Task<> UnloadAsync() override;

    Engine::Ref<GameController> _gameController;
    // In front of everything until the level is built.
    Engine::Ref<Engine::BoxCollider> _blocker;
    // Played if there is no such option.
    DefaultGameModeOption _optionConfig;
};

} // namespace Tarmora::FindDifferences3D

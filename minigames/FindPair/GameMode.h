#pragma once

#include "core/modes/BaseGameMode.h"
#include "minigames/FindPair/GameController.h"

namespace Tarmora::FindPair
{

// Cards lie face down on a table: the player turns two at a time, until all pairs are found. It can't be lost.
class GameMode final : public BaseGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->OnLoaded(); }
    Engine::Task<> UnloadAsync() override;

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::SceneObject> _camerasTransform;

    Engine::Vector3 _cameraPositionWithBanner{0, 2.53f, -0.74f};
    float _initShadowDistance = 0;
};

} // namespace Tarmora::FindPair

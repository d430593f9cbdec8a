#pragma once

#include "core/modes/ControlledGameMode.h"
#include "minigames/StencilDrawing/GameController.h"

namespace Tarmora::StencilDrawing
{

// The player picks pictures for the lid of a suitcase, and rolls paint through their stencils, colour after colour.
// It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    static constexpr float TargetShadowDistance = 7;

    void Load(int optionIndex) override;
    void OnLoaded() override { _gameController->StartGame(); }

    Engine::Ref<GameController> _gameController;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
    // Leaves room for the banner below the panel.
    Engine::Vector3 _cameraPositionWithBanner{-0.2f, 0, 0};
};

} // namespace Tarmora::StencilDrawing

#pragma once

#include "core/kit/SimpleInputManager.h"
#include "core/modes/BaseGameMode.h"
#include "minigames/WeightSuitcases/WeightSuitcaseController.h"

namespace Tarmora::WeightSuitcases
{

// Travellers put overfull suitcases on the scales: the player throws things out until each is light enough, and stamps
// it. It can't be lost.
class GameMode final : public BaseGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    static constexpr float TargetShadowDistance = 14;

    void Load(int optionIndex) override;
    void OnLoaded() override { _weightSuitcaseController->StartPlay(); }
    void PauseGamePlay() override;
    void ResumeGamePlay() override;

    // Null if there is none of that index.
    const OptionConfig* FindOption(int optionIndex) const;

    Engine::Ref<SimpleInputManager> _inputManager;
    Engine::Ref<WeightSuitcaseController> _weightSuitcaseController;
    // Played for a negative index.
    OptionConfig _testOption;
    Engine::Ref<Engine::SceneObject> _camerasTransform;
    Engine::Vector3 _cameraPositionWithBanner{0, 7.35f, -1.33f};
};

} // namespace Tarmora::WeightSuitcases

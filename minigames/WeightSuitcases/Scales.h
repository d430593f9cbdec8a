#pragma once

#include "base/Text/Text.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::WeightSuitcases
{

// The scales' display, which counts to each new weight and blinks; and the limit of all suitcases.
class Scales final : public Engine::Component
{
public:
    // What a bribe has added to the limit.
    static inline auto& BonusWight = Engine::Static<float>(0);
    static float MaxWeight() { return 12 + BonusWight; }
    // A sum that is above it by a rounding error is still within.
    static bool IsWithinLimit(float weight);

    // A weight has been shown, or a newer one has cut it short.
    Engine::Event<> WeightChange;
    // The first weight of a suitcase has been shown. It sets IsNewSuitcase, and comes again once that was cleared.
    Engine::Event<> NewSuitcaseSet;
    bool IsNewSuitcase = false;

    // What is shown; never below 0.
    float CurrentWeight() const { return _currentWeight; }
    void SetCurrentWeight(float weight);
    Engine::Task<> ChangeWeight(float weight, bool isAnimated);

    static void Describe(Engine::Fields<Scales>& fields);

private:
    static constexpr float FlashingDuration = 0.12f;

    Engine::Tween AnimationChangeWeight(float weight, float duration);
    Engine::Tween Blink();

    Engine::Ref<Engine::MeshRenderer> _windowWeightMeshRenderer;
    Engine::Ref<Ambrell::UI::Text> _weightText, _limitText;
    Engine::Color _colorWrongSuitcase{0.86f, 0.04f, 0.06f};
    Engine::Color _colorSuitableSuitcase{0.04f, 0.86f, 0.14f};

    float _currentWeight = 0;
    Engine::Tween _switchNumberSequence;
};

} // namespace Tarmora::WeightSuitcases

#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/tweens/Tween.h"
#include "ui/widgets/BaseButton.h"

#include <vector>

namespace Tarmora::FindPair
{

// The button of a PremiumAttribute: a few small cards that rise from below and then pulse.
class PremiumButton final : public Ambrell::UI::BaseButton
{
public:
    // It waits below its place, and can't be touched.
    void Init();
    // Whether it is seen and can be touched.
    void SetButtonState(bool isActive);
    Engine::Tween ShowButton(float duration, Engine::Ease ease);
    Engine::Tween HideButton(float duration, Engine::Ease ease);
    // It pulses and can be touched, until ClickComplete.
    void IdleAnimation();
    void ClickComplete();

    static void Describe(Engine::Fields<PremiumButton>& fields);

private:
    static constexpr float StartPosY = -7;

    static Engine::Tween IdleCardAnimation(Engine::SceneObject& card, float duration);

    std::vector<Engine::Ref<Engine::MeshRenderer>> _meshRenderers;
    std::vector<Engine::Ref<Engine::SceneObject>> _cardTransforms;

    Engine::Tween _idleSequence;
};

} // namespace Tarmora::FindPair

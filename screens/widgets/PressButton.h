#pragma once

#include "engine/tweens/Tween.h"
#include "ui/widgets/BaseButton.h"

#include <memory>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// The main button of an offer: it has another face under the finger, and bounces until it is clicked.
class PressButton final : public Ambrell::UI::BaseButton, public Ambrell::UI::IHoldable
{
public:
    // Between its present scale and a smaller one.
    void PlayBounceAnimation();
    // It keeps the scale that it has at this moment.
    void StopBounceAnimation() { _bounceSequence.Kill(); }

    void OnDown(const Ambrell::UI::InputPoint& point) override;
    void OnHold(const Ambrell::UI::InputPoint&) override {}
    void OnRelease(const Ambrell::UI::InputPoint& point) override;
    void OnClick() override;

    static void Describe(Engine::Fields<PressButton>& fields);

private:
    static constexpr float LowerDuration = 1;
    static constexpr float ScaleCoefficient = 0.85f;

    void OnDisabled() override;

    Engine::Ref<Engine::SpriteRenderer> _spriteRenderer;
    std::shared_ptr<Engine::Sprite> _pressedSprite;
    std::shared_ptr<Engine::Sprite> _unPressedSprite;

    Engine::Tween _bounceSequence;
};

} // namespace Tarmora

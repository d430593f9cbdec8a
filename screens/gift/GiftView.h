#pragma once

#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Element.h"
#include "ui/input/Controls.h"

#include <memory>

namespace Engine
{

class Sprite;
class SpriteRenderer;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

// A pale gift in which the colour rises, and a label that says how far. Percentages are shares, 0 to 1.
class GiftView final : public Ambrell::UI::Element, public Ambrell::UI::IClickable
{
public:
    Engine::Event<> Click;

    // Whether it takes taps.
    void SetTappable(bool isTappable) { Collider()->SetEnabled(isTappable); }

    void Init(float percentage);
    void SetPercentage(float value);
    void Hide();
    // It swells, with that picture if one is given, and then fills up to the value.
    Engine::Tween Show(const std::shared_ptr<Engine::Sprite>& sprite, float value, float duration);
    Engine::Tween SetAnimationProgress(float value, float duration);
    // The label fades away.
    Engine::Tween HidePercentageLevel(float time);

    void OnClick() override { Click(); }

    static void Describe(Engine::Fields<GiftView>& fields);

private:
    float Percentage() const;

    Engine::Ref<Engine::SpriteRenderer> _sprite;
    Engine::Ref<Engine::SpriteRenderer> _clippedSprite;
    Engine::Ref<Ambrell::UI::Text> _percentage;
};

} // namespace Tarmora

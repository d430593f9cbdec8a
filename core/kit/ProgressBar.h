#pragma once

#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "ui/elements/Axes.h"
#include "ui/elements/Element.h"

#include <functional>

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// A bar that is filled from its start. It may show something at 0 already.
class ProgressBar : public Ambrell::UI::Element
{
public:
    // Told the new value, also when the bar has yet to get there.
    Engine::Event<float> Changed;

    // The share that is filled: more than was set if the bar shows something at 0.
    float Value() const;
    void SetValue(float value);
    Engine::Tween SetAnimationValue(float value, float time, const std::function<void()>& onComplete = {});

    // For as long as the bar exists.
    void ShakeAnimation();
    // The parent takes the bar out of the screen.
    void HideAnimation();

    // Of a full one, in units.
    float MaxSize() const;
    // The share that is filled at 0.
    float PercentageOffset() const { return _offset / MaxSize(); }

    static void Describe(Engine::Fields<ProgressBar>& fields);

protected:
    Engine::Ref<Engine::SpriteRenderer> ProgressSprite;

private:
    Engine::Vector2 SizeAt(float value) const;
    float Along(Engine::Vector2 size) const { return _axes == Ambrell::UI::Axes::Horizontal ? size.x : size.y; }

    Ambrell::UI::Axes _axes = Ambrell::UI::Axes::Horizontal;
    bool _isAutoSize = true; // full is the picture's own size
    float _offset = 0;
    float _maxSize = 1;
};

} // namespace Tarmora

/*
 * Fills a bar by changing its sprite's length along one axis. Both setters clamp the share to 0 to
 * 1, let SizeAt turn it into a length and raise Changed. Value reads the sprite itself, so during
 * an animation it gives what is visible now, not the target.
 */
#include "core/kit/ProgressBar.h"

#include "core/kit/TweenHelpers.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::Axes;

// The picture's own size stays the same, while the renderer's size changes with the filling.
float ProgressBar::MaxSize() const { return _isAutoSize ? Along(ProgressSprite->Sprite()->Size()) : _maxSize; }

Vector2 ProgressBar::SizeAt(float value) const
{
    const float maxSize = MaxSize();
    // The offset is added on top and the result is cut at full. With a maximum of 4 and an offset
    // of 0.5, a value of 0.5 gives 2.5, and 1 gives 4.
    const float length = std::clamp(_offset + value * maxSize, 0.0f, maxSize);
    const Vector2 size = ProgressSprite->Size();
    return _axes == Axes::Horizontal ? Vector2(length, size.y) : Vector2(size.x, length);
}

float ProgressBar::Value() const { return Along(ProgressSprite->Size()) / MaxSize(); }

void ProgressBar::SetValue(float value)
{
    value = std::clamp(value, 0.0f, 1.0f);
    ProgressSprite->SetSize(SizeAt(value));
    Changed(value);
}

Tween ProgressBar::SetAnimationValue(float value, float time, const std::function<void()>& onComplete)
{
    value = std::clamp(value, 0.0f, 1.0f);
    const Tween filling = TweenHelpers::TweenSizeSprite(*ProgressSprite, SizeAt(value), time);
    if (onComplete)
        filling.OnCompleted(*this, onComplete);
    Changed(value);
    return filling;
}

void ProgressBar::ShakeAnimation() { ShakePosition(ProgressSprite->Object(), -0.2f, 0.15f).Loops(Endless); }

void ProgressBar::HideAnimation() { MoveLocalY(Parent(), 13, 0.5f).Ease(Ease::InBack); }

void ProgressBar::Describe(Fields<ProgressBar>& fields)
{
    fields.Add<&ProgressBar::_axes, &ProgressBar::_isAutoSize, &ProgressBar::_offset, &ProgressBar::_maxSize,
               &ProgressBar::ProgressSprite>();
    fields.AddOperations<&ProgressBar::ShakeAnimation, &ProgressBar::HideAnimation>();
}

} // namespace Tarmora

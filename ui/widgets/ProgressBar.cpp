/*
 * Shows a value by clipping a sprite along one axis. The clip itself is the only store, so Value
 * reads it back from the sprite.
 */
#include "ui/widgets/ProgressBar.h"

#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Ambrell::UI
{

void ProgressBar::Describe(Engine::Fields<ProgressBar>& fields)
{
    fields.Add<&ProgressBar::_axes, &ProgressBar::ProgressSprite>();
}

float ProgressBar::Value() const
{
    const Engine::Rectangle& clip = ProgressSprite->Clip();
    return _axes == Axes::Horizontal ? clip.Width : clip.Height;
}

void ProgressBar::SetValue(float value)
{
    value = std::clamp(value, 0.0f, 1.0f);
    // Changed as a copy and set as a whole, which keeps the other parts of the clip.
    Engine::Rectangle clip = ProgressSprite->Clip();
    (_axes == Axes::Horizontal ? clip.Width : clip.Height) = value;
    ProgressSprite->SetClip(clip);
    Changed(value);
}

} // namespace Ambrell::UI

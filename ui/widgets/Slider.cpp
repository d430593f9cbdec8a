/*
 * Rounds a slider's value to its steps, then shows it by the handle's place and the fill's length.
 */
#include "ui/widgets/Slider.h"

#include "engine/graphics/SpriteRenderer.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <cmath>

namespace Ambrell::UI
{

void Slider::Describe(Engine::Fields<Slider>& fields)
{
    fields.Base<BaseSlider>();
    fields.Add<&Slider::_anchorsCount>().AddOptional<&Slider::ProgressSprite>();
}

// With 4 steps, 0.3 gives ceil(1.2 - 0.5) = 1 and so 0.25.
float Slider::ValueOnChange(float value)
{
    value = std::clamp(value, 0.0f, 1.0f);
    // Halfway between two steps the lower one is nearer.
    if (const auto steps = static_cast<float>(_anchorsCount); steps > 0)
        value = std::clamp(std::ceil(value * steps - 0.5f), 0.0f, steps) / steps;
    UpdateElements(value);
    return value;
}

void Slider::UpdateElements(float value)
{
    PlaceHandle(value);
    if (!ProgressSprite)
        return;
    // Kept once, and each fill is worked out from it. Scaling the present size instead would add
    // up, and a fill at 0 could never grow again.
    if (!_originDimensions)
        _originDimensions = ProgressSprite->Dimensions();
    Engine::Vector2 dimensions = *_originDimensions;
    dimensions[Axis()] *= value;
    ProgressSprite->SetDimensions(dimensions);
}

} // namespace Ambrell::UI

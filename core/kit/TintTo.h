#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/tweens/TweenValue.h"

#include <algorithm>

namespace Tarmora
{

// Takes the colour of a renderer, or of one of its slots, from what it then is to another. The material stays as it is.
inline Engine::Tween TintTo(Engine::Renderer& renderer, const Engine::Color& color, float seconds,
                            int slot = Engine::Renderer::AllSlots)
{
    using Engine::Property, Engine::Renderer;
    return Engine::TweenValue(
        renderer, [slot](Renderer& target) { return target.ColorOf(Property::Color, std::max(slot, 0)); },
        [slot](Renderer& target, const Engine::Color& value) { target.SetColor(Property::Color, value, slot); }, color,
        seconds);
}

} // namespace Tarmora

#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora
{

// Takes the colour of one renderer from what it then is to another. Its material stays as it is.
inline Engine::Tween TintTo(Engine::Renderer& renderer, const Engine::Color& color, float seconds)
{
    using Engine::Property, Engine::Renderer;
    return Engine::TweenValue(
        renderer, [](Renderer& target) { return target.ColorOf(Property::Color); },
        [](Renderer& target, const Engine::Color& value) { target.SetColor(Property::Color, value); }, color, seconds);
}

} // namespace Tarmora

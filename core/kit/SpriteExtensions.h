/*
 * Replaces a sprite's alpha alone: the colour is read, changed and written back with its other
 * channels kept.
 */
#pragma once

#include "engine/graphics/SpriteRenderer.h"

namespace Tarmora::SpriteExtensions
{

// Returns the whole colour.
inline Engine::Color SetAlpha(Engine::SpriteRenderer& spriteRenderer, float value)
{
    Engine::Color color = spriteRenderer.Color();
    color.A = value;
    spriteRenderer.SetColor(color);
    return color;
}

} // namespace Tarmora::SpriteExtensions

#pragma once

#include "engine/graphics/Renderer.h"

namespace Tarmora
{

// Recolours what a model has painted as "Main": its second slot, or its only one.
inline void SetMainColor(Engine::Renderer& renderer, const Engine::Color& color)
{
    renderer.SetColor(Engine::Property::Color, color, renderer.SlotCount() > 1 ? 1 : 0);
}

} // namespace Tarmora

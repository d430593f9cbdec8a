#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/objects/SceneObject.h"

namespace Tarmora::SuitcasePacking
{

// Colours a model of cloth with all its moving parts, also while it is switched off.
inline void Dye(const Engine::Renderer& cloth, const Engine::Color& color)
{
    for (const Engine::Ref<Engine::Renderer>& piece : cloth.Object().FindAll<Engine::Renderer>())
        piece->SetColor(Engine::Property::Color, color);
}

} // namespace Tarmora::SuitcasePacking

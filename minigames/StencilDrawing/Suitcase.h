#pragma once

#include "core/kit/SuitcaseHop.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/Collider.h"

namespace Tarmora::StencilDrawing
{

// The closed suitcase whose lid is painted.
class Suitcase final : public Engine::Component
{
public:
    // The lid: its bounds hold the roller, and finished pictures ride on its object.
    Engine::Ref<Engine::Collider> CoverCollider;

    // Without a texture it stays as it is.
    void Init(const std::shared_ptr<Engine::Texture>& texture);
    Engine::Tween PlayFinalAnimation() { return SuitcaseHop(Object()); }

    static void Describe(Engine::Fields<Suitcase>& fields);

private:
    // These get a copy of the material, with the texture.
    std::vector<Engine::Ref<Engine::MeshRenderer>> _meshRenderers;
    std::shared_ptr<Engine::Material> _material;
};

} // namespace Tarmora::StencilDrawing

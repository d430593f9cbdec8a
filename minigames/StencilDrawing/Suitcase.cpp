/*
 * Puts a level's pattern on the suitcase by giving its renderers one material between them.
 */
#include "minigames/StencilDrawing/Suitcase.h"

#include "engine/objects/Values.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;

void Suitcase::Describe(Fields<Suitcase>& fields)
{
    fields.Add<&Suitcase::_meshRenderers, &Suitcase::_material, &Suitcase::CoverCollider>();
}

void Suitcase::Init(const std::shared_ptr<Texture>& texture)
{
    if (!texture)
        return;
    // The texture goes on a copy, since the original may be in use by other objects.
    const auto material = std::make_shared<Material>(*_material);
    material->SetTexture(Property::MainTex, texture);
    for (const Ref<MeshRenderer>& renderer : _meshRenderers)
        renderer->SetSharedMaterial(material);
}

} // namespace Tarmora::StencilDrawing

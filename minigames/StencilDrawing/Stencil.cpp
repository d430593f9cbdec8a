/*
 * Handles one layer's card and image: their colours, their shared splat map, the card's motions
 * and the painted share. The grid for measuring paint is built on creation, from the image's mesh
 * and mask.
 */
#include "minigames/StencilDrawing/Stencil.h"

#include "engine/graphics/Mesh.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/physics/MeshCollider.h"
#include "engine/tweens/Motions.h"

#include <algorithm>

namespace Tarmora::StencilDrawing
{

using namespace Engine;

void Stencil::Describe(Fields<Stencil>& fields)
{
    fields.Add<&Stencil::_model, &Stencil::_image, &Stencil::_color, &Stencil::_targetPercentage>();
}

void Stencil::OnCreated()
{
    _image->SetColor("_BottomColor", _color);
    _image->SetColor("_TopColor", {1, 1, 1, 0});
    Card().SetColor("_BottomColor", _color);
    const std::shared_ptr<Texture> mask = Texture2D();
    _pixelController.Create(_image->Mesh()->Uvs(), mask->Width(), mask->Height());
}

MeshRenderer& Stencil::Card() const { return *_model->Get<MeshRenderer>(); }

Tween Stencil::Show()
{
    // Hide switched the object off as well as moving it, so it has to be active again before it
    // slides in.
    Object().SetActive(true);
    return MoveLocalX(Object(), 0, 0.7f).Ease(Ease::OutBack);
}

void Stencil::HideFrame()
{
    // Switched off at once, not after the slide, so the image is closed to the roller while the
    // card is still leaving.
    _image->Object().Get<MeshCollider>()->SetEnabled(false);
    MoveLocalX(_model, -HidePositionX, 0.75f).Ease(Ease::OutQuad).OnCompleted(*this, [this] {
        // Only the card's object is switched off, once it has arrived; the stencil itself stays
        // active.
        _model->SetActive(false);
    });
}

void Stencil::Hide() { Object().SetLocalPositionX(HidePositionX).SetActive(false); }

void Stencil::SetSplatMap(const std::shared_ptr<Texture>& splatMap)
{
    ImageMaterial().SetTexture("_Splat", splatMap);
    Card().SetTexture("_Splat", splatMap);
}

// Keeps the picture's mean within 0 to 1: a value of 1.2 counts as 1.
void Stencil::SetPercentage(float value) { _currentPercentage = std::clamp(value, 0.0f, 1.0f); }

} // namespace Tarmora::StencilDrawing

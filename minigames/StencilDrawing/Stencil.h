#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Texture.h"
#include "engine/tweens/Tween.h"
#include "minigames/StencilDrawing/PixelController.h"

namespace Tarmora::StencilDrawing
{

// One colour of a picture: a card with a shape cut out, and the image that the paint leaves under it.
class Stencil final : public Engine::Component
{
public:
    // Slides over the lid.
    Engine::Tween Show();
    // The card is pulled away. The image stays, and takes no more paint.
    void HideFrame();
    // Waits beside the lid, unseen.
    void Hide();

    // Where paint has landed. Card and image both show it, so the strokes beside the shape leave with the card.
    void SetSplatMap(const std::shared_ptr<Engine::Texture>& splatMap);
    // The image is drawn after that queue.
    void SetRenderQueue(int renderQueue) const { ImageMaterial().Queue = renderQueue + 1; }

    Engine::Material& ImageMaterial() const { return *_image->OwnMaterial(); }
    // The shape's mask. Splat map and grid have its resolution.
    std::shared_ptr<Engine::Texture> Texture2D() const { return _image->TextureOf("_BottomTex"); }
    StencilDrawing::PixelController& PixelController() { return _pixelController; }
    const Engine::Color& Color() const { return _color; }
    // The share of the image's rectangle, not of its shape, at which it counts as painted.
    float TargetProgress() const { return _targetPercentage; }
    // How much of that target is reached, 0 to 1.
    float CurrentPercentage() const { return _currentPercentage; }
    void SetPercentage(float value);

    static void Describe(Engine::Fields<Stencil>& fields);

private:
    // Where it waits. The card leaves as far to the other side.
    static constexpr float HidePositionX = 2;

    void OnCreated() override;
    Engine::MeshRenderer& Card() const;

    Engine::Ref<Engine::SceneObject> _model;
    // Has a mesh collider with the same texture coordinates beside it.
    Engine::Ref<Engine::MeshRenderer> _image;
    Engine::Color _color;
    float _targetPercentage = 1;

    StencilDrawing::PixelController _pixelController;
    float _currentPercentage = 0;
};

} // namespace Tarmora::StencilDrawing

#pragma once

#include "core/kit/Drag3D.h"
#include "core/kit/Rumble.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/RenderTexture.h"
#include "minigames/StencilDrawing/Stencil.h"

namespace Tarmora::StencilDrawing
{

// The paint roller. While it is dragged it makes stamps on the layer below it, all along the finger's way: into the
// splat map that is seen, and into the grid that counts.
class Brush final : public Drag3D
{
public:
    // The layer's coverage as a share of its target, after every frame of painting. It can go beyond 1.
    Engine::Event<float> ChangeProgress;
    // The target is reached: once after each StartDraw. Painting may go on.
    Engine::Event<> Completed;

    void Init();
    // Far above the view.
    void Hide(bool isAnimated);
    // Of stamp and sleeve. It comes before SetDrawData, which tells the layer's grid.
    void SetSize(const Engine::Vector4& scaleFactor);
    using Drag3D::SetSize;
    // Gives the layer an empty splat map. Dragging keeps the roller inside the bounds.
    void SetDrawData(Stencil& stencil, const Engine::Bounds& bounds);
    void StartDraw();
    void StopDraw() { _isCanDraw = false; }
    bool IsCanDraw() const { return _isCanDraw; }

    const Engine::Color& CurrentColor() const { return _currentColor; }
    void SetColor(const Engine::Color& color);
    // The sleeve takes it slowly; CurrentColor has it at once.
    Engine::Tween DoColor(const Engine::Color& color);
    // Jumps to just above that place, and turns as it is held for painting.
    Engine::Tween MoveToStencil(const Engine::Vector3& position);
    void PlayPaintFx();
    void StopPaintFx() { _paintFx->Stop(); }

    static void Describe(Engine::Fields<Brush>& fields);

private:
    static constexpr int DrawLayer = 10;
    static constexpr float HidePositionY = 14;
    static constexpr float OffsetY = 0.06f;
    static constexpr Engine::RenderTextureFormat SplatFormat = Engine::RenderTextureFormat::Rgba32;

    void BeginDrag() override;
    void OnUpdate() override;
    Engine::Vector3 Move(const Engine::Vector3& mousePosition) override;
    void EndDrag() override;

    void Paint(const Engine::Vector2& textureCoordinate);
    void ReportProgress();
    void Spin();

    // A copy from Init on.
    std::shared_ptr<Engine::Material> _brushMaterial;
    // The painting ray goes down its y axis.
    Engine::Ref<Engine::SceneObject> _rayTransform;
    // The sleeve, which turns about its x axis, and the head that holds it and is stretched along that axis.
    Engine::Ref<Engine::MeshRenderer> _roller;
    Engine::Ref<Engine::SceneObject> _head;
    // Degrees for each unit that it rolls.
    float _rotationFactor = 0;
    Engine::Vector3 _drawRotate{0, 0, 0};
    Engine::Ref<Engine::ParticleSystem> _paintFx;

    Engine::Ref<Stencil> _stencil;
    std::shared_ptr<Engine::RenderTexture> _splatMap;
    Engine::Vector2 _stampSize{0, 0}; // in shares of the map
    Engine::Bounds _bounds;
    Engine::Color _currentColor;
    Engine::Vector3 _startDragPosition{0, 0, 0}, _lastPosition{0, 0, 0};
    float _rollerAngle = 0;
    float _currentProgress = 0;
    Rumble _rumble;
    bool _isComplete = false;
    bool _isCanDraw = false;
};

} // namespace Tarmora::StencilDrawing

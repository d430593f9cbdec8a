/*
 * Turns a dragged finger into paint. SetDrawData ties the roller to a stencil and a new splat map,
 * and StartDraw opens it for painting. In each frame of dragging the roller then follows the
 * finger in short steps, casts a ray down at each and stamps the map where it hits. Every stamp
 * also updates the coverage, which is reported once per painting frame. Init and SetSize come
 * before SetDrawData, which works out the stamp's size from the material they prepare.
 */
#include "minigames/StencilDrawing/Brush.h"

#include "core/VibrationManager.h"
#include "core/kit/DragPlane.h"
#include "core/kit/SplatMap.h"
#include "core/kit/TintTo.h"
#include "core/modes/BaseGameMode.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/After.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::StencilDrawing
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

// In the views' units: as far as an unhurried finger goes in a frame. The stamps overlap then.
constexpr float WayBetweenStamps = 0.6f;
constexpr float Reach = 50; // of the finger

} // namespace

void Brush::Describe(Fields<Brush>& fields)
{
    fields.Add<&Brush::_brushMaterial, &Brush::_rayTransform, &Brush::_roller, &Brush::_head, &Brush::_rotationFactor,
               &Brush::_drawRotate, &Brush::_paintFx>();
}

void Brush::Init()
{
    // The stamp's position and scale are written into this material, so the roller needs its own
    // copy or the shared one would change.
    _brushMaterial = std::make_shared<Material>(*_brushMaterial);
    // A stamp on a scrap before play, so that the first stroke doesn't wait for its look to be compiled.
    OnNextFrame(*this, [this] { SplatMap::Stamp(SplatMap::Create(1, 1, SplatFormat), *_brushMaterial, SplatFormat); });
    Hide(false);
}

void Brush::Hide(bool isAnimated)
{
    if (isAnimated)
        MoveY(Object(), HidePositionY, 0.35f).Ease(Ease::OutQuad);
    else
        Object().SetLocalPositionY(HidePositionY);
}

void Brush::SetSize(const Vector4& scaleFactor)
{
    _brushMaterial->SetVector("_ScaleFactor", scaleFactor);
    _head->SetLocalScaleX(scaleFactor.x);
}

void Brush::SetDrawData(Stencil& stencil, const Engine::Bounds& bounds)
{
    _stencil = stencil;
    _bounds = bounds;
    const std::shared_ptr<Texture> mask = stencil.Texture2D();
    _splatMap = SplatMap::Create(mask->Width(), mask->Height(), SplatFormat);
    stencil.SetSplatMap(_splatMap);

    // As the look of the stamp reckons it.
    const std::shared_ptr<Texture> stamp = _brushMaterial->TextureOf("_Brush");
    // With scale 1, brush size 0.5 and a stamp 128 texels wide, the stamp covers 64 texels, which
    // is 0.125 of a mask 512 wide.
    const Vector2 scale = Vector2(_brushMaterial->VectorOf("_ScaleFactor")) * _brushMaterial->FloatOf("_BrushSize");
    const Vector2 texels = scale * Vector2(stamp->Width(), stamp->Height());
    stencil.PixelController().SetBrushData(texels);
    _stampSize = texels / Vector2(mask->Width(), mask->Height());
}

void Brush::StartDraw()
{
    // Lets Completed be raised again for the next layer.
    _isComplete = false;
    _isCanDraw = true;
}

void Brush::SetColor(const Color& color)
{
    _currentColor = color;
    _roller->SetColor(Property::Color, color);
}

Tween Brush::DoColor(const Color& color)
{
    _currentColor = color;
    return TintTo(*_roller, color, 1.05f);
}

Tween Brush::MoveToStencil(const Vector3& position)
{
    return Sequence()
        .Append(JumpTo(Object(), position + Vector3(0, OffsetY, 0), 0.3f, 1, 0.5f).Ease(Ease::Linear))
        .Join(RotateTo(Object(), _drawRotate, 0.5f).Ease(Ease::Linear));
}

void Brush::PlayPaintFx()
{
    _paintFx->StartColors = {_currentColor};
    _paintFx->Play();
}

void Brush::BeginDrag()
{
    if (!_isCanDraw)
        return;
    _startDragPosition = PointOnDragPlane(*Camera(), Pointer::Position(), Reach).value_or(_startDragPosition);
    Drag3D::BeginDrag();
    // Without this the first Spin would also count any way the roller went since the last drag,
    // such as a jump to another layer.
    _lastPosition = Position();
    PlayPaintFx();
}

void Brush::OnUpdate()
{
    if (BaseGameMode::Pause || !_isCanDraw || !IsDragging())
        return;
    bool hasPainted = false;
    // The roller moves before the ray is built, and the ray starts at the roller's own transform,
    // not at the finger. At the bounds the paint therefore stays with the roller.
    Pointer::AlongWay(WayBetweenStamps, [&](Vector2 finger) {
        SetPosition(Move({finger, ZPosition}));
        const Ray down{_rayTransform->Position(), -_rayTransform->Up()};
        if (const auto hit = Physics::Raycast(down, Physics::Unlimited, LayerMask::Of(DrawLayer))) {
            Paint(hit->Uv);
            hasPainted = true;
        }
    });
    // Reporting waits for a hit, so a coverage left from the former layer isn't sent for the new
    // one.
    if (hasPainted) {
        _rumble.Run();
        ReportProgress();
    }
    Spin();
}

Vector3 Brush::Move(const Vector3& mousePosition)
{
    const Vector3 point = PointOnDragPlane(*Camera(), mousePosition, Reach).value_or(_startDragPosition);
    // The roller moves by the finger's way, not to the finger: from 1.0 to 1.3 on the plane takes
    // a roller at 0.8 to 1.1. If the plane is missed, the old point stands in and the way is zero.
    const Vector3 way = point - std::exchange(_startDragPosition, point);
    return glm::clamp(Position() + way, _bounds.Min, _bounds.Max);
}

void Brush::EndDrag()
{
    // Stopped even if drawing was switched off during the drag.
    StopPaintFx();
    if (_isCanDraw)
        Drag3D::EndDrag();
}

void Brush::Paint(const Vector2& textureCoordinate)
{
    _brushMaterial->SetVector("_BrushPos", {textureCoordinate, 0, 0});
    // The hit is the stamp's middle, but the rectangle starts at its corner: 0.5 with a size of
    // 0.125 starts at 0.4375.
    const Vector2 corner = textureCoordinate - _stampSize * 0.5f;
    SplatMap::Stamp(_splatMap, *_brushMaterial, SplatFormat, {corner.x, corner.y, _stampSize.x, _stampSize.y});
    _currentProgress = _stencil->PixelController().GetPercentageFilling(textureCoordinate);
}

void Brush::ReportProgress()
{
    ChangeProgress(_currentProgress / _stencil->TargetProgress());
    // The flag is touched only once the target is reached, so later frames over the target don't
    // complete again.
    if (_currentProgress >= _stencil->TargetProgress() && !std::exchange(_isComplete, true)) {
        VibrationManager::Vibrate(HapticType::Success);
        Completed();
    }
}

// By the level movement across the axle.
void Brush::Spin()
{
    const Vector3 way = Position() - std::exchange(_lastPosition, Position());
    // The cross product is level and at right angles to the axle, so sliding along the axle or
    // lifting adds nothing. With the axle along x, 0.1 along z at a factor of 100 turns the sleeve
    // by 10 degrees.
    _rollerAngle += glm::dot(way, glm::cross(Object().Right(), Vector3(0, 1, 0))) * _rotationFactor;
    _roller->Object().SetLocalRotation(Vector3(_rollerAngle, 0, 0));
}

} // namespace Tarmora::StencilDrawing

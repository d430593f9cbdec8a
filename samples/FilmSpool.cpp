/*
 * Winds film from a spool onto a turning object and paints what has been covered into a mask
 * texture. Each frame casts a ray from the spool towards the film's last contact point; once the
 * hit has moved far enough, the stretch between the two points is stamped into the mask and the
 * strip is turned to the surface. Dragging only changes the spool's height, which moves the origin
 * of that ray. A timer reads the mask back and sets the value that the bar then eases towards
 * frame by frame.
 */
#include "samples/FilmSpool.h"

#include "core/VibrationManager.h"
#include "core/kit/ProgressBar.h"
#include "core/kit/SimpleInputManager.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Shader.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/Wrapping/spool/PaintMask.h"
#include "samples/SimpleAverageColor.h"

namespace Tarmora
{

using namespace Engine;
namespace PaintMask = Wrapping::PaintMask;

void FilmSpool::Describe(Fields<FilmSpool>& fields)
{
    fields.Add<&FilmSpool::_inputManager, &FilmSpool::_camera, &FilmSpool::_progressbar, &FilmSpool::_targetProgress,
               &FilmSpool::_targetCollider, &FilmSpool::_filmTransform, &FilmSpool::_moveSensitivity,
               &FilmSpool::_heighMoveRange, &FilmSpool::_brushCurveSize, &FilmSpool::_rotatingObj,
               &FilmSpool::_rotationSpeed, &FilmSpool::_refPosObj, &FilmSpool::_drawSplat, &FilmSpool::_overlay,
               &FilmSpool::drawMaterial, &FilmSpool::drawShader, &FilmSpool::_brushColor, &FilmSpool::_brushSize,
               &FilmSpool::_brushStrength, &FilmSpool::_lineStep>();
}

void FilmSpool::OnStarted()
{
    // The brush is a copy because DrawLine writes its size, strength and position into it for each
    // stroke; without the copy those values would land in the assigned material. _brushColor
    // applies only to a brush made from the shader.
    if (drawMaterial) {
        drawMaterial = std::make_shared<Material>(*drawMaterial);
    } else {
        drawMaterial = std::make_shared<Material>(Shader::Load(drawShader));
        drawMaterial->SetColor(Property::Color, _brushColor);
    }
    // One mask serves both the thing and the overlay, so a stamp shows on both without any
    // copying.
    _splatMap = PaintMask::Create(RenderTextureFormat::Rgba32);
    _targetCollider->Object().Get<MeshRenderer>()->SetTexture("_Splat", _splatMap);
    _overlay->SetTexture(Property::MainTex, _splatMap);
    _overlay->Object().SetActive(_drawSplat);
    // OnUpdate aims its ray at this point, so it has to be set before the first frame.
    SetTargetPoint(_refPosObj->Position());

    _inputManager->Down.Add(*this, [this](const Vector3& position) { _lastMousePos = _camera->ToWorld(position); });
    _inputManager->Drag.Add<&FilmSpool::OnDrag>(*this);
    _progressChecker = CallAfter(0.5f, *this, &FilmSpool::CheckProgress).Loops(Endless).InRealTime();
}

Vector3 FilmSpool::TargetPoint() const { return _targetCollider->Object().ToWorld(_targetPoint); }
// Kept in the collider's own space, so the contact point travels with the thing as it turns;
// TargetPoint gives its present place in the world.
void FilmSpool::SetTargetPoint(const Vector3& point) { _targetPoint = _targetCollider->Object().ToLocal(point); }

void FilmSpool::OnDrag(const Vector3& position)
{
    const Vector3 point = _camera->ToWorld(position);
    const float height = Object().Position().y + (point.y - _lastMousePos.y) * _moveSensitivity;
    Object().SetLocalPositionY(std::clamp(height, _heighMoveRange.x, _heighMoveRange.y));
    // Remembered even when the height was clamped, so a drag back moves the spool at once instead
    // of first undoing the part beyond the limit.
    _lastMousePos = point;
}

void FilmSpool::OnUpdate()
{
    const auto time = static_cast<float>(Clock::FrameTime());
    // Share of the remaining way to go in this frame: 0.2 after 0.01 s, and 1 from 0.05 s on, so a
    // slow frame never overshoots.
    const float share = std::min(time * 20, 1.0f);
    _rotatingObj->SetLocalRotation(glm::normalize(_rotatingObj->LocalRotation() * FromAngles(_rotationSpeed * time)));

    const Vector3 spool = Object().Position(), before = TargetPoint();
    const std::optional<RayHit> hit = Physics::Raycast({spool, glm::normalize(before - spool)});
    // Below this distance the old point stays, so small shifts add up over several frames until
    // they are worth a line, a log entry and a vibration.
    if (hit && glm::distance(hit->Point, before) > 0.1f) {
        const Vector3 point = hit->Point;
        _refPosObj->SetPosition(point);
        SetTargetPoint(point);
        DrawLine(before, point);
        Log::Line("New point: (" + std::to_string(point.x) + ", " + std::to_string(point.y) + ", " +
                  std::to_string(point.z) + ")");
        TurnStrip(hit->Normal, share);
        VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    }

    // Read again because SetTargetPoint may have moved it; without a new hit it equals the old one
    // and the spool just faces it.
    const Vector3 end = TargetPoint();
    Object().SetRotation(Facing(glm::mix(before, end, share) - spool));
    // The strip is 1 long, so its centre goes halfway and its scale is the distance: for ends 2
    // apart it sits 1 from each, with scale 2.
    _filmTransform->SetPosition(glm::mix(_filmTransform->Position(), (spool + end) / 2.0f, share))
        .SetLocalScaleY(glm::mix(_filmTransform->LocalScale().y, glm::distance(spool, end), share));
    _progressbar->SetValue(glm::mix(_progressbar->Value(), _pbLerpValue, time));
}

// Its rays come from behind, so they paint the side that faces away from the camera.
void FilmSpool::DrawLine(const Vector3& from, const Vector3& to)
{
    // The step is a fraction of the line: 0.5 long with a _lineStep of 0.1 gives 0.2, so six
    // stamps with both ends. The lower limit keeps a long line to about a hundred stamps, the
    // upper one still stamps both ends of a very short one.
    const float step = std::clamp(_lineStep / glm::distance(from, to), 0.01f, 1.0f);
    const Vector3 out = from - _targetCollider->Object().Position();
    const float size = _brushCurveSize.At(out.x * out.x + out.z * out.z);
    Log::Line("Step: " + std::to_string(step) + ", size: " + std::to_string(size));
    drawMaterial->SetFloat("_Strength", _brushStrength);
    drawMaterial->SetFloat("_Size", _brushSize);
    drawMaterial->SetFloat("_BrushSize", size);

    const Vector3 toCamera = glm::normalize(_camera->Object().Position() - (from + to) / 2.0f);
    for (int i = 0; static_cast<float>(i) * step <= 1; ++i) {
        const Vector3 point = glm::mix(from, to, static_cast<float>(i) * step);
        // Starts one unit behind the point, as toCamera has length 1. Where nothing is hit, this
        // stamp is left out.
        if (const std::optional<RayHit> hit = Physics::Raycast({point - toCamera, toCamera})) {
            drawMaterial->SetVector("_Coordinate", Vector4(hit->Uv, 0, 0));
            SplatMap::Stamp(_splatMap, *drawMaterial, RenderTextureFormat::RgbaHalf);
        }
    }
}

void FilmSpool::TurnStrip(const Vector3& normal, float share)
{
    // Either of its sides may lie on the thing.
    const Vector3 front = _filmTransform->Forward();
    // Picks the sign of the normal nearer to the present front. With front (0, 0, 1) and normal
    // (0, 0, -1) the strip stays as it is, where mixing the two could pass through a zero vector.
    _filmTransform->SetRotation(Facing(glm::mix(front, glm::dot(front, normal) > 0 ? normal : -normal, share)));
    _filmTransform->SetLocalRotation(Vector3(_filmTransform->LocalEulerAngles().x, 80, 90));
}

void FilmSpool::CheckProgress()
{
    const float covered = SimpleAverageColor::GetAvgOpacity(_splatMap->Read().Pixels, 8);
    // With a target of 0.8, a covered share of 0.4 fills half the bar.
    _pbLerpValue = std::min(covered / _targetProgress, 1.0f);
    Log::Line("Progress: " + std::to_string(covered));
    // Ends only the reading of the mask; painting and the easing of the bar go on in OnUpdate.
    if (covered >= _targetProgress)
        _progressChecker.Kill();
}

} // namespace Tarmora

#include "minigames/BoardingThePlane/DrawController.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/Waits.h"
#include "minigames/BoardingThePlane/Plane.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <utility>

namespace Tarmora::BoardingThePlane
{

using namespace Engine;
using Ambrell::HapticType;
using Ambrell::UI::Recycler;

namespace
{

using Hit = RayCastHit<BaseRayCastTarget>;

// The chevrons, measured by the line that they run on.
constexpr float ArrowsPerPoint = 0.25f;
constexpr float ArrowWidthShare = 0.7f;
constexpr float ArrowLift = 0.01f;

Ref<BaseTarget> FreePlaneAmong(const RayCastHits<BaseRayCastTarget>& hits)
{
    for (const Hit& hit : hits) {
        auto* const plane = dynamic_cast<Plane*>(hit.Area.Get());
        if (plane && plane->TargetType == TargetType::Plane && !plane->IsFound())
            return *plane;
    }
    return {};
}

} // namespace

void DrawController::Init(const GameModeConfig& gameConfig, const LevelInstance& levelInstance, const BusData& busData,
                          Ref<Camera> camera, LineRenderer& arrowLineRenderer, SceneObject& lineTransform)
{
    _camera = camera;
    DrawData drawData = levelInstance.DrawData;
    drawData.LineColor = busData.Color;
    _drawData = std::make_shared<const DrawData>(drawData);
    _obstacles = levelInstance.Obstacles;
    _busLineTransform = lineTransform;
    _brushTexture = gameConfig.BrushMotionTexture;
    _arrowLineRenderer = arrowLineRenderer;
    _arrowLineRenderer->SetPoints({});
}

// --- Drawing ---

RayCastHits<BaseRayCastTarget> DrawController::RayCast() const
{
    return RayCastTargets<BaseRayCastTarget>(*_camera, Pointer::Position() + MoveOffset);
}

void DrawController::StartDraw()
{
    if (_isDrawingLine || !_camera)
        return;
    if (_currentLine) {
        Clear();
        VibrationManager::Vibrate(HapticType::LightImpact);
        _isAchieved = false;
        return;
    }
    if (RayCast().empty())
        return;

    _currentLine = Recycler::Get<DrawLine>();
    _currentLine->Object().PutInto(_busLineTransform);
    _currentLine->SetOrderInLayer(0);
    _currentLine->Begin(_busLineTransform->Position(), _drawData);
    if (IsShowPencil) {
        if (!_pencil)
            _pencil = Recycler::Get<Pencil>();
        _pencil->Show();
    }
    _isDrawingLine = true;
}

void DrawController::Draw()
{
    if (_isAchieved || !_isDrawingLine)
        return;
    if (Pointer::IsHeld())
        FollowFinger();
    else
        StopLine();
    if (_isTargetFound && !_isDrawingLine)
        TargetOnFound();
}

void DrawController::FollowFinger()
{
    const auto hits = RayCast();
    const Hit* const ground =
        std::ranges::find(hits, TargetType::Ground, [](const Hit& hit) { return hit.Area->TargetType; });
    if (ground == hits.end()) {
        StopLine();
        return;
    }
    if (_pencil)
        _pencil->Move(ground->Point);
    _currentLine->Draw(ground->Point);
    _isTargetFound = false;
    if (TouchesObstacle()) {
        StopLine();
        return;
    }
    _targetFound = FreePlaneAmong(hits);
    _isTargetFound = static_cast<bool>(_targetFound);
}

bool DrawController::TouchesObstacle() const
{
    const std::span<const Vector3> points = _currentLine->LineRenderer().Points();
    return std::ranges::any_of(_obstacles, [&](const Ref<Obstacle>& obstacle) {
        return std::ranges::any_of(points, [&](const Vector3& point) { return obstacle->IsContainsPoint(point); });
    });
}

// --- A line's ends ---

void DrawController::StopLine()
{
    VibrationManager::Vibrate(HapticType::Warning);
    _isDrawingLine = false;
    if (!_isTargetFound)
        ReleaseLine();
}

void DrawController::TargetOnFound()
{
    VibrationManager::Vibrate(HapticType::Success);
    HidePencil();
    DrawMovingLine();
    TargetFound(*_targetFound);
}

void DrawController::ReleaseLine()
{
    if (!_currentLine)
        return;
    CanceledLine();
    HidePencil();
    StopMoveTexture();
    std::exchange(_currentLine, {})->Release();
}

void DrawController::HidePencil()
{
    if (_pencil)
        _pencil->Hide();
}

void DrawController::CompleteLine()
{
    _isAchieved = true;
    ReleaseLine();
}

void DrawController::Clear()
{
    ReleaseLine();
    _isDrawingLine = _isTargetFound = false;
}

void DrawController::GiveBack()
{
    _moveRoutine.Stop();
    Recycler::Release(std::exchange(_pencil, {}));
    Recycler::Release(std::exchange(_currentLine, {}));
}

// --- The chevrons ---

void DrawController::DrawMovingLine()
{
    std::vector<Vector3> points = _currentLine->GetWorldSummaryPoints();
    for (Vector3& point : points)
        point.y += ArrowLift;
    _arrowLineRenderer->SetPoints(points);
    const float width = ArrowWidthShare * _currentLine->LineRenderer().StartWidth();
    _arrowLineRenderer->SetWidth(width, width);

    Material& material = *_arrowLineRenderer->OwnMaterial();
    material.SetTexture(Property::MainTex, _brushTexture);
    material.SetTiling(Property::MainTex, {static_cast<float>(points.size()) * ArrowsPerPoint, 1});
    StartMoveTexture(BrushArrowSpeed);
}

void DrawController::StartMoveTexture(float speed) { _moveRoutine = Routine(MoveTexture(speed)); }

Task<> DrawController::MoveTexture(float speed)
{
    for (bool wasPaused = false;;) {
        if (!wasPaused) {
            _movingOffset.x -= static_cast<float>(Clock::FrameTime()) * speed;
            _arrowLineRenderer->OwnMaterial()->SetOffset(Property::MainTex, _movingOffset);
        }
        wasPaused = BaseGameMode::Pause;
        co_await NextFrame();
    }
}

void DrawController::StopMoveTexture()
{
    _moveRoutine.Stop();
    _arrowLineRenderer->SetPoints({});
}

} // namespace Tarmora::BoardingThePlane

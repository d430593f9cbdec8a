/*
 * Turns the finger's way into the line of one bus and decides whether that line stays. StartDraw
 * begins it, and Draw extends it frame by frame until the finger lifts, the ground ends or an
 * obstacle is in the way. A line that ends on a free plane stays, gets moving chevrons and raises
 * TargetFound, while a broken one raises CanceledLine and is released. _isDrawingLine and
 * _isTargetFound carry this outcome from step to step, so the order in which they change matters.
 */
#include "minigames/BoardingThePlane/DrawController.h"

#include "base/FxManager/FxManager.h"
#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Screen.h"
#include "engine/tasks/Waits.h"
#include "minigames/BoardingThePlane/Plane.h"
#include "screens/Effects.h"
#include "ui/recycler/Recycler.h"

#include <algorithm>
#include <glm/common.hpp>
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

// Seen at that place, but before a plane that stands there: it is nearer to the eye, and smaller by as much.
void Puff(const Vector3& place, const Vector3& eye)
{
    constexpr float Nearness = 0.25f;
    const Ref<Ambrell::PoolableFx> dust = Ambrell::FxManager::Get(Effects::FxList::Dust);
    if (!dust)
        return;
    dust->ParticleSystems().front()->StartColors = {Color(1, 0.35f, 0.3f), Color(1, 0.6f, 0.5f), Color()};
    // At three quarters of the distance to the eye, a scale of 2.25 looks as large as 3 would at
    // the place itself.
    dust->Object().SetLocalScale(3 * (1 - Nearness)).SetPosition(glm::mix(place, eye, Nearness));
    dust->Play();
}

Ref<BaseTarget> FreePlaneAmong(const RayCastHits<BaseRayCastTarget>& hits)
{
    for (const Hit& hit : hits) {
        auto* const plane = dynamic_cast<Plane*>(hit.Area.Get());
        // A plane that a bus has claimed is passed over, so a line cannot end on one that another
        // bus holds.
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
    // A copy, so that the bus's colour does not get into the level's data, which the other buses
    // read too.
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

RayCastHits<BaseRayCastTarget> DrawController::RayCast(const Vector2& finger) const
{
    return RayCastTargets<BaseRayCastTarget>(*_camera, finger + MoveOffset * Screen::PixelsInUnit());
}

void DrawController::StartDraw()
{
    if (_isDrawingLine || !_camera)
        return;
    // This touch only removes the line; drawing a new one takes another touch.
    if (_currentLine) {
        Clear();
        VibrationManager::Vibrate(HapticType::LightImpact);
        _isAchieved = false;
        return;
    }
    if (RayCast(Pointer::Position()).empty())
        return;

    _currentLine = Recycler::Get<DrawLine>();
    _currentLine->Object().PutInto(_busLineTransform);
    _currentLine->SetOrderInLayer(0);
    _lastPoint = _busLineTransform->Position();
    _currentLine->Begin(_lastPoint, _drawData);
    if (IsShowPencil) {
        // The pencil is fetched for the first line, then only hidden and shown again until
        // GiveBack returns it.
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
    FollowFinger();
    // FollowFinger may have stopped the line already. The second check keeps StopLine from running
    // twice in a frame.
    if (_isDrawingLine && !Pointer::IsHeld())
        StopLine(_lastPoint);
    // StopLine leaves _isTargetFound set for a line that stays, so the two flags together mean
    // that it has just ended on a plane. From the next frame on, Draw returns at its first check,
    // so this runs once for a line.
    if (_isTargetFound && !_isDrawingLine)
        TargetOnFound();
}

void DrawController::FollowFinger()
{
    bool isOnGround = true;
    // After the first step that misses the ground, the && skips the rest of the way. The last
    // point and the target therefore stay those of the last step on the ground.
    Pointer::AlongWay(DrawLine::FingerStep,
                      [&](const Vector2& finger) { isOnGround = isOnGround && DrawTo(RayCast(finger)); });
    // Obstacles are checked first, and the target is dropped before StopLine: a line that crosses
    // an obstacle breaks even if its end lies on a free plane. One that merely leaves the ground
    // stays if its last point was on such a plane.
    if (const std::optional<Vector3> point = PointInObstacle()) {
        _isTargetFound = false;
        StopLine(*point);
    } else if (!isOnGround) {
        StopLine(_lastPoint);
    }
}

bool DrawController::DrawTo(const RayCastHits<BaseRayCastTarget>& hits)
{
    const Hit* const ground =
        std::ranges::find(hits, TargetType::Ground, [](const Hit& hit) { return hit.Area->TargetType; });
    if (ground == hits.end())
        return false;
    _lastPoint = ground->Point;
    if (_pencil)
        _pencil->Move(_lastPoint);
    _currentLine->Draw(_lastPoint);
    // Found anew at each step, so a line that runs across a plane and off it again loses the
    // target.
    _targetFound = FreePlaneAmong(hits);
    _isTargetFound = static_cast<bool>(_targetFound);
    return true;
}

std::optional<Vector3> DrawController::PointInObstacle() const
{
    // The whole line is searched from its start, so the result is the earliest point that lies in
    // any obstacle.
    for (const Vector3& point : _currentLine->LineRenderer().Points())
        if (std::ranges::any_of(_obstacles, [&](const auto& obstacle) { return obstacle->IsContainsPoint(point); }))
            return point;
    return {};
}

// --- A line's ends ---

void DrawController::StopLine(const Vector3& end)
{
    VibrationManager::Vibrate(HapticType::Warning);
    _isDrawingLine = false;
    // Draw finishes a line that stays, through TargetOnFound.
    if (_isTargetFound)
        return;
    Puff(end, _camera->Object().Position());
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
    // Without a line nothing is raised, so CanceledLine comes once for each line, however often it
    // is dropped.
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
    // From now on Draw returns at once.
    _isAchieved = true;
    ReleaseLine();
}

void DrawController::Clear()
{
    ReleaseLine();
    // With _isTargetFound cleared, this bus counts as unfinished again, and the crowds wait until
    // it has a new line.
    _isDrawingLine = _isTargetFound = false;
}

void DrawController::GiveBack()
{
    // The line goes straight to the recycler here, without ReleaseLine, so no CanceledLine is
    // raised while the level is being taken down.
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
    // The number of chevrons follows the number of points: 40 points give 10 repeats of the
    // texture along the line.
    material.SetTiling(Property::MainTex, {static_cast<float>(points.size()) * ArrowsPerPoint, 1});
    StartMoveTexture(BrushArrowSpeed);
}

void DrawController::StartMoveTexture(float speed) { _moveRoutine = Routine(MoveTexture(speed)); }

Task<> DrawController::MoveTexture(float speed)
{
    for (bool wasPaused = false;;) {
        // This is the pause state read one frame earlier, so a pause takes effect on the chevrons
        // a frame late, at its start and at its end. At 60 frames a second and a speed of 9, each
        // step shifts the texture by 0.15 of its length.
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

#pragma once

#include "core/kit/DrawLine.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Lifetime.h"
#include "engine/tasks/Routine.h"
#include "minigames/BoardingThePlane/BaseTarget.h"
#include "minigames/BoardingThePlane/GameModeConfig.h"
#include "minigames/BoardingThePlane/Pencil.h"

#include <memory>
#include <optional>
#include <vector>

namespace Tarmora::BoardingThePlane
{

// The line of one bus: it follows a point above the finger, is cut by obstacles, and stays if the finger lifts while
// that point is on a free plane.
class DrawController
{
public:
    // From the finger to the point that draws, in the views' units.
    static constexpr Engine::Vector2 MoveOffset{0, 4.4f};
    // Chevrons a second.
    static constexpr float BrushArrowSpeed = 9;
    static inline bool& IsShowPencil = Engine::Static(true);

    Engine::Event<BaseTarget&> TargetFound;
    // The line has gone, for whatever reason.
    Engine::Event<> CanceledLine;

    void Init(const GameModeConfig& gameConfig, const LevelInstance& levelInstance, const BusData& busData,
              Engine::Ref<Engine::Camera> camera, Engine::LineRenderer& arrowLineRenderer,
              Engine::SceneObject& lineTransform);

    bool IsDrawingLine() const { return _isDrawingLine; }
    // The line ends on a plane, though the finger may still be down.
    bool IsTargetFound() const { return _isTargetFound; }
    Engine::Ref<DrawLine> CurrentLine() const { return _currentLine; }

    // Begins a line, or removes the one that the bus has.
    void StartDraw();
    // Every frame while a line is being drawn. The call that ends the drawing also finishes the line.
    void Draw();
    // The bus has unloaded: the line fades, and nothing more is drawn.
    void CompleteLine();
    // Drops the line, finished or not.
    void Clear();
    // Takes the chevrons away.
    void ResetData() { StopMoveTexture(); }
    // When the level ends: pencil and line return to the recycler at once.
    void GiveBack();

private:
    RayCastHits<BaseRayCastTarget> RayCast(const Engine::Vector2& finger) const;
    void FollowFinger();
    // False if there is no ground.
    bool DrawTo(const RayCastHits<BaseRayCastTarget>& hits);
    // Where the line enters the first obstacle.
    std::optional<Engine::Vector3> PointInObstacle() const;
    // It stays if it ends on a plane. Otherwise a puff shows where it broke.
    void StopLine(const Engine::Vector3& end);
    void TargetOnFound();
    void ReleaseLine();
    void HidePencil();

    void DrawMovingLine();
    void StartMoveTexture(float speed);
    Engine::Task<> MoveTexture(float speed);
    void StopMoveTexture();

    Engine::Ref<Engine::Camera> _camera;
    std::shared_ptr<const DrawData> _drawData;
    std::vector<Engine::Ref<Obstacle>> _obstacles;
    // Where every line begins.
    Engine::Ref<Engine::SceneObject> _busLineTransform;
    Engine::Ref<DrawLine> _currentLine;
    // Where the pencil is.
    Engine::Vector3 _lastPoint{0};
    Engine::Ref<Pencil> _pencil;
    Engine::Ref<BaseTarget> _targetFound;
    bool _isDrawingLine = false;
    bool _isTargetFound = false;
    bool _isAchieved = false;

    Engine::Ref<Engine::LineRenderer> _arrowLineRenderer;
    std::shared_ptr<Engine::Texture> _brushTexture;
    Engine::Vector2 _movingOffset{0, 1};
    Engine::Routine _moveRoutine;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::BoardingThePlane

#pragma once

#include "base/EngineExtensions/ScreenUtility.h"
#include "core/kit/TableInfo.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Assets.h"
#include "minigames/SuitcasePacking/things/Thing.h"
#include "minigames/SuitcasePacking/things/Wall.h"

namespace Tarmora::SuitcasePacking
{

// Has the heap between its four walls, and takes back whatever the suitcase doesn't keep. Things are its children
// while they aren't packed.
class Table final : public Engine::Component
{
public:
    // The heap has settled when this returns. Without a look the table keeps its own.
    void Init(const std::vector<Engine::LazyRef<Engine::SceneObject>>& things, const TableInfo::TableData* tableData);
    void StartGame();
    // Whether the things that aren't packed take touches.
    void SetInteract(bool value);
    // The things that aren't packed shrink away, three at a time.
    Engine::Tween HideObjects();

    // Where the hint's hand begins. At first a thing lies there.
    Engine::Vector3 HintPoint() const { return _spawnPoint->Position() - Engine::Vector3(0, 1.5f, 0); }

    static void Describe(Engine::Fields<Table>& fields);

private:
    void SetLook(const TableInfo::TableData& look);
    void FitWallsToScreen();
    void Spawn(const Thing& model);
    // A window may change its shape. What is beyond its edge then comes back.
    void OnUpdate() override;

    void ThingOnReleased(Thing& thing) { DropObject(thing, thing.Object().Position()); }
    void ThingOnKicked(Thing& thing) { DropObject(thing, GetRandomPosition()); }
    void DropObject(Thing& thing, const Engine::Vector3& position);
    // High over the heap, and over the things that are falling already.
    Engine::Vector3 GetRandomPosition() const;
    Engine::Vector3 ClampPosition(const Thing& thing, const Engine::Vector3& position) const;

    Engine::Ref<Engine::SceneObject> _spawnPoint;
    // Stands at the height of the table's top.
    Engine::Ref<Engine::SceneObject> _surface;
    Engine::Ref<Engine::Camera> _camera;
    Engine::Ref<Wall> _frontWall, _backWall, _leftWall, _rightWall;
    Engine::Ref<Engine::MeshRenderer> _meshRenderer;

    // For which the walls stand right.
    glm::ivec2 _screen{0, 0};
    // How many things were dropped in the last tenth of a second.
    int _stack = 0;
    std::vector<Engine::Ref<Thing>> _things;
    // Of the area between the walls.
    Ambrell::Corners _corners;
};

} // namespace Tarmora::SuitcasePacking

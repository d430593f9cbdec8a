#include "minigames/SuitcasePacking/things/Table.h"

#include "engine/objects/Values.h"
#include "engine/platform/Random.h"
#include "engine/platform/Screen.h"
#include "engine/tasks/After.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/SuitcasePacking/things/Heap.h"
#include "minigames/SuitcasePacking/things/KeepInside.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float StackSpacing = 0.2f;
// While the heap forms, things slip off one another, so that it gets flat. Later they stay where they fall.
constexpr float FrictionInPlay = 0.6f;
// From the middle of the table to the walls at the sides. The largest thing has room between the nearest ones, and a
// strip of a window still shows it; behind the farthest ones the table would end.
constexpr float LeastHalfWidth = 0.9f, MostHalfWidth = 4;

} // namespace

void Table::Describe(Fields<Table>& fields)
{
    fields.Add<&Table::_spawnPoint, &Table::_surface, &Table::_camera, &Table::_frontWall, &Table::_backWall,
               &Table::_leftWall, &Table::_rightWall, &Table::_meshRenderer>();
}

void Table::Init(const std::vector<LazyRef<SceneObject>>& things, const TableInfo::TableData* tableData)
{
    if (tableData)
        SetLook(*tableData);
    FitWallsToScreen();
    for (const LazyRef<SceneObject>& model : things)
        Spawn(*model.Get()->Get<Thing>());

    Heap(_things, _corners, *_camera).Settle(HintPoint());
    for (const Ref<Thing>& thing : _things)
        thing->SetFriction(FrictionInPlay);
}

void Table::SetLook(const TableInfo::TableData& look)
{
    _meshRenderer->SetColor(Property::Color, look.Color);
    _meshRenderer->SetColor("_EmissionColor", look.EmissionColor);
    _meshRenderer->SetTiling(Property::MainTex, look.Tilling);
}

void Table::FitWallsToScreen()
{
    _screen = {Screen::Width(), Screen::Height()};
    const Vector3 surface = _surface->Position();
    const float middle = _camera->Object().Position().z;
    // In a strip of a window the lower edge is so far behind the camera that its corners don't show the table.
    const auto wayToCorner = [&](float side) {
        const std::optional<Vector3> corner = _camera->ViewportRay({side, 0}).MeetPlane(surface, {0, 1, 0});
        return std::clamp(corner ? std::abs(corner->z - middle) : 0, LeastHalfWidth, MostHalfWidth);
    };
    SceneObject &leftWall = _leftWall->Object(), &rightWall = _rightWall->Object();
    leftWall.SetPositionZ(middle + wayToCorner(0) + leftWall.WorldScale().z / 2);
    rightWall.SetPositionZ(middle - wayToCorner(1) - rightWall.WorldScale().z / 2);

    const float upper = _frontWall->Bounds().Min.x, bottom = _backWall->Bounds().Max.x;
    const float left = _leftWall->Bounds().Min.z, right = _rightWall->Bounds().Max.z;
    _corners = {.UpperLeft = {upper, surface.y, left},
                .UpperRight = {upper, surface.y, right},
                .BottomRight = {bottom, surface.y, right},
                .BottomLeft = {bottom, surface.y, left}};
}

void Table::OnUpdate()
{
    if (_things.empty() || _screen == glm::ivec2(Screen::Width(), Screen::Height()))
        return;
    FitWallsToScreen();
    for (const Ref<Thing>& thing : Object().FindAll<Thing>(Search::ActiveOnly)) {
        const Engine::Bounds& box = thing->Bounds();
        if (!thing->IsDragged() && (box.Max.z > _corners.UpperLeft.z || box.Min.z < _corners.UpperRight.z))
            Heap(_things, _corners, *_camera).LayDown(*thing);
    }
}

void Table::Spawn(const Thing& model)
{
    Thing& thing = Copy(model, Object());
    _things.emplace_back(thing);
    thing.Init(Object());
    thing.Released.Add<&Table::ThingOnReleased>(*this);
    thing.Kicked.Add<&Table::ThingOnKicked>(*this);
    ThingOnKicked(thing);
}

void Table::StartGame()
{
    for (const Ref<Thing>& thing : _things)
        thing->StartGame();
}

void Table::SetInteract(bool value)
{
    for (const Ref<Thing>& thing : Object().FindAll<Thing>(Search::ActiveOnly))
        thing->SetInteract(value);
}

void Table::DropObject(Thing& thing, const Vector3& position)
{
    thing.Object().PutUnder(Object()).SetPosition(ClampPosition(thing, position));
    thing.EnablePhysics();
    ++_stack;
    After(100ms, *this, [this] { --_stack; });
}

Vector3 Table::GetRandomPosition() const
{
    return {Random::Real(_corners.BottomLeft.x, _corners.UpperLeft.x),
            _spawnPoint->Position().y + StackSpacing * static_cast<float>(_stack),
            Random::Real(_corners.UpperRight.z, _corners.UpperLeft.z)};
}

Vector3 Table::ClampPosition(const Thing& thing, const Vector3& position) const
{
    // Each range is narrowed by the other extent, so a long thing may begin partly inside a wall, which pushes it out.
    const Vector3 extents = thing.Extents();
    return {KeepInside(position.x, _corners.BottomLeft.x, _corners.UpperLeft.x, extents.z), position.y,
            KeepInside(position.z, _corners.UpperRight.z, _corners.UpperLeft.z, extents.x)};
}

Tween Table::HideObjects()
{
    const TweenSequence sequence = Sequence();
    for (int count = 0; const Ref<Thing>& thing : Object().FindAll<Thing>(Search::ActiveOnly)) {
        sequence.Insert(0, thing->ScaleThing());
        if (++count % 3 == 0)
            sequence.PushBack(0.1f);
    }
    return sequence;
}

} // namespace Tarmora::SuitcasePacking

#include "minigames/SuitcasePacking/things/Table.h"

#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Random.h"
#include "engine/tasks/After.h"
#include "engine/tweens/TweenSequence.h"

#include <algorithm>
#include <glm/geometric.hpp>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

// Steps of the physics, two seconds in all, in which the dropped things come to rest.
constexpr int SettlingSteps = 120;
constexpr float StackSpacing = 0.2f;
// After so many the heap stays as it is, so that loading doesn't take long.
constexpr int MostPourings = 8;
// The upward part of a thing's own up: it may lean by about 40 degrees.
constexpr float LeastUpright = 0.75f;
// Of the sixteen points that are looked at in the box around a thing.
constexpr int LeastPointsSeen = 5;

// At least the margin away from both ends; in the middle if there isn't that much room.
float KeepInside(float value, float low, float high, float margin)
{
    return high - low > 2 * margin ? std::clamp(value, low + margin, high - margin) : (low + high) / 2;
}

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

    std::vector<Ref<Thing>> toPour = _things;
    for (int round = 0; round < MostPourings && !toPour.empty(); ++round) {
        Pour(toPour);
        toPour = _things;
        std::erase_if(toPour, [this](const Ref<Thing>& thing) { return IsPlainToSee(*thing); });
    }
}

void Table::Pour(const std::vector<Ref<Thing>>& things)
{
    for (int below = 0; const Ref<Thing>& thing : things) {
        thing->ResetPose();
        DropObject(*thing, GetRandomPosition(below++));
    }
    for (int step = 0; step < SettlingSteps; ++step)
        Physics::Step();
}

bool Table::IsPlainToSee(const Thing& thing) const
{
    const Vector3 eye = _camera->Object().Position();
    const Bounds box = thing.Bounds();
    int seen = 0;
    for (const float x : {0.2f, 0.4f, 0.6f, 0.8f}) {
        for (const float z : {0.2f, 0.4f, 0.6f, 0.8f}) {
            const Ray sight{eye, glm::normalize(box.Min + box.Size() * Vector3(x, 0.5f, z) - eye)};
            const std::optional<RayHit> hit = Physics::Raycast(sight, Physics::Unlimited, _camera->Layers());
            if (hit && &hit->Collider->Object() == &thing.Object())
                ++seen;
        }
    }
    return thing.Object().Up().y >= LeastUpright && seen >= LeastPointsSeen;
}

void Table::SetLook(const TableInfo::TableData& look)
{
    _meshRenderer->SetColor(Property::Color, look.Color);
    _meshRenderer->SetColor("_EmissionColor", look.EmissionColor);
    _meshRenderer->SetTiling(Property::MainTex, look.Tilling);
}

void Table::FitWallsToScreen()
{
    const Vector3 surface = _surface->Position();
    const auto lowerCornerZ = [&](float side) {
        return _camera->ViewportRay({side, 0}).MeetPlane(surface, {0, 1, 0}).value().z;
    };
    SceneObject &leftWall = _leftWall->Object(), &rightWall = _rightWall->Object();
    leftWall.SetPositionZ(lowerCornerZ(0) + leftWall.WorldScale().z / 2);
    rightWall.SetPositionZ(lowerCornerZ(1) - rightWall.WorldScale().z / 2);

    const float upper = _frontWall->Bounds().Min.x, bottom = _backWall->Bounds().Max.x;
    const float left = _leftWall->Bounds().Min.z, right = _rightWall->Bounds().Max.z;
    _corners = {.UpperLeft = {upper, surface.y, left},
                .UpperRight = {upper, surface.y, right},
                .BottomRight = {bottom, surface.y, right},
                .BottomLeft = {bottom, surface.y, left}};
}

void Table::Spawn(const Thing& model)
{
    Thing& thing = Copy(model, Object());
    _things.emplace_back(thing);
    thing.Init(Object());
    thing.Released.Add<&Table::ThingOnReleased>(*this);
    thing.Kicked.Add<&Table::ThingOnKicked>(*this);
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

Vector3 Table::GetRandomPosition(int thingsBelow) const
{
    return {Random::Real(_corners.BottomLeft.x, _corners.UpperLeft.x),
            SpawnPoint().y + StackSpacing * static_cast<float>(thingsBelow),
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

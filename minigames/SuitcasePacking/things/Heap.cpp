#include "minigames/SuitcasePacking/things/Heap.h"

#include "engine/physics/Physics.h"
#include "engine/platform/Random.h"
#include "minigames/SuitcasePacking/things/KeepInside.h"

#include <algorithm>
#include <glm/geometric.hpp>
#include <limits>

namespace Tarmora::SuitcasePacking
{

using namespace Engine;

namespace
{

// Steps of the physics: all is at rest when nothing has moved for so many; what moves after the longest wait never
// rests where it is; and after the last one the heap stays as it is.
constexpr int StepsAtRest = 10;
constexpr int LongestWait = 240;
constexpr int MostSteps = 1200;

// Of three corrections the last one takes the whole heap apart, as there may be no room where a thing would lie well.
constexpr int CorrectionsInTurn = 3;
constexpr int PlacesTried = 20;

// The upward part of a thing's own up: it may lean by about 30 degrees.
constexpr float LeastUpright = 0.85f;
// Of the sixteen points that are looked at in the box around a thing.
constexpr int LeastPointsSeen = 5;

// How much of a thing is round a finger that takes it.
constexpr float GripMargin = 0.04f;

// Seen from above.
float SharedArea(const Vector3& middle, const Vector3& extents, const Bounds& box)
{
    const Vector3 shared = glm::min(middle + extents, box.Max) - glm::max(middle - extents, box.Min);
    return std::max(shared.x, 0.0f) * std::max(shared.z, 0.0f);
}

} // namespace

void Heap::Settle(const Vector3& hintPoint)
{
    WaitForRest();
    for (int correction = 1; _steps < MostSteps; ++correction) {
        std::vector<Ref<Thing>> toMove = _things;
        std::erase_if(toMove, [this](const Ref<Thing>& thing) { return LiesWell(*thing); });
        if (toMove.empty() && IsGrip(hintPoint))
            return;
        if (correction % CorrectionsInTurn == 0)
            toMove = _things;
        // First out of each other's way.
        for (const Ref<Thing>& thing : toMove)
            thing->Object().SetPosition({100, 0, 0});
        for (const Ref<Thing>& thing : toMove)
            LayDown(*thing);
        if (!IsGrip(hintPoint))
            LayDown(*_things.front(), hintPoint);
        WaitForRest();
    }
}

void Heap::WaitForRest()
{
    const int end = _steps + LongestWait;
    for (int still = 0; still < StepsAtRest && _steps < end; ++_steps) {
        Physics::Step();
        still = std::ranges::any_of(_things, [](const Ref<Thing>& thing) { return thing->IsMoving(); }) ? 0 : still + 1;
    }
}

bool Heap::LiesWell(const Thing& thing) const
{
    const Bounds box = thing.Bounds();
    int seen = 0;
    for (const float x : {0.2f, 0.4f, 0.6f, 0.8f})
        for (const float z : {0.2f, 0.4f, 0.6f, 0.8f})
            if (ThingSeenAt(box.Min + box.Size() * Vector3(x, 0.5f, z)).Get() == &thing)
                ++seen;
    return !thing.IsMoving() && thing.Object().Up().y >= LeastUpright && seen >= LeastPointsSeen;
}

Ref<Thing> Heap::ThingSeenAt(const Vector3& point) const
{
    const Vector3 eye = _camera.Object().Position();
    const std::optional<RayHit> hit =
        Physics::Raycast({eye, glm::normalize(point - eye)}, Physics::Unlimited, _camera.Layers());
    return hit ? hit->Collider->Object().Get<Thing>() : Ref<Thing>();
}

bool Heap::IsGrip(const Vector3& point) const
{
    for (const float x : {-GripMargin, GripMargin})
        for (const float z : {-GripMargin, GripMargin})
            if (!ThingSeenAt(point + Vector3(x, 0, z)))
                return false;
    return true;
}

void Heap::LayDown(Thing& thing) const
{
    Vector3 best{0, 0, 0};
    float leastCovered = std::numeric_limits<float>::infinity();
    thing.ResetPose();
    for (int i = 0; i < PlacesTried; ++i) {
        const Vector3 place = KeepBetweenWalls(thing, {Random::Real(_area.BottomLeft.x, _area.UpperLeft.x), 0,
                                                       Random::Real(_area.UpperRight.z, _area.UpperLeft.z)});
        float covered = 0;
        for (const Ref<Thing>& other : _things)
            if (other.Get() != &thing)
                covered += SharedArea(place, thing.Extents(), other->Bounds());
        if (covered < leastCovered) {
            leastCovered = covered;
            best = place;
        }
    }
    LayDown(thing, best);
}

void Heap::LayDown(Thing& thing, const Vector3& where) const
{
    thing.ResetPose();
    Vector3 place = KeepBetweenWalls(thing, where);
    for (const Ref<Thing>& other : _things)
        if (other.Get() != &thing && SharedArea(place, thing.Extents(), other->Bounds()) > 0)
            place.y = std::max(place.y, other->Bounds().Max.y);
    place.y += thing.Extents().y;
    thing.Object().SetPosition(place + thing.Object().Position() - thing.Bounds().Center());
    thing.EnablePhysics();
}

Vector3 Heap::KeepBetweenWalls(const Thing& thing, const Vector3& place) const
{
    const Vector3 extents = thing.Extents();
    return {KeepInside(place.x, _area.BottomLeft.x, _area.UpperLeft.x, extents.x), _area.UpperLeft.y,
            KeepInside(place.z, _area.UpperRight.z, _area.UpperLeft.z, extents.z)};
}

} // namespace Tarmora::SuitcasePacking

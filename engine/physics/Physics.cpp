/*
 * Answers what lies on a ray, in a hull or under a point by going through the running colliders at
 * the moment of the call. Each query filters by layer first, then asks the collider itself, and
 * finally sorts. Rays and points sort by depth and are cut to a maximum afterwards, while hull
 * queries keep the order of the tree. Step moves the simulation before the contacts, so that these
 * are found at the new places.
 */
#include "engine/physics/Physics.h"

#include "engine/objects/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Contacts.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/SeparateLayers.h"
#include "engine/physics/Simulation.h"
#include "engine/physics/SphereCollider.h"
#include "engine/physics/TreeOrder.h"
#include "engine/platform/Clock.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>

namespace Engine::Physics
{

namespace
{

SceneObject& ObjectOf(const Ref<Collider>& collider) { return collider->Object(); }
SceneObject& ObjectOf(const RayHit& hit) { return hit.Collider->Object(); }

// Leaves out most of what a ray passes by.
bool ComesNear(const Ray& ray, const Bounds& bounds)
{
    // Tests the ray against the ball around the box; the direction must have length 1. Half sizes
    // (1,1,1) give a squared radius of 3, so a ray passing at 1.8 (3.24) is dropped. For a box
    // behind the origin, the origin itself is measured. The small extras make up for rounding and
    // for boxes without size.
    const Vector3 offset = bounds.Center() - ray.Origin;
    const Vector3 half = bounds.Size() * 0.5f;
    const float along = std::max(0.0f, glm::dot(offset, ray.Direction));
    const Vector3 aside = offset - ray.Direction * along;
    return glm::dot(aside, aside) <= glm::dot(half, half) * 1.01f + 1e-12f;
}

// The nearest first; where rounding alone tells two apart, the one that comes later in the tree.
template<class List, class DepthOf>
void SortByDepth(List& found, DepthOf depthOf)
{
    // Two passes are needed because "nearly equal" isn't transitive and would make no valid order
    // for one sort. The depths are sorted exactly first, then each run of near-equal ones is
    // sorted by the tree.
    std::ranges::sort(found, {}, depthOf);
    for (auto begin = found.begin(); begin != found.end();) {
        // Measured from the first of the run, so that a chain of tiny gaps can't stretch it. At
        // depth 9 the tolerance is 0.00001.
        const float limit = depthOf(*begin) + 1e-6f * (1 + std::abs(depthOf(*begin)));
        const auto end = std::find_if(begin, found.end(), [&](const auto& item) { return depthOf(item) > limit; });
        std::sort(begin, end,
                  [](const auto& one, const auto& other) { return ComesBefore(ObjectOf(other), ObjectOf(one)); });
        begin = end;
    }
}

template<class List, class T>
List FirstOf(const std::vector<T>& found, std::size_t most)
{
    List first;
    for (std::size_t i = 0; i < found.size() && i < most; ++i)
        first.push_back(found[i]);
    return first;
}

std::vector<Ref<Collider>> ListInside(const Hull& hull, LayerMask layers)
{
    std::vector<Ref<Collider>> found;
    Overlap(hull, layers, found);
    return found;
}

} // namespace

void Register()
{
    ComponentTypes::Add<Body, BoxCollider, CapsuleCollider, Collider2D, MeshCollider, SeparateLayers, SphereCollider>();
}

void Step()
{
    Simulation::Step(Clock::Step);
    Contacts::Step();
}

std::optional<RayHit> Raycast(const Ray& ray, float length, LayerMask layers, ColliderKind kind)
{
    // Still meets every collider and sorts them all, so ties are settled just as in the full list.
    const RayHits hits = RaycastAll(ray, length, layers, kind, 1);
    return hits.empty() ? std::nullopt : std::optional(hits[0]);
}

RayHits RaycastAll(const Ray& ray, float length, LayerMask layers, ColliderKind kind, std::size_t most)
{
    // Kept, so that long lists take no new memory.
    static auto& found = *new std::vector<RayHit>;
    // The list is shared by all calls, so leftovers must go first; callers get a copy from
    // FirstOf.
    found.clear();
    for (Collider* collider : Collider::Running(kind)) {
        // The cheap tests come first, as Meet may have to go through all triangles of a mesh.
        if (!layers.Has(collider->Object().Layer()) || !ComesNear(ray, collider->WorldBounds()))
            continue;
        // A hit exactly at the full length still counts.
        if (const std::optional<SurfacePoint> point = collider->Meet(ray); point && point->Distance <= length)
            found.push_back({*point, *collider});
    }
    SortByDepth(found, [](const RayHit& hit) { return hit.Distance; });
    return FirstOf<RayHits>(found, most);
}

void Overlap(const Hull& hull, LayerMask layers, std::vector<Ref<Collider>>& found)
{
    found.clear();
    for (Collider* collider : Collider::Running(ColliderKind::Solid))
        if (layers.Has(collider->Object().Layer()) && collider->Overlaps(hull))
            found.emplace_back(collider);
    // Earlier in the tree comes first here, the reverse of how SortByDepth settles ties.
    std::ranges::sort(found, [](const Ref<Collider>& one, const Ref<Collider>& other) {
        return ComesBefore(one->Object(), other->Object());
    });
}

std::vector<Ref<Collider>> OverlapSphere(const Vector3& center, float radius, LayerMask layers)
{
    return ListInside(Hull::Ball(center, radius), layers);
}

std::vector<Ref<Collider>> OverlapBox(const Bounds& box, LayerMask layers)
{
    return ListInside(Hull::Box(box), layers);
}

ShortList<Ref<Collider>, 10> OverlapPoint(Vector2 point, LayerMask layers)
{
    static auto& found = *new std::vector<Ref<Collider>>;
    found.clear();
    // The cast requires that every collider running as Flat is a Collider2D.
    for (Collider* collider : Collider::Running(ColliderKind::Flat))
        if (layers.Has(collider->Object().Layer()) && static_cast<const Collider2D*>(collider)->Covers(point))
            found.emplace_back(collider);
    SortByDepth(found, [](const Ref<Collider>& collider) { return collider->Object().Position().z; });
    // Ten is also the number of places inside the list, so the result takes no heap memory.
    return FirstOf<ShortList<Ref<Collider>, 10>>(found, 10);
}

} // namespace Engine::Physics

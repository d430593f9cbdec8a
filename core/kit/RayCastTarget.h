#pragma once

#include "engine/physics/Physics.h"
#include "ui/elements/Element.h"

#include <concepts>

namespace Tarmora
{

// Something that a drawn line recognises under the finger. It needs a solid collider on its own object.
class RayCastTarget : public Ambrell::UI::Element
{
public:
    // The solid one, unlike an element's.
    Engine::Collider& Collider() const;
    // Of the collider's box in the world.
    Engine::Vector3 Size3D() const { return Collider().WorldBounds().Size(); }

private:
    mutable Engine::Ref<Engine::Collider> _collider3D;
};

template<class Target>
struct RayCastHit
{
    Engine::Ref<Target> Area;
    Engine::Vector3 Point;
};

inline constexpr std::size_t MostRayCastHits = 10;

template<class Target>
using RayCastHits = Engine::ShortList<RayCastHit<Target>, MostRayCastHits>;

// The targets of that class among the nearest colliders under a point of the screen, the nearest first.
template<std::derived_from<RayCastTarget> Target>
RayCastHits<Target> RayCastTargets(const Engine::Camera& camera, Engine::Vector2 screenPoint)
{
    using namespace Engine;
    RayCastHits<Target> hits;
    for (const RayHit& hit : Physics::RaycastAll(camera.RayThrough(screenPoint), Physics::Unlimited,
                                                 Physics::UsualLayers, ColliderKind::Solid, MostRayCastHits))
        if (const Ref<Target> target = hit.Collider->Object().Get<Target>())
            hits.push_back({target, hit.Point});
    return hits;
}

} // namespace Tarmora

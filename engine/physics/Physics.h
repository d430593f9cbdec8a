#pragma once

#include "engine/physics/Collider.h"
#include "engine/physics/ShortList.h"

#include <limits>
#include <vector>

namespace Engine
{

struct RayHit : SurfacePoint
{
    Ref<Engine::Collider> Collider;
};

using RayHits = ShortList<RayHit, 10>;

// What stands where, as of this very moment. Only colliders that are switched on are found, triggers like all others.
// Boundaries belong to a collider.
namespace Physics
{

// The classes of this room that data files may name.
void Register();

// One step of a sixtieth of a second: bodies move, then colliders hear whom they met and left. The frame does it;
// called by hand it runs ahead while game time stands still.
void Step();

inline constexpr float Unlimited = std::numeric_limits<float>::infinity();

// Layer 2 is for planes that drags slide on: only who names it finds it.
inline constexpr LayerMask UsualLayers = ~LayerMask::Of(2);

// The first collider on a ray.
std::optional<RayHit> Raycast(const Ray& ray, float length = Unlimited, LayerMask layers = UsualLayers,
                              ColliderKind kind = ColliderKind::Solid);
// All of them, the nearest first; at the same distance the one that comes later in the tree. The nearest ones if there
// are more than `most`.
RayHits RaycastAll(const Ray& ray, float length = Unlimited, LayerMask layers = UsualLayers,
                   ColliderKind kind = ColliderKind::Solid, std::size_t most = std::numeric_limits<std::size_t>::max());

// Every solid collider there, in the order of the tree.
std::vector<Ref<Collider>> OverlapSphere(const Vector3& center, float radius, LayerMask layers = UsualLayers);
std::vector<Ref<Collider>> OverlapBox(const Bounds& box, LayerMask layers = UsualLayers);
// The same for whoever asks in every frame: replaces what a list holds, and uses its memory again.
void Overlap(const Hull& hull, LayerMask layers, std::vector<Ref<Collider>>& found);

// The flat colliders that cover a point, the one with the smallest z first; at the same z the one that comes later in
// the tree. Ten at the most.
ShortList<Ref<Collider>, 10> OverlapPoint(Vector2 point, LayerMask layers = UsualLayers);

} // namespace Physics

} // namespace Engine

/*
 * Decides whether two colliders may touch. Enabled components enter themselves in a shared list,
 * and MayMeet asks each of them; a single one that keeps the pair apart is enough.
 */
#include "engine/physics/SeparateLayers.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/physics/Collider.h"

#include <algorithm>

namespace Engine
{

namespace
{

// Holds plain pointers, so each component must leave through OnDisabled before it is destroyed.
std::vector<SeparateLayers*>& Running()
{
    static auto& running = *new std::vector<SeparateLayers*>;
    return running;
}

} // namespace

void LayerPair::Describe(Fields<LayerPair>& fields) { fields.Add<&LayerPair::One, &LayerPair::Other>(); }
void SeparateLayers::Describe(Fields<SeparateLayers>& fields) { fields.Add<&SeparateLayers::_pairs>(); }

void SeparateLayers::OnEnabled() { Running().push_back(this); }
void SeparateLayers::OnDisabled() { std::erase(Running(), this); }

bool SeparateLayers::Keeps(const Collider& one, const Collider& other) const
{
    const int a = one.Object().Layer();
    const int b = other.Object().Layer();
    const auto isNamed = [&](const LayerPair& pair) {
        return (pair.One == a && pair.Other == b) || (pair.One == b && pair.Other == a);
    };
    // The pair counts in either order, and one collider in this component's scene suffices: with
    // layers 3 and 5 named, a 5 from here also passes a 3 from another scene.
    const Scene* scene = Object().OwnScene();
    return std::ranges::any_of(_pairs, isNamed) &&
           (one.Object().OwnScene() == scene || other.Object().OwnScene() == scene);
}

bool SeparateLayers::MayMeet(const Collider& one, const Collider& other)
{
    return std::ranges::none_of(Running(), [&](const SeparateLayers* layers) { return layers->Keeps(one, other); });
}

} // namespace Engine

/*
 * Finds the bodies in a sphere around its own object and blasts them from another point,
 * _forcePoint.
 */
#include "core/kit/ExplosionPoint.h"

#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"

#include <utility>

namespace Tarmora
{

using namespace Engine;

void ExplosionPoint::Describe(Fields<ExplosionPoint>& fields)
{
    fields.Add<&ExplosionPoint::_forcePoint, &ExplosionPoint::_forceAmount, &ExplosionPoint::_explosionRadius>();
}

void ExplosionPoint::Explode()
{
    if (std::exchange(_hasExploded, true))
        return;

    const Vector3 origin = _forcePoint->Object().Position();
    for (const Ref<Collider>& collider : Physics::OverlapSphere(Object().Position(), _explosionRadius)) {
        // Only a Body on the collider's own object counts; a collider without one is passed over.
        if (const Ref<Body> body = collider->Object().Get<Body>()) {
            // Freed before the blast, as a force doesn't move a kinematic body.
            body->SetFreeze({.TurnY = true});
            body->SetKinematic(false);
            body->Blast(origin, _forceAmount, _explosionRadius);
        }
    }
}

} // namespace Tarmora

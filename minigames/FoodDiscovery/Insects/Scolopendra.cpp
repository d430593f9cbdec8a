/*
 * Starts the centipede's clip and watches for presses on it. As its collider lies on a layer that
 * ordinary presses pass through, OnUpdate casts its own ray when the pointer goes down.
 */
#include "minigames/FoodDiscovery/Insects/Scolopendra.h"

#include "engine/animation/Animator.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Presses pass through this layer, so that the centipede never shields a food.
constexpr int ColliderLayer = 2;

} // namespace

void Scolopendra::Describe(Fields<Scolopendra>& fields)
{
    fields.Base<Insect>();
    fields.Add<&Scolopendra::_root, &Scolopendra::_rootLocalPosition, &Scolopendra::_rootRotate,
               &Scolopendra::_rootScale>();
}

void Scolopendra::MoveByPath()
{
    IsReady = true;
    _animator->SetBool("IsMove", true);
    // With the object itself at the origin, unturned and unscaled, the root's local pose below is
    // measured from there.
    Object().SetLocalScale(1).SetPosition({0, 0, 0}).SetLocalRotation(Vector3(0));
    _root->SetLocalPosition(_rootLocalPosition).SetLocalRotation(_rootRotate).SetLocalScale(_rootScale);
}

void Scolopendra::OnUpdate()
{
    if (!Pointer::WentDown() || !CanBeSquashed())
        return;
    const std::optional<RayHit> hit =
        Physics::Raycast(Camera::Main()->RayThrough(Pointer::Position()), 50, LayerMask::Of(ColliderLayer));
    // Another collider on the same layer may be the one hit, and that doesn't count.
    if (!hit || hit->Collider != _collider)
        return;
    InsectDead();
    // The splash appears where the finger struck, not at the middle of the long body.
    _puddleFx->Object().SetPosition(hit->Point);
    _puddleFx->Play();
}

} // namespace Tarmora::FoodDiscovery

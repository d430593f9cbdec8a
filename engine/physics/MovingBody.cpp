/*
 * Keeps a Bullet rigid body in line with one of the engine's bodies. When Fits says no, Reshape
 * builds the shape, mass and center anew; TakeOver then copies place and motion into the solver
 * before a step, and GiveBack copies the result out after it. Forms, Places and Colliders run in
 * parallel by index, and Middle converts between the object's origin and the solver's, which is
 * the center of mass.
 */
#include "engine/physics/MovingBody.h"

#include "engine/objects/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/SolverSpace.h"
#include "engine/physics/TreeOrder.h"

#include <algorithm>
#include <glm/trigonometric.hpp>

namespace Engine
{

namespace
{

btVector3 SizeOf(const btCollisionShape& shape)
{
    btVector3 low, high;
    shape.getAabb(btTransform::getIdentity(), low, high);
    return high - low;
}

} // namespace

// Solid keeps a pointer to Nothing, which is declared before it and so already exists here.
MovingBody::MovingBody(Body& body) : Owner(body), Solid(btRigidBody::btRigidBodyConstructionInfo(1, nullptr, &Nothing))
{
    // It never sleeps: what lies still must start at once when somebody writes its velocity or takes away the floor.
    Solid.setActivationState(DISABLE_DEACTIVATION);
    // Otherwise adding the body to a world would replace the gravity that TakeOver sets for it.
    Solid.setFlags(BT_DISABLE_WORLD_GRAVITY);
}

bool MovingBody::Fits() const
{
    if (Mass != Owner.Mass() || Forms.size() != Colliders.size())
        return false;
    // Places are compared relative to the object, so moving the whole body needs no new shape,
    // while shifting a collider against it does.
    const btTransform back = SolverSpace::PlaceOf(Owner.Object()).inverse();
    for (std::size_t i = 0; i < Colliders.size(); ++i)
        if (!Forms[i].Fits(*Colliders[i]) ||
            !SolverSpace::IsSame(Places[i], back * SolverSpace::PlaceOf(*Colliders[i])))
            return false;
    return true;
}

void MovingBody::Reshape()
{
    Forms.clear();
    Places.clear();
    while (Whole.getNumChildShapes() > 0)
        Whole.removeChildShapeByIndex(0);

    const btTransform back = SolverSpace::PlaceOf(Owner.Object()).inverse();
    btVector3 sum(0, 0, 0);
    float volume = 0;
    for (const Ref<Collider>& collider : Colliders) {
        const btVector3 size = SizeOf(*Forms.emplace_back(*collider, true).Get());
        // Each form weighs as much as its bounding box holds: volumes 1 and 3 at x = 0 and x = 4
        // put the middle at 12 / 4 = 3. The lower limit lets flat forms count and keeps the sum
        // above zero.
        const float share = std::max(1e-6f, float(size.x() * size.y() * size.z()));
        sum += Places.emplace_back(back * SolverSpace::PlaceOf(*collider)).getOrigin() * share;
        volume += share;
    }
    btCollisionShape* shape = &Nothing;
    Middle.setIdentity();
    if (Forms.size() == 1) {
        shape = Forms[0].Get();
        // A lone form needs no compound: Middle takes over its whole place, rotation included.
        // With several, Middle is a mere shift and the children are placed around it.
        Middle = Places[0];
    } else if (!Forms.empty()) {
        shape = &Whole;
        Middle.setOrigin(sum / volume);
        for (std::size_t i = 0; i < Forms.size(); ++i)
            Whole.addChildShape(Middle.inverse() * Places[i], Forms[i].Get());
    }

    Mass = Owner.Mass();
    btVector3 inertia(1, 1, 1);
    // An empty shape can't compute an inertia, so it keeps (1, 1, 1). The mass stays above zero
    // because Bullet takes a body of mass 0 for a static one.
    if (!Forms.empty())
        shape->calculateLocalInertia(std::max(Mass, 1e-3f), inertia);
    Solid.setCollisionShape(shape);
    Solid.setMassProps(std::max(Mass, 1e-3f), inertia);

    // One that goes farther than half its thickness is swept, so that it doesn't fall through a plate.
    const btVector3 size = SizeOf(*shape);
    Thickness = std::min({size.x(), size.y(), size.z()});
    Solid.setCcdMotionThreshold(Thickness * 0.5f);
    Solid.setCcdSweptSphereRadius(Thickness * 0.25f);

    // It is put in its place anew.
    Rotation = Quaternion(0, 0, 0, 0);
}

void MovingBody::TakeOver()
{
    const SceneObject& object = Owner.Object();
    // Differs only if somebody else moved the object since GiveBack, or after Reshape, whose zero
    // quaternion equals no real rotation. Otherwise the solver keeps its own, finer place.
    if (object.Position() != Position || object.Rotation() != Rotation) {
        const btTransform place = SolverSpace::PlaceOf(object) * Middle;
        Solid.setWorldTransform(place);
        Solid.setInterpolationWorldTransform(place);
    }
    const Freeze& freeze = Owner.Freeze();
    const btVector3 ways(!freeze.MoveX, !freeze.MoveY, !freeze.MoveZ);
    const btVector3 turns(!freeze.TurnX, !freeze.TurnY, !freeze.TurnZ);
    Solid.setLinearFactor(ways);
    Solid.setAngularFactor(turns);
    // The factors only scale what the solver adds, so velocity along a frozen axis has to be taken
    // out here as well.
    Solid.setLinearVelocity(SolverSpace::To(Owner.Velocity()) * ways);
    const Vector3 spin = glm::radians(Owner.Spin());
    Solid.setAngularVelocity(btVector3(spin.x, spin.y, spin.z) * turns);
    Solid.setDamping(Owner.Drag(), Owner.SpinDrag());
    Solid.setFriction(Colliders.empty() ? 0 : Colliders.front()->Friction());
    Solid.setGravity({0, Owner.UsesGravity() ? -SolverSpace::Gravity : 0, 0});
    // The inertia in world space depends on the rotation, which may just have been set.
    Solid.updateInertiaTensor();
    // Set before every step, since the list's memory moves when it grows.
    Solid.setUserPointer(Colliders.empty() ? nullptr : Colliders.data());
    Depth = DepthOf(object);
}

void MovingBody::GiveBack()
{
    Owner.SetVelocity(SolverSpace::From(Solid.getLinearVelocity()));
    const btVector3& spin = Solid.getAngularVelocity();
    Owner.SetSpin(glm::degrees(Vector3(spin.x(), spin.y(), spin.z())));

    // What only trembles where it lies stays as it is.
    SceneObject& object = Owner.Object();
    const btTransform place = Solid.getWorldTransform() * Middle.inverse();
    if (!SolverSpace::IsSame(place, SolverSpace::PlaceOf(object)))
        object.SetPosition(SolverSpace::From(place.getOrigin())).SetRotation(SolverSpace::From(place.getRotation()));
    // Read back from the object, so that the exact comparison in TakeOver holds as long as nobody
    // touches it.
    Position = object.Position();
    Rotation = object.Rotation();
}

} // namespace Engine

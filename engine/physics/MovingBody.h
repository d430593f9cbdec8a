#pragma once

#include "engine/physics/Collider.h"
#include "engine/physics/SolidShape.h"

#include <btBulletDynamicsCommon.h>
#include <vector>

namespace Engine
{

// A body that is not kinematic, with the solid colliders that it carries.
struct MovingBody
{
    explicit MovingBody(Body& body);

    // Whether the solver's body still has the shape of ours.
    bool Fits() const;
    void Reshape();
    // Before a step our body tells the solver's where it is and how it moves; afterwards it is told.
    void TakeOver();
    void GiveBack();

    Body& Owner;
    std::vector<Ref<Collider>> Colliders;

    std::vector<SolidShape> Forms;
    std::vector<btTransform> Places; // of the forms in the object's space
    btCompoundShape Whole;
    btEmptyShape Nothing;
    btTransform Middle{btTransform::getIdentity()}; // the center of mass in the object's space
    btRigidBody Solid;
    float Mass = -1;
    float Thickness = 0;

    // The object's place as it was left.
    Vector3 Position{0, 0, 0};
    Quaternion Rotation{0, 0, 0, 0};
    int Depth = 0; // in the tree
    std::uint32_t Step = 0;
};

} // namespace Engine

#pragma once

#include "engine/physics/Physics.h"

namespace Engine
{

class Camera;

// What a camera looks for under a point.
struct PickRow
{
    ColliderKind Kind = ColliderKind::Flat;
    LayerMask Layers = LayerMask::Everything(); // stands for the usual layers
};

using PickRowList = ShortList<PickRow, 4>;

// A component beside a camera that has its own idea of what can be touched through it.
class PickRows
{
public:
    virtual ~PickRows() = default;

    virtual PickRowList Rows() const = 0;
    // Whether the object takes input. The first row with such an object wins; all others only cover what lies behind.
    virtual bool IsControl(const SceneObject& object) const = 0;
};

// What lies under a point of the screen, in pixels from the bottom-left.
namespace Pick
{

// Everything of one row under the point, the nearest first, ten at the most.
ShortList<Ref<Collider>, 10> Under(const Camera& camera, const PickRow& row, Vector2 point);

// The one that takes a press, or none. Cameras are asked from the topmost down, and the first that finds anything
// decides.
Ref<Collider> Top(Vector2 point);

} // namespace Pick

} // namespace Engine

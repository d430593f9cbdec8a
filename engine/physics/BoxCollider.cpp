/*
 * Works out a box from its own center and size, or from the object's mesh while the stored size is
 * zero, and tests points and rays against it. The setters first store what the mesh gave for the
 * other value, then change theirs. Points and rays are turned into the box's own directions, where
 * its sides lie along the axes.
 */
#include "engine/physics/BoxCollider.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <cmath>
#include <glm/common.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/vector_relational.hpp>
#include <limits>

namespace Engine
{

void BoxCollider::Describe(Fields<BoxCollider>& fields)
{
    fields.Base<Collider>().Add<&BoxCollider::_center, &BoxCollider::_size>();
}

namespace
{

Bounds MeshBounds(const SceneObject& object)
{
    const Ref<MeshRenderer> renderer = object.Get<MeshRenderer>();
    return renderer && renderer->Mesh() ? renderer->Mesh()->LocalBounds() : Bounds();
}

} // namespace

// From now on the mesh may change.
void BoxCollider::OnCreated() { SetSize(Size()); }

// While the size is zero the stored center is an offset from the middle of the mesh.
Vector3 BoxCollider::Center() const { return _size == Vector3(0) ? _center + MeshBounds(Object()).Center() : _center; }

Vector3 BoxCollider::Size() const
{
    if (_size != Vector3(0))
        return _size;
    const Bounds mesh = MeshBounds(Object());
    return mesh.IsEmpty() ? Vector3(1) : mesh.Size();
}

void BoxCollider::SetCenter(const Vector3& center)
{
    // Stores the size that the mesh gave. If it stayed zero, Center would add the middle of the
    // mesh to the new center.
    _size = Size();
    _center = center;
    Reshaped();
}

void BoxCollider::SetSize(const Vector3& size)
{
    // Has to come before the size is set, because Center looks at the old size to tell whether the
    // middle of the mesh belongs in.
    _center = Center();
    _size = size;
    Reshaped();
}

// A mirrored object has a negative scale, hence the absolute value.
Vector3 BoxCollider::HalfSize() const { return glm::abs(Object().WorldScale() * Size()) * 0.5f; }

Hull BoxCollider::Piece(std::size_t) const
{
    return Hull::Box(Object().ToWorld(Center()), Object().Rotation(), HalfSize());
}

Bounds BoxCollider::FindBounds() const
{
    const glm::mat3 axes = glm::mat3_cast(Object().Rotation());
    const Vector3 half = HalfSize();
    const Vector3 reach = glm::abs(axes[0]) * half.x + glm::abs(axes[1]) * half.y + glm::abs(axes[2]) * half.z;
    const Vector3 center = Object().ToWorld(Center());
    return {center - reach, center + reach};
}

bool BoxCollider::Contains(const Vector3& worldPoint) const
{
    const Vector3 offset = glm::inverse(Object().Rotation()) * (worldPoint - Object().ToWorld(Center()));
    return glm::all(glm::lessThanEqual(glm::abs(offset), HalfSize()));
}

std::optional<SurfacePoint> BoxCollider::Meet(const Ray& ray) const
{
    const Quaternion rotation = Object().Rotation();
    const Vector3 origin = glm::inverse(rotation) * (ray.Origin - Object().ToWorld(Center()));
    const Vector3 direction = glm::inverse(rotation) * ray.Direction;
    const Vector3 half = HalfSize();
    // A plate has a surface, a line or a point has none.
    if ((half.x > 0) + (half.y > 0) + (half.z > 0) < 2)
        return {};

    // It is inside from the last of the three pairs of planes that it enters to the first that it leaves.
    float enter = -1;
    float leave = std::numeric_limits<float>::infinity();
    Vector3 normal(0);
    for (int axis = 0; axis < 3; ++axis) {
        // Parallel to this pair of planes: the ray either runs outside them and misses, or they
        // set no limit. Dividing by 0 is avoided too.
        if (direction[axis] == 0) {
            if (std::abs(origin[axis]) > half[axis])
                return {};
            continue;
        }
        const float side = direction[axis] > 0 ? -1 : 1;
        // With a half size of 1, an origin of -5 and a direction of 1 it enters at 4 and leaves at
        // 6.
        const float first = (side * half[axis] - origin[axis]) / direction[axis];
        leave = std::min(leave, (-side * half[axis] - origin[axis]) / direction[axis]);
        if (first > enter) {
            enter = first;
            normal = Vector3(0);
            normal[axis] = side;
        }
    }
    // A ray that starts inside has all its entries behind it, so enter is below 0 and nothing is
    // met.
    if (enter < 0 || enter > leave)
        return {};
    return SurfacePoint{ray.At(enter), rotation * normal, enter, {}};
}

} // namespace Engine

#pragma once

#include "engine/objects/Vectors.h"
#include "engine/physics/ShortList.h"

namespace Engine
{

// The smallest convex body around some points, with a skin of some thickness: a point makes a ball, two a capsule,
// eight a box.
struct Hull
{
    ShortList<Vector3, 16> Points;
    float Skin = 0;

    static Hull Ball(const Vector3& center, float radius);
    static Hull Box(const Bounds& box);
    static Hull Box(const Vector3& center, const Quaternion& rotation, const Vector3& halfSize);

    Bounds Around() const;
    // Touching counts.
    bool Overlaps(const Hull& other) const;
};

} // namespace Engine

#pragma once

#include "engine/objects/Component.h"
#include "engine/tweens/VertexPath.h"

#include <cstdint>

namespace Engine
{

// A path that a scene draws: points in its object's space, joined by a smooth curve.
class PathShape final : public Component
{
public:
    // In the world, as the object stands now.
    const VertexPath& Path() const;

    void SetPoints(std::vector<Vector3> points, bool isSmooth = true);

    static void Describe(Fields<PathShape>& fields);

private:
    std::vector<Vector3> _points;
    bool _isSmooth = true;

    mutable VertexPath _path;
    mutable std::uint32_t _pathVersion = 0;
    mutable bool _isPathMade = false;
};

} // namespace Engine

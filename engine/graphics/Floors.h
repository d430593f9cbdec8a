#pragma once

#include "engine/graphics/Mesh.h"

#include <span>

namespace Engine
{

// Marks the vertices of floors: wide level sheets without an underside. Where a mesh is the place of a scene, nothing
// can be seen below them, so there they need throw no shadow.
void MarkFloors(std::span<const Vector3> positions, std::span<const std::uint32_t> triangles,
                std::span<Surface> surfaces);

} // namespace Engine

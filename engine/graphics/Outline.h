#pragma once

#include "engine/graphics/Mesh.h"

#include <cstdint>
#include <span>
#include <vector>

namespace Engine
{

// Fewer triangles for a mesh's shadow, over the same vertices.
struct Outline
{
    std::vector<std::uint32_t> Triangles;
    std::vector<MeshPart> Parts;
};

// No further than `error` from the mesh.
Outline MakeOutline(const Mesh& mesh, float error);

} // namespace Engine

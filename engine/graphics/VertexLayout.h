#pragma once

#include <cstddef>

namespace Engine::VertexLayout
{

// Where the shaders find each part of a vertex.
enum Location : unsigned
{
    Position,
    Color,
    Normal,
    Surface,
    Uv,
    Uv1,
    Uv2,
    Uv3,
    Tangent
};

// Describes the bound buffer to the bound vertex array.
void Use(unsigned location, int parts, unsigned type, std::size_t stride, std::size_t offset);
void UsePacked();

} // namespace Engine::VertexLayout

/*
 * Tells OpenGL where each attribute of a packed vertex lies; the vertex buffer must be bound
 * before, as each pointer call captures it.
 */
#include "engine/graphics/VertexLayout.h"

#include "engine/graphics/Mesh.h"

#include <GLES3/gl3.h>
#include <cstdint>

namespace Engine
{

void VertexLayout::Use(unsigned location, int parts, unsigned type, std::size_t stride, std::size_t offset)
{
    glEnableVertexAttribArray(location);
    // Whole numbers are normalized, so a colour byte of 255 reaches the shader as 1.
    glVertexAttribPointer(location, parts, type, type != GL_FLOAT, static_cast<GLsizei>(stride),
                          reinterpret_cast<const void*>(offset));
}

void VertexLayout::UsePacked()
{
    constexpr std::size_t stride = sizeof(PackedVertex);
    Use(Position, 3, GL_FLOAT, stride, offsetof(PackedVertex, Position));
    Use(Color, 4, GL_UNSIGNED_BYTE, stride, offsetof(PackedVertex, Color));
    // Three parts of 10 bits and one of 2 share 32 bits; OpenGL demands a count of 4 for this
    // type.
    Use(Normal, 4, GL_INT_2_10_10_10_REV, stride, offsetof(PackedVertex, Normal));
    Use(Surface, 4, GL_UNSIGNED_BYTE, stride, offsetof(PackedVertex, Surface));
    Use(Uv, 2, GL_FLOAT, stride, offsetof(PackedVertex, Uv));
}

} // namespace Engine

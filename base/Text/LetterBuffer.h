#pragma once

#include "engine/graphics/Color32.h"
#include "engine/objects/Vectors.h"

#include <cstddef>
#include <vector>

namespace Engine
{
class Mesh;
}

namespace Ambrell::UI
{

struct TextInfo;

// Four corners for each letter, clockwise from the upper left, on their way into a mesh.
struct LetterBuffer
{
    std::vector<Engine::Vector3> Positions;
    std::vector<Engine::Vector2> Uvs;
    std::vector<Engine::Color32> Colors;

    // Keeps the memory.
    void Clear();
    // Without a colour.
    void Add(const TextInfo& character, const Engine::Vector2& origin);
    // Takes a letter over from a mesh, in another place and colour.
    void Copy(const Engine::Mesh& mesh, std::size_t letter, const Engine::Vector2& shift, const Engine::Color& color);
    void Fill(Engine::Mesh& mesh) const;
};

} // namespace Ambrell::UI

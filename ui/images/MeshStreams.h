#pragma once

#include "engine/graphics/Color32.h"
#include "engine/objects/Vectors.h"
#include "ui/images/ListPool.h"

#include <array>
#include <cstdint>
#include <optional>

namespace Engine
{

class Mesh;

} // namespace Engine

namespace Ambrell::UI
{

// Puts a mesh together, vertex by vertex. Filling the same mesh again and again takes no new memory.
class MeshStreams
{
public:
    static constexpr std::size_t MostVertices = 65000;
    static constexpr Engine::Vector4 DefaultTangent{1, 0, 0, -1};
    static constexpr Engine::Vector3 DefaultNormal{0, 0, -1};

    struct Vertex
    {
        Engine::Vector3 Position{0, 0, 0};
        Engine::Vector3 Normal = DefaultNormal;
        Engine::Vector4 Tangent = DefaultTangent;
        Engine::Color32 Color{};
        Engine::Vector2 Uv0{0, 0}, Uv1{0, 0}, Uv2{0, 0}, Uv3{0, 0};
    };

    std::size_t VertexCount() const { return _lists ? _lists->Positions->size() : 0; }

    void AddVert(const Engine::Vector3& position, Engine::Color32 color, Engine::Vector2 uv0);
    void AddVert(const Vertex& vertex);
    void AddTriangle(std::uint32_t idx0, std::uint32_t idx1, std::uint32_t idx2);
    // From the lower left corner to the upper right one.
    void AddQuad(Engine::Vector2 posMin, Engine::Vector2 posMax, Engine::Color32 color, Engine::Vector2 uvMin,
                 Engine::Vector2 uvMax);
    // Clockwise, from the lower left corner.
    void AddQuad(const std::array<Engine::Vector2, 4>& quadPositions, Engine::Color32 color,
                 const std::array<Engine::Vector2, 4>& quadUVs);

    void Clear();
    // Replaces all that the mesh had. Throws an error, and leaves it empty, if there are too many vertices.
    void FillMesh(Engine::Mesh& mesh, const Engine::Bounds& bounds) const;
    // Gives the memory back.
    void Dispose() { _lists.reset(); }

private:
    // The last five end at the last vertex that has more than the usual there.
    struct Lists
    {
        PooledList<Engine::Vector3> Positions;
        PooledList<Engine::Color32> Colors;
        PooledList<Engine::Vector2> Uv0S;
        PooledList<std::uint32_t> Indices;
        PooledList<Engine::Vector2> Uv1S, Uv2S, Uv3S;
        PooledList<Engine::Vector3> Normals;
        PooledList<Engine::Vector4> Tangents;
    };

    Lists& Ready() { return _lists ? *_lists : _lists.emplace(); }

    std::optional<Lists> _lists;
};

} // namespace Ambrell::UI

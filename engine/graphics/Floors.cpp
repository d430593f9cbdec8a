#include "engine/graphics/Floors.h"

#include <algorithm>
#include <array>
#include <bit>
#include <glm/geometric.hpp>
#include <numeric>
#include <vector>

namespace Engine
{

namespace
{

// What hangs together. Vertices in one place are one.
class Pieces
{
public:
    Pieces(std::span<const Vector3> positions, std::span<const std::uint32_t> triangles) : _parents(positions.size())
    {
        std::vector<std::uint32_t> order(positions.size());
        std::iota(order.begin(), order.end(), 0);
        // By bits, so that numbers that are none have an order too; adding 0 makes one zero of both.
        const auto place = [&](std::uint32_t index) {
            return std::bit_cast<std::array<std::uint32_t, 3>>(positions[index] + 0.0f);
        };
        std::ranges::sort(order, {}, place);
        std::iota(_parents.begin(), _parents.end(), 0);
        for (std::size_t i = 1; i < order.size(); ++i)
            if (place(order[i]) == place(order[i - 1]))
                Join(order[i], order[i - 1]);
        for (std::size_t i = 0; i + 2 < triangles.size(); i += 3) {
            Join(triangles[i], triangles[i + 1]);
            Join(triangles[i], triangles[i + 2]);
        }
    }

    std::uint32_t Of(std::uint32_t vertex)
    {
        while (_parents[vertex] != vertex)
            vertex = _parents[vertex] = _parents[_parents[vertex]];
        return vertex;
    }

private:
    void Join(std::uint32_t one, std::uint32_t other) { _parents[Of(one)] = Of(other); }

    std::vector<std::uint32_t> _parents;
};

struct Piece
{
    float Area = 0;
    Vector3 Facing{0}; // x area; of a closed body it is 0
};

// The least share of a mesh that counts.
constexpr float Wide = 0.02f;

} // namespace

void MarkFloors(std::span<const Vector3> positions, std::span<const std::uint32_t> triangles,
                std::span<Surface> surfaces)
{
    const auto measure = [&](std::size_t first) {
        const Vector3& corner = positions[triangles[first]];
        const Vector3 facing =
            glm::cross(positions[triangles[first + 1]] - corner, positions[triangles[first + 2]] - corner);
        return Piece{glm::length(facing), facing};
    };
    const auto add = [](Piece& sum, const Piece& piece) {
        sum.Area += piece.Area;
        sum.Facing += piece.Facing;
    };
    Piece whole;
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3)
        add(whole, measure(i));
    if (whole.Facing.y < Wide * whole.Area)
        return; // as of most things

    Pieces pieces(positions, triangles);
    std::vector<Piece> all(positions.size());
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3)
        add(all[pieces.Of(triangles[i])], measure(i));
    for (std::uint32_t vertex = 0; vertex < positions.size(); ++vertex) {
        const Piece& piece = all[pieces.Of(vertex)];
        if (piece.Area > Wide * whole.Area && piece.Facing.y > 0.9f * piece.Area)
            surfaces[vertex].Floor = 255;
    }
}

} // namespace Engine

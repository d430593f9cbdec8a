/*
 * Finds floors by summing, for each connected piece of a mesh, the area of its triangles and their
 * area vectors. In a closed body these vectors cancel out, while in a level sheet they add up to
 * its whole area. A first pass over the whole mesh leaves early if too little faces up; only then
 * are the pieces built and their vertices marked.
 */
#include "engine/graphics/Floors.h"

#include <glm/geometric.hpp>
#include <meshoptimizer.h>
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
    Pieces(std::span<const Vector3> positions, std::span<const std::uint32_t> triangles)
        : _places(positions.size()), _parents(positions.size())
    {
        // They are compared by bits; adding 0 makes one zero of both.
        std::vector<Vector3> places(positions.begin(), positions.end());
        // -0 and 0 are equal but differ in their bits, which would tear a piece apart along an
        // axis.
        for (Vector3& place : places)
            place += 0.0f;
        meshopt_generateVertexRemap(_places.data(), nullptr, places.size(), places.data(), places.size(),
                                    sizeof(Vector3));
        std::iota(_parents.begin(), _parents.end(), 0);
        for (std::size_t i = 0; i + 2 < triangles.size(); i += 3) {
            Join(triangles[i], triangles[i + 1]);
            Join(triangles[i], triangles[i + 2]);
        }
    }

    // Gives the root that stands for the vertex's piece. On the way it hooks places to their
    // grandparents, so that later searches are shorter.
    std::uint32_t Of(std::uint32_t vertex)
    {
        std::uint32_t place = _places[vertex];
        while (_parents[place] != place)
            place = _parents[place] = _parents[_parents[place]];
        return place;
    }

private:
    void Join(std::uint32_t one, std::uint32_t other) { _parents[Of(one)] = Of(other); }

    // Of each vertex.
    std::vector<std::uint32_t> _places;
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
    // The length is twice the triangle's area, which doesn't matter as only ratios are compared.
    // Which side counts as up depends on the order of the corners.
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
    // Only the entries of roots are filled; a vertex without triangles finds an area of 0 and
    // isn't marked.
    std::vector<Piece> all(positions.size());
    for (std::size_t i = 0; i + 2 < triangles.size(); i += 3)
        add(all[pieces.Of(triangles[i])], measure(i));
    for (std::uint32_t vertex = 0; vertex < positions.size(); ++vertex) {
        const Piece& piece = all[pieces.Of(vertex)];
        // Of a mesh with area 100, a piece with area 10 counts as wide, being above 2, and as
        // level if its upward sum is above 9.
        if (piece.Area > Wide * whole.Area && piece.Facing.y > 0.9f * piece.Area)
            surfaces[vertex].Floor = 255;
    }
}

} // namespace Engine

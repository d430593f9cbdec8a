#include "engine/graphics/Outline.h"

#include <algorithm>
#include <meshoptimizer.h>

namespace Engine
{

Outline MakeOutline(const Mesh& mesh, float error)
{
    // What follows different joints has nothing to do with each other, nor have floors with what stands on them.
    std::vector<Vector3> places(mesh.Positions().begin(), mesh.Positions().end());
    for (std::size_t i = 0; i < std::min(places.size(), mesh.Surfaces().size()); ++i)
        places[i] += Vector3(10 * mesh.Surfaces()[i].Joint, mesh.Surfaces()[i].Floor, 0);
    // Colours and creases, at which a place has several vertices, throw no shadow.
    const std::span<const std::uint32_t> triangles = mesh.Triangles();
    std::vector<std::uint32_t> whole(triangles.size());
    meshopt_generateShadowIndexBuffer(whole.data(), triangles.data(), triangles.size(), places.data(), places.size(),
                                      sizeof(Vector3), sizeof(Vector3));

    const float size = meshopt_simplifyScale(&places[0].x, places.size(), sizeof(Vector3));
    Outline outline{{}, {mesh.Parts().begin(), mesh.Parts().end()}};
    for (MeshPart& part : outline.Parts) {
        const std::size_t first = outline.Triangles.size();
        outline.Triangles.resize(first + part.Count);
        part.Count = static_cast<std::uint32_t>(
            meshopt_simplify(outline.Triangles.data() + first, whole.data() + part.First, part.Count, &places[0].x,
                             places.size(), sizeof(Vector3), 0, error / size, 0, nullptr));
        part.First = static_cast<std::uint32_t>(first);
        outline.Triangles.resize(first + part.Count);
    }
    return outline;
}

} // namespace Engine

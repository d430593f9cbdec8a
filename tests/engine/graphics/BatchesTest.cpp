/*
 * Fills draw lists by hand and checks the batches made from them, without painting anything. One
 * test looks at the order and grouping for the seen picture, the other at how many triangle
 * corners a shadow takes.
 */
#include "engine/graphics/Batches.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Shader.h"

#include <cmath>
#include <glm/ext/matrix_transform.hpp>
#include <gmock/gmock.h>

namespace Engine
{

namespace
{

// What is drawn later and lies behind costs next to nothing.
TEST(BatchesTest, SolidThingsComeNearestFirstAndEqualOnesTogether)
{
    Mesh meshes[3];
    for (Mesh& mesh : meshes) {
        mesh.SetPositions(std::vector<Vector3>{{0, 0, 0}, {0, 1, 0}, {1, 1, 0}});
        mesh.SetTriangles(std::vector<std::uint32_t>{0, 1, 2});
    }
    const Material early(Shader::Load("Unlit")), late(Shader::Load("Unlit")),
        glass(Shader::Load("Unlit"), Blending::Alpha);
    Material mask(Shader::Load("Unlit"));
    mask.WritesColor = false;

    DrawList list;
    // Depth comes from the bounds alone, as the meshes are equal and lie at z 0. Items are
    // numbered in the order of these calls, from 0 to 5.
    const auto add = [&](int mesh, const Material& material, float z, float depth) {
        DrawItem item;
        item.Mesh = &meshes[mesh];
        item.Material = &material;
        item.Bounds = {{0, 0, z}, {0.5f, 0.5f, z + depth}};
        list.Add(item);
    };
    add(0, mask, 0, 0);
    add(0, early, 0.2f, 0.7f); // a room: it begins near, but ends behind everything
    add(1, early, 0.8f, 0);
    add(2, late, 0.5f, 0);
    add(1, early, 0.3f, 0);
    add(1, glass, 0.1f, 0);
    // Far ends decide: item 4 ends at 0.3, item 3 at 0.5 and the room, item 1, at 0.9. Item 2
    // shares mesh and material with item 4 and joins its batch in spite of its 0.8, hence two
    // instances. The mask and the glass follow, though they are nearer.
    Batches batches;
    const SeenBatches seen = batches.AddSeen(list, Matrix(1), {0, 0, 1}, ~0u);

    std::vector<std::ptrdiff_t> order;
    // A batch points into the list's items, so the difference is the item's number.
    for (const Batch& batch : batches.All)
        order.push_back(batch.Item - list.Items().data());
    EXPECT_THAT(order, testing::ElementsAre(4, 3, 1, 0, 5));
    EXPECT_EQ(batches.All[0].Instances, 2);
    EXPECT_EQ(seen.EndOfSolid, 3u) << "the background comes before masks and blended things";
}

// A ball in a picture that is 20 or 2000 pixels high.
TEST(BatchesTest, ShadowsOfSmallThingsTakeFewerTriangles)
{
    constexpr int Rows = 24;
    std::vector<Vector3> positions;
    std::vector<std::uint32_t> triangles;
    for (int row = 0; row <= Rows; ++row) {
        for (int column = 0; column <= Rows; ++column) {
            // The remainder gives the last column the very positions of the first, which closes
            // the seam without rounding gaps.
            const float down = 3.14159f / Rows * static_cast<float>(row),
                        round = 6.28318f / Rows * static_cast<float>(column % Rows);
            positions.emplace_back(std::sin(down) * std::cos(round), std::cos(down), std::sin(down) * std::sin(round));
            // The last row and column start no square. A row has 25 vertices, so corner + Rows + 1
            // is the one below: the first square is 0, 1, 25 and 1, 26, 25.
            if (const auto corner = static_cast<std::uint32_t>(positions.size() - 1); row < Rows && column < Rows)
                triangles.insert(triangles.end(), {corner, corner + 1, corner + Rows + 1, corner + 1, corner + Rows + 2,
                                                   corner + Rows + 1});
        }
    }
    Mesh ball;
    ball.SetPositions(positions);
    ball.SetTriangles(triangles);
    const Material lit(Shader::Load("Lit"));
    DrawList list;
    DrawItem item;
    item.Mesh = &ball;
    item.Material = &lit;
    item.Bounds = {Vector3(-1), Vector3(1)};
    list.Add(item);
    const auto countFor = [&](float height) {
        Batches batches;
        batches.AddShadows(list, Matrix(1), glm::scale(Matrix(1), Vector3(height / 2, height / 2, 1)), ~0u);
        return batches.All.front().Count;
    };
    // Until Finish is called, even the small picture gets all 24 * 24 * 6 = 3456 corners.
    EXPECT_EQ(countFor(20), triangles.size()) << "it may still change";
    ball.Finish();
    EXPECT_EQ(countFor(2000), triangles.size());
    EXPECT_LT(countFor(20), triangles.size() / 2);
    // Asked again after the small picture, to show that the full triangles are still there.
    EXPECT_EQ(countFor(2000), triangles.size());
}

} // namespace

} // namespace Engine

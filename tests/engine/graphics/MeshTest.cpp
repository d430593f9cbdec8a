/*
 * Checks what a mesh reports and draws after its streams are set, refilled, cleared or copied.
 */
#include "engine/graphics/Mesh.h"

#include "tests/engine/graphics/Studio.h"

namespace Engine
{

namespace
{

using MeshTest = Studio;

TEST_F(MeshTest, BoundsHoldWhatTrianglesUseUnlessTheyAreGiven)
{
    Mesh mesh;
    EXPECT_TRUE(mesh.LocalBounds().IsEmpty());
    mesh.SetPositions(std::vector<Vector3>{{0, 0, 0}, {1, 1, 0}, {1, 2, 0}, {2, 1, 5}});
    // Vertex 0 belongs to no triangle, so the origin must stay outside of the bounds.
    mesh.SetTriangles(std::vector<std::uint32_t>{1, 2, 3});
    EXPECT_EQ(mesh.LocalBounds().Min, Vector3(1, 1, 0));
    EXPECT_EQ(mesh.LocalBounds().Max, Vector3(2, 2, 5));

    mesh.SetBounds({{-9, -9, 0}, {9, 9, 0}});
    // Four zero positions would shrink computed bounds to a point; given ones hold until Clear.
    mesh.SetPositions(std::vector<Vector3>(4));
    EXPECT_EQ(mesh.LocalBounds().Max, Vector3(9, 9, 0));
    mesh.Clear();
    EXPECT_TRUE(mesh.LocalBounds().IsEmpty());
}

TEST_F(MeshTest, SixtyFiveThousandVerticesAndRefilling)
{
    constexpr std::uint32_t count = 65000;
    const auto mesh = std::make_shared<Mesh>();
    std::vector<Vector3> positions(count, Vector3(-1, -1, 0));
    positions[count - 2] = {-1, 3, 0};
    positions[count - 1] = {3, -1, 0};
    mesh->SetPositions(positions);
    // The last two indices, 64998 and 64999, are too large for a signed 16-bit number. The
    // triangle they close covers the middle.
    mesh->SetTriangles(std::vector<std::uint32_t>{0, count - 2, count - 1});
    Add(mesh, Flat(Red));
    EXPECT_EQ(PaintMiddle(), Color32(Red));

    // The three positions left are all {-1, -1, 0}, so the refilled mesh has no area. A red middle
    // would mean that old data is still drawn.
    positions.resize(3);
    mesh->SetPositions(positions);
    mesh->SetTriangles(std::vector<std::uint32_t>{0, 1, 2});
    EXPECT_EQ(PaintMiddle(), Color32(0, 0, 0));
}

TEST_F(MeshTest, ACopyHasEverythingAndGoesItsOwnWay)
{
    const auto mesh = Square(1, {255, 0, 0});
    mesh->SetUvs(std::vector<Vector2>(4, {0.5f, 0.5f}), 3);
    mesh->RecalculateNormals();
    EXPECT_EQ(mesh->Normals()[2], Vector3(0, 0, -1));
    const auto copy = std::make_shared<Mesh>(*mesh);
    EXPECT_EQ(copy->Uvs(3)[1], Vector2(0.5f, 0.5f));
    // Recolouring the source after the copy was made shows whether the two share a stream.
    mesh->SetColors(std::vector<Color32>(4, {0, 0, 255}));
    Add(copy, Flat());
    EXPECT_EQ(PaintMiddle(), Color32(255, 0, 0));
}

} // namespace

} // namespace Engine

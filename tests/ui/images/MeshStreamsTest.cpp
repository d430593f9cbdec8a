/*
 * Checks how vertices collected in streams reach a mesh, with its size limit and its optional
 * attributes, and how a pool lends its objects again.
 */
#include "ui/images/MeshStreams.h"

#include "engine/graphics/Mesh.h"

#include <gmock/gmock.h>

namespace Ambrell::UI
{

namespace
{

TEST(MeshStreamsTest, FillsAMeshOfAtMost65000Vertices)
{
    MeshStreams streams;
    Engine::Mesh mesh;
    for (int i = 0; i < 65000 / 4; ++i)
        streams.AddQuad({0, 0}, {1, 1}, {}, {0, 0}, {1, 1});
    streams.FillMesh(mesh, {{-5, 0, 0}, {5, 0, 0}});
    EXPECT_EQ(mesh.Positions().size(), 65000);
    EXPECT_EQ(mesh.Triangles().size(), 65000 / 4 * 6);
    // The bounds are taken as given; the quads themselves end at 1.
    EXPECT_EQ(mesh.LocalBounds().Max.x, 5);

    streams.AddVert({0, 0, 0}, {}, {0, 0});
    EXPECT_THROW(streams.FillMesh(mesh, {}), std::invalid_argument);
    // The refusal leaves the mesh empty: the 65000 vertices from before are gone.
    EXPECT_EQ(mesh.Positions().size(), 0);

    streams.Dispose();
    EXPECT_EQ(streams.VertexCount(), 0);
    streams.FillMesh(mesh, {});
    EXPECT_EQ(mesh.Positions().size(), 0);
}

TEST(MeshStreamsTest, VerticesMayHaveMoreThanTheUsual)
{
    MeshStreams streams;
    Engine::Mesh mesh;
    streams.AddVert({.Position = {1, 0, 0}});
    streams.AddVert({.Position = {2, 0, 0}, .Normal = {0, 1, 0}, .Uv2 = {3, 4}});
    streams.AddVert({.Position = {3, 0, 0}});
    streams.FillMesh(mesh, {});
    // Optional attributes are filled up with defaults as far as the last vertex that has one: the
    // first vertex gets (0, 0, -1), the third gets nothing. There can thus be fewer normals than
    // positions.
    EXPECT_THAT(mesh.Normals(), testing::ElementsAre(Engine::Vector3(0, 0, -1), Engine::Vector3(0, 1, 0)));
    EXPECT_THAT(mesh.Uvs(2), testing::ElementsAre(Engine::Vector2(0, 0), Engine::Vector2(3, 4)));
    EXPECT_TRUE(mesh.Tangents().empty());

    streams.Clear();
    streams.AddVert({});
    streams.FillMesh(mesh, {});
    // Clear also forgets that normals were in use.
    EXPECT_TRUE(mesh.Normals().empty());
}

TEST(ObjectPoolTest, LendsTheSameThingsAgain)
{
    ObjectPool<std::vector<int>> pool(nullptr, [](std::vector<int>& list) { list.clear(); });
    std::vector<int>& list = pool.Get();
    list = {1, 2, 3};
    EXPECT_EQ(pool.CountAll(), 1);
    EXPECT_EQ(pool.CountActive(), 1);
    pool.Release(list);
    EXPECT_EQ(pool.CountInactive(), 1);
    Engine::Log::Take();
    pool.Release(list);
    EXPECT_EQ(Engine::Log::Take().size(), 1);
    // The second release was refused with a message. Had the list been pooled twice, the two calls
    // of Get here would lend it to two borrowers at once.
    EXPECT_EQ(&pool.Get(), &list);
    EXPECT_TRUE(list.empty());
    EXPECT_NE(&pool.Get(), &list);
}

} // namespace

} // namespace Ambrell::UI

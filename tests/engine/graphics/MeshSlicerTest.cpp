/*
 * Cuts a small coloured strip with planes and checks the pieces by area, by vertex data and by
 * place in the world. Strip gives a fresh mesh whose values can be computed from x, and AreaOf
 * measures a piece in a way that also notices wrong winding. The tests go from one cut, to a cut
 * of a piece, to a cut of an object in a scene.
 */
#include "engine/graphics/MeshSlicer.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"
#include "tests/engine/graphics/Studio.h"

#include <glm/geometric.hpp>

namespace Engine
{

namespace
{

using MeshSlicerTest = Studio;

// 4 wide and 1 high, in two parts. Its streams grow evenly with x.
std::shared_ptr<Mesh> Strip()
{
    auto mesh = std::make_shared<Mesh>();
    mesh->SetPositions(std::vector<Vector3>{{0, 0, 0}, {0, 1, 0}, {4, 1, 0}, {4, 0, 0}});
    mesh->SetUvs(std::vector<Vector2>{{0, 0}, {0, 1}, {1, 1}, {1, 0}});
    // Red climbs by 50 per unit of x, and the first surface value below falls by 20 per unit.
    mesh->SetColors(std::vector<Color32>{{0, 0, 0}, {0, 0, 0}, {200, 0, 0}, {200, 0, 0}});
    mesh->SetSurfaces(std::vector<Surface>{{100}, {100}, {20}, {20}});
    mesh->SetTriangles(std::vector<std::uint32_t>{0, 1, 2, 0, 2, 3});
    mesh->SetParts({{"Above", 0, 3}, {"Below", 3, 3}});
    return mesh;
}

// What faces away counts against it.
float AreaOf(const Mesh& mesh)
{
    float area = 0;
    for (std::size_t i = 0; i < mesh.Triangles().size(); i += 3) {
        const auto corner = [&](std::size_t k) { return mesh.Positions()[mesh.Triangles()[i + k]]; };
        // Corners that run clockwise seen from -z have a negative cross product, so subtracting
        // adds them: the strip's first triangle gives 4 / 2 = 2.
        area -= glm::cross(corner(1) - corner(0), corner(2) - corner(0)).z / 2;
    }
    return area;
}

TEST_F(MeshSlicerTest, EachSideGetsItsShareAndAMissedMeshStaysWhole)
{
    const struct
    {
        // The normal points to the upper side and need not have unit length. {1, 4, 0} through {0,
        // 1, 0} cuts from corner to corner, across the edge both triangles share.
        Vector3 Point, Normal;
        float Upper, Lower;
    } cases[] = {
        {{1, 0, 0}, {1, 0, 0}, 3, 1}, {{1, 0, 0}, {-2, 0, 0}, 1, 3}, {{0, 1, 0}, {1, 4, 0}, 2, 2},
        {{9, 0, 0}, {1, 0, 0}, 0, 4}, {{0, 0, 0}, {1, 0, 0}, 4, 0},  {{0, 0, 0}, {0, 0, 1}, 4, 0},
    };
    for (const auto& cut : cases) {
        const SlicedMesh pieces = MeshSlicer::Slice(*Strip(), cut.Point, cut.Normal);
        for (const auto& [piece, area] : {std::pair(pieces.Upper, cut.Upper), std::pair(pieces.Lower, cut.Lower)}) {
            ASSERT_EQ(piece != nullptr, area > 0);
            if (piece)
                EXPECT_FLOAT_EQ(AreaOf(*piece), area);
        }
    }
}

TEST_F(MeshSlicerTest, APieceOfAPieceLooksAsItDidInTheWhole)
{
    const auto rest = MeshSlicer::Slice(*Strip(), {1, 0, 0}, {1, 0, 0}).Upper;
    // The first cut left x from 1 to 4, this one leaves 1 to 3, which is an area of 2.
    const auto piece = MeshSlicer::Slice(*rest, {3, 0, 0}, {1, 0, 0}).Lower;

    EXPECT_FLOAT_EQ(AreaOf(*piece), 2);
    for (std::size_t i = 0; i < piece->Positions().size(); ++i) {
        const float x = piece->Positions()[i].x;
        EXPECT_NEAR(piece->Uvs()[i].x, x / 4, 1e-5);
        // At x = 3 red is 150 and roughness 40; the tolerance of 1 leaves room for rounding to
        // whole numbers at the cuts.
        EXPECT_NEAR(piece->Colors()[i].R, 50 * x, 1);
        EXPECT_NEAR(piece->Surfaces()[i].Roughness, 100 - 20 * x, 1);
    }
    EXPECT_TRUE(piece->Normals().empty());
    ASSERT_EQ(piece->Parts().size(), 2u);
    EXPECT_EQ(piece->Parts()[1].Slot, "Below");
    EXPECT_EQ(piece->Parts()[1].First + piece->Parts()[1].Count, piece->Triangles().size());
}

TEST_F(MeshSlicerTest, AnObjectIsCutInTheWorldAndItsPiecesStandWhereItStood)
{
    SceneObject& strip = SceneObject::Create("Strip");
    // Local x becomes world y = 5 + 2x, so the strip spans 5 to 13 and the cut at 7 falls at local
    // x = 1.
    strip.SetPosition({0, 5, 0}).SetRotation(Vector3(0, 0, 90)).SetLocalScale({2, 1, 1});
    strip.Add<MeshRenderer>().SetMesh(Strip());

    const SlicedMesh pieces = MeshSlicer::Slice(strip, {0, 7, 0}, {0, 1, 0});
    const Bounds upper = MeshSlicer::CreatePiece(strip, pieces.Upper).Get<MeshRenderer>()->WorldBounds();
    EXPECT_NEAR(upper.Min.y, 7, 1e-4);
    EXPECT_NEAR(upper.Max.y, 13, 1e-4);
}

} // namespace

} // namespace Engine

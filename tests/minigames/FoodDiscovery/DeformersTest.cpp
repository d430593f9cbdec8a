/*
 * Checks that a groove and a melting floor bend the mesh that the renderer shows, while the mesh
 * it was given stays as it was. The fixture gives the ground a mesh of three points, hangs one
 * deformer beneath it and reads a point back after running a frame. A changed setting is therefore
 * looked at after the deformers have had a frame to respond.
 */
#include "engine/Frame.h"
#include "engine/graphics/Deformable.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "minigames/FoodDiscovery/Plates/IceCream/GrooveDeformer.h"
#include "minigames/FoodDiscovery/Plates/IceCream/MeltDeformer.h"
#include "tests/engine/objects/AssetFolder.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Three points on the ground: at a groove's start, near its end, and far beside it.
class DeformersTest : public AssetFolder
{
protected:
    DeformersTest()
    {
        // The second point lies 0.9 along negative z, so a reach of 0.5 misses it and a reach of 1
        // takes it in.
        const Vector3 points[] = {{0, 0, 0}, {0, 0, -0.9f}, {1, 0, 0}};
        Source->SetPositions(points);
        Ground.Add<MeshRenderer>().SetMesh(Source);
    }

    template<class T>
    T& Use()
    {
        T& deformer = SceneObject::Create("Deformer", Ground).Add<T>();
        Ground.Add<Deformable>().AddDeformer(deformer);
        return deformer;
    }

    // Asks the renderer each time, since the mesh it shows need not be Source.
    Mesh& Shown() const { return *Ground.Get<MeshRenderer>()->Mesh(); }
    Vector3 PointAfterAFrame(std::size_t index) const
    {
        Frame::Run(nullptr);
        return Shown().Positions()[index];
    }

    std::shared_ptr<Mesh> Source = std::make_shared<Mesh>();
    SceneObject& Ground = SceneObject::Create("Ground");
};

} // namespace

TEST_F(DeformersTest, AGrooveIsDugIntoACopyAsFarAsItReaches)
{
    auto& groove = Use<GrooveDeformer>();
    groove.SetReach(0.5f);
    EXPECT_FLOAT_EQ(PointAfterAFrame(0).y, -0.1f);
    EXPECT_EQ(PointAfterAFrame(1).y, 0);
    groove.SetReach(1);
    EXPECT_FLOAT_EQ(PointAfterAFrame(1).y, -0.1f);
    EXPECT_EQ(PointAfterAFrame(2).y, 0);
    EXPECT_EQ(Source->Positions()[0].y, 0);

    // Moving the groove 1 along x puts its start on the third point, which it missed before.
    groove.Object().SetLocalPositionX(1);
    EXPECT_FLOAT_EQ(PointAfterAFrame(2).y, -0.1f);
    groove.SetUpdates(false);
    EXPECT_EQ(PointAfterAFrame(2).y, 0);
}

TEST_F(DeformersTest, RestsWhileItsDeformerOnlyTravelsWithIt)
{
    Use<GrooveDeformer>();
    PointAfterAFrame(0);
    // Positions that no deformer would produce: were the mesh worked out again, the 7s would be
    // overwritten.
    const std::vector<Vector3> marked(3, Vector3(7));
    Shown().SetPositions(marked);
    Ground.SetPosition({1, 2, 3}).SetRotation(Vector3(10, 20, 30));
    EXPECT_EQ(PointAfterAFrame(0), Vector3(7));
}

TEST_F(DeformersTest, WhatWouldSinkIntoAMeltingFloorSpreadsOnIt)
{
    SceneObject& floor = Use<MeltDeformer>().Object().SetLocalPositionY(-1);
    EXPECT_EQ(PointAfterAFrame(2), Vector3(1, 0, 0));
    // The points at height 0 are now beneath the floor, so the one at x = 1 has to come up above
    // 0.05 and move outwards past 1.5.
    floor.SetLocalPositionY(0.05f);
    EXPECT_GT(PointAfterAFrame(2).y, 0.05f);
    EXPECT_GT(PointAfterAFrame(2).x, 1.5f);
}

} // namespace Tarmora::FoodDiscovery

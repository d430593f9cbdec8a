/*
 * Checks that a mask keeps its mesh and its blocking collider on the same rectangle, placed around
 * the object by an anchor. MakeMask builds the mask that the tests then measure, reshape or copy.
 */
#include "ui/elements/Mask.h"

#include "engine/graphics/MeshRenderer.h"
#include "tests/ui/UiWorld.h"

namespace Ambrell::UI
{

namespace
{

using Engine::Vector2, Engine::Vector3;
using testing::ElementsAre;

struct MaskTest : UiWorld
{
    static Mask& MakeMask(Ambrell::Anchor anchor)
    {
        Mask& mask = Make<Engine::MeshRenderer>("Mask").Object().Add<Mask>();
        // The anchor comes before the size, because setting the size lays out mesh and collider by
        // it.
        mask.Anchor = anchor;
        mask.SetMeshSize({2, 1});
        return mask;
    }
};

TEST_F(MaskTest, CoversARectangleInFrontOfItsObject)
{
    const Mask& mask = MakeMask(Ambrell::Anchor::LowerLeft);
    const Engine::Mesh& mesh = *mask.Object().Get<Engine::MeshRenderer>()->Mesh();
    EXPECT_THAT(mesh.Positions(),
                ElementsAre(Vector3(0, 0, -1), Vector3(2, 0, -1), Vector3(0, 1, -1), Vector3(2, 1, -1)));
    EXPECT_EQ(mask.Object().Get<Engine::MeshRenderer>()->SharedMaterial(),
              Engine::Material::Load("Materials/DepthMask"));
    EXPECT_EQ(mesh.LocalBounds().Max, Vector3(2, 1, 0));
    // With the anchor in the lower left, the collider's middle lies half a size away from the
    // object.
    EXPECT_EQ(mask.BlockingCollider()->Offset(), Vector2(1, 0.5f));
    EXPECT_EQ(mask.BlockingCollider()->Size(), Vector2(2, 1));
    EXPECT_EQ(mask.BlockingCollider()->Object().LocalPosition(), Vector3(0, 0, -1));

    EXPECT_EQ(MakeMask(Ambrell::Anchor::MiddleCenter).BlockingCollider()->Offset(), Vector2(0, 0));
}

TEST_F(MaskTest, ReshapingKeepsTheOtherCornerWhereItIs)
{
    for (const auto anchor : {Ambrell::Anchor::LowerLeft, Ambrell::Anchor::MiddleCenter, Ambrell::Anchor::UpperRight}) {
        Mask& mask = MakeMask(anchor);
        const Vector3 upper = mask.BlockingCollider()->WorldBounds().Max;
        mask.ReshapeBounds({-1, 0, 0}, {0, 0, 0});
        EXPECT_EQ(mask.MeshSize(), Vector2(3, 1));
        // Centred, a width of 3 alone would put the right edge at 1.5 instead of 1, so the mask
        // has to shift by -0.5 to make up for it.
        EXPECT_EQ(mask.BlockingCollider()->WorldBounds().Max, upper);
    }
}

TEST_F(MaskTest, ACopyHasAMeshAndAColliderOfItsOwn)
{
    Mask& mask = MakeMask(Ambrell::Anchor::LowerLeft);
    Engine::SceneObject& copy = Copy(mask.Object());
    // The collider sits on a child that is copied along; a second child would mean that the copy
    // had built another.
    EXPECT_EQ(copy.ChildCount(), 1);
    copy.Get<Mask>()->SetMeshSize({5, 5});
    EXPECT_EQ(mask.Object().Get<Engine::MeshRenderer>()->Mesh()->LocalBounds().Max, Vector3(2, 1, 0));

    Set(mask, "_useBoxCollider", false);
    mask.Build();
    EXPECT_EQ(mask.BlockingCollider(), nullptr);
}

} // namespace

} // namespace Ambrell::UI

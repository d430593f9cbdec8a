/*
 * Checks how objects keep and report their place: angles, directions, changes of parent, and
 * positions that depend on several ancestors. Places are written in local or world terms and read
 * back in the other, mostly right after the change and without running a frame. Comparisons allow
 * a small tolerance, since values pass through rotations and scales.
 */
#include "engine/objects/Angles.h"
#include "engine/objects/Scene.h"
#include "tests/Near.h"

#include <cmath>
#include <glm/geometric.hpp>
#include <gtest/gtest.h>

namespace Engine
{

namespace
{

struct PlaceTest : testing::Test
{
    ~PlaceTest() override { Scene::UnloadAll(); }
};

TEST_F(PlaceTest, AnglesReadBackAsTheGameExpects)
{
    // Angles read back from 0 up to 360, so -20 becomes 340 and 365 becomes 5. A tiny negative one
    // stays near 0 instead of jumping to 359.995. Looking straight up or down, turns about y and z
    // fall together, and the whole turn is read as y.
    struct
    {
        Vector3 Written, Read;
    } cases[] = {
        {{30, 45, 10}, {30, 45, 10}}, {{0, 0, -20}, {0, 0, 340}}, {{365, 0, 0}, {5, 0, 0}},
        {{-90, 0, 0}, {270, 0, 0}},   {{90, 30, 0}, {90, 30, 0}}, {{0, -0.005f, 0}, {0, -0.005f, 0}},
        {{-90, 40, 0}, {270, 40, 0}},
    };
    for (const auto& [written, read] : cases)
        ExpectNear(ToAngles(FromAngles(written)), read, 0.01f);

    SceneObject& object = SceneObject::Create("A");
    // Setting x alone has to keep the y and z that were written before.
    object.SetLocalRotation(Vector3(10, 20, 40)).SetLocalRotationX(30);
    ExpectNear(object.LocalEulerAngles(), {30, 20, 40});
    object.SetLocalRotation(Vector3(-90, 0, 0));
    // At 270 degrees the angles are ambiguous, so reading and writing back a hundred times would
    // reveal a drift or a sudden flip.
    for (int i = 0; i < 100; ++i)
        object.SetLocalRotationX(object.LocalEulerAngles().x);
    ExpectNear(object.LocalEulerAngles(), {270, 0, 0});
}

TEST_F(PlaceTest, TurnsAreLeftHanded)
{
    SceneObject& object = SceneObject::Create("A");
    object.SetRotation(Vector3(0, 90, 0));
    // Forward is +z without a turn; 90 degrees about y take it to +x, and 90 about x point it
    // down.
    ExpectNear(object.Forward(), {1, 0, 0});
    object.SetRotation(Vector3(90, 0, 0));
    ExpectNear(object.Forward(), {0, -1, 0});
}

TEST_F(PlaceTest, ANewParentKeepsThePlaceInTheWorld)
{
    struct
    {
        const char* Name;
        Vector3 Position, Angles, Scale;
    } parents[] = {{"turned", {1, 2, 3}, {10, 20, 30}, {2, 2, 2}},
                   {"uneven, turned by a right angle", {0, 1, 0}, {0, 90, 0}, {2, 1, 4}},
                   {"mirrored", {1, 0, 0}, {0, 30, 0}, {-1, 1, 1}},
                   {"upside down and small", {0, 0, 1}, {0, 0, 180}, {0.002f, 0.002f, 0.002f}}};
    for (const auto& [name, position, angles, scale] : parents) {
        SCOPED_TRACE(name);
        SceneObject& parent = SceneObject::Create("Parent");
        parent.SetLocalPosition(position).SetLocalRotation(angles).SetLocalScale(scale);
        SceneObject& object = SceneObject::Create("A");
        object.SetPosition({3, 2, 1}).SetRotation(Vector3(0, 90, 0)).SetLocalScale({1, 2, 3});
        object.PutUnder(parent);
        ExpectNear(object.Position(), {3, 2, 1});
        ExpectNear(object.Forward(), {1, 0, 0});
        ExpectNear(object.WorldScale(), {1, 2, 3});
        ExpectNear(object.ToLocal(object.ToWorld({1, 2, 3})), {1, 2, 3});
        object.RemoveParent();
        // Without a parent, local and world values are the same again.
        ExpectNear(object.LocalPosition(), {3, 2, 1});
        ExpectNear(object.LocalScale(), {1, 2, 3});
    }
}

TEST_F(PlaceTest, NothingHangsFromItsOwnPart)
{
    SceneObject& top = SceneObject::Create("Top");
    SceneObject& part = SceneObject::Create("Part", SceneObject::Create("Middle", top));
    // Such a loop would leave the tree without a top, and walks up through the parents without an
    // end.
    EXPECT_THROW(top.PutUnder(part), std::logic_error);
    EXPECT_THROW(top.PutInto(top), std::logic_error);
    EXPECT_EQ(part.Path(), "Top/Middle/Part");
}

TEST_F(PlaceTest, AFlatParentGivesNoNaN)
{
    SceneObject& parent = SceneObject::Create("Parent");
    // A scale of zero can't be undone: dividing by it would give infinity or NaN, which would
    // spread to everything below.
    parent.SetLocalScale(0);
    SceneObject& object = SceneObject::Create("A");
    object.SetPosition({1, 1, 1}).SetLocalScale(2);
    object.PutUnder(parent);
    EXPECT_TRUE(std::isfinite(object.LocalPosition().x));
    // There is no local scale that would keep the world scale, so the object's own stays as it
    // was.
    ExpectNear(object.LocalScale(), Vector3(2));
}

TEST_F(PlaceTest, ChildrenFollowInTheSameStatement)
{
    SceneObject& top = SceneObject::Create("Top");
    SceneObject& middle = SceneObject::Create("Middle", top);
    SceneObject& object = SceneObject::Create("A", middle);
    object.SetLocalPositionX(1);
    ExpectNear(object.Position(), {1, 0, 0});
    top.SetLocalPositionY(5);
    ExpectNear(object.Position(), {1, 5, 0});
    // Reading the version doesn't change it, but a change to an ancestor does, so it tells whether
    // a place worked out earlier still holds.
    const std::uint32_t version = object.PlaceVersion();
    EXPECT_EQ(object.PlaceVersion(), version);
    middle.SetLocalScale(3);
    EXPECT_NE(object.PlaceVersion(), version);
    // The local x of 1 is tripled by the middle object; the 5 comes from above it and isn't
    // scaled.
    ExpectNear(object.Position(), {3, 5, 0});
    EXPECT_EQ(top.At("Middle/A"), Ref<SceneObject>(object));
}

} // namespace

} // namespace Engine

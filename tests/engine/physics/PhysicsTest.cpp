/*
 * Checks which colliders the Physics queries find and in what order they are listed. The tests put
 * colliders into the world of SmallWorld, ask with a ray, a box, a sphere or a point, and compare
 * the object names that Names reads from the answer. The last test needs no colliders and checks
 * where a ray meets a plane.
 */
#include "tests/engine/physics/SmallWorld.h"

namespace Engine
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

struct PhysicsTest : SmallWorld
{
    const Ray Forward{{0, 0, 0}, {0, 0, 1}};
};

TEST_F(PhysicsTest, RaysTellTheNearestFirst)
{
    // Made in another order than they stand.
    for (const int i : {7, 2, 11, 5, 1, 12, 3, 9, 10, 4, 8, 6})
        Make<SphereCollider>(std::to_string(i).c_str(), {0, 0, i * 2.0f}).SetTrigger(i % 2 == 0);
    EXPECT_EQ(Physics::RaycastAll(Forward).size(), 12u);
    // The limit of 10 keeps the nearest ten of the twelve spheres, triggers among them.
    EXPECT_THAT(Names(Physics::RaycastAll(Forward, Physics::Unlimited, Physics::UsualLayers, ColliderKind::Solid, 10)),
                ElementsAre("1", "2", "3", "4", "5", "6", "7", "8", "9", "10"));
    // Sphere i is met half a unit before its centre at 2i: the third at 5.5 is within 5.6, the
    // fourth at 7.5 is not.
    EXPECT_THAT(Names(Physics::RaycastAll(Forward, 5.6f)), ElementsAre("1", "2", "3"));
    EXPECT_FLOAT_EQ(Physics::Raycast(Forward)->Distance, 1.5f);
    EXPECT_FALSE(Physics::Raycast(Forward, 1));
}

TEST_F(PhysicsTest, MasksChooseAndLayerTwoMustBeNamed)
{
    Make<BoxCollider>("Plane", {0, 0, 1}).Object().SetLayer(2);
    Make<BoxCollider>("Thing", {0, 0, 3}).Object().SetLayer(14);
    Make<BoxCollider>("Other", {0, 0, 5});
    EXPECT_THAT(Names(Physics::RaycastAll(Forward)), ElementsAre("Thing", "Other"));
    EXPECT_THAT(Names(Physics::RaycastAll(Forward, 10, LayerMask::Of(2) | LayerMask::Of(0))),
                ElementsAre("Plane", "Other"));
    // The sphere spans z 1 to 3 and so touches both Plane (0.5 to 1.5) and Thing (2.5 to 3.5);
    // only the mask decides.
    EXPECT_THAT(Names(Physics::OverlapSphere({0, 0, 2}, 1)), ElementsAre("Thing"));
    EXPECT_THAT(Names(Physics::OverlapSphere({0, 0, 2}, 1, LayerMask::Everything())), ElementsAre("Plane", "Thing"));
}

TEST_F(PhysicsTest, OverlapsComeInTheOrderOfTheTree)
{
    SceneObject& first = SceneObject::Create("First");
    SceneObject& second = SceneObject::Create("Second");
    Make<BoxCollider>("C", {0, 0, 0}, second);
    Make<SphereCollider>("B", {0.5f, 0, 0}, SceneObject::Create("Deep", first));
    second.Add<BoxCollider>();
    first.Add<CapsuleCollider>();
    Make<BoxCollider>("Far", {2, 0, 0}, first);
    const Bounds box{{-1, -1, -1}, {1, 1, 1}};
    // A parent comes before its children, and siblings follow their index, whatever the order of
    // creation. Far starts at x = 1.5, outside the box.
    EXPECT_THAT(Names(Physics::OverlapBox(box)), ElementsAre("First", "B", "Second", "C"));
    first.SetIndex(1);
    EXPECT_THAT(Names(Physics::OverlapBox(box)), ElementsAre("Second", "C", "First", "B"));
    second.SetActive(false);
    EXPECT_THAT(Names(Physics::OverlapBox(box)), ElementsAre("First", "B"));
}

TEST_F(PhysicsTest, FlatCollidersOverAPointComeBySmallestZThenLatestInTheTree)
{
    Collider2D& list = Make<Collider2D>("List", {0, 0, 5});
    list.SetSize({10, 10});
    Make<Collider2D>("Button", {0, 0, 0}, list.Object());
    Make<Collider2D>("Behind", {0, 0, 7});
    Collider2D& popup = Make<Collider2D>("Popup", {0, 0, -3});
    // The offset makes the local x range 0 to 1, the scale turns it into -4 to 0, and the rotation
    // lays it along y. Popup thus covers x -0.5 to 0.5 and y -4 to 0.
    popup.Object().SetLocalScale({-4, 1, 1}).SetRotation(Vector3(0, 0, 90));
    popup.SetOffset({0.5f, 0});
    // Button has the same z as its parent List, 5, so its later place in the tree puts it in
    // front.
    EXPECT_THAT(Names(Physics::OverlapPoint({0, 0})), ElementsAre("Popup", "Button", "List", "Behind"));
    EXPECT_THAT(Names(Physics::OverlapPoint({0.4f, -3.9f})), ElementsAre("Popup", "List"));
    EXPECT_THAT(Names(Physics::OverlapPoint({0, 0.6f})), ElementsAre("List"));
    EXPECT_THAT(Names(Physics::OverlapPoint({0, 0}, LayerMask::Of(3))), IsEmpty());

    // A ray sees them as rectangles, and solid queries don't.
    const Ray slanted{{0, 0, -10}, glm::normalize(Vector3(0, 1, 5))};
    // The ray climbs 1 for each 5 along z. It passes Popup at y = 1.4, meets List at y = 3, and is
    // beyond Button and Behind, which end at 0.5.
    EXPECT_THAT(Names(Physics::RaycastAll(slanted, 100, Physics::UsualLayers, ColliderKind::Flat)),
                ElementsAre("List"));
    EXPECT_FALSE(Physics::Raycast(slanted));
    for (int i = 0; i < 12; ++i)
        Make<Collider2D>("Many", {0, 0, i + 10.0f});
    // Sixteen colliders lie over the point, but the answer stops at 10.
    EXPECT_EQ(Physics::OverlapPoint({0, 0}).size(), 10u);
}

TEST_F(PhysicsTest, RaysMeetPlanesFromBothSides)
{
    const Vector3 up(0, 1, 0);
    ExpectNear(*Ray{{1, 2, 3}, glm::normalize(Vector3(1, -1, 0))}.MeetPlane({0, 1, 0}, up), {2, 1, 3});
    ExpectNear(*Ray{{1, -2, 3}, up}.MeetPlane({0, 1, 0}, up), {1, 1, 3});
    // The extra parentheses keep the commas inside the braces from splitting the macro's argument.
    EXPECT_FALSE((Ray{{1, 2, 3}, up}.MeetPlane({0, 1, 0}, up))) << "behind";
    EXPECT_FALSE((Ray{{1, 2, 3}, {1, 0, 0}}.MeetPlane({0, 1, 0}, up))) << "beside";
}

} // namespace

} // namespace Engine

/*
 * Checks how bodies move under gravity, friction, freezing, blasts and moving surroundings. The
 * tests build a small scene from colliders, advance it with Step and compare places and speeds
 * with what mechanics gives. A step is a sixtieth of a second, so Step(60) is one second. Tests
 * that build several scenes in a row unload each before the next, as leftovers would collide with
 * the new things.
 */
#include "engine/physics/Body.h"

#include "tests/engine/physics/SmallWorld.h"

#include <algorithm>
#include <cmath>

namespace Engine
{

namespace
{

struct BodyTest : SmallWorld
{
    template<class T>
    static Body& MakeBody(const char* name, const Vector3& position, Ref<SceneObject> parent = {})
    {
        // T is a template parameter, so the word template is needed for Add<Body> to be parsed as
        // a template call.
        return Make<T>(name, position, parent).Object().template Add<Body>();
    }

    static BoxCollider& MakeBox(const char* name, const Vector3& position, const Vector3& size,
                                Ref<SceneObject> parent = {})
    {
        BoxCollider& box = Make<BoxCollider>(name, position, parent);
        box.SetSize(size);
        return box;
    }

    static void Step(int steps)
    {
        for (int i = 0; i < steps; ++i)
            Physics::Step();
    }
};

TEST_F(BodyTest, ThingsOfEverySizeFallAndComeToRestOnEachOther)
{
    for (const float size : {0.002f, 0.02f, 1.0f, 100.0f}) {
        SCOPED_TRACE(size);
        // The centre is one size down and the floor two sizes thick, so its top is at height 0.
        MakeBox("Floor", {0, -size, 0}, {20 * size, 2 * size, 20 * size});
        std::vector<Body*> pile;
        for (int i = 0; i < 3; ++i) {
            // The boxes start 0.1 sizes above each other and a little to the side. At rest their
            // centres are at 0.5, 1.5 and 2.5 sizes; dividing by size below makes one tolerance
            // fit all four scales.
            pile.push_back(&MakeBody<BoxCollider>("Box", {0.1f * i * size, (0.6f + 1.1f * i) * size, 0}));
            pile.back()->Object().SetLocalScale(size);
        }
        Step(180);
        for (int i = 0; i < 3; ++i) {
            EXPECT_NEAR(pile[i]->Object().Position().y / size, 0.5f + i, 0.1f) << i;
            EXPECT_NEAR(pile[i]->Object().Up().y, 1, 0.01f) << i;
        }
        // Being in the right place is not enough: the top box may hardly creep during another
        // second.
        const Vector3 before = pile[2]->Object().Position();
        Step(60);
        EXPECT_LT(glm::distance(before, pile[2]->Object().Position()), 0.01f * size);
        Scene::UnloadAll();
    }
}

TEST_F(BodyTest, ABoxSlidesOnIfItOrTheFloorHasNoFriction)
{
    const auto speedLeft = [](float ofBox, float ofFloor) {
        MakeBox("Floor", {0, -1, 0}, {100, 2, 100}).SetFriction(ofFloor);
        Body& box = MakeBody<BoxCollider>("Box", {0, 0.5f, 0});
        box.Object().Get<Collider>()->SetFriction(ofBox);
        box.SetVelocity({2, 0, 0});
        Step(60);
        const float speed = box.Velocity().x;
        Scene::UnloadAll();
        return speed;
    };
    EXPECT_NEAR(speedLeft(0.7f, 0.7f), 0, 0.01f);
    // A friction of zero on either side must win. The mean of 0 and 0.7 would still brake by about
    // 3.4 per second and stop the box within the 60 steps.
    EXPECT_NEAR(speedLeft(0, 0.7f), 2, 0.2f);
    EXPECT_NEAR(speedLeft(0.7f, 0), 2, 0.2f);
}

TEST_F(BodyTest, ThirtyNutsComeToRestOnAPlate)
{
    MakeBox("Plate", {0, 0.995f, 0}, {0.1f, 0.01f, 0.1f});
    for (const float side : {-1, 1}) {
        MakeBox("Edge", {side * 0.05f, 1.005f, 0}, {0.004f, 0.02f, 0.1f});
        MakeBox("Edge", {0, 1.005f, side * 0.05f}, {0.1f, 0.02f, 0.004f});
    }
    std::vector<Body*> nuts;
    for (int i = 0; i < 30; ++i) {
        // Layers of three by three, with three nuts left for the fourth. The spacing of 0.008 is
        // less than their diameter of 0.01, so they start inside each other and have to be pushed
        // apart while falling.
        const Vector3 position(0.008f * (i % 3 - 1), 1.06f + 0.008f * (i / 9), 0.008f * (i / 3 % 3 - 1));
        nuts.push_back(&MakeBody<SphereCollider>("Nut", position));
        nuts.back()->Object().SetLocalScale(0.01f);
    }
    Step(24);
    int over = 0;
    for (const Body* nut : nuts) {
        const Vector3 place = nut->Object().Position();
        over += std::max(std::abs(place.x), std::abs(place.z)) < 0.05f && place.y > 1;
        // A ball of radius 0 is a point, so this asks whether the nut's centre is in the plate.
        // The box ends 1 mm below the plate's top at 1.
        const bool isInside =
            Hull::Box(Bounds{{-0.05f, 0.99f, -0.05f}, {0.05f, 0.999f, 0.05f}}).Overlaps(Hull::Ball(place, 0));
        EXPECT_FALSE(isInside);
    }
    EXPECT_GT(over, 25);
}

TEST_F(BodyTest, GoodsRideInABasketAndPileUp)
{
    SceneObject& basket = SceneObject::Create("Basket");
    MakeBox("Bottom", {0, -0.05f, 0}, {1, 0.1f, 1}, basket);
    for (const float side : {-1, 1}) {
        MakeBox("Wall", {side * 0.5f, 0.4f, 0}, {0.1f, 1, 1}, basket);
        MakeBox("Wall", {0, 0.4f, side * 0.5f}, {1, 1, 0.1f}, basket);
    }
    std::vector<SceneObject*> goods;
    for (int frame = 0; frame < 300; ++frame) {
        // Goods are added at frames 0, 20 and 40, while the basket is already moving. Their
        // position is relative to the basket, so each starts inside it.
        if (frame % 20 == 0 && goods.size() < 3) {
            Body& thing = MakeBody<BoxCollider>("Thing", {0, 0.8f, 0}, basket);
            thing.Object().SetLocalScale(0.3f);
            goods.push_back(&thing.Object());
        }
        // The basket has no body and is simply put elsewhere before each step, so its walls and
        // bottom must carry the goods along. Hence the checks below use local positions.
        basket.SetPosition({std::sin(frame * 0.05f), 0, frame * 0.1f}).SetRotation(Vector3(0, frame, 0));
        Physics::Step();
    }
    for (const SceneObject* thing : goods) {
        const Vector3 place = thing->LocalPosition();
        EXPECT_LT(std::max(std::abs(place.x), std::abs(place.z)), 0.5f);
        EXPECT_GT(place.y, 0.1f);
        EXPECT_LT(place.y, 1);
    }
}

TEST_F(BodyTest, ACrowdThatStoodStillStartsAtOnce)
{
    MakeBox("Floor", {0, -0.5f, 0}, {100, 1, 100});
    std::vector<Body*> crowd;
    for (int i = 0; i < 40; ++i) {
        crowd.push_back(&MakeBody<CapsuleCollider>("Passenger", {i % 8 * 1.2f, 1, i / 8 * 1.2f}));
        // Without this the capsules could tip over during the ten seconds of standing.
        crowd.back()->SetFreeze(Freeze::Turns());
    }
    Step(600);
    std::vector<float> before;
    for (Body* body : crowd) {
        before.push_back(body->Object().Position().z);
        body->SetVelocity({0, 0, 3});
    }
    Physics::Step();
    // At a speed of 3 one step covers 0.05. Anybody who needs a step to get going would stay below
    // the 0.02 asked for.
    for (std::size_t i = 0; i < crowd.size(); ++i)
        EXPECT_GT(crowd[i]->Object().Position().z, before[i] + 0.02f);
}

TEST_F(BodyTest, WhoIsKinematicFollowsItsObjectAlone)
{
    Body& body = MakeBody<SphereCollider>("Ball", {0, 5, 0});
    body.SetVelocity({1, 0, 0});
    body.SetKinematic(true);
    // Neither this speed nor the one set before may survive. A leftover speed of 1 would carry the
    // ball 1/60 sideways in the single step below, more than the 1e-3 allowed for x at the end.
    body.SetVelocity({1, 0, 0});
    Step(10);
    ExpectNear(body.Object().Position(), {0, 5, 0});

    body.SetKinematic(false);
    Step(60);
    EXPECT_NEAR(body.Object().Position().y, 5 - 9.81f / 2, 0.1f);
    EXPECT_NEAR(body.Velocity().y, -9.81f, 0.1f);

    // Putting it elsewhere leaves it its speed.
    body.Object().SetPosition({0, 100, 0});
    Physics::Step();
    // The fall goes on at about 9.81, which is 0.16 in a step. From a standstill it would be less
    // than 0.003.
    EXPECT_NEAR(body.Object().Position().y, 100 - 9.81f / 60, 0.01f);

    body.SetFreeze({.MoveX = true, .MoveY = true});
    body.SetVelocity({1, 1, 1});
    Step(60);
    EXPECT_NEAR(body.Object().Position().x, 0, 1e-3f);
    EXPECT_NEAR(body.Object().Position().z, 1, 0.01f);
}

TEST_F(BodyTest, TriggersFallThroughTheFloorAndStopOnceTheyAreSolid)
{
    MakeBox("Floor", {0, -0.5f, 0}, {10, 1, 10});
    MakeBox("Lower floor", {0, -10, 0}, {10, 1, 10});
    Body& thing = MakeBody<BoxCollider>("Thing", {0, 0.6f, 0});
    thing.Object().Get<BoxCollider>()->SetTrigger(true);
    thing.Object().Add<CapsuleCollider>().SetTrigger(true);
    Step(60);
    EXPECT_LT(thing.Object().Position().y, -2);
    thing.Object().Get<BoxCollider>()->SetTrigger(false);
    thing.Object().Get<CapsuleCollider>()->SetTrigger(false);
    Step(120);
    // The lower floor's top is at -9.5. The capsule reaches 1 below the centre and the box only
    // 0.5, which would give -9.
    EXPECT_NEAR(thing.Object().Position().y, -8.5f, 0.1f) << "it stands on its capsule";
}

TEST_F(BodyTest, WhatShrinksToNothingStaysFinite)
{
    MakeBox("Floor", {0, -0.5f, 0}, {10, 1, 10});
    Body& one = MakeBody<BoxCollider>("One", {0, 0.5f, 0});
    Body& other = MakeBody<CapsuleCollider>("Other", {0, 2, 0});
    // The scale runs from 1 through exactly 0 to -0.1, so both the vanished and the mirrored shape
    // are stepped.
    for (int i = 20; i >= -2; --i) {
        one.Object().SetLocalScale(i / 20.0f);
        other.Object().SetLocalScale({1, i / 20.0f, 1});
        Physics::Step();
    }
    for (const Body* body : {&one, &other}) {
        // A comparison with NaN is false, so this fails for NaN as well as for a body flung away.
        EXPECT_LT(glm::length(body->Object().Position()), 10);
        EXPECT_LT(glm::length(body->Velocity()), 10);
    }
}

TEST_F(BodyTest, AHeapFallsTheSameWayWhateverFellBefore)
{
    const auto pour = [](int count) {
        MakeBox("Floor", {0, -0.5f, 0}, {30, 1, 30});
        std::vector<Body*> heap;
        for (int i = 0; i < count; ++i)
            heap.push_back(&MakeBody<BoxCollider>("Box", {std::sin(i * 2.4f), 1 + 0.7f * i, std::cos(i * 2.4f)}));
        Step(90);
        // Taking away the last third in mid-run makes the heap lose bodies between steps too, not
        // just between pours.
        for (int i = 0; i < count / 3; ++i) {
            DestroyNow(Ref<SceneObject>(heap.back()->Object()));
            heap.pop_back();
        }
        Step(90);
        std::vector<float> heights;
        for (const Body* body : heap)
            heights.push_back(body->Object().Position().y);
        Scene::UnloadAll();
        Step(1);
        return heights;
    };
    const std::vector<float> first = pour(30);
    for (const int others : {7, 45, 20}) {
        pour(others);
        // The heights are compared exactly, without a tolerance: nothing that the pour of 7, 45 or
        // 20 boxes leaves behind may change even the last bit.
        EXPECT_EQ(pour(30), first) << "after " << others;
    }
}

TEST_F(BodyTest, ABlastPushesTheNearMoreThanTheFar)
{
    Body& close = MakeBody<SphereCollider>("Near", {1, 0, 0});
    Body& distant = MakeBody<SphereCollider>("Far", {0, 0, 3});
    Body& beyond = MakeBody<SphereCollider>("Beyond", {0, 5, 0});
    for (Body* body : {&close, &distant, &beyond})
        body->Blast({0, 0, 0}, 10, 4);
    // The push fades evenly to nothing at the radius: 10 * (1 - 1/4) = 7.5 and 10 * (1 - 3/4) =
    // 2.5, while 5 is out of reach. It shows in the velocity without a step.
    ExpectNear(close.Velocity(), {7.5f, 0, 0});
    ExpectNear(distant.Velocity(), {0, 0, 2.5f});
    ExpectNear(beyond.Velocity(), {0, 0, 0});
}

} // namespace

} // namespace Engine

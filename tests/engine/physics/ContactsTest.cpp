/*
 * Checks which colliders are told that they meet or part, how often and in what order. Each
 * Witness writes what it is told into the shared diary, and Step runs one physics step and hands
 * over the lines written since the last call, leaving the diary empty. Tests therefore take a step
 * with the things apart, move them, and compare the next step's lines. A call to Step whose result
 * is dropped discards what was written so far.
 */
#include "engine/physics/Contacts.h"

#include "engine/objects/EnumNames.h"
#include "engine/physics/Body.h"
#include "engine/physics/SeparateLayers.h"
#include "tests/engine/physics/SmallWorld.h"

#include <functional>
#include <utility>

namespace Engine
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

std::vector<std::string> diary;

// Writes down whom it meets, and with which of its colliders.
class Witness : public Component
{
public:
    std::function<void(Collider& own, Collider& other)> WhenMet;

private:
    void Write(const char* what, Collider& own, Collider& other)
    {
        // The line is written before WhenMet runs, since that may destroy the other object whose
        // name is needed here.
        diary.push_back(Object().Name() + " " + what + " " + other.Object().Name() + " with its " +
                        NameOf(own.Shape()));
        if (WhenMet)
            WhenMet(own, other);
    }
    void OnTriggerEnter(Collider& own, Collider& other) override { Write("noticed", own, other); }
    void OnTriggerExit(Collider& own, Collider& other) override { Write("lost", own, other); }
    void OnContactEnter(Collider& own, Collider& other) override { Write("touched", own, other); }
    void OnContactExit(Collider& own, Collider& other) override { Write("left", own, other); }
};

struct ContactsTest : SmallWorld
{
    // The diary is a global that outlives each test, so lines from the test before are dropped.
    ContactsTest() { diary.clear(); }

    static std::vector<std::string> Step()
    {
        Physics::Step();
        return std::exchange(diary, {});
    }

    static BoxCollider& MakeBox(const char* name, const Vector3& position, Ref<SceneObject> parent = {})
    {
        BoxCollider& box = Make<BoxCollider>(name, position, parent);
        box.Object().Add<Witness>();
        return box;
    }
};

TEST_F(ContactsTest, ATriggerIsToldOnceFromEnterToExit)
{
    BoxCollider& zone = MakeBox("Zone", {0, 0, 0});
    zone.SetTrigger(true);
    BoxCollider& thing = MakeBox("Thing", {5, 0, 0});
    EXPECT_THAT(Step(), IsEmpty());
    // Unit boxes touch at a distance of 1, so 0.9 overlaps by 0.1.
    thing.Object().SetPositionX(0.9f);
    EXPECT_THAT(Step(), ElementsAre("Thing noticed Zone with its Box", "Zone noticed Thing with its Box"));

    // Nothing of this parts them.
    thing.Object().SetPositionX(0.5f);
    zone.SetTrigger(false);
    EXPECT_THAT(Step(), IsEmpty());
    thing.SetTrigger(true);
    // The smaller box reaches from 0.25 to 0.75 and still overlaps the zone, which ends at 0.5. A
    // changed kind, size, parent or body must not count as parting and meeting again.
    thing.SetSize({0.5f, 0.5f, 0.5f});
    thing.Object().PutUnder(SceneObject::Create("Parent"));
    thing.Object().Add<Body>().SetKinematic(true);
    EXPECT_THAT(Step(), IsEmpty());

    // Switched off they part without a word, and meet anew.
    thing.SetEnabled(false);
    EXPECT_THAT(Step(), IsEmpty());
    thing.SetEnabled(true);
    EXPECT_THAT(Step(), ElementsAre("Thing noticed Zone with its Box", "Zone noticed Thing with its Box"));
    thing.Object().SetActive(false);
    // Off and on between two steps counts as a new meeting, although no step ever saw the object
    // switched off.
    thing.Object().SetActive(true);
    EXPECT_EQ(Step().size(), 2u);

    thing.Object().SetPositionX(2);
    EXPECT_THAT(Step(), ElementsAre("Thing lost Zone with its Box", "Zone lost Thing with its Box"));
}

TEST_F(ContactsTest, SilentPairs)
{
    struct
    {
        const char* Name;
        std::function<void(BoxCollider& still, BoxCollider& moved)> Prepare;
    } cases[] = {
        {"there for touches only", [](BoxCollider&, BoxCollider& moved) { moved.SetTouchOnly(true); }},
        {"two colliders of one body",
         [](BoxCollider& still, BoxCollider& moved) {
             SceneObject& top = SceneObject::Create("Top");
             top.Add<Body>().SetKinematic(true);
             still.Object().PutUnder(top);
             moved.Object().PutUnder(top);
         }},
        {"layers that the scene keeps apart",
         [](BoxCollider& still, BoxCollider& moved) {
             still.Object().SetLayer(8);
             moved.Object().SetLayer(12);
             // The pair names layer 12 first although the moved box is the one on it.
             SceneObject::Create("Rules").Add<SeparateLayers>().SetPairs({{{12}, {8}}});
         }},
    };
    for (const auto& [name, prepare] : cases) {
        SCOPED_TRACE(name);
        BoxCollider& still = MakeBox("Still", {0, 0, 0});
        BoxCollider& moved = MakeBox("Moved", {5, 0, 0});
        prepare(still, moved);
        // The boxes are first stepped apart, so the move to 0.2 would be a new meeting if the pair
        // were not a silent one.
        Step();
        moved.Object().SetPositionX(0.2f);
        EXPECT_THAT(Step(), IsEmpty());
        // This takes the Rules object away too, whose separated layers would otherwise outlast
        // their case.
        Scene::UnloadAll();
    }

    // Neither has a body, and they were made where they are.
    MakeBox("One", {0, 0, 0});
    BoxCollider& other = MakeBox("Other", {0.5f, 0, 0});
    Step();
    EXPECT_THAT(Step(), IsEmpty());
    other.Object().SetPositionX(0.6f);
    // Two lines now show that the pair had not met before: had the first, dropped step told of it,
    // a move that keeps them overlapping would be silent.
    EXPECT_EQ(Step().size(), 2u);
}

TEST_F(ContactsTest, EveryColliderCountsAndTheBodyHearsOfItsParts)
{
    BoxCollider& item = MakeBox("Item", {5, 0, 0});
    item.Object().Add<Body>().SetKinematic(true);
    Make<CapsuleCollider>("Part", {0, 3, 0}, item.Object()).Object().Add<Witness>();
    BoxCollider& zone = Make<BoxCollider>("Zone");
    zone.SetSize({1, 10, 1});
    zone.SetTrigger(true);
    Step();
    item.Object().SetPositionX(0);
    // The object with the body hears of its own box and of the capsule below it, the part only of
    // its capsule. The zone has no Witness and writes nothing.
    EXPECT_THAT(Step(), UnorderedElementsAre("Item noticed Zone with its Box", "Item noticed Zone with its Capsule",
                                             "Part noticed Zone with its Capsule"));
}

TEST_F(ContactsTest, HandlersMayDoAnything)
{
    // Two crowds run into each other; whoever bumps is out.
    const auto leave = [](Collider& own, Collider&) { own.SetEnabled(false); };
    std::vector<BoxCollider*> left, right;
    for (int i = 0; i < 5; ++i) {
        left.push_back(&MakeBox("L", {-5, i * 2.0f, 0}));
        right.push_back(&MakeBox("R", {5, i * 2.0f, 0}));
        for (BoxCollider* box : {left.back(), right.back()}) {
            box->Object().Get<Witness>()->WhenMet = leave;
            box->SetFast(true);
        }
    }
    std::vector<std::string> heard;
    for (int frame = 0; frame < 20; ++frame) {
        // The crowds close in by 1 per frame from 10 apart, so they meet around the tenth of the
        // 20 frames and then walk on, switched off.
        for (BoxCollider* box : left)
            box->Object().SetPositionX(box->Object().Position().x + 0.5f);
        for (BoxCollider* box : right)
            box->Object().SetPositionX(box->Object().Position().x - 0.5f);
        for (const std::string& line : Step())
            heard.push_back(line);
    }
    EXPECT_EQ(std::ranges::count(heard, "L touched R with its Box"), 5);
    EXPECT_EQ(std::ranges::count(heard, "R touched L with its Box"), 5);

    // One that ends its counterpart at once, and itself at the end of the frame.
    BoxCollider& bomb = MakeBox("Bomb", {0, -20, 0});
    MakeBox("Victim", {5, -20, 0});
    bomb.Object().Get<Witness>()->WhenMet = [](Collider& own, Collider& other) {
        // The victim is gone before its own turn, so only the bomb's line is expected. The new box
        // adds a collider while the step is still handing out messages.
        DestroyNow(Ref<SceneObject>(other.Object()));
        Destroy(own.Object());
        MakeBox("New", {0, -20, 0});
    };
    Step();
    bomb.Object().SetPositionX(4.5f);
    EXPECT_THAT(Step(), ElementsAre("Bomb touched Victim with its Box"));
    // Running a frame carries out the bomb's pending Destroy. Its end must not be told as a
    // parting in the next step.
    Frame::Run();
    EXPECT_THAT(Step(), IsEmpty());
}

TEST_F(ContactsTest, WhatFallsOnTheFloorTouchesItOnce)
{
    BoxCollider& floor = Make<BoxCollider>("Floor", {0, -0.5f, 0});
    floor.SetSize({50, 1, 50});
    for (const float size : {0.01f, 1.0f}) {
        SCOPED_TRACE(size);
        BoxCollider& thing = MakeBox("Thing", {0, 2 * size, 0});
        // Tilted, the box lands on a corner and rocks before it lies flat. The contact must last
        // through that, as every gap would add a line to the 240 steps.
        thing.Object().SetRotation(Vector3(20, 0, 30)).SetLocalScale(size);
        thing.Object().Add<Body>();
        std::vector<std::string> heard;
        for (int i = 0; i < 240; ++i)
            for (const std::string& line : Step())
                heard.push_back(line);
        EXPECT_THAT(heard, ElementsAre("Thing touched Floor with its Box"));
        // Switched off, it is out of the way of the next thing and parts from the floor without a
        // line.
        thing.Object().SetActive(false);
    }
}

TEST_F(ContactsTest, OnlyFastCollidersMeetWhatLiesBetween)
{
    for (int i = 0; i < 20; ++i)
        Make<BoxCollider>("Sheet", {0, -0.01f * i, 0}).SetSize({0.1f, 0.002f, 0.4f});
    BoxCollider& blade = MakeBox("Blade", {0, 1, 0});
    blade.SetSize({0.2f, 0.003f, 0.003f});
    blade.SetTrigger(true);
    Step();
    // The jump from 1 to -1 passes every sheet within one step and overlaps none at either end, so
    // a slow blade meets nothing.
    blade.Object().SetPositionY(-1);
    EXPECT_THAT(Step(), IsEmpty());
    blade.Object().SetPositionY(1);
    Step();
    // Made fast only after the way back up, so that the single jump down is what counts.
    blade.SetFast(true);
    blade.Object().SetPositionY(-1);
    EXPECT_EQ(Step(), std::vector<std::string>(20, "Blade noticed Sheet with its Box"));
    // The blade already lies below all the sheets, so the next step tells of every parting.
    EXPECT_EQ(Step(), std::vector<std::string>(20, "Blade lost Sheet with its Box"));
}

} // namespace

} // namespace Engine

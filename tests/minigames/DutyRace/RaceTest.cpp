/*
 * Plays races on whole levels and checks what a player would notice: steering and pauses, the
 * filling of bags and basket, the checkout after the finish, and the camera. Start must come
 * first, since the helpers look up objects of the level it puts up; then Thumb moves the finger
 * while Step and PlayUntil let frames pass. Several tests stop at an exact count of goods or place
 * on the road, so their numbers hang on the levels' data.
 */
#include "app/HeapBlocks.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Scene.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Random.h"
#include "engine/platform/Screen.h"
#include "minigames/DutyRace/GameMode.h"
#include "minigames/DutyRace/MotionColliderObjects.h"
#include "tests/minigames/LevelWorld.h"

namespace Tarmora::DutyRace
{

using namespace Engine;
using Test::Aim;
using testing::ElementsAre;

namespace
{

class DutyRaceTest : public Test::LevelWorld
{
protected:
    void Start(int option) { LevelWorld::Start(GameModes::DutyRace, option); }

    // These helpers search anew at each call instead of keeping a reference, so they stay right
    // after another Start or a skip has replaced the level. They dereference what they find, so a
    // level must be up.
    static CharacterController& Runner() { return *Find<CharacterController>(); }
    static CollectorGoods& Collector() { return *Runner().CollectorGoods; }
    static Vector3 Place() { return Runner().CharacterTransform().Position(); }
    static Vector3 CameraPlace() { return Camera::Main()->Object().Position(); }
    static const std::vector<Ref<Bag>>& Bags() { return Find<BagsController>()->CurrentBags(); }
    static float HandsWeight()
    {
        return Runner().CharacterTransform().Get<Animator>()->LayerWeight(DutyRaceCharacter::HandsLayer);
    }

    // The finish is recognised by the follow camera being switched off, which leaves the checkout
    // still to be played when this returns.
    void RunToFinish()
    {
        PlayUntil([] { return !Find<FollowCamera>()->IsEnabled(); });
    }

    // The middle of the screen, and the road's where it is straight.
    const Aim Middle = Aim::Pixel({270, 670});
    static constexpr float MiddleX = -14.2f;
};

TEST_F(DutyRaceTest, TheRunnerWaitsForAPressAndDriftsWhileTheFingerIsAside)
{
    // Both sizes have the ratio 9:16 and must give the same drift, so steering may not depend on
    // the number of pixels.
    for (const auto& [width, height] : {std::pair{540, 960}, {1440, 2560}}) {
        SCOPED_TRACE(width);
        Start(0);
        Screen::SetSize(width, height);
        const Vector3 start = Place();
        Step(30);
        EXPECT_EQ(Place(), start);

        Thumb.Press(Middle);
        // A finger that moves only up or down the screen must not steer: he runs on, but x stays
        // on the middle.
        Thumb.MoveTo(Middle.Shifted({0, 100}));
        EXPECT_GT(Place().z, start.z);
        EXPECT_FLOAT_EQ(Place().x, MiddleX);

        Thumb.MoveTo(Middle.Shifted({50, 0}));
        const float before = Place().x;
        Step(30);
        EXPECT_NEAR(Place().x - before, 0.5f, 0.01f);
        EXPECT_NEAR(Runner().CharacterTransform().EulerAngles().y, 15, 2);
        // At the pace just measured, 0.5 in 30 frames, he would be 2 aside after 120 frames. He
        // has to stop at 1.5, the edge of his lane.
        Step(90);
        EXPECT_NEAR(Place().x, MiddleX + 1.5f, 0.001f);
    }
}

TEST_F(DutyRaceTest, AFingerLiftedDuringAPauseSteersNoMore)
{
    Start(0);
    Thumb.Press(Middle);
    Thumb.MoveTo(Middle.Shifted({-60, 0}));
    Mode().PauseGame();
    const Vector3 paused = Place();
    // The lift happens while the game stands still. If it were lost, he would go on drifting left
    // after the resume, so x is compared exactly while z has to grow.
    Thumb.Lift();
    Step(10);
    EXPECT_EQ(Place(), paused);

    Mode().ResumeGame();
    Step(30);
    EXPECT_EQ(Place().x, paused.x);
    EXPECT_GT(Place().z, paused.z);
}

TEST_F(DutyRaceTest, AFingerPutDownDuringAPauseSteersFromWhereItIsAtTheResume)
{
    Start(0);
    Thumb.Tap(Middle);
    Mode().PauseGame();
    Thumb.Press(Middle);
    // These 120 pixels are moved during the pause and must not count. The resume takes the present
    // place as the new rest, so going back to the middle afterwards is a move to the left.
    Thumb.MoveTo(Middle.Shifted({120, 0}));
    Mode().ResumeGame();
    Step(30);
    EXPECT_FLOAT_EQ(Place().x, MiddleX);
    Thumb.MoveTo(Middle);
    EXPECT_LT(Place().x, MiddleX);
}

TEST_F(DutyRaceTest, AFinishTouchedAsAPauseBeginsWaitsForItsEnd)
{
    Start(0);
    Thumb.Tap(Middle);
    // No frame passes between this move onto the finish and the pause, so the contact is still
    // pending when the game stops. The camera must stay on until the resume.
    Runner().CharacterTransform().SetPosition({MiddleX, Place().y, 73.5f});
    Mode().PauseGame();
    Step(30);
    EXPECT_TRUE(Find<FollowCamera>()->IsEnabled());

    Mode().ResumeGame();
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    EXPECT_LT(Place().z, 0) << "He has run the whole road instead";
}

TEST_F(DutyRaceTest, BagsFillInTurnAndPullTheArmsDown)
{
    Start(0);
    EXPECT_FLOAT_EQ(HandsWeight(), 0.95f);
    PlayUntil([] { return Collector().GetCollectedThings().size() == 24; });
    Step(25);
    // The first bag is filled to its 20 before the second gets the remaining 4.
    EXPECT_EQ(Bags()[0]->Things().size(), 20u);
    EXPECT_EQ(Bags()[1]->Things().size(), 4u);
    // The arms sink with the share of the level's 40 goods: 0.95 - 24 / 40 leaves 0.35.
    EXPECT_NEAR(HandsWeight(), 0.95f - 24.0f / 40, 0.001f);
    for (const Ref<Bag>& bag : Bags()) {
        const Vector3 hand = bag->Object().Get<PositionConstraint>()->Source->Position();
        EXPECT_LT(glm::distance(bag->Object().Position(), hand + bag->Data().ConstraintOffset), 0.001f);
    }
}

TEST_F(DutyRaceTest, TheBasketTakesTheBagsAndKeepsItsHeapThroughHardSteering)
{
    Start(4);
    const Ref<Basket> basket = Find<Basket>();
    // Taken before the basket is met, so that the bags can be shown to keep their size in the
    // world once they hang on it.
    const Vector3 scale = Bags()[0]->Object().WorldScale();
    PlayUntil([&] { return basket->Things().size() == 30; });
    Thumb.Press(Middle);
    for (const float pixels : {250.0f, -250.0f, 250.0f})
        Thumb.MoveTo(Middle.Shifted({pixels, 0}), 2000);

    // The heap is only put to the test while he runs, so a race that ended during the swerves
    // stops the test here.
    ASSERT_TRUE(Runner().IsMoving());
    for (const Ref<Bag>& bag : Bags()) {
        EXPECT_EQ(bag->Object().LocalPosition(), basket->ItemsTransform->LocalPosition() +
                                                     Vector3(bag->Data().Side == Side::Left ? -0.5f : 0.5f, 0, 0));
        EXPECT_LT(glm::distance(bag->Object().WorldScale(), scale), 0.001f);
    }
    for (const Ref<Thing>& thing : basket->Things()) {
        // Measured in the basket's own space, so neither its place on the road nor its turning
        // matters.
        const Vector3 place = basket->Object().ToLocal(thing->Object().Position());
        EXPECT_TRUE((Bounds{{-0.65f, -0.45f, -0.45f}, {0.65f, 1.1f, 0.45f}}.Contains(place)))
            << place.x << ' ' << place.y << ' ' << place.z;
    }
}

TEST_F(DutyRaceTest, TheHeapInTheBasketNeverBecomesATower)
{
    for (const unsigned seed : {1, 6, 14}) {
        SCOPED_TRACE(seed);
        Start(4);
        // Seeded after Start, so that numbers drawn while the level was loading do not shift the
        // sequence the heap gets.
        Random::Seed(seed);
        const Ref<Basket> basket = Find<Basket>();
        float top = 0;
        // Looks at the heap after each frame, because a tower may stand for a moment and fall
        // before the thirtieth item lands. The function holds references to locals of this pass,
        // so it has to be cleared before they go.
        AfterFrame = [&] {
            for (const Ref<Thing>& thing : basket->Things())
                top = std::max(top, basket->Object().ToLocal(thing->Object().Position()).y);
        };
        PlayUntil([&] { return basket->Things().size() >= 30; });
        AfterFrame = {};
        EXPECT_LT(top, 0.6f);
    }
}

TEST_F(DutyRaceTest, AHeapThatRidesAlongTakesNoMemory)
{
    Start(1);
    const Ref<Basket> basket = Find<Basket>();
    PlayUntil([&] { return basket->Things().size() == 10; });
    // Beside the road, where nothing more is met.
    SceneObject& runner = Runner().CharacterTransform();
    runner.SetPositionX(MiddleX + 20);
    // Moves him 20 units in 200 steps and runs the physics alone, so that blocks taken by the rest
    // of a frame do not count.
    const auto blocksOfARide = [&runner] {
        const std::size_t before = Skyquay::HeapBlocks::Taken();
        for (int i = 0; i < 200; ++i) {
            runner.SetPosition(runner.Position() + Vector3(0, 0, 0.1f));
            Physics::Step();
        }
        return Skyquay::HeapBlocks::Taken() - before;
    };
    // The first ride may still take blocks, as containers grow to their size. Only the second is
    // held to zero.
    blocksOfARide();
    EXPECT_EQ(blocksOfARide(), 0u);
}

TEST_F(DutyRaceTest, AStorageOfTheKindInUseChangesNothingAndABagLeadsBackToTheBags)
{
    Start(1);
    const auto things = FindAll<Thing>();
    Basket& first = *Find<Basket>();
    Basket& second = Copy(first, first.Object().Parent());
    Collector().ChangeStorage(first, false);
    // A basket is in use already, so this one must be left alone: its collider stays enabled and
    // the next item still goes into the first.
    Collector().ChangeStorage(second, false);
    Collector().AddThing(*things[0]);
    Collector().ChangeStorage(*Bags()[1], false);
    Collector().AddThing(*things[1]);

    EXPECT_TRUE(second.Object().Get<Collider>()->IsEnabled());
    EXPECT_THAT(first.Things(), ElementsAre(things[0]));
    // The item that went to the bags is listed before the one in the basket, although it was
    // picked up later.
    EXPECT_THAT(Collector().GetCollectedThings(), ElementsAre(things[1], things[0]));
}

TEST_F(DutyRaceTest, EveryOptionCanBeSweptAndEndsWithTenFountainsOverHalfTheGoods)
{
    struct Race
    {
        std::size_t Goods, Reachable, Bags;
    };
    int option = 0;
    // A row's position is its option. The third, option 2, has 60 goods of which the sweep can
    // reach only 36.
    for (const Race race : {Race{40, 40, 2}, {60, 60, 2}, {60, 36, 4}, {80, 80, 2}, {80, 80, 4}}) {
        SCOPED_TRACE(option);
        Start(option++);
        const auto things = FindAll<Thing>();
        ASSERT_EQ(things.size(), race.Goods);
        EXPECT_EQ(Bags().size(), race.Bags);
        const auto baskets = FindAll<Basket>();
        EXPECT_LE(baskets.size(), 1u);
        for (const Ref<Basket>& basket : baskets)
            EXPECT_LT(basket->Object().Position().z + 2 * Runner().Speed(), Find<LevelInstance>()->RoadPath.back().z);

        RunToFinish();
        EXPECT_EQ(Collector().GetCollectedThings().size(), race.Reachable);
        for (const Ref<Bag>& bag : Bags())
            EXPECT_EQ(std::ssize(bag->Things()), bag->Data().MaxWeight);
        for (const Ref<ConveyorItem>& label : FindAll<ConveyorItem>())
            EXPECT_EQ(label->Object().FindAll<Thing>().size(), race.Goods / 20);

        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
        EXPECT_EQ(std::ranges::count(Heard("haptic"), "MediumImpact"), 10);
        for (std::size_t i = 0; i < things.size(); i += 2)
            EXPECT_TRUE((Bounds{{-15.1f, 3, 76}, {-13.3f, 4.2f, 89.5f}}.Contains(things[i]->Object().Position()))) << i;
    }
}

TEST_F(DutyRaceTest, SceneryStandsOutOfTheBagsReachAndClearOfTheGarlandsPoles)
{
    for (int option = 0; option < 5; ++option) {
        Start(option);
        const VertexPath road = VertexPath::Smooth(Find<LevelInstance>()->RoadPath);
        std::vector<Vector3> poles;
        std::vector<Ref<MeshRenderer>> things;
        // The first child is the carpet.
        for (const SceneObject* each : Find<LevelInstance>()->Object().At("Floor/Aisle")->Children().subspan(1)) {
            if (each->Name() == "Garland")
                poles.insert(poles.end(), {each->ToWorld({-3.6f, 0, 0}), each->ToWorld({3.6f, 0, 0})});
            else
                std::ranges::copy(each->FindAll<MeshRenderer>(), std::back_inserter(things));
        }
        // Without this check the loops below would pass on a level where nothing was found.
        ASSERT_FALSE(poles.empty() || things.empty());

        for (const Ref<MeshRenderer>& thing : things) {
            const SceneObject& object = thing->Object();
            SCOPED_TRACE(testing::Message() << object.Path() << " at " << object.Position().z);
            const Bounds& box = thing->Mesh()->LocalBounds();
            for (const float x : {box.Min.x, box.Max.x})
                for (const float z : {box.Min.z, box.Max.z}) {
                    // The four lower corners are taken through the object's rotation and scale,
                    // and the distance is then measured flat, so height does not count.
                    const Vector3 corner = object.ToWorld({x, 0, z});
                    const Vector3 middle = road.PointAt(road.ClosestDistance(corner));
                    // He runs up to 1.5 beside the middle, and a full bag swings 1.1 further out.
                    EXPECT_GT(glm::distance(Vector2(corner.x, corner.z), Vector2(middle.x, middle.z)), 2.6f);
                }
            for (const Vector3& pole : poles) {
                const Vector3 place = object.ToLocal(pole);
                // A pole counts as an upright line: its height is replaced by that of the box's
                // centre, so only x and z decide whether it goes through the object.
                EXPECT_FALSE(box.Contains({place.x, box.Center().y, place.z}));
            }
        }
    }
}

TEST_F(DutyRaceTest, GoodsThatDoNotComeOutEvenGoToTheLastLabelOrSpareTheFirst)
{
    const auto share = [this](std::size_t count) {
        Start(0);
        auto things = FindAll<Thing>();
        things.resize(count);
        Find<ConveyorBelt>()->GenerateItems(things);
        std::vector<std::size_t> counts;
        for (const Ref<ConveyorItem>& label : FindAll<ConveyorItem>())
            counts.push_back(label->Object().FindAll<Thing>().size());
        return counts;
    };
    // Of 25 goods nine labels take 2 each, 18 together, and the last takes the remaining 7. Of 8
    // goods there is one for each label between the first and the last, which stay empty.
    EXPECT_THAT(share(25), ElementsAre(2, 2, 2, 2, 2, 2, 2, 2, 2, 7));
    EXPECT_THAT(share(8), ElementsAre(0, 1, 1, 1, 1, 1, 1, 1, 1, 0));
}

TEST_F(DutyRaceTest, APauseHoldsTheCameraAndTheSweeper)
{
    Start(0);
    RunToFinish();
    const SceneObject& sweeper = Find<MotionColliderObjects>()->Object();
    // The first pause falls 50 frames after the finish and the second 80 played frames later, so
    // two different moments of the checkout are held.
    for (const int frames : {50, 80}) {
        Step(frames);
        Mode().PauseGame();
        const std::pair before(CameraPlace(), sweeper.Position());
        Step(20);
        EXPECT_EQ(std::pair(CameraPlace(), sweeper.Position()), before);
        Mode().ResumeGame();
    }
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
}

TEST_F(DutyRaceTest, LabelsGoBackEmptyAfterASkipAtTheCheckout)
{
    Start(0);
    const auto things = FindAll<Thing>();
    RunToFinish();
    // As under the video that pays for a skip: the sweeper never reaches the goods.
    Mode().PauseGame();
    // The skip's result is not awaited; WaitForPlay lets frames pass until the next level can be
    // played.
    Mode().Skip().Forget();
    WaitForPlay();

    EXPECT_EQ(std::ranges::count_if(things, [](const Ref<Thing>& thing) { return bool(thing); }), 0);
    // The references taken earlier must all have gone dead, and 60 is exactly what option 1
    // brings, so no goods of the old level are left among them.
    EXPECT_EQ(FindAll<Thing>().size(), 60u);
}

TEST_F(DutyRaceTest, TheLowCameraComesWithTheNextLevelAndLeavesTheCheckoutAsItIs)
{
    Start(0);
    const Vector3 usual = CameraPlace() - Place();
    // Set while the first level is up, so that the change can be seen to come with the level after
    // the skip.
    GameController::LowCamera = true;
    Mode().Skip().Forget();
    WaitForPlay();
    EXPECT_LT(glm::distance(CameraPlace() - Place(), Vector3(0, 0.64f, -1.98f)), 0.02f);
    EXPECT_EQ(Find<LevelInstance>()->WallTransform->LocalPosition().y, 219);

    Find<CameraController>()->ResetSettings();
    Step(1);
    // The offset measured in the first level is expected again in the second, so the reset has to
    // undo the low camera completely.
    EXPECT_LT(glm::distance(CameraPlace() - Place(), usual), 0.001f);

    // Changed settings must not reach the checkout, where the camera has a fixed place and tilt of
    // its own.
    Find<CameraController>()->SetValuesForCreative();
    Win();
    EXPECT_LT(glm::distance(CameraPlace(), Vector3(-6.6f, 6.1f, 85.2f)), 0.001f);
    EXPECT_NEAR(Camera::Main()->Object().EulerAngles().x, 20, 0.01f);
}

} // namespace

} // namespace Tarmora::DutyRace

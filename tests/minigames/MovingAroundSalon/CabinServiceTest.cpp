/*
 * Serves passengers in MovingAroundSalon with a finger and checks the levels' data, the throws,
 * the drawn line, the hint and the pause. Most tests start a level, wait until the trolley stands
 * ready before an ordering seat, and then draw from the plate to a face. What follows is read from
 * the product's place, the active lines, the haptic reports and the seat that orders next. A
 * restart within a test goes through Reload, which fills the static queue of kinds at the one
 * moment when it takes effect.
 */
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/platform/Clock.h"
#include "minigames/MovingAroundSalon/ServingHint.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/MovingAroundSalon/Cabin.h"

#include <glm/geometric.hpp>
#include <set>

namespace Tarmora::MovingAroundSalon
{

namespace
{

using namespace Engine;
using Test::Aim;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using WeightSuitcases::TutorialHand;

class CabinServiceTest : public Test::LevelWorld
{
protected:
    void Start(int option = 0) { LevelWorld::Start(GameModes::MovingAroundSalon, option); }
    void WaitForStop() { Thumb.WaitUntil(Cabin::IsReady); }

    // The kinds are queued between the two levels, since the end of one empties the queue.
    void Reload(std::initializer_list<ProductType> overrides)
    {
        Mode().RestartWithoutUi();
        // This reference turns empty when the old level is gone. Only then may the queue be
        // filled.
        const Ref<GameController> old = Find<GameController>();
        Thumb.WaitUntil([&] { return !old; });
        for (const ProductType type : overrides)
            GameController::ProductTypes.push(type);
        WaitForPlay();
    }

    // Until the product has landed.
    Product& Serve()
    {
        WaitForStop();
        // Taken before the throw, because the plate is empty or holds the next product afterwards.
        Product& product = *Cabin::OnPlate();
        Thumb.Drag(product, Cabin::FaceIn(*Cabin::Ordering()));
        // On the plate the product has a parent. Having none is the sign that it has landed.
        Thumb.WaitUntil([&] { return !product.Parent(); });
        return product;
    }

    static PassengerSeat& Seat(SeatNumber number) { return *Find<GameController>()->FindPassengerSeat(number); }
    static float TrolleyZ() { return Cabin::Trolley().Object().Position().z; }
    static std::vector<Ref<DrawLine>> Lines() { return Scene::Active().FindAll<DrawLine>(Search::ActiveOnly); }
};

TEST_F(CabinServiceTest, OptionsKeepTheRulesAndServeEveryKindButTheLast)
{
    Start();
    const auto& config = *GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::MovingAroundSalon);
    std::map<SeatNumber, std::size_t> placeInAisle;
    for (const auto& seat : FindAll<PassengerSeat>())
        placeInAisle[seat->SeatNumber()] = seat->Object().Index() + 1;

    std::set<ProductType> served;
    std::vector<int> counts;
    for (const Option& option : config.Options()) {
        SCOPED_TRACE(option.Name());
        int& count = counts.emplace_back();
        std::size_t last = 0;
        for (const OptionData& entry : option.OptionData()) {
            EXPECT_GT(placeInAisle.at(entry.SeatNumber), last);
            last = placeInAisle.at(entry.SeatNumber);
            // An entry without a product is no order, so it neither counts nor needs a character.
            if (entry.ProductType == ProductType::None)
                continue;
            EXPECT_NE(entry.CharacterType, CharacterType::None);
            served.insert(entry.ProductType);
            ++count;
        }
    }
    EXPECT_THAT(counts, ElementsAre(3, 5, 7, 9, 10, 10));
    // The kinds served in all levels together are one fewer than those that have data.
    EXPECT_EQ(served.size(), 43U);
    EXPECT_EQ(config.GetAllProductData().size(), 44U);
}

TEST_F(CabinServiceTest, BothKindsOfThrowEndUprightOnTheTableAndNeighboursShareAStop)
{
    Start(4);
    std::vector<std::pair<Ref<Product>, Vector3>> landed;
    std::set<std::string> reactions;
    std::set<float> stops;
    for (const auto& seat : FindAll<PassengerSeat>()) {
        WaitForStop();
        ASSERT_EQ(Cabin::Ordering(), seat);
        // Compared exactly: neighbours share a stop only if the trolley halts at the very same z
        // for both.
        stops.insert(TrolleyZ());
        landed.emplace_back(Serve(), Vector3(seat->Position().x * 0.9f, 0.73f, seat->Position().z - 0.85f));
        Step(5);
        reactions.emplace(seat->Object().Find<Animator>()->State());
    }
    EXPECT_THAT(reactions, ElementsAre("Clap", "Reel"));
    EXPECT_EQ(stops.size(), 5U);

    Step(60);
    const float before = TrolleyZ();
    Step(6);
    // Six frames are 0.1 seconds at 60 a second, so the trolley has to roll 0.1 x 1.7 x 1.5 =
    // 0.255.
    EXPECT_NEAR(TrolleyZ() - before, 0.1f * 1.7f * 1.5f, 0.005f);
    for (const auto& [product, table] : landed) {
        EXPECT_LT(glm::distance(product->Position(), table), 0.001f);
        EXPECT_NEAR(product->Object().Up().y, 1, 0.001f);
        EXPECT_NEAR(product->Scale().x, 1, 0.001f);
    }
    // The first to be served has finished his reaction by now and is waiting again.
    EXPECT_EQ(Seat(SeatNumber::A1).Object().Find<Animator>()->State(), "Wait");
}

TEST_F(CabinServiceTest, ALineThatEndsElsewhereOrLeapsFadesAndTheNextTryWorks)
{
    Start();
    WaitForStop();
    const Ref<Product> product = Cabin::OnPlate();
    // Two ways to spoil a line: one ends at a seat that hasn't ordered, the other leaps across the
    // screen in one go, although it then ends at the right face.
    const std::function<void()> failures[] = {[&] { Thumb.Drag(product, Cabin::FaceIn(Seat(SeatNumber::A2))); },
                                              [&] {
                                                  Thumb.Press(product);
                                                  Thumb.MoveTo(Aim::Share(0.5f, 0.2f), 1e6f);
                                                  Thumb.MoveTo(Cabin::FaceIn(Seat(SeatNumber::A1)));
                                                  Thumb.Lift();
                                              }};
    for (const auto& fail : failures) {
        fail();
        Step(40);
        EXPECT_THAT(Heard("haptic"), Contains("Warning"));
        EXPECT_THAT(Lines(), IsEmpty());
        // The same product lies on the plate again, so each failure starts from the same state as
        // the first try.
        EXPECT_TRUE(Cabin::IsReady());
    }
    EXPECT_EQ(product->Object().Layer(), GameController::TargetProductLayer);
    Thumb.Drag(product, Cabin::FaceIn(*Cabin::Ordering()));
    // In flight it leaves the layer of products that can be picked up.
    EXPECT_EQ(product->Object().Layer(), 0) << "it is in the air";
}

TEST_F(CabinServiceTest, AProductThatBeganToBounceTwiceLiesStillOnTheTable)
{
    Start();
    WaitForStop();
    // The product on the plate gets its bounce started once more. If one of the two went on after
    // landing, the scale would still change over the last ten frames.
    Cabin::OnPlate()->PlayLoopBounceAnimation();
    const Product& served = Serve();
    Step(60);
    const Vector3 scale = served.Scale();
    Step(10);
    EXPECT_EQ(served.Scale(), scale);
}

TEST_F(CabinServiceTest, AQuickStrokeThroughTheFaceServesAlsoOnSlowFrames)
{
    Start();
    // Set after Start. At 20 frames a second the finger goes three times as far in a frame as at
    // 60.
    Clock::SetDrivenRate(20);
    WaitForStop();
    const Ref<Product> product = Cabin::OnPlate();
    const Vector2 plate = Aim(product).OnScreen(), face = Cabin::FaceIn(*Cabin::Ordering()).OnScreen();
    // The stroke ends beyond the face by half its way. From a plate at (270, 700) through a face
    // at (170, 300) it goes on to (120, 100), so the face is only passed.
    Thumb.Drag(product, Aim::Pixel(face + (face - plate) * 0.5f), 3600);
    EXPECT_NE(product->LocalPosition(), Vector3(0)) << "it stays on the plate";
}

TEST_F(CabinServiceTest, ALineThatNeverWasInTheAisleIsRejected)
{
    Start();
    WaitForStop();
    PassengerSeat& seat = Seat(SeatNumber::A1);
    seat.Object().SetPositionX(0);
    Thumb.Drag(Cabin::OnPlate(), Cabin::FaceIn(seat));
    Step(60);
    // The line does reach the face, which gives the success, but it is turned down all the same
    // and the seat goes on ordering.
    EXPECT_THAT(Heard("haptic"), testing::IsSupersetOf({"Success", "Warning"}));
    EXPECT_THAT(Lines(), IsEmpty());
    EXPECT_EQ(Cabin::Ordering().Get(), &seat);
}

TEST_F(CabinServiceTest, InTheFirstLevelAHandShowsTheWayWheneverNobodyDraws)
{
    Start();
    // Looked up at each call, so it also works for the level that is started further down.
    const auto isShown = [] { return Find<ServingHint>()->Object().At("Hand")->Get<TutorialHand>()->IsPlaying(); };
    EXPECT_FALSE(isShown());
    WaitForStop();
    Step(2);
    EXPECT_TRUE(isShown());

    Thumb.Press(Cabin::OnPlate());
    Step(2);
    EXPECT_FALSE(isShown());
    Thumb.Lift();
    Step(2);
    EXPECT_TRUE(isShown()) << "a tap isn't enough";
    Mode().Skip().Forget();
    Step(2);
    EXPECT_FALSE(isShown());

    Start(1);
    WaitForStop();
    Step(2);
    EXPECT_FALSE(isShown());
}

TEST_F(CabinServiceTest, ALineBegunWhileTheTrolleyRollsStartsAtThePlateWhereItStops)
{
    Start();
    // Early enough that the trolley is still rolling, which the next line makes sure of.
    Step(22);
    ASSERT_FALSE(Cabin::IsReady());
    Thumb.Press(Cabin::OnPlate());
    WaitForStop();
    Thumb.MoveTo(Aim::Share(0.5f, 0.45f));
    Step(40);
    ASSERT_EQ(Lines().size(), 1U);
    // The line has to begin at the plate's final place, not where the finger went down.
    EXPECT_EQ(Lines()[0]->GetWorldSummaryPoints().at(0), Cabin::Trolley().FoodTransform().Position());

    // The throw doesn't wait for the finger to be lifted.
    Thumb.MoveTo(Cabin::FaceIn(Seat(SeatNumber::A1)));
    Step(90);
    // The next seat is ordering, so A1 has been served while the finger was still on the screen.
    EXPECT_EQ(Cabin::Ordering().Get(), &Seat(SeatNumber::B2));
}

TEST_F(CabinServiceTest, AFingerThatWasLiftedWhileNobodyLedTheLineLeadsNone)
{
    Start();
    const Aim face = Cabin::FaceIn(Seat(SeatNumber::A1));
    const auto expectNoLine = [&] {
        Step(40);
        EXPECT_TRUE(Cabin::IsReady());
        EXPECT_THAT(Lines(), IsEmpty());
    };
    Step(22);
    // Press, stroke and lift all happen before the trolley stops, so nothing of them may be left
    // when it does.
    Thumb.Drag(Cabin::OnPlate(), face);
    ASSERT_FALSE(Cabin::IsReady());
    // Another press is no part of it.
    Thumb.Press(face);
    WaitForStop();
    expectNoLine();
    Thumb.Lift();

    Thumb.Press(Cabin::OnPlate());
    // The same once more through a pause: the finger moves and lifts while the game rests, and no
    // line may come out of it afterwards.
    Mode().PauseGame();
    Thumb.MoveTo(face);
    Thumb.Lift();
    Mode().ResumeGame();
    expectNoLine();
}

TEST_F(CabinServiceTest, AThrowAtAnEmptySeatCanBeForcedOntoItsTableAndUpsetsNobody)
{
    Start(2);
    PassengerSeat& seat = Seat(SeatNumber::C2);
    ASSERT_EQ(seat.CharacterType(), CharacterType::None);
    // Asked sixteen times, so that a single lucky answer isn't enough.
    for (int i = 0; i < 16; ++i)
        EXPECT_EQ(seat.GetJumpPointData(true).Point, seat.GetDropPositionInTable());
    // Nothing is expected after these frames, but a complaint in the log would still fail the test
    // at Quit.
    Step(40);
}

TEST_F(CabinServiceTest, WhatLiesOnATableStartsNoLine)
{
    Start(4);
    const Product& served = Serve();
    Step(60);
    // Above the table's own height, where the unseen ground doesn't cover it.
    Thumb.Press(served.Position() + Vector3(0, 0.45f, 0));
    Step(2);
    EXPECT_THAT(Lines(), IsEmpty());
}

TEST_F(CabinServiceTest, APauseHoldsTheTrolleyThePassengersAndAFlight)
{
    Start();
    // The measured value has to be moving when this is called, since it must stand still in the
    // pause and change within three frames after it.
    const auto expectRest = [this](const std::function<float()>& measure) {
        Mode().PauseGame();
        const float before = measure();
        Step(5);
        EXPECT_EQ(measure(), before);
        Mode().ResumeGame();
        Step(3);
        EXPECT_NE(measure(), before);
    };
    expectRest(TrolleyZ);
    expectRest([] { return Seat(SeatNumber::A2).Object().Find<Animator>()->Position(); });
    WaitForStop();
    const Ref<Product> product = Cabin::OnPlate();
    Thumb.Press(product);
    // Moves on bit by bit until the bubble is no longer fully shown. That is when the throw
    // begins, so the product is caught in the air.
    while (Cabin::Ordering())
        Thumb.MoveTowards(Cabin::FaceIn(Seat(SeatNumber::A1)));
    expectRest([&] { return product->Position().z; });
}

TEST_F(CabinServiceTest, QueuedKindsReplaceTheOrdersOfOneLevel)
{
    using enum ProductType;
    const auto onTrolley = [] {
        // Sorted by name, so the expected lists below are alphabetical and don't follow the order
        // of the seats.
        std::multiset<std::string> names;
        for (const auto& product : FindAll<Product>())
            names.insert(product->Object().Name());
        return names;
    };
    Start(1);
    Reload({Condoms, Cat, None, Bomb});
    // Four kinds for five orders: None strikes out the third, and the fifth keeps its own kind,
    // which leaves four products.
    EXPECT_THAT(onTrolley(), ElementsAre("Bomb", "Cat", "Condoms", "DumplingsContainer"));

    // Queued before the restart, this one is lost when the old level ends, and the level shows its
    // own five orders.
    GameController::ProductTypes.push(Shark);
    Reload({});
    EXPECT_THAT(onTrolley(),
                ElementsAre("BlinContainer", "DumplingsContainer", "Meat", "Pizza", "VegetablesContainer"));

    // With all five orders struck out there is nobody to serve, and the level completes without a
    // touch.
    Reload({None, None, None, None, None});
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
}

} // namespace

} // namespace Tarmora::MovingAroundSalon

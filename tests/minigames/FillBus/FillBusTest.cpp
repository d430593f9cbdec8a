/*
 * Plays levels of the bus game and checks how the crowd boards, when a vehicle bursts or drives
 * off, and what becomes of the premium choice over retries. The helpers build on each other:
 * Choose picks the vehicle, NextBus waits until one stands ready, Board holds the finger down up
 * to a given load, and Send lifts it. Where a level offers a choice, the tests make it before they
 * wait for a bus. Loads are lower bounds, since more people may get in before the crowd stops.
 */
#include "core/config/GameModeConfigs.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/Renderer.h"
#include "engine/platform/Preferences.h"
#include "engine/platform/Random.h"
#include "minigames/FillBus/GameController.h"
#include "tests/minigames/LevelWorld.h"

#include <algorithm>

namespace Tarmora::FillBus
{

using namespace Engine;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace
{

struct FillBusTest : Test::LevelWorld
{
    void Start(int option) { LevelWorld::Start(GameModes::FillBus, option); }
    static GameController& Game() { return *Find<GameController>(); }
    // Relies on the order in which the buttons are found, the ordinary one first. In a level
    // without a choice, at() throws instead of giving a wrong button.
    static Ref<AutoButton> Button(bool isPremium) { return FindAll<AutoButton>().at(isPremium ? 1 : 0); }
    static SceneObject& Part(const Bus& bus, const char* path) { return *bus.Object().At(path); }
    static Color ColorOf(const Bus& bus)
    {
        return Part(bus, "Cabin/Far").Find<Renderer>()->ColorOf(Property::Color, 1);
    }

    // Moves everybody a little, so that the crowd pushes in another way.
    static void Jitter(int seed)
    {
        // The run's number is the seed, so a run that fails can be repeated with the same shifts,
        // none longer than 0.04.
        Random::Seed(static_cast<std::uint64_t>(seed));
        for (const Ref<Passenger>& passenger : Game().Passengers()) {
            const Vector2 shift = Random::InUnitCircle() * 0.04f;
            passenger->Object().SetPosition(passenger->Object().Position() + Vector3(shift.x, 0, shift.y));
        }
    }
    void Choose(bool isPremium)
    {
        Step(45);
        Thumb.Tap(Button(isPremium));
    }
    Ref<Bus> NextBus()
    {
        Thumb.WaitUntil([] { return static_cast<bool>(Game().WaitingBus()); });
        return Game().WaitingBus();
    }
    // Leaves the finger down.
    Ref<Bus> Board(int count)
    {
        const Ref<Bus> bus = NextBus();
        // Pressing only when the finger is up lets calls follow each other within one hold, as
        // with Board(7) and then Board(13).
        if (!Thumb.IsDown())
            Thumb.Press(Tarmora::Test::Aim::Share(0.5f, 0.8f));
        // Also ends on a full bus or an empty crowd, so a count that cannot be reached does not
        // wait for ever. That is why 99 serves to fill a bus until it bursts.
        Thumb.WaitUntil(
            [&] { return bus->CurrentCapacity() >= count || bus->IsBusFull() || Game().Passengers().empty(); });
        return bus;
    }
    Ref<Bus> Send(int count)
    {
        const Ref<Bus> bus = Board(count);
        Thumb.Lift();
        return bus;
    }
    void BurstAndRetry()
    {
        Send(99);
        Thumb.WaitUntil([] { return Mode().IsDefeat(); });
        Step(120);
        Drive("tap ChancePopup/Retry");
        WaitForPlay();
    }
};

TEST_F(FillBusTest, OptionsLeaveRoomForTheCrowdAndVehiclesHaveSeatsForAll)
{
    Start(0);
    const int crowd = static_cast<int>(Game().Passengers().size());
    EXPECT_EQ(crowd, 36);
    const auto checkSeats = [](const Bus& source) {
        GridController& seats = *Copy(source).Object().Find<GridController>();
        // The grid is built on a copy, so the vehicle that the options refer to stays unchanged.
        seats.InstantiateGrid();
        EXPECT_GE(std::ssize(seats.GetPositionsInGrid(0)), source.Capacity());
    };
    for (const Option& option : GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::FillBus)->Options()) {
        const Bus& bus = option.DefaultBus().Auto();
        // A full bus bursts, so one seat in each has to stay free. For a crowd of 36 the vehicles
        // must offer 41 places: with three of them, a capacity of 15 gives 42 and is enough, while
        // 14 gives only 39.
        EXPECT_GE(GameController::CountAuto * (bus.Capacity() - 1), crowd + 5);
        checkSeats(bus);
        if (option.PremiumBus()) {
            EXPECT_THAT(option.PremiumBus()->Auto().Capacity() - bus.Capacity(), testing::AnyOf(2, 3));
            checkSeats(option.PremiumBus()->Auto());
        }
    }
}

TEST_F(FillBusTest, TheGridListsTheMiddlesOfItsCellsFromTheFarRowOn)
{
    Start(0);
    GridController& grid = *Find<GridController>();
    const Vector3 corner = grid.GetWorldPosition(0, 0);
    const float cell = grid.GetWorldPosition(0, 1).x - corner.x;
    // The end lies 2.9 by 2.5 cells from the corner. Only whole cells count, which leaves two by
    // two, and the row with the greater z is listed first.
    grid.Object().At("End")->SetPosition(corner + Vector3(2.9f, 0, 2.5f) * cell);
    grid.InstantiateGrid();

    const auto exact = grid.GetPositionsInGrid(0);
    const auto scattered = grid.GetPositionsInGrid(0.3f);
    const Vector3 middles[] = {{0.5f, 0, 1.5f}, {1.5f, 0, 1.5f}, {0.5f, 0, 0.5f}, {1.5f, 0, 0.5f}};
    ASSERT_EQ(exact.size(), 4U);
    for (std::size_t i = 0; i < exact.size(); ++i) {
        EXPECT_LT(glm::distance(exact[i], corner + middles[i] * cell), 1e-4f);
        const Vector3 off = glm::abs(scattered[i] - exact[i]);
        // The scatter is given in world units, not in cells, and goes sideways only: nobody may be
        // lifted off the floor.
        EXPECT_TRUE(off.x > 0 && off.x <= 0.3f && off.y == 0 && off.z > 0 && off.z <= 0.3f);
    }

    // An end that lies before the corner on both axes must give an empty grid.
    grid.Object().At("End")->SetPosition(corner - Vector3(2, 0, 2));
    grid.InstantiateGrid();
    EXPECT_THAT(grid.GetPositionsInGrid(0), IsEmpty());
}

TEST_F(FillBusTest, TheWaitingCrowdMoves)
{
    Start(0);
    NextBus();
    for (const Ref<Passenger>& passenger : Game().Passengers()) {
        const SceneObject& head = *passenger->Object().Children().front()->At("Root/Hips/Torso/Head");
        const Vector3 before = head.Position();
        float moved = 0;
        for (int frame = 0; frame < 70; ++frame) {
            Step(1);
            // Keeps the greatest distance over the 70 frames, because an idle movement may be back
            // at its start when the last one is reached.
            moved = std::max(moved, glm::distance(head.Position(), before));
        }
        EXPECT_GT(moved, 0.005f) << passenger->Object().Name();
    }
}

TEST_F(FillBusTest, WhoeverHasTakenHisLastPointIsInHisIdlePoseWhileHeMovesOn)
{
    Start(0);
    NextBus();
    const Ref<Passenger> walker = Game().Passengers().front();
    // With everyone else gone, nobody can push him or block his way, so what is measured is his
    // own movement.
    for (const Ref<Passenger>& other : Game().Passengers())
        if (other != walker)
            other->Object().SetActive(false);
    const SceneObject& hips = *walker->Object().Children().front()->At("Root/Hips");

    Thumb.Press(Tarmora::Test::Aim::Share(0.5f, 0.8f));
    Thumb.WaitUntil([&] { return hips.Forward().z > 0.9f; });
    // He first faces into the bus and then turns round. The turn shows that the idle pose has
    // begun, and he must still be moving at that moment.
    Thumb.WaitUntil([&] { return hips.Forward().z < -0.9f; });
    const Vector3 before = walker->Object().Position();
    Step(1);
    // At 60 frames a second this is half of what he covers in one frame at full speed.
    EXPECT_GT(glm::distance(walker->Object().Position(), before), walker->MoveSpeed() / 120);
}

TEST_F(FillBusTest, TheCrowdPoursInWithoutAStallAndTheReactionOfAPersonIsEnough)
{
    // The 24 runs go through options 0 to 5 four times, and the second and fourth rounds take the
    // premium vehicle where there is one. Run 8 is option 2 with 8 / 6 = 1, odd, so premium; run
    // 14 is option 2 again with 14 / 6 = 2, left to the player.
    for (int run = 0; run < 24; ++run) {
        SCOPED_TRACE(run);
        Start(run % 6);
        Jitter(run);
        if (run / 6 % 2 == 1 && !FindAll<AutoButton>().empty()) {
            Choose(true);
            NextBus();
        }
        int heldFrames = 0;
        // Only frames with the finger down are counted, so waiting for vehicles does not use up
        // the twelve seconds allowed below.
        AfterFrame = [&] { heldFrames += Thumb.IsDown() ? 1 : 0; };
        EXPECT_NO_THROW(Win());
        AfterFrame = {};
        EXPECT_LT(heldFrames, 12 * 60);
    }
}

TEST_F(FillBusTest, ThoseAboardDoNotKeepTheLastOnesOut)
{
    for (int run = 0; run < 8; ++run) {
        SCOPED_TRACE(run);
        Start(run % 2);
        Jitter(run);
        if (run % 2 == 1)
            Choose(true);
        const Ref<Bus> bus = Board(12);
        // One below the capacity is the most a bus can take without bursting.
        const int brim = bus->Capacity() - 1;
        // From twelve on, the finger stays down for at most four more seconds. The loop ends at
        // the brim, so that the bus does not burst here.
        for (int frame = 0; frame < 4 * 60 && bus->CurrentCapacity() < brim; ++frame)
            Step(1);
        EXPECT_GE(bus->CurrentCapacity(), brim);
        Thumb.Lift();
    }
}

TEST_F(FillBusTest, WhoeverStandsInTheDoorOfAnyVehicleIsAboard)
{
    for (const auto& [option, isPremium] : {std::pair{0, false}, {1, false}, {1, true}, {2, false}, {2, true}}) {
        SCOPED_TRACE(testing::Message() << option << ", " << isPremium);
        Start(option);
        if (option > 0)
            Choose(isPremium);
        const Ref<Bus> bus = NextBus();
        // He is tried at 0.30 and then at 0.45 beyond the outer entry point. The line at which
        // somebody counts as aboard has to lie between the two for each vehicle.
        const Vector3 step = bus->EntryPointOutside().Position() + Vector3(0, 0, 0.45f);
        SceneObject& last = Game().Passengers().back()->Object();
        last.SetPosition(step - Vector3(0, 0, 0.15f));
        Step(2);
        EXPECT_EQ(bus->CurrentCapacity(), 0);
        last.SetPosition(step);
        Step(2);
        EXPECT_EQ(bus->CurrentCapacity(), 1);
    }
}

TEST_F(FillBusTest, ALiftSendsOffOnlyALoadedBusAndTheOthersStepBack)
{
    Start(0);
    const Ref<Bus> first = NextBus();
    const Ref<Passenger> last = Game().Passengers().back();
    const float row = last->Object().Position().z;
    Thumb.Press(Tarmora::Test::Aim::Share(0.5f, 0.8f));
    // Ten frames are too short for anyone to get aboard, so the lift leaves the bus standing and
    // the crowd goes back most of the way.
    Step(10);
    Thumb.Lift();
    Step(30);
    EXPECT_EQ(Game().WaitingBus(), first);
    EXPECT_NEAR(last->Object().Position().z, row + 0.25f, 0.1f);
    EXPECT_FALSE(Find<TutorialHand>()->Object().IsActive());
    EXPECT_THAT(Heard("haptic"), testing::Contains("LightImpact"));

    Send(10);
    const int load = first->CurrentCapacity();
    // Somebody who is brushed by the leaving bus is not counted.
    const Ref<Passenger> brushed = Game().Passengers().front();
    Step(20);
    const Vector3 place = brushed->Object().Position();
    // Puts somebody into the leaving bus for a single frame and then back, so that only a wrong
    // count could change the load.
    brushed->Object().SetPosition(first->EntryPointInside().Position());
    Step(1);
    brushed->Object().SetPosition(place);

    EXPECT_NE(NextBus(), first);
    EXPECT_EQ(first->CurrentCapacity(), load);
    EXPECT_EQ(std::ssize(Game().Passengers()), 36 - load);
    for (const Ref<Passenger>& passenger : first->Passengers())
        EXPECT_FALSE(passenger->Object().IsActiveInHierarchy());
    for (const Ref<Passenger>& passenger : Game().Passengers())
        EXPECT_LT(passenger->Object().Position().z, -1.6f);
}

TEST_F(FillBusTest, APauseHoldsTheHandAndTheCrowdAndALiftInItSendsNothingOff)
{
    Start(0);
    NextBus();
    const SceneObject& hand = Find<TutorialHand>()->Object();
    Step(5);
    Mode().PauseGame();
    const Vector3 scale = hand.LocalScale();
    Step(10);
    EXPECT_EQ(hand.LocalScale(), scale);
    Mode().ResumeGame();
    Step(5);
    EXPECT_NE(hand.LocalScale(), scale);

    const Ref<Bus> bus = Board(4);
    Mode().PauseGame();
    Step(60);
    // The lift falls into the pause. After the resume it must stop the crowd, but not send off the
    // bus, although some are aboard.
    Thumb.Lift();
    Mode().ResumeGame();
    Step(30);
    EXPECT_LT(bus->CurrentCapacity(), 7);
    EXPECT_EQ(Game().WaitingBus(), bus);
}

TEST_F(FillBusTest, TheBouncingChoiceTakesNoMemory)
{
    Start(2);
    Step(200);
    // The comma belongs to the pattern: without it a number that merely begins with 0 would pass
    // as well.
    EXPECT_THAT(Drive("stats"), HasSubstr(R"("blocks": 0,)"));
}

TEST_F(FillBusTest, ABusSwellsAndReddensOnlyBeyondItsOffset)
{
    Start(4);
    Choose(false);
    const Ref<Bus> bus = Board(7);
    const SceneObject& wall = Part(*bus, "Cabin/Far/FarLook");
    // Seven aboard are still within the offset, so the bus has its plain colour and size.
    EXPECT_EQ(ColorOf(*bus), Color{});
    EXPECT_FLOAT_EQ(wall.LocalScale().z, 1);

    Board(13);
    Step(1);
    const Color warning = ColorOf(*bus);
    EXPECT_LT(warning.G, 0.6f);
    EXPECT_GT(wall.LocalScale().z, 2);
    // Wipes the colour and has it set again: the bus must find the same warning from its load, not
    // from what it showed before.
    bus->SetBodyColor({});
    bus->SetMaterialColor();
    EXPECT_EQ(ColorOf(*bus), warning);
}

TEST_F(FillBusTest, AFullBusBurstsUnderTheFingerAndEveryoneComesDown)
{
    Start(0);
    const Ref<Bus> bus = Board(99);
    Step(1);
    EXPECT_TRUE(Mode().IsDefeat()) << "it waits neither for the release nor for those in the air";
    Step(21);
    EXPECT_GT(Part(*bus, "Cabin/Far").Position().y, 1);
    // At least ten have to be in the air, 22 frames after the bus was full.
    EXPECT_GT(std::ranges::count_if(bus->Passengers(), [](auto& one) { return one->Object().Position().y > 1; }), 9);

    Step(45);
    EXPECT_THAT(Heard("level"), ElementsAre("defeat"));
    for (const Ref<Passenger>& passenger : FindAll<Passenger>()) {
        EXPECT_TRUE(passenger->Object().Get<Body>()->IsKinematic());
        // The point is taken through each one's own rotation, so it tells how high the body is
        // even for somebody who is lying down.
        EXPECT_LT(passenger->Object().ToWorld({0, 0.57f, 0}).y, 1.3f);
    }
}

TEST_F(FillBusTest, LeavingSomebodyBehindIsADefeat)
{
    Start(0);
    Send(3);
    Send(3);
    // Two buses with few aboard decide nothing yet. Only when the third leaves is it certain that
    // somebody stays behind.
    EXPECT_FALSE(Mode().IsDefeat());
    Send(3);
    Step(1);
    EXPECT_TRUE(Mode().IsDefeat());
}

TEST_F(FillBusTest, AVehicleThatLeavesNobodyBehindWinsAlsoBeforeTheThird)
{
    Start(1);
    Choose(true);
    // Two loads of 18 make up the crowd of 36. If 19 get into the first, the second Send ends at
    // 17, because Board also stops when nobody is left.
    Send(18);
    Send(18);
    Step(1);
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(FillBusTest, AFailedVideoLeavesTheChoiceOpenAndTheOrdinaryBusFillsHalfTheBar)
{
    Start(1);
    Drive("ads Failed 5");
    Choose(true);
    Step(30);
    EXPECT_THAT(Drive("find PopupMessage"), HasSubstr("screen"));
    // The failed video must not count as a refusal. The loss is reported once, when the ordinary
    // bus is taken below.
    EXPECT_THAT(Reported("item loss"), IsEmpty());

    Choose(false);
    EXPECT_EQ(NextBus()->Type(), AutoType::Bus);
    EXPECT_EQ(Reported("item loss").size(), 1U);
    const Ref<Bus> bus = Send(9);
    // The ordinary bus is worth half: 9 of 36 people move the bar to 0.125. The load is read from
    // the bus, as more than nine may have got in.
    EXPECT_FLOAT_EQ(Find<SmilesProgressBar>()->Value(), static_cast<float>(bus->CurrentCapacity()) / 36 / 2);
}

TEST_F(FillBusTest, APremiumVehicleStaysFreeUntilTheLevelIsWonAndOnlyTheFirstRetryIsFree)
{
    Start(1);
    EXPECT_TRUE(Mode().FreeRestart());
    Choose(true);
    EXPECT_EQ(NextBus()->Type(), AutoType::Limousine);
    EXPECT_EQ(Heard("rewarded video").size(), 1U);
    BurstAndRetry();

    EXPECT_FALSE(Mode().FreeRestart());
    EXPECT_FALSE(Find<Wrapping::PremiumItem>()->Object().IsActive());
    const ParticleSystem& glow = *Button(true)->Object().At("Glow")->Get<ParticleSystem>();
    EXPECT_FALSE(glow.IsEmitting());
    Mode().PauseGame();
    Mode().ResumeGame();
    EXPECT_TRUE(glow.IsEmitting()) << "free or not, it glows after a pause";
    Choose(true);
    EXPECT_EQ(NextBus()->Type(), AutoType::Limousine);
    EXPECT_THAT(Heard("rewarded video"), IsEmpty());
    float progress = 0;
    // The highest value is kept, so it does not matter what the bar shows once Win has returned.
    Find<SmilesProgressBar>()->Changed.Add(Game(), [&](float value) { progress = std::max(progress, value); });
    Win();
    EXPECT_FLOAT_EQ(progress, 1);
    EXPECT_FALSE(Preferences::Has("IsUseLim"));
    WaitForPlay();
    EXPECT_TRUE(Mode().FreeRestart());
}

TEST_F(FillBusTest, GivingUpForfeitsThePremiumVehicle)
{
    Start(2);
    Choose(true);
    Send(99);
    Thumb.WaitUntil([] { return Mode().IsDefeat(); });
    // The stored mark outlives the defeat, so that a retry has the vehicle for nothing. Giving up
    // has to remove it.
    EXPECT_EQ(Preferences::GetWhole("IsUseLim"), 1);
    Mode().GiveUp();
    EXPECT_FALSE(Preferences::Has("IsUseLim"));
}

TEST_F(FillBusTest, HorsesTrotAndWheelsTurnOnlyWhileTheCarriageMoves)
{
    Start(2);
    Choose(true);
    const Ref<Bus> carriage = NextBus();
    const Animator& horse = *Part(*carriage, "NearHorse").Get<Animator>();
    const SceneObject& wheel = Part(*carriage, "Cabin/WheelA");
    Step(15);
    EXPECT_EQ(horse.State(), "Stand");
    EXPECT_NEAR(wheel.Up().y, 1, 1e-4f);

    Send(5);
    Step(14);
    EXPECT_EQ(horse.State(), "Trot");
    // The wheel's up axis pointing along x means a quarter turn. The 14 frames therefore hang on
    // the carriage's speed and start, and a change to either needs another count.
    EXPECT_NEAR(wheel.Up().x, 1, 0.05f);
}

} // namespace

} // namespace Tarmora::FillBus

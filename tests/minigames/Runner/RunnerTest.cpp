/*
 * Plays the tracks of the Runner level with a simulated finger and checks what comes of it: stars,
 * poses, the officer's place, reports and the end of the level. A test starts a track and, where
 * it offers suitcases, may choose one; then it steers by hand from Rest or hands over to Win,
 * which runs the enrolled player. The helpers look the scene up anew at each call, so they stay
 * right when a loop starts another track. ADragSetsTheSidewaysSpeedAndTheYawOnEveryScreen holds
 * the numbers that tie pixels to speed and yaw.
 */
#include "core/kit/Character.h"
#include "core/kit/StarFxPosition.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/services/ObjectPools.h"
#include "engine/platform/Screen.h"
#include "minigames/Runner/RunnerController.h"
#include "tests/minigames/LevelWorld.h"

#include <glm/geometric.hpp>

namespace Tarmora::Runner
{

namespace
{

using namespace Engine;
using Ambrell::ObjectPool::Characters;
using Test::Aim;
using testing::Contains;
using testing::IsEmpty;
using testing::SizeIs;

// Height of the soles after a crash and of a premium suitcase's model; the carpet at the end lies
// higher, at -1.07.
constexpr float Ground = -1.38f;

class RunnerTest : public Test::LevelWorld
{
protected:
    void Start(int option) { LevelWorld::Start(GameModes::Runner, option); }

    static SceneObject& Rider() { return Find<Character>()->Object(); }
    // Between the rider's soles; it faces the way he does.
    static SceneObject& Feet() { return *Rider().At("Container/Stance"); }
    static float Officer(int axis) { return Find<OfficerFigure>()->Object().Position()[axis]; }

    static std::vector<Ref<Collider>> Obstacles()
    {
        std::vector<Ref<Collider>> obstacles = FindAll<Collider>();
        std::erase_if(obstacles, [](const Ref<Collider>& each) {
            return !each->Object().Parent() || each->Object().Parent()->Name() != "Obstacles";
        });
        return obstacles;
    }

    // Gives an empty Ref if the track offers no such suitcase. The tests use the result unchecked,
    // so they ask for it on tracks 1 to 6 only.
    static Ref<Suitcase> Ride(bool isPremium)
    {
        const auto all = FindAll<Suitcase>();
        const auto found = std::ranges::find(all, isPremium, [](const auto& each) { return each->IsPremium(); });
        return found == all.end() ? Ref<Suitcase>() : *found;
    }

    // Returns when the ride has begun.
    void Choose(bool isPremium)
    {
        Step(45);
        Thumb.Tap(Ride(isPremium));
        // A camera target alone isn't enough: the ride counts as begun only when the game isn't
        // paused either.
        Thumb.WaitUntil([] { return Find<FollowCamera>()->Target() && !BaseGameMode::Pause; });
    }

    static int StarsLeft(std::string_view group)
    {
        // A taken star is still found but disabled, so the count goes by IsEnabled and by the name
        // of the group above it.
        return static_cast<int>(std::ranges::count_if(FindAll<Star>(), [&](const Ref<Star>& star) {
            return star->IsEnabled() && star->Object().Parent()->Name() == group;
        }));
    }

    std::int64_t ReportedIncome()
    {
        // Takes the first value of the first income report; it throws if there is none or the
        // value isn't a 64-bit integer.
        return std::get<std::int64_t>(Reported("soft income").at(0).Values.at(0).second.Value);
    }

    const Aim Rest = Aim::Share(0.5f, 0.8f);
};

} // namespace

TEST_F(RunnerTest, TheWholeMainTrailCanBeTakenOnEveryTrack)
{
    for (int option = 0; option < 8; ++option) {
        SCOPED_TRACE(option);
        Start(option);
        const int before = PlayerData::Stars(), trail = StarsLeft("Trail"), aside = StarsLeft("Aside");
        ASSERT_GE(Obstacles().size(), 4u);
        Win();

        EXPECT_EQ(StarsLeft("Trail"), 0);
        EXPECT_EQ(StarsLeft("Aside"), aside) << "a star lies in an obstacle, or on the main trail";
        EXPECT_EQ(PlayerData::Stars(), before + trail);
        EXPECT_EQ(ReportedIncome(), trail);
        EXPECT_NEAR(Feet().Position().y, -1.07f, 0.05f) << "he stands on the carpet";
        EXPECT_NEAR(Feet().Position().z, 86, 0.1f);
    }
}

TEST_F(RunnerTest, ATakenStarFliesFromTheRiderAndNotFromTheOfficerBehindHim)
{
    Start(1);
    Choose(false);
    int taken = 0;
    const Lifetime owner;
    PlayerData::StarsChanged.Add(owner, [&](int, int, std::optional<Vector3> from) {
        ++taken;
        // The star's start is given as an effect position, so the bounds, 0.7 and 1.7 above the
        // soles, go through the same conversion before they are compared.
        const auto height = [](float above) { return GetStarFxPosition(Feet().Position() + Vector3(0, above, 0)).y; };
        EXPECT_GT(from->y, height(0.7f));
        EXPECT_LT(from->y, height(1.7f));
    });
    Thumb.WaitUntil([&] { return taken == 3; });
}

TEST_F(RunnerTest, TheOfficerRunsAroundEverythingAndKeepsUpWhereverTheRiderGoes)
{
    for (const int option : {0, 2, 7})
        for (const float pace : {0.9f, 1.7f, 3.1f}) {
            SCOPED_TRACE(testing::Message() << option << ", " << pace);
            Start(option);
            if (option == 2)
                Choose(false);
            // The rider goes through everything.
            Rider().Get<Collider>()->SetEnabled(false);
            std::vector<Engine::Bounds> looks;
            for (const Ref<Collider>& obstacle : Obstacles())
                for (const Ref<Renderer>& part : obstacle->Object().FindAll<Renderer>())
                    looks.push_back(part->WorldBounds());

            int stumbles = 0;
            Thumb.Press(Rest);
            for (int frame = 0; Rider().Position().z < 80; ++frame) {
                Thumb.MoveTo(Rest.Shifted({150 * std::sin(pace * static_cast<float>(frame) / 60), 0}));
                // A flat square of 0.6 by 0.6 around the officer, 0.3 above the ground; each
                // obstacle part that it cuts in a frame adds one.
                const Vector3 body(0.3f, 0, 0.3f), place(Officer(0), Ground + 0.3f, Officer(2));
                for (const Engine::Bounds& look : looks)
                    stumbles += look.Intersects({place - body, place + body});
            }
            EXPECT_EQ(stumbles, 0);
            EXPECT_LT(Rider().Position().z - Officer(2), 6);
            Thumb.Lift();
        }
}

TEST_F(RunnerTest, TheFirstTrackAsksForOneSmallTurnToEitherSide)
{
    // By the speeds of the next test, -70 pixels give about -2.2 units a second and 150 give 1.7,
    // so 30 and 40 frames both carry him about 1.1 units aside.
    struct Case
    {
        float Pixels;
        int Frames;
        bool IsSafe;
    };
    // A mere tap, a finger that rests, and a short drag to either side.
    for (const Case& drag : {Case{0, 0, false}, {0, 999, false}, {-70, 30, true}, {150, 40, true}}) {
        SCOPED_TRACE(testing::Message() << drag.Pixels << ", " << drag.Frames);
        Start(0);
        Step(60);
        Thumb.Press(Rest);
        Thumb.MoveTo(Rest.Shifted({drag.Pixels, 0}));
        for (int i = 0; i < drag.Frames && !Mode().IsCompleted(); ++i)
            Step(1);
        Thumb.Lift();
        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
        EXPECT_GT(PlayerData::Stars(), 4);
        EXPECT_EQ(Rider().Position().z > 85, drag.IsSafe);
    }
}

// Fifteen frames are a quarter of a second, hence the factor 4. Speed and yaw are linear in the
// drag: 270 pixels turn him by 45 degrees, 135 by 22.5, and the sideways speed changes by about
// 2.39 for each 135. The size of the screen must not change this.
TEST_F(RunnerTest, ADragSetsTheSidewaysSpeedAndTheYawOnEveryScreen)
{
    struct Case
    {
        float Pixels, Speed, Yaw;
    };
    for (const auto& [width, height] : {std::pair{540, 960}, {1440, 3120}, {1280, 960}}) {
        SCOPED_TRACE(width);
        Start(0);
        Screen::SetSize(width, height);
        // A finger that rests leads a little to the left.
        for (const Case& drag : {Case{0, -0.9775f, 90}, {135, 1.409f, 112.5f}, {-270, -5.75f, 45}}) {
            Thumb.Press(Rest);
            Thumb.MoveTo(Rest.Shifted({drag.Pixels, 0}), 1e5f);
            const Vector3 from = Rider().Position();
            Step(15);
            EXPECT_NEAR((Rider().Position().x - from.x) * 4, drag.Speed, 0.03f);
            EXPECT_NEAR((Rider().Position().z - from.z) * 4, 7.2f, 0.01f);
            EXPECT_NEAR(Rider().EulerAngles().y, drag.Yaw, 0.3f);
            Thumb.Lift();
            Step(25);
            EXPECT_NEAR(Rider().EulerAngles().y, 90, 0.01f);
        }
        Thumb.Press(Rest);
        Thumb.MoveTo(Rest.Shifted({-250, 0}));
        Step(60);
        EXPECT_EQ(Rider().Position().x, Character::MinX);
        Thumb.Lift();
    }
}

// The finger goes down on the suitcase and stays down into the ride. Its moves must count as
// little as a resting finger's: the same drift of -0.9775 and a yaw of 90, until a new press lets
// 150 pixels turn him to about 115.
TEST_F(RunnerTest, TheFingerThatChoseTheSuitcaseOnlyDriftsUntilItIsPressedAnew)
{
    Start(1);
    Step(45);
    Thumb.Press(Ride(false));
    Thumb.MoveTo(Rest);
    Thumb.WaitUntil([] { return bool(Find<FollowCamera>()->Target()); });
    Thumb.MoveTo(Rest.Shifted({150, 0}));
    const float from = Rider().Position().x;
    Step(15);
    EXPECT_NEAR((Rider().Position().x - from) * 4, -0.9775f, 0.01f);
    EXPECT_NEAR(Rider().EulerAngles().y, 90, 0.01f);

    Thumb.Lift();
    Thumb.Press(Rest);
    Thumb.MoveTo(Rest.Shifted({150, 0}));
    EXPECT_GT(Rider().EulerAngles().y, 110);
}

TEST_F(RunnerTest, APauseHoldsTheMountingAndTheRide)
{
    Start(1);
    Step(45);
    Thumb.Tap(Ride(false));
    // The first pause comes 20 frames after the tap, during the mounting, the second about 90
    // frames after the first has ended, in the ride.
    for (const int frames : {20, 90}) {
        Step(frames);
        Mode().PauseGame();
        const Vector3 rider = Rider().Position();
        const float officer = Officer(2);
        Thumb.Drag(Aim::Share(0.5f, 0.8f), Aim::Share(0.1f, 0.8f));
        EXPECT_EQ(Rider().Position(), rider);
        EXPECT_EQ(Officer(2), officer);
        Mode().ResumeGame();
        Step(2);
        EXPECT_NE(Rider().Position(), rider);
    }
}

TEST_F(RunnerTest, EveryPremiumRideCarriesHimToTheGoldOfTheBar)
{
    for (int option = 1; option <= 6; ++option) {
        SCOPED_TRACE(option);
        Start(option);
        Choose(true);
        EXPECT_THAT(Reported("item"), SizeIs(1));
        EXPECT_NEAR(Ride(true)->Object().At("Model")->Position().y, Ground, 0.01f);
        EXPECT_LT(glm::distance(Feet().Position(), Ride(true)->Object().ToWorld(Ride(true)->JumpOffset())), 0.02f);
        EXPECT_GT(Feet().Forward().z, 0.99f);
        EXPECT_GT(Ride(true)->Object().Forward().z, 0.99f);

        float progress = 0;
        Find<SmilesProgressBar>()->Changed.Add(Mode(), [&](float value) { progress = std::max(progress, value); });
        Win();
        EXPECT_FLOAT_EQ(progress, 1);
        EXPECT_NEAR(Feet().Position().y, -1.07f, 0.05f);
        // Checked both ways: the magnet leaves no star aside, and every other suitcase leaves at
        // least one.
        EXPECT_EQ(StarsLeft("Aside") == 0, Ride(true)->SuitcaseType() == SuitcaseType::Magnet);
        Quit();
    }
}

TEST_F(RunnerTest, WithoutAVideoTheChoiceStaysOpen)
{
    Start(2);
    Drive("ads Failed");
    Step(45);
    Thumb.Tap(*Ride(true)->Object().At("Badge"));
    // Four seconds without a ride: the failed video neither reports an item nor disables the
    // suitcase, so the free one can be chosen after it.
    Step(240);
    EXPECT_THAT(Heard("haptic"), Contains("Selection")) << "the badge takes taps, too";
    EXPECT_THAT(Reported("item"), IsEmpty());
    EXPECT_FALSE(Find<FollowCamera>()->Target());
    EXPECT_TRUE(Ride(true)->Object().Get<Collider>()->IsEnabled());

    Choose(false);
    EXPECT_THAT(Reported("item loss"), SizeIs(1));
    EXPECT_GT(Feet().Forward().z, 0.99f);
    Win();
    EXPECT_FLOAT_EQ(Find<SmilesProgressBar>()->Value(), 0.5f);
}

TEST_F(RunnerTest, ACrashWinsTheLevelWithTheStarsSoFar)
{
    // The free ride on the first of these tracks, then each premium one on its own.
    for (int ride = 0; ride <= 6; ++ride) {
        SCOPED_TRACE(ride);
        // Rides 0 and 1 both use track 1, first with the free suitcase and then with the premium
        // one; from 2 on, ride and track are the same.
        Start(std::max(ride, 1));
        const int before = PlayerData::Stars();
        Choose(ride > 0);
        Thumb.WaitUntil([] { return Rider().Get<Animator>()->State() == "Defeat"; });
        // Paused between the fall and the completion. 150 frames may not complete the level, yet
        // 30 frames after the pause it has to be over, with one impact felt in all.
        Mode().PauseGame();
        Step(150);
        EXPECT_FALSE(Mode().IsCompleted()) << "the end waits for the pause";
        Mode().ResumeGame();
        Step(30);

        EXPECT_TRUE(Mode().IsCompleted());
        EXPECT_THAT(Heard("haptic"), Contains("MediumImpact").Times(1));
        EXPECT_GT(PlayerData::Stars(), before);
        EXPECT_EQ(ReportedIncome(), PlayerData::Stars() - before);
        EXPECT_NEAR(Feet().Position().y, Ground, 0.03f);
        EXPECT_LT(Officer(2), Feet().Position().z);
        EXPECT_GT(Officer(2), Feet().Position().z - 1.5f);
        EXPECT_GT(std::abs(Officer(0) - Feet().Position().x), 1) << "he hides the rider";
    }
}

TEST_F(RunnerTest, AfterACrashInACurveTheOfficerStandsClearOfTheRiderAndTheStars)
{
    for (const auto& [option, pixels] : {std::pair{2, 150}, {3, -150}, {3, -27}, {4, 150}, {5, 60}}) {
        SCOPED_TRACE(option);
        Start(option);
        Choose(false);
        Thumb.Press(Rest);
        Thumb.MoveTo(Rest.Shifted({pixels, 0}));
        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
        EXPECT_GT(std::abs(Officer(0) - Feet().Position().x), 1);
        for (const Ref<Star>& star : FindAll<Star>()) {
            const Engine::Bounds look = star->Object().Find<MeshRenderer>()->WorldBounds();
            // The officer is set to the star's height, so the distance is measured on the ground
            // plane alone. Stars already taken or flatter than 0.01 are let off.
            const Vector3 officer(Officer(0), look.Center().y, Officer(2));
            EXPECT_TRUE(!star->IsEnabled() || look.Size().y < 0.01f || glm::distance(look.Center(), officer) > 1);
        }
        Thumb.Lift();
    }
}

TEST_F(RunnerTest, ACrashKnocksOnWhatHeHitsButNoTrainFromBeside)
{
    // ahead is counted from the train's front and aside from its middle. At -0.8 he runs into the
    // front and pushes it on by 0.8; at 3.0 and -0.8 he touches its side, and it must stay where
    // it was.
    for (const auto& [ahead, aside, way] : {std::tuple{-0.8f, 0.0f, 0.8f}, {3.0f, -0.8f, 0.0f}}) {
        SCOPED_TRACE(ahead);
        Start(5);
        Choose(false);
        const auto longest = [](const Ref<Collider>& each) { return each->WorldBounds().Size().z; };
        const Ref<Collider> train = std::ranges::max(Obstacles(), {}, longest);
        const Engine::Bounds before = train->WorldBounds();
        Rider().SetPosition({before.Center().x + aside, Rider().Position().y, before.Min.z + ahead});
        Thumb.WaitUntil([] { return Rider().Get<Animator>()->State() == "Defeat"; });
        EXPECT_NEAR(train->WorldBounds().Min.z, before.Min.z + way, 0.001f);
    }
}

TEST_F(RunnerTest, OverTheLineInACurveThePremiumSuitcaseStopsStraight)
{
    Start(1);
    Choose(true);
    // The rider goes through everything.
    Rider().Get<Collider>()->SetEnabled(false);
    Thumb.Press(Rest);
    Thumb.MoveTo(Rest.Shifted({150, 0}));
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    EXPECT_GT(Ride(true)->Object().Forward().z, 0.999f) << "he leaps into the magnet";
    EXPECT_NEAR(Feet().Position().z, 86, 0.1f);
}

TEST_F(RunnerTest, TheCharactersOfFinishedLoopsWaitUprightBesideHisWay)
{
    // The queue shows the loops since the last full round of 8: 7 gives 7, 8 gives none and 13
    // gives 5.
    for (const auto& [loops, waiting] : {std::pair{7u, 7u}, {8u, 0u}, {13u, 5u}}) {
        Start(0);
        LevelData progress = LevelController::Road().Data();
        // Eight ladies, then cut to 7 or filled up with Rock to 13, so the type tells which round
        // a figure in the queue comes from.
        progress.CompletedCharacters.assign(8, CharacterType::Lady);
        progress.CompletedCharacters.resize(loops, CharacterType::Rock);
        LevelController::LeadTo(LevelRoad(progress), false);
        // As another game may leave a figure.
        const auto used = Characters::Get<Tarmora::Character>(CharacterType::Lady);
        // Tilted and three times as big when it goes back to the pool; in the queue it must be
        // upright and of scale 1 again.
        used->Object().SetRotation(Vector3(80, 30, 0)).SetLocalScale(3);
        Characters::Release(*used);

        Mode().RestartWithoutUi();
        WaitForPlay();
        const auto queue = FindAll<Tarmora::Character>();
        ASSERT_THAT(queue, SizeIs(waiting));
        for (const auto& figure : queue) {
            EXPECT_EQ(figure->Type(), loops < 8 ? CharacterType::Lady : CharacterType::Rock);
            EXPECT_GT(figure->Object().Forward().z, 0.999f);
            EXPECT_EQ(figure->Object().LocalScale(), Vector3(1));
            EXPECT_LT(figure->Object().Position().x, 0);
        }
        Win();
    }
}

} // namespace Tarmora::Runner

/*
 * Tests the drawing of lines from buses to planes and the run of the crowds along them. Most tests
 * start an option, draw ways with the thumb, and step frames until the level is won or a collision
 * asks for a restart. Some send off the passengers directly with StartMove, to control path and
 * timing exactly. The fixture replaces the listeners of the restart event with a counter, which
 * the tests share to tell a loss from a win.
 */
#include "base/FxManager/PoolableFx.h"
#include "core/config/GameModeConfigs.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "minigames/BoardingThePlane/GameController.h"
#include "minigames/BoardingThePlane/Plane.h"
#include "tests/minigames/Aim.h"
#include "tests/minigames/BoardingThePlane/Apron.h"
#include "tests/minigames/LevelWorld.h"

#include <cmath>
#include <glm/geometric.hpp>
#include <glm/trigonometric.hpp>

namespace Tarmora::BoardingThePlane
{

namespace
{

using namespace Engine;
using Apron::Way;
using Test::Aim;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// The loops below rely on this number, and the first test compares it with the settings, so an
// added option can't go untested unnoticed.
constexpr int OptionsCount = 8;

class BoardingTest : public Test::LevelWorld
{
protected:
    void Start(int option = 0)
    {
        LevelWorld::Start(GameModes::BoardingThePlane, option);
        // The level gets these frames before the counter is reset and takes the place of the
        // event's listeners. A collision then leaves the level standing for the checks that
        // follow.
        Step(60);
        Restarts = 0;
        Mode().Restart.Clear();
        Mode().Restart.Add(Mode(), [this] { ++Restarts; });
    }

    static auto Config() { return GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::BoardingThePlane); }
    static BusLogic& Logic(std::size_t bus) { return Find<GameController>()->BusController(bus); }
    // Also true while the line is still being drawn. IsTargetFound, in contrast, asks whether it
    // has reached a plane.
    static bool HasLine(std::size_t bus) { return static_cast<bool>(Logic(bus).DrawController().CurrentLine()); }
    // Covers the first two buses, which is enough for the first apron, where it is used.
    static int Boarded() { return Logic(0).Bus().CountDisplaced() + Logic(1).Bus().CountDisplaced(); }

    void Draw(const std::vector<Way>& ways)
    {
        for (std::size_t bus = 0; bus < ways.size(); ++bus) {
            Apron::Draw(Thumb, bus, ways[bus]);
            // A failed assertion leaves just this method, not the test. Callers that go on to wait
            // for a win therefore ask HasFatalFailure first.
            ASSERT_TRUE(Logic(bus).IsTargetFound()) << "the line of bus " << bus << " was cut";
        }
    }

    // The solution, with neighbours slipping opposite ways.
    void DrawUnsteadily(Vector2 slip)
    {
        // A copy, as the solutions are shared by all tests and must stay as they are.
        std::vector<Way> ways = Apron::Solution();
        for (Way& way : ways) {
            for (Vector2& point : way)
                point += slip;
            // With a slip of 0.8, bus 0 is moved by +0.8 on both axes, bus 1 by -0.8 and bus 2 by
            // +0.8 again, so neighbouring ways may come 1.6 closer on each axis.
            slip = -slip;
        }
        Draw(ways);
    }

    bool EndsInWin()
    {
        // Waits for whichever comes first. A collision never completes the level, so without the
        // counter this wait would have no end to look for after a loss.
        Thumb.WaitUntil([this] { return Restarts > 0 || Mode().IsCompleted(); });
        return Mode().IsCompleted();
    }

    // On the first apron, right in front of the buses, which are still half full then.
    void Collide()
    {
        Start();
        // Bus 0 stands on the left and bus 1 on the right, but each is led to the other side, so
        // that the lines cross near x = 0.
        Draw({{{3, -9}, {10, -4}, {10, 6}, {6.5f, 21}}, {{-3, -9}, {-10, -4}, {-10, 6}, {-6.5f, 21}}});
        Thumb.WaitUntil([] { return Find<ParticleSystem>()->IsPlaying(); });
    }

    // Of the level that was started last. They are counted, not carried out.
    int Restarts = 0;
};

} // namespace

TEST_F(BoardingTest, LevelsKeepTheirRules)
{
    for (int option = 0; option < OptionsCount; ++option) {
        SCOPED_TRACE(option);
        Start(option);
        ASSERT_EQ(Config()->OptionsCount(), OptionsCount);
        const LevelInstance& level = Apron::Level();
        EXPECT_GE(level.PlaneData.size(), level.BusData.size());
        for (std::size_t bus = 0; bus < level.BusData.size(); ++bus) {
            const BusData& data = level.BusData[bus];
            EXPECT_EQ(Logic(bus).Bus().CountPassengers(), data.CountPassengers);
            EXPECT_TRUE(data.CountPassengers >= 1 && data.CountPassengers <= 12);
            // The last look in the list is never drawn, as the test of the seats shows. It has to
            // occur a second time, further ahead, for passengers to wear it.
            EXPECT_GT(std::ranges::count(data.CharacterVariants, data.CharacterVariants.back()), 1);
        }
        EXPECT_EQ(level.Obstacles.size(), FindAll<Obstacle>().size()) << "one is not listed, and cuts nothing";
        for (const Ref<Obstacle>& obstacle : level.Obstacles) {
            EXPECT_GE(std::min(obstacle->Size3D().x, obstacle->Size3D().z), 2.5f) << obstacle->Object().Name();
            EXPECT_FALSE(obstacle->Collider().WorldBounds().Intersects(level.MotionIgnoreZone->WorldBounds()));
        }
    }
}

TEST_F(BoardingTest, SolutionsForgiveAnUnsteadyFinger)
{
    for (int option = 0; option < OptionsCount; ++option)
        for (const Vector2 slip : {Vector2(0.8f, 0.8f), Vector2(-0.8f, -0.8f)}) {
            SCOPED_TRACE(testing::Message() << "option " << option << ", slip " << slip.x);
            Start(option);
            DrawUnsteadily(slip);
            // The order matters: after a cut line the wait for a win is skipped.
            EXPECT_TRUE(!HasFatalFailure() && EndsInWin());
        }
}

TEST_F(BoardingTest, CrowdsThatJustMissEachOtherDoSoAtEveryFrameRate)
{
    for (const int rate : {15, 30}) {
        SCOPED_TRACE(rate);
        Start(4);
        // Set after the start, so the level is loaded and settled at the usual rate and just the
        // drawing and running are played at this one.
        Clock::SetDrivenRate(rate);
        DrawUnsteadily({0.8f, 0.8f});
        EXPECT_TRUE(!HasFatalFailure() && EndsInWin());
    }
}

TEST_F(BoardingTest, AfterTheFirstLevelTheDirectWaysFail)
{
    // From each bus through the nearest gates to a near plane: options 1 to 7.
    // clang-format off
    const std::vector<std::vector<Way>> direct{
        {{{0, 0}, {0, 8}, {-6.5f, 21}}, {{0, 0}, {0, 8}, {6.5f, 21}}},
        {{{-5.5f, 2}, {-5.5f, 10}, {-12, 21}}, {{-5.5f, 2}, {-5.5f, 10}, {0, 21}}, {{12, 21}}},
        {{{-5.2f, -3}, {-5.2f, 13}, {-15.4f, 21}}, {{-5.2f, -3}, {-5.2f, 21}}, {{5.2f, -3}, {5.2f, 21}}},
        {{{-5, -6}, {-5, 15}, {-8.6f, 21}}, {{-5, -6}, {-5, 5}, {6, 5}, {6, 21}}, {{17.4f, -6}, {17.4f, 21}}},
        {{{-7.9f, -3}, {-7.9f, 11}, {-15.4f, 21}}, {{-7.9f, -1}, {-7.9f, 9}, {-5.2f, 21}},
         {{7.9f, -1}, {7.9f, 9}, {5.2f, 21}}, {{15, 21}}},
        {{{-13.2f, -0.3f}, {-9.5f, 0.8f}, {-9.5f, 8.2f}, {-17.6f, 9.3f}, {-17.6f, 21}},
         {{-4.4f, -0.3f}, {-1, 0.8f}, {-1, 8.2f}, {-7, 9.3f}, {-7, 21}},
         {{4.4f, -0.3f}, {8, 0.8f}, {8, 8.2f}, {2, 9.3f}, {2, 17}, {5.2f, 21}},
         {{12, -8}, {12, -0.3f}, {8, 0.8f}, {8, 8.2f}, {11.5f, 9.3f}, {11.5f, 17}, {15.4f, 21}}},
        {{{-9, -4}, {-9, 15}, {-15.4f, 21}}, {{-9, -4}, {-9, 15}, {-5.2f, 21}},
         {{9, 7}, {9, 15}, {5.2f, 21}}, {{9, 7}, {9, 15}, {15.4f, 21}}}};
    // clang-format on
    int option = 0;
    for (const std::vector<Way>& ways : direct) {
        // Incremented before use, so the first set belongs to option 1.
        SCOPED_TRACE(++option);
        Start(option);
        Draw(ways);
        // A cut line fails the test as well. These ways have to hold as lines, and lose only when
        // the crowds run.
        EXPECT_FALSE(HasFatalFailure() || EndsInWin());
    }
}

TEST_F(BoardingTest, ALineIsLostAtAnObstacleOrWhenItEndsOnNoFreePlane)
{
    Start();
    // Stops short of the truck with the finger still down, so that the next move alone breaks the
    // line.
    Apron::Trace(Thumb, 0, {{-6, -1}});
    EXPECT_TRUE(HasLine(0));
    Thumb.MoveTo(Apron::Under({-6, 2}));
    EXPECT_FALSE(HasLine(0)) << "the truck is in the way";
    const Ref<Ambrell::PoolableFx> puff = Find<Ambrell::PoolableFx>();
    ASSERT_TRUE(puff);
    const Vector2 seen = Aim(puff->Object().Position()).OnScreen();
    // The break is expected at z = 1, between the last good point at -1 and the finger at 2. The
    // distance is in pixels.
    EXPECT_LT(glm::distance(seen, Aim(Vector3(-6, 0, 1)).OnScreen()), 16) << "it shows where the line broke";
    Thumb.Lift();
    EXPECT_THAT(Heard("haptic"), Contains("Warning"));

    Way beyond = Apron::Solution()[0];
    // Leads on sideways from the plane at x = -6.5, so the finger is lifted over empty ground.
    beyond.emplace_back(-14, 21);
    Apron::Draw(Thumb, 0, beyond);
    EXPECT_FALSE(HasLine(0)) << "it only passed over a plane";

    Apron::Draw(Thumb, 1, Apron::Solution()[1]);
    Apron::Draw(Thumb, 0, {{-10, -4}, {-10, 8}, {6.5f, 21}});
    EXPECT_FALSE(HasLine(0)) << "the plane is taken";
    // Bus 1 has a finished line, but waits as long as bus 0 has none.
    EXPECT_FALSE(Logic(1).IsMoving());
}

TEST_F(BoardingTest, APencilThatRunsOnOverAPlaneHasArrived)
{
    for (int option = 0; option < OptionsCount; ++option) {
        SCOPED_TRACE(option);
        Start(option);
        Way way = Apron::Solution()[0];
        // Runs on by 16 in the direction of z, beyond the plane. Unlike a line that leaves the
        // plane sideways, this one counts.
        way.emplace_back(way.back() + Vector2(0, 16));
        Apron::Draw(Thumb, 0, way);
        EXPECT_TRUE(HasLine(0) && Logic(0).IsTargetFound());
    }
}

TEST_F(BoardingTest, AQuickFingerIsFollowedAllTheWayOnEveryScreen)
{
    Start(1);
    for (const Vector2 size : {Vector2(540, 960), Vector2(1440, 3200), Vector2(1280, 960)})
        for (const float speed : {3600.0f, 1e6f}) {
            SCOPED_TRACE(testing::Message() << size.x << " x " << size.y << ", " << speed);
            Screen::SetSize(static_cast<int>(size.x), static_cast<int>(size.y));
            Step(2);
            Way way = Apron::Solution()[0];
            Apron::Trace(Thumb, 0, way, speed);
            // Checked before the lift: the target is known while the line is still being drawn.
            EXPECT_TRUE(Logic(0).IsDrawingLine() && Logic(0).DrawController().IsTargetFound());
            // From one side of the luggage train to the other between two frames.
            way = {{-10, -4}, {-10, 14}};
            Thumb.Lift();
            // A tap on the bus removes its finished line, so that the next one starts afresh.
            Thumb.Tap(Logic(0).Bus());
            Apron::Trace(Thumb, 0, way, speed);
            // At the higher speed no frame finds the finger on the obstacle itself, so the whole
            // stretch between two positions has to be tested, not just its ends.
            EXPECT_FALSE(HasLine(0));
            Thumb.Lift();
        }

    // The last stretch and the lift fall into one frame.
    Apron::Trace(Thumb, 0, {{0, -2}, {0, 9}});
    const Vector2 plane = Apron::Under({-6.5f, 21}).OnScreen();
    // The feed counts y from the opposite edge. On the last screen, 960 high, an aim at y = 700 is
    // passed on as 260.
    InputFeed::TouchEnded(0, {plane.x, static_cast<float>(Screen::Height()) - plane.y});
    Step(1);
    EXPECT_TRUE(Logic(0).IsTargetFound());
    // The touch was ended past the thumb, which still takes itself to be down.
    Thumb.Lift();
}

TEST_F(BoardingTest, ACrowdIsAsLongAtEveryFrameRate)
{
    for (const int rate : {20, 60}) {
        Start();
        Clock::SetDrivenRate(rate);
        Step(1);
        // The goal is so far away that nobody arrives during the measurement, which would lower
        // the number of runners.
        Logic(0).Bus().StartMove({Vector3(0, 0, 900), Vector3(0, 0, 901)});
        const double start = Clock::Time();
        const auto runs = [](const Ref<Passenger>& one) { return one->Object().Get<Collider>()->IsEnabled(); };
        Thumb.WaitUntil([&] { return std::ranges::count_if(FindAll<Passenger>(), runs) == 12; });
        // Twelve passengers have eleven gaps of five sixtieths of a second, about 0.917 seconds in
        // all. The tolerance is a little more than one frame at the lower rate, 0.05 seconds.
        EXPECT_NEAR(Clock::Time() - start, 11 * 5 / 60.0, 0.051) << rate;
    }
}

TEST_F(BoardingTest, ChevronsRunOnAFinishedLineUntilItsBusIsTouchedAgain)
{
    Start();
    Apron::Trace(Thumb, 0, Apron::Solution()[0], 2500);
    LineRenderer& arrows = *Logic(0).Bus().LineRenderer;
    EXPECT_TRUE(arrows.Points().empty()) << "the finger is still down";
    Thumb.Lift();
    const Ref<BaseTarget> plane = Logic(0).Target();
    ASSERT_TRUE(plane && plane->IsFound());
    EXPECT_LT(glm::distance(arrows.Points().back(), Vector3(-6.5f, 0, 21)), 2) << "it lags behind a quick finger";

    // Returns how far the texture's offset has fallen in that many frames. A positive result means
    // that the pattern runs forwards.
    const auto runOf = [&](int frames) {
        const float before = arrows.SharedMaterial()->OffsetOf(Property::MainTex).x;
        Step(frames);
        return before - arrows.SharedMaterial()->OffsetOf(Property::MainTex).x;
    };
    // That is 0.15 in a frame.
    EXPECT_NEAR(runOf(20), 3, 0.01f);
    Mode().PauseGame();
    // One frame for the pause to take hold, as the next check allows no movement at all.
    Step(1);
    EXPECT_EQ(runOf(20), 0);
    Mode().ResumeGame();

    Thumb.Tap(Logic(0).Bus());
    // The plane has to be released along with the line, or no other line could end on it.
    EXPECT_FALSE(HasLine(0) || plane->IsFound());
    EXPECT_TRUE(arrows.Points().empty());
    Apron::Draw(Thumb, 1, Apron::Solution()[1]);
    EXPECT_FALSE(Logic(1).IsMoving()) << "the removed line still counts";
}

TEST_F(BoardingTest, CrowdsLeaveOneByOneAndGiveThePlanesTheirColours)
{
    Start();
    Draw(Apron::Solution());
    const Ref<BaseTarget> plane = Logic(1).Target();
    const SceneObject& body = *Logic(1).Bus().Object().At("Model/Bus/Body");
    const float fullWidth = body.LocalScale().x;
    Step(12);
    const auto isRunning = [](const Ref<Passenger>& one) { return one->Object().Get<Collider>()->IsEnabled(); };
    // Passengers start in frames 0, 5 and 10, so after twelve frames three from each of the two
    // buses are running. An enabled collider marks a runner.
    EXPECT_EQ(std::ranges::count_if(FindAll<Passenger>(), isRunning), 2 * 3);

    Thumb.Tap(Logic(1).Bus());
    EXPECT_TRUE(HasLine(1)) << "a bus that unloads can't be stopped";
    Thumb.WaitUntil([] { return Logic(1).Bus().CountDisplaced() >= 6; });
    const Renderer& hull = *plane->MeshList.front();
    const Color teal = Logic(1).Bus().Data().Color;
    // Six of twelve have boarded, so the hull is halfway from white to the bus's colour: a red of
    // 0.2 would show as 0.6.
    EXPECT_NEAR(hull.ColorOf(Property::Color).R, (1 + teal.R) / 2, 0.01f);

    ASSERT_TRUE(EndsInWin());
    Step(2);
    EXPECT_EQ(hull.ColorOf(Property::Color), teal);
    EXPECT_GT(hull.Object().LocalScale().x, 1.5f);
    EXPECT_LT(body.LocalScale().x, fullWidth * 0.85f);
    EXPECT_THAT(Scene::Active().FindAll<Passenger>(Search::ActiveOnly), IsEmpty());
    // They are inactive by now, so their positions tell where each one vanished.
    for (const Ref<Passenger>& one : Logic(1).Bus().Object().FindAll<Passenger>())
        EXPECT_LT(glm::distance(one->Object().Position(), Vector3(6.5f, 0, 21)), 2)
            << "he left his line before its end";
}

TEST_F(BoardingTest, ACollisionFellsTwoAndRestartsOnce)
{
    Collide();
    EXPECT_THAT(Heard("haptic"), Contains("Failure"));
    EXPECT_FALSE(HasLine(0) || HasLine(1));
    // The restart must come neither at once nor twice: none after 25 frames, and exactly one after
    // 85.
    Step(25);
    EXPECT_EQ(Restarts, 0);
    // Facing straight up means lying on the back.
    const auto lies = [](const Ref<Passenger>& one) { return one->Object().Forward().y > 0.99f; };
    EXPECT_EQ(std::ranges::count_if(FindAll<Passenger>(), lies), 2);
    Step(60);
    EXPECT_EQ(Restarts, 1);
}

TEST_F(BoardingTest, StreamsThatCrossBangAtAnyAngleAndInAnyStep)
{
    for (const float degrees : {20.0f, 90.0f, 160.0f})
        // Passengers follow each other after five frames.
        for (int framesLater = 0; framesLater < 5; ++framesLater) {
            SCOPED_TRACE(testing::Message() << degrees << " degrees, " << framesLater << " frames later");
            Start();
            // Both directions lean from the z axis by half the angle, one to each side. For 90
            // degrees this one is about (0.71, 0, 0.71) and its mirror image (-0.71, 0, 0.71).
            // Both streams start 14 before the origin and cross there.
            const Vector3 right(std::sin(glm::radians(degrees / 2)), 0, std::cos(glm::radians(degrees / 2)));
            const Vector3 left = right * Vector3(-1, 1, 1);
            Logic(0).Bus().StartMove({right * -14.0f, right * 300.0f, right * 301.0f});
            // Delays of 0 to 4 frames cover the whole interval between two passengers, so runners
            // meet head-on as well as in the gaps.
            Step(framesLater);
            Logic(1).Bus().StartMove({left * -14.0f, left * 300.0f, left * 301.0f});
            Step(150);
            EXPECT_EQ(Restarts, 1);
        }
}

TEST_F(BoardingTest, AfterACollisionAPausePutsOffTheRestartAndResumesNobody)
{
    Collide();
    Mode().PauseGame();
    Step(60);
    EXPECT_EQ(Restarts, 0);
    Mode().ResumeGame();
    Step(240);
    EXPECT_EQ(Restarts, 1);
    // Those who were still running when the others fell must not go on after the pause and reach a
    // plane.
    EXPECT_EQ(Boarded(), 0);
    EXPECT_FALSE(Mode().IsCompleted());
}

TEST_F(BoardingTest, APauseDuringTheRushLetsThoseInTheBusBoardAtOnce)
{
    // The short one ends before the fourth of each crowd would have left.
    for (const int pause : {2, 120}) {
        Start();
        Draw(Apron::Solution());
        // Three of each twelve have left by now, and the fourth is due in frame 15. The short
        // pause ends in frame 14.
        Step(12);
        Mode().PauseGame();
        Step(pause);
        EXPECT_EQ(Boarded(), 0);
        Mode().ResumeGame();
        Step(1);
        // The nine who were still in each bus count as boarded one frame after the pause, without
        // running. The three on the way still have to arrive, so the win comes later.
        EXPECT_EQ(Boarded(), 2 * 9);
        EXPECT_TRUE(EndsInWin());
    }
}

TEST_F(BoardingTest, ABusSeatsAsManyAsFitAndNamesWhatIsWrong)
{
    Start();
    // Sets up a fresh copy of the bus template as bus 7, and returns the passengers it has seated.
    const auto seated = [&](int count, std::vector<CharacterType> looks, float cellSize) {
        Bus& bus = *Copy(*Config()->BusTemplate.Get()).Get<Bus>();
        bus.Init(Config()->CharacterInfo, {{}, count, {}, std::move(looks)}, 7, cellSize);
        return bus.Object().FindAll<Passenger>();
    };
    // The floor is 4.74 by 6.3.
    const auto two = seated(5, {CharacterType::French, CharacterType::Tourist}, 2.6f);
    // A cell of 2.6 fits once into the width of 4.74 and twice into the length of 6.3, which gives
    // two places. The missing three are reported, and the bus is still filled.
    EXPECT_THAT(Logged(), ElementsAre(HasSubstr("Bus 7 has 2 places for 5")));
    ASSERT_EQ(two.size(), 2u);
    EXPECT_LT(glm::distance(two[0]->Object().Position(), Vector3(-1.04f, 0, 0)), 0.01f);
    EXPECT_LT(glm::distance(two[1]->Object().Position(), Vector3(-1.04f, 0, -2.6f)), 0.01f);
    // With cells of 1.56 the floor holds 3 by 4, just enough for all twelve.
    for (const Ref<Passenger>& one : seated(12, {CharacterType::French, CharacterType::Tourist}, 1.56f))
        EXPECT_EQ(one->Look(), CharacterType::French) << "the last look is never drawn";

    EXPECT_THAT(seated(1, {}, 1), IsEmpty());
    EXPECT_THAT(seated(1, {CharacterType::Spy}, 1), IsEmpty());
    // The earlier message about the places is no longer in the list, as reading the log also
    // empties it.
    EXPECT_THAT(Logged(), ElementsAre(HasSubstr("Bus 7 names no looks"), HasSubstr("unknown look Spy")));
    // A negative number of columns counts as none.
    EXPECT_EQ(Grid(-2, 3, Vector3(0), 1).X(), 0);
}

} // namespace Tarmora::BoardingThePlane

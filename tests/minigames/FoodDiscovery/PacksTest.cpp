/*
 * Checks how packed foods are opened by pulling, and where their contents end. A test opens one
 * food through OneFoodWorld, finds its Handle, or the Peel of a foil, and moves the Thumb in steps
 * of frames. The outcome is read from IsReady, which holds until the handle has been pulled open,
 * from the rotation of a part, and from Finished. Offer sets Finished back to 0, so one test can
 * open several foods in a row.
 */
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "minigames/FoodDiscovery/Packs/Container.h"
#include "minigames/FoodDiscovery/Packs/Packet.h"
#include "minigames/FoodDiscovery/Packs/Peel.h"
#include "minigames/FoodDiscovery/Packs/Pizza.h"
#include "tests/minigames/FoodDiscovery/OneFoodWorld.h"
#include "tests/minigames/FoodDiscovery/Pulling.h"

#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Test::Aim;

namespace
{

using LunchPacks = OneFoodWorld;

} // namespace

TEST_F(LunchPacks, ATimidPullFallsBackAndABoldOneOpens)
{
    // The pulls are shares of the full one, and each pair closes in on the threshold from both
    // sides: a foil must fall back at 0.4 and open at 0.5, a lid at 0.2 and 0.35.
    const struct
    {
        const char *Field, *Template, *MovingPart;
        Vector2 Timid, Bold;
    } packs[] = {
        {"_containerOrPizza", "Packs/Chicken", "Foil11", PeelPull * 0.4f, PeelPull * 0.5f},
        {"_containerOrPizza", "Packs/SalamiPizza", "Cap", LidPull * 0.2f, LidPull * 0.35f},
        {"_packetOrGrapes", "Packs/Peanuts", "Strip7", PeelPull * 0.4f, PeelPull * 0.5f},
    };
    for (const auto& pack : packs) {
        SCOPED_TRACE(pack.Template);
        const Food& food = Open(pack.Field, pack.Template);
        Handle& handle = *food.Object().Find<Handle>();
        const SceneObject& sign = *food.Object().At("Sign");
        // Measures the angle from the unrotated pose, whatever the axis, so it is 0 when the part
        // lies at rest. The part is looked up by name in the whole level at each call.
        const auto tilt = [&] { return glm::degrees(glm::angle(Named(pack.MovingPart).LocalRotation())); };

        Pull(Thumb, handle, pack.Timid);
        EXPECT_GT(tilt(), 10);
        // After a timid pull the part must come back to rest, the handle must stay usable, and the
        // sign must return to invite another try.
        Thumb.Lift();
        Step(90);
        EXPECT_NEAR(tilt(), 0, 0.1f);
        EXPECT_TRUE(handle.IsReady());
        Step(5);
        EXPECT_TRUE(IsShown(sign));

        Pull(Thumb, handle, pack.Bold);
        // The bold pull alone doesn't open the pack: the handle is still ready while the finger is
        // down, and the lift decides.
        EXPECT_TRUE(handle.IsReady());
        Thumb.Lift();
        Step(360);
        EXPECT_FALSE(handle.IsReady());
        EXPECT_FALSE(IsShown(sign));
        EXPECT_EQ(Finished, 1);
    }
}

TEST_F(LunchPacks, OneQuickSwipeAcrossTheFoilOpensTheMeal)
{
    const Handle& foil = *Open("_containerOrPizza", "Packs/Chicken").Object().Find<Handle>();
    // Open ends with the tap, before the handle takes a pull, so the swipe has to wait for it.
    Thumb.WaitUntil([&] { return foil.IsReady(); });
    const Bounds area = foil.Object().Get<Collider>()->WorldBounds();
    const Aim left = Vector3(area.Min.x, area.Center().y, area.Center().z);
    const Aim right = Vector3(area.Max.x, area.Center().y, area.Center().z);
    // The foil's width on the screen, turned from pixels into the measure that Shifted and Drag
    // take. The swipe covers 0.95 of it at four widths a second, which takes about 0.24 seconds.
    const float way = (right.OnScreen().x - left.OnScreen().x) / Aim::PixelScale();
    // In a quarter of a second.
    Thumb.Drag(left.Shifted({0.05f * way, 0}), right, way * 4);
    Step(120);
    EXPECT_EQ(Finished, 1);
}

TEST_F(LunchPacks, APullEndsAtOnePlaceWhereverItBegan)
{
    // Where the finger starts mustn't move the place at which the foil comes off. That place is
    // 5.6, or 140 after the factor 25.
    for (const float start : {-5.0f, 0.0f, 3.0f}) {
        const Peel& foil = *Open("_containerOrPizza", "Packs/Chicken").Object().Find<Peel>();
        Thumb.WaitUntil([&] { return foil.IsReady(); });
        const auto at = [](float x) { return Aim::Share(0.5f, 0.5f).Shifted({x * 25, 0}); };
        Thumb.Press(at(start));
        // Goes 93 percent of the way, so the finger stops short of the end from every start: at
        // about 4.86 from -5, 5.21 from 0 and 5.42 from 3. Even ten frames there don't open the
        // foil.
        Thumb.MoveTo(at(start + (5.6f - start) * 0.93f));
        Step(10);
        EXPECT_TRUE(foil.IsReady());
        // The rest of the way opens it within one frame and without a lift, unlike a shorter bold
        // pull.
        Thumb.MoveTo(at(5.6f));
        Step(1);
        EXPECT_FALSE(foil.IsReady());
    }
}

TEST_F(LunchPacks, AFingerThatCameDownDuringAPausePullsNothing)
{
    Peel& foil = *Open("_containerOrPizza", "Packs/Chicken").Object().Find<Peel>();
    // A small pull that is let go comes first, so the foil has already been handled once when the
    // pause begins.
    Pull(Thumb, foil, PeelPull * 0.1f);
    Thumb.Lift();
    Step(30);

    Mode().PauseGame();
    // The finger comes down and makes the full pull within the pause, and still lies there when
    // the game resumes. Neither holding on for 30 frames nor the lift may then open the foil.
    Pull(Thumb, foil, PeelPull);
    Mode().ResumeGame();
    Step(30);
    Thumb.Lift();
    EXPECT_EQ(foil.OpenTime(), 1);
    EXPECT_TRUE(foil.IsReady());
}

TEST_F(LunchPacks, AFingerThatCameDownBeforeAHandlesTurnPullsNothing)
{
    // Finger is the place of the press in shares of the screen, and Pull the full movement that
    // opens this kind of handle. The drinks are here too, as their caps and rings are handles as
    // well.
    const struct
    {
        const char *Field, *Template;
        Aim Finger;
        Vector2 Pull;
    } foods[] = {{"_containerOrPizza", "Packs/Chicken", Aim::Share(0.4f, 0.5f), PeelPull},
                 {"_containerOrPizza", "Packs/SalamiPizza", Aim::Share(0.4f, 0.5f), LidPull},
                 {"_packetOrGrapes", "Packs/Peanuts", Aim::Share(0.4f, 0.5f), PeelPull},
                 {"_sodaOrTea", "Drinks/Cola", Aim::Share(0.4f, 0.35f), RingPull},
                 {"_sodaOrTea", "Drinks/BlackTea", Aim::Share(0.4f, 0.5f), LidPull}};
    for (const auto& food : foods) {
        SCOPED_TRACE(food.Template);
        const Handle& handle = *Open(food.Field, food.Template).Object().Find<Handle>();
        // Moves on from wherever the finger is, so both tries make the same movement. The pull is
        // in units and has to be turned into pixels first.
        const auto pull = [&] {
            Thumb.MoveTo(Aim::Pixel(Thumb.Position() + food.Pull * Screen::PixelsInUnit()));
            Step(10);
            Thumb.Lift();
        };
        // This press comes before the handle is ready, so the handle must ignore the whole pull
        // that follows.
        Thumb.Press(food.Finger);
        Thumb.WaitUntil([&] { return handle.IsReady(); });
        pull();
        Step(60);
        EXPECT_TRUE(handle.IsReady());

        // The same place and movement with a fresh press do open it, which shows that only the
        // early press was at fault above.
        Thumb.Press(food.Finger);
        pull();
        Step(60);
        EXPECT_FALSE(handle.IsReady());
    }
}

TEST_F(LunchPacks, EveryHandleSwaysAndRestsDuringAPause)
{
    const struct
    {
        const char *Field, *Template, *MovingPart;
    } foods[] = {{"_containerOrPizza", "Packs/Chicken", "Foil11"},
                 {"_containerOrPizza", "Packs/SalamiPizza", "Cap"},
                 {"_packetOrGrapes", "Packs/Peanuts", "Strip7"},
                 {"_sodaOrTea", "Drinks/Cola", "Ring"},
                 {"_sodaOrTea", "Drinks/BlackTea", "Cap"}};
    for (const auto& food : foods) {
        SCOPED_TRACE(food.Template);
        const Handle& handle = *Open(food.Field, food.Template).Object().Find<Handle>();
        Thumb.WaitUntil([&] { return handle.IsReady(); });
        // No finger touches the handle from here on, so whatever moves the part is its own
        // swaying.
        Step(10);
        Mode().PauseGame();
        Step(1);
        const SceneObject& part = Named(food.MovingPart);
        // Read one frame into the pause and compared exactly, since even a slight drift would mean
        // that the swaying goes on.
        const Quaternion held = part.LocalRotation();
        Step(10);
        EXPECT_EQ(part.LocalRotation(), held);
        Mode().ResumeGame();
        Step(10);
        EXPECT_NE(part.LocalRotation(), held);
    }
}

TEST_F(LunchPacks, APizzaHopsBackOverTheTray)
{
    Food& pizza = Open("_containerOrPizza", "Packs/SalamiPizza");
    Bounds way;
    // Gathers the pizza's place after each frame of its way. The hook refers to a local variable,
    // so it is emptied again before that one is gone.
    AfterFrame = [&] { way.Add(pizza.Object().Position()); };
    Finish();
    AfterFrame = {};
    // The largest x is the one it ends at, so the pizza never swings out beyond its place on that
    // side.
    EXPECT_NEAR(way.Max.x, pizza.Object().Position().x, 0.001f);
    EXPECT_NEAR(way.Min.x, -0.066f, 0.01f) << "in a bow towards its lid";
}

TEST_F(LunchPacks, TheNutsEndInAHeapOnThePlate)
{
    for (const char* packet : {"Packs/Peanuts", "Packs/Almonds"}) {
        Open("_packetOrGrapes", packet);
        Finish();
        // Looked up after Finish and anew for each packet, as the heap has to be measured from the
        // plate of this round.
        const Vector3 plate = Named("Bowl").Position();
        const std::vector<Ref<Body>> nuts = Named("Plate").FindAll<Body>(Search::ActiveOnly);
        EXPECT_EQ(nuts.size(), 30u);
        for (const Ref<Body>& nut : nuts) {
            // Each nut must have stopped being moved by physics, lie within 0.04 of the middle
            // seen from above, and be between 0.006 and 0.034 above it, so none has rolled off or
            // sunk in.
            const Vector3 offset = nut->Object().Position() - plate;
            EXPECT_TRUE(nut->IsKinematic());
            EXPECT_LT(std::hypot(offset.x, offset.z), 0.04f) << packet;
            EXPECT_GT(offset.y, 0.006f) << packet;
            EXPECT_LT(offset.y, 0.034f) << packet;
        }
    }
}

} // namespace Tarmora::FoodDiscovery

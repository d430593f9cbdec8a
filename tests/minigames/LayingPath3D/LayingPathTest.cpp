/*
 * Plays the levels of LayingPath3D frame by frame with one finger and checks the rules of their
 * scenes and how tiles, buses, passengers and planes behave. The fixture's helpers look things up
 * in the running scene at each call, so a test begins a level first and then asks for its routes
 * and busloads. Tiles are laid by taps or by one sweep, frames run until a condition holds, and
 * haptic reports, animator states and scales tell what happened. Checks that must hold in between
 * are put in AfterFrame, which runs after each frame, and are taken out before the locals they
 * refer to are gone.
 */
#include "core/config/GameModeConfigs.h"
#include "core/kit/TutorialHand.h"
#include "engine/graphics/Camera.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "minigames/LayingPath3D/GameController.h"
#include "minigames/LayingPath3D/ReceptionDesk.h"
#include "tests/minigames/LayingPath3D/Player.h"
#include "tests/minigames/LevelWorld.h"

#include <glm/vector_relational.hpp>
#include <set>

namespace Tarmora::LayingPath3D
{

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

// Option 5 has no name of its own; only the loops up to LevelCount reach it.
constexpr int Plain = 0, Crossing = 1, Decoys = 2, Bridge = 3, BlueCrossing = 4, LevelCount = 6;
// A fall lasts 24 frames, and the splash comes at half of it, in the twelfth.
constexpr int FallFrames = 24;

// References got from these helpers point into the running level. They end with the next Begin,
// and also when a lost level starts again, so fetch them anew after either.
class LayingPathTest : public Test::LevelWorld
{
protected:
    void Begin(int option) { Start(GameModes::LayingPath3D, option); }

    static LevelInstance& Level() { return *Find<LevelInstance>(); }
    static const Tiles& Route(BusType type) { return Level().PathOf(type).Dominoes; }
    static const CommonDominoData& Gap() { return Find<LevelInstanceWithCommonDomino>()->CommonDominoData; }
    // The result of the search is dereferenced unchecked, so the level must have a bus of that
    // type. EveryLevelKeepsTheRules asserts that there is exactly one.
    static const BusData& DataOf(BusType type) { return *std::ranges::find(Level().BusData, type, &BusData::BusType); }
    static std::vector<Ref<Passenger>> Busload(BusType type) { return DataOf(type).Parent->FindAll<Passenger>(); }
    static bool HasSetOff(BusType type)
    {
        // The first passenger may already have been switched off at his goal, and then his
        // animator tells nothing. Not running therefore counts as having set off, too.
        return Busload(type).front()->Object().Find<Animator>()->State() == "Walk" ||
               !Busload(type).front()->IsRunning();
    }
    // A plain Find would also return passengers who are switched off, so the search is limited to
    // active ones.
    static bool IsEmptied(BusType type) { return !DataOf(type).Parent->Find<Passenger>(Search::ActiveOnly); }
    static float Plumpness(BusType type)
    {
        // The hull's width is 1 as long as nobody has boarded, and it grows with the passengers.
        const PlaneData& plane = *std::ranges::find(Level().PlaneData, type, &PlaneData::BusType);
        return plane.Parent->Find<Plane>()->Object().At("Model/Seaplane/Airframe/Hull")->LocalScale().x;
    }

    // Tap by tap, so that no other tile is brushed.
    void LayAllBut(const Tiles& tiles, const Ref<Domino>& spared = {})
    {
        // Tiles that have already fallen are passed over, so two routes with a tile in common can
        // be laid one after the other. Without a spared tile, the empty reference equals none of
        // them.
        for (const Ref<Domino>& tile : tiles)
            if (tile != spared && !tile->IsFell())
                Thumb.Tap(tile);
    }

    static bool IsOnATile(const Vector3& feet)
    {
        return std::ranges::any_of(FindAll<Domino>(), [&](const Ref<Domino>& tile) {
            // Upright, the deck is 1.1 wide, 1.25 high and 0.3 thick; the seams between tiles count as well.
            const Vector3 point = tile->Object().ToLocal(feet);
            // A fallen tile has its local z pointing up, so its walking surface is at half the
            // thickness, z = 0.15. The half sizes 0.55 and 0.625 are widened to 0.6 and 0.72 to
            // bridge the seams.
            return std::abs(point.x) < 0.6f && std::abs(point.y) < 0.72f && std::abs(point.z - 0.15f) < 0.07f;
        });
    }

    static bool HasHisHeadInAHangingTile(const Vector3& feet)
    {
        // The height of the head's centre above the feet and the head's radius, both in world
        // units.
        const float height = 3.3f, radius = 0.9f;
        return std::ranges::any_of(FindAll<Domino>(), [&](const Ref<Domino>& tile) {
            const SceneObject& planks = *tile->Object().At("Hover");
            // Taking absolute values folds the box into one corner, so that one comparison for
            // each axis covers both of its sides.
            const Vector3 head = glm::abs(planks.ToLocal(feet + Vector3(0, height, 0)));
            // Half the size of the tile plus the head's radius. The radius is divided by the scale
            // because the comparison is made in the tile's own space: at a scale of 0.5, 0.9
            // becomes 1.8. This takes the scale to be the same on all axes.
            const Vector3 reach = Vector3(0.55f, 0.625f, 0.15f) + radius / planks.WorldScale().x;
            return !tile->IsFell() && glm::all(glm::lessThan(head, reach));
        });
    }
    // The doors are in the middle of the buses' far sides.
    static bool IsInAWallOfABus(const Vector3& feet)
    {
        return std::ranges::any_of(Level().BusData, [&](const BusData& bus) {
            // Measured from the middle of the far side, 2.7 along z from the bus's parent. Less
            // than 0.9 to either side of it is the doorway, and from there to 6.8 it is wall.
            const Vector3 place = glm::abs(feet - bus.Parent->Position() - Vector3(0, 0, 2.7f));
            return place.z < 0.3f && place.x > 0.9f && place.x < 6.8f;
        });
    }

    // From one to another, of all who are out of the buses.
    static float ClosestOnTheWay()
    {
        std::vector<Vector3> places;
        // Whoever is at z = -16 or less still counts as inside a bus, where passengers may be
        // closer together. Those who have been switched off are left out as well.
        for (const Ref<Passenger>& passenger : FindAll<Passenger>())
            if (const Vector3 feet = passenger->Object().Position(); feet.z > -16 && passenger->IsRunning())
                places.push_back(feet);
        // With fewer than two passengers on the way this is returned as it is, which leaves the
        // caller's minimum alone.
        float closest = 100;
        for (std::size_t i = 0; i < places.size(); ++i)
            for (std::size_t j = 0; j < i; ++j)
                closest = std::min(closest, glm::distance(places[i], places[j]));
        return closest;
    }

    // Whether some place on the screen has a hanging tile of each route under it.
    static bool DoRoutesCoverEachOther()
    {
        const Tiles &yellow = Route(BusType::Yellow), &blue = Route(BusType::Blue);
        // Every fourth pixel in both directions of the 540 x 960 screen, which makes 135 x 240
        // rays. An overlap narrower than that can slip through.
        for (int x = 0; x < 540; x += 4)
            for (int y = 0; y < 960; y += 4) {
                // Holds true for yellow and false for blue, so two entries mean that both routes
                // are under this pixel. A tile of both routes, or of neither, gives the same
                // answer to both Contains and is skipped.
                std::set<bool> owners;
                for (const RayHit& hit :
                     Physics::RaycastAll(Camera::Main()->RayThrough(Vector2(x, y)), Physics::Unlimited,
                                         LayerMask::Of(GameController::DominoLayer)))
                    if (const auto tile = hit.Collider->Object().Get<Domino>();
                        Contains(yellow, tile) != Contains(blue, tile))
                        owners.insert(Contains(yellow, tile));
                if (owners.size() > 1)
                    return true;
            }
        return false;
    }
};

} // namespace

TEST_F(LayingPathTest, EveryLevelKeepsTheRules)
{
    for (int option = 0; option < LevelCount; ++option) {
        SCOPED_TRACE(option);
        Begin(option);
        const auto config = GameModeConfigs::GetModeConfig<GameModeConfig>(GameModes::LayingPath3D);
        ASSERT_EQ(config->OptionsCount(), LevelCount);
        for (const BusType type : {BusType::Yellow, BusType::Blue}) {
            // Asserted, not just expected, because DataOf dereferences what it finds and the lines
            // below rely on it.
            ASSERT_EQ(std::ranges::count(Level().BusData, type, &BusData::BusType), 1);
            EXPECT_EQ(std::ranges::count(Level().PlaneData, type, &PlaneData::BusType), 1);
            EXPECT_THAT(Route(type), testing::Not(IsEmpty()));
            EXPECT_THAT(Busload(type).size(), testing::AllOf(testing::Ge(8U), testing::Le(12U)));
            const auto& looks = DataOf(type).CharacterVariants;
            // The last entry of the list isn't drawn, so its look has to stand in the list a
            // second time: A, B, B passes, while A, B would lose B.
            EXPECT_GT(std::ranges::count(looks, looks.back()), 1) << "the last look is never drawn";
            for (const CharacterType look : looks)
                EXPECT_EQ(std::ranges::count(config->CharacterInfo, look, &GameModeConfig::CharacterData::Type), 1);
        }
        const bool hasGap = static_cast<bool>(Find<LevelInstanceWithCommonDomino>());
        if (hasGap) {
            // The crossing tile belongs to exactly one of the routes. The other busload has to
            // pass over it without having it in its own list.
            EXPECT_NE(Contains(Route(BusType::Yellow), Gap().Domino), Contains(Route(BusType::Blue), Gap().Domino));
        }
        const auto& yellow = Route(BusType::Yellow);
        // The routes meet either at a crossing tile or at a tile that is in both lists. In both
        // cases the second bus has to wait for the first.
        if (hasGap || std::ranges::find_first_of(yellow, Route(BusType::Blue)) != yellow.end()) {
            EXPECT_TRUE(Level().IsNeedDelay) << "the busloads would meet";
        }
        // Covers decoys and crossing tiles, too. The rays of DoRoutesCoverEachOther see this layer
        // only, so a tile on another one would escape the check below.
        for (const Ref<Domino>& tile : FindAll<Domino>())
            EXPECT_EQ(tile->Object().Layer(), GameController::DominoLayer) << tile->Object().Path();
        EXPECT_FALSE(DoRoutesCoverEachOther());
    }
}

TEST_F(LayingPathTest, ATileTipsOverSplashesOnceAndBobs)
{
    Begin(Plain);
    const Ref<Domino> tile = Route(BusType::Yellow)[2];
    const SceneObject& slab = tile->Object();
    // A copy from before the fall. The tile turns about this axis, so its right side has to keep
    // this direction in each frame.
    const Vector3 across = slab.Right();
    EXPECT_EQ(slab.Find<Renderer>()->ColorOf(Property::Color), Level().ColorOddDomino);
    EXPECT_NEAR(slab.Up().y, 1, 1e-4);
    const Ref<Renderer> balloons = slab.Parent()->At("Balloons")->Find<Renderer>();
    EXPECT_TRUE(balloons->IsRunning());
    AfterFrame = [&] { EXPECT_GT(glm::dot(slab.Right(), across), 0.999f) << "it twists as it falls"; };

    tile->Fall().Forget();
    // Eleven frames, one short of the splash. Heard takes the reports out, so each later call
    // tells only what is new.
    Step(FallFrames / 2 - 1);
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    Step(1);
    EXPECT_THAT(Heard("haptic"), ElementsAre("HeavyImpact"));
    // At the splash the tile has turned by 105 degrees: its upper edge points 15 degrees below the
    // horizontal, and sin(-15°) is about -0.26. It comes back to level in the second half.
    EXPECT_NEAR(slab.Up().y, std::sin(glm::radians(-15.0f)), 1e-3);
    EXPECT_TRUE(slab.Parent()->Find<ParticleSystem>()->IsPlaying());

    // Sixty frames would be more than enough to finish the fall. After the pause exactly the other
    // twelve are still needed.
    Mode().PauseGame();
    Step(60);
    EXPECT_FALSE(tile->HasLanded());
    Mode().ResumeGame();
    Step(FallFrames / 2);
    EXPECT_TRUE(tile->HasLanded());
    EXPECT_NEAR(slab.Forward().y, 1, 1e-4);
    EXPECT_NEAR(slab.At("Hover")->LocalScale().x, 1, 1e-3) << "it doesn't fill its place";
    EXPECT_FALSE(balloons->IsRunning());

    // Laying a fallen tile again is over at once and brings no second splash.
    EXPECT_TRUE(tile->Fall().IsFinished());
    Step(FallFrames);
    EXPECT_THAT(Heard("haptic"), IsEmpty());
    EXPECT_NEAR(slab.LocalPosition().x, 0.05f, 0.003f);
    // The check refers to locals of this test, so it must go before they do.
    AfterFrame = {};
}

TEST_F(LayingPathTest, OneSweepLaysARouteAndItsBusloadFillsItsPlane)
{
    Begin(Plain);
    const SceneObject& coach = *DataOf(BusType::Yellow).Parent->Find<Bus>()->Object().At("Model/Bus/Coach");
    // Copied before anybody leaves, since the coach itself is a live reference and gets slimmer as
    // it empties.
    const float bulge = coach.LocalScale().z;
    const auto hand = Find<WeightSuitcases::TutorialHand>();
    EXPECT_TRUE(hand->IsPlaying());
    Sweep(Thumb, Route(BusType::Yellow));
    Thumb.WaitUntil([] { return IsEmptied(BusType::Yellow); });
    Step(2);

    EXPECT_FALSE(hand->IsPlaying());
    const auto haptics = Heard("haptic");
    // One heavy impact for each tile that splashes and one light impact for each passenger. A tile
    // laid twice or a passenger counted twice would show here.
    EXPECT_EQ(std::ranges::count(haptics, "HeavyImpact"), std::ssize(Route(BusType::Yellow)));
    EXPECT_EQ(std::ranges::count(haptics, "LightImpact"), std::ssize(Busload(BusType::Yellow)));
    EXPECT_LT(coach.LocalScale().z, 0.9f * bulge);
    EXPECT_GT(Plumpness(BusType::Yellow), 1.2f * Plumpness(BusType::Blue));
    EXPECT_FALSE(HasSetOff(BusType::Blue) || Mode().IsCompleted());
}

TEST_F(LayingPathTest, TheHandRestsInAPauseAndGoesWithASkip)
{
    Begin(Plain);
    const auto hand = Find<WeightSuitcases::TutorialHand>();
    Step(60);
    Mode().PauseGame();
    // The place is noted one frame into the pause, so a last movement in that frame doesn't count.
    Step(1);
    const Vector3 place = hand->Object().Position();
    Step(30);
    EXPECT_EQ(hand->Object().Position(), place);

    Mode().Skip().Forget();
    Step(20);
    EXPECT_FALSE(hand->IsRunning());
}

TEST_F(LayingPathTest, PassengersLeaveByTheDoorAndStayOnTheTilesHoweverFastTheyWereLaid)
{
    for (int option = 0; option < LevelCount; ++option) {
        SCOPED_TRACE(option);
        Begin(option);
        const float shore = -12.5f, jetty = 15;
        int steps = 0, missteps = 0;
        float closest = 100;
        // Between shore and jetty each passenger adds either a step or a misstep in each frame: he
        // needs a tile under his feet and no hanging tile at his head. Elsewhere only the wall of
        // a bus can be a misstep.
        AfterFrame = [&] {
            closest = std::min(closest, ClosestOnTheWay());
            for (const Ref<Passenger>& passenger : FindAll<Passenger>())
                if (const Vector3 feet = passenger->Object().Position(); feet.z > shore && feet.z < jetty)
                    ++(IsOnATile(feet) && !HasHisHeadInAHangingTile(feet) ? steps : missteps);
                else
                    missteps += IsInAWallOfABus(feet);
        };
        // The route with the crossing tile has to be laid first, or the other busload would fall
        // into the gap. In this level that is the blue one.
        const bool isBlueFirst = option == BlueCrossing;
        for (const BusType type :
             {isBlueFirst ? BusType::Blue : BusType::Yellow, isBlueFirst ? BusType::Yellow : BusType::Blue})
        {
            LayAllBut(Route(type));
            Thumb.WaitUntil([&] { return HasSetOff(type); });
            // A pause in the middle of the walk must not bring anybody off his way or closer to
            // the one in front.
            Mode().PauseGame();
            Step(20);
            Mode().ResumeGame();
            Thumb.WaitUntil([&] { return IsEmptied(type); });
        }
        // Begin runs frames of its own, and the counters belong to this turn of the loop.
        AfterFrame = {};
        // Without a single step on the tiles, the absence of missteps would prove nothing.
        EXPECT_GT(steps, 0);
        EXPECT_EQ(missteps, 0);
        EXPECT_GT(closest, 2.2f) << "one walks inside another: their heads are that large";
        EXPECT_TRUE(Mode().IsCompleted());
    }
}

TEST_F(LayingPathTest, AFlickThatIsOverInAFrameLaysAllOnItsWay)
{
    Begin(Plain);
    const Tiles& route = Route(BusType::Yellow);
    // The feed counts y from the opposite edge of the screen, so the pixel is turned over: 200 on
    // a height of 960 becomes 760.
    const auto place = [](const Ref<Domino>& tile) {
        const Vector2 pixel = Tarmora::Test::Aim(tile).OnScreen();
        return Vector2(pixel.x, static_cast<float>(Screen::Height()) - pixel.y);
    };
    InputFeed::TouchBegan(0, place(route.front()));
    Step(1);
    // Only the two ends of the stroke are fed, with no movement between them, so the tiles in the
    // middle have to be found from the line that joins the ends.
    InputFeed::TouchEnded(0, place(route.back()));
    Step(1);
    // IsFell is true as soon as a tile is laid. HasLanded would need the whole fall.
    EXPECT_TRUE(std::ranges::all_of(route, [](const Ref<Domino>& tile) { return tile->IsFell(); }));
}

TEST_F(LayingPathTest, ARouteThatIsFinishedInAPauseStartsItsBusAfterwards)
{
    Begin(Plain);
    LayAllBut(Route(BusType::Yellow));
    Mode().PauseGame();
    // The tiles alone are let go on, so the route is completed while the rest of the game still
    // rests.
    for (const Ref<Domino>& tile : Route(BusType::Yellow))
        tile->ResumeGamePlay();
    Step(2 * FallFrames);
    ASSERT_TRUE(Route(BusType::Yellow).back()->HasLanded());
    EXPECT_FALSE(HasSetOff(BusType::Yellow));

    Mode().ResumeGame();
    Step(20);
    EXPECT_TRUE(HasSetOff(BusType::Yellow));

    const SceneObject& first = Busload(BusType::Yellow).front()->Object();
    const Vector3 place = first.Position();
    Mode().PauseGame();
    Step(30);
    EXPECT_EQ(first.Position(), place);
    EXPECT_NE(first.Find<Animator>()->State(), "Walk");
}

TEST_F(LayingPathTest, ABusloadFallsIntoAnOpenCrossingAndTheLevelBeginsAgain)
{
    // Each pair names a level and the busload whose route leads over the crossing tile without
    // containing it.
    for (const auto& [option, type] : {std::pair(Crossing, BusType::Blue), std::pair(BlueCrossing, BusType::Yellow)}) {
        Begin(option);
        LayAllBut(Route(type));
        // By now the whole route is laid, and the crossing tile can't be added any more.
        Thumb.Tap(Gap().Domino);
        EXPECT_FALSE(Gap().Domino->IsFell()) << "it is too late for that";

        AfterFrame = [&] {
            for (const Ref<Passenger>& passenger : Busload(type))
                EXPECT_FALSE(HasHisHeadInAHangingTile(passenger->Object().Position()));
        };
        Thumb.WaitUntil([&] { return IsEmptied(type); });
        AfterFrame = {};
        // Passengers who are switched off are still found and keep their last place, which has to
        // be near the splash.
        for (const Ref<Passenger>& passenger : Busload(type))
            EXPECT_LT(glm::distance(passenger->Object().Position(), Gap().SplashFx->Object().Position()), 1.5f);
        Step(2);
        EXPECT_EQ(std::ranges::count(FindAll<Animator>(), "Swim", [](const auto& figure) { return figure->State(); }),
                  DataOf(type).CountPassengers);
        // Exactly 1, since not one of them reached the plane.
        EXPECT_EQ(Plumpness(type), 1);

        // The reference turns empty when its object is gone. This shows that the level was really
        // built anew and not just set back.
        const Ref<LevelInstance> lost = Level();
        WaitForPlay();
        EXPECT_FALSE(lost);
    }
}

TEST_F(LayingPathTest, ACrossingTileThatWasCaughtOnTheWayCarriesTheOtherBusload)
{
    Begin(Crossing);
    // Laid before the blue route is complete. Afterwards the tap would come too late.
    Thumb.Tap(Gap().Domino);
    LayAllBut(Route(BusType::Blue));
    Thumb.WaitUntil([] { return IsEmptied(BusType::Blue); });
    EXPECT_GT(Plumpness(BusType::Blue), 1.2f);
    Win();
}

TEST_F(LayingPathTest, WhatHangsIsSmallWhileAnotherBusloadHoldsBackTheFinger)
{
    Begin(Crossing);
    const Ref<Domino> other = Route(BusType::Blue).front();
    const SceneObject &planks = *other->Object().At("Hover"), &balloons = *other->Object().Parent()->At("Balloons");
    // The full size, copied while nothing holds back the finger.
    const float size = planks.LocalScale().x;
    LayAllBut(Route(BusType::Yellow));
    Thumb.WaitUntil([] { return HasSetOff(BusType::Yellow); });
    Thumb.Tap(other);
    EXPECT_FALSE(other->IsFell());
    EXPECT_LT(planks.LocalScale().x, size * 0.6f);
    EXPECT_LT(balloons.LocalScale().x, size * 0.6f);

    // A finger that waits there lays it as soon as the others are gone.
    Thumb.Press(other);
    // The finger stays down. No new touch is needed once the yellow busload has gone.
    Thumb.WaitUntil([&] { return other->IsFell(); });
    EXPECT_TRUE(IsEmptied(BusType::Yellow));
    EXPECT_LT(balloons.LocalScale().x, size * 0.6f) << "they leap to their full size";
    Step(20);
    // Asked of the last tile of the route, because the first one has been laid by now.
    EXPECT_FLOAT_EQ(Route(BusType::Blue).back()->Object().At("Hover")->LocalScale().x, size);
}

TEST_F(LayingPathTest, TheLastTileOfABridgeStartsBothBusesAtOnceOrInTurn)
{
    for (const bool isNeedDelay : {false, true}) {
        Begin(Bridge);
        // Set before a tile is laid, so that both ways of starting are tried on the same scene.
        Level().IsNeedDelay = isNeedDelay;
        // The tile that both routes share. Left out of both, it completes them at the same moment.
        const Ref<Domino> last = *std::ranges::find_first_of(Route(BusType::Yellow), Route(BusType::Blue));
        LayAllBut(Route(BusType::Yellow), last);
        LayAllBut(Route(BusType::Blue), last);
        Step(2 * FallFrames);
        EXPECT_FALSE(HasSetOff(BusType::Yellow) || HasSetOff(BusType::Blue));

        Thumb.Tap(last);
        Step(2 * FallFrames);
        EXPECT_TRUE(HasSetOff(BusType::Yellow));
        EXPECT_EQ(HasSetOff(BusType::Blue), !isNeedDelay);
        Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    }
}

TEST_F(LayingPathTest, DecoysFallAndCountForNothing)
{
    Begin(Decoys);
    const auto decoys = Find<LevelInstanceWithUselessDomino>()->UselessDominoDatas;
    LayAllBut(Route(BusType::Yellow), Route(BusType::Yellow).back());
    // With the decoy, as many tiles have fallen as the route is long, yet its last one still
    // hangs. A bus that merely counted fallen tiles would start here.
    Thumb.Tap(decoys.front().Domino);
    Step(2 * FallFrames);
    EXPECT_TRUE(decoys.front().Domino->HasLanded());
    EXPECT_FALSE(HasSetOff(BusType::Yellow));

    Win();
    // The level is won with this decoy still hanging, so a win doesn't depend on the decoys.
    EXPECT_FALSE(decoys.back().Domino->IsFell());
}

TEST_F(LayingPathTest, ADeskTakesItsPlaceAndMaterial)
{
    Begin(Plain);
    // The parent of the blue bus serves only as a place that the desk can be compared with.
    const ReceptionDeskData data{DataOf(BusType::Blue).Parent, Material::Load("Materials/Glass")};
    SceneObject& desk = Copy(*Assets::Get<SceneObject>("MiniGames/LayingPath3D/ReceptionDesk"));
    desk.Get<ReceptionDesk>()->Init(data);
    EXPECT_EQ(desk.Position(), data.Parent->Position());
    EXPECT_EQ(desk.Find<Renderer>()->SharedMaterial(), data.Material);
}

} // namespace Tarmora::LayingPath3D

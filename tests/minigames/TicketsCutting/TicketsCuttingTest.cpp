/*
 * Checks the ticket-cutting mode by dropping the blade at chosen places of the stack and looking
 * at the strips in the basket, the progress bar and the face. The fixture starts the option with
 * the most cuts before each of its tests. TapAt waits until the blade is over a place and taps,
 * and CutAt adds the frames that the strips need to land, so that Pile and GoodCuts can be read
 * right after it.
 */
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Sprite.h"
#include "engine/physics/Body.h"
#include "minigames/TicketsCutting/BasketTrigger.h"
#include "minigames/TicketsCutting/GameController.h"
#include "tests/minigames/LevelWorld.h"
#include "tests/minigames/TicketsCutting/Player.h"

namespace Tarmora::TicketsCutting
{

namespace
{

using namespace Engine;

class TicketsCuttingTest : public Test::LevelWorld
{
protected:
    static constexpr int DropFrames = 50;

    // The option with the most cuts.
    void SetUp() override { Start(GameModes::TicketsCutting, 5); }

    void Tap() { Thumb.Tap(Tarmora::Test::Aim::Share(0.5f, 0.7f)); }
    void TapAt(float z)
    {
        Thumb.WaitUntil([&] { return Player::IsBladeAt(z); });
        Tap();
    }
    // Returns when the strips have landed.
    void CutAt(float z)
    {
        TapAt(z);
        Step(DropFrames + 25);
    }

    static float BladeY() { return Find<Blade>()->Object().LocalPosition().y; }
    // The bar is full after 12 good cuts, so one cut moves it by a twelfth; rounding removes the
    // float error.
    static long GoodCuts() { return std::lround(Find<SmilesProgressBar>()->Value() * 12); }
    static Ambrell::UI::Image& Face() { return *Find<EmojiController>()->Object().Get<Ambrell::UI::Image>(); }
    // The oldest first.
    static std::vector<Ref<MeshRenderer>> Pile()
    {
        return Find<BasketTrigger>()->Object().Parent()->FindAll<MeshRenderer>();
    }
};

TEST(TicketsAccuracyTest, ACutCountsWhenItIsNearerToALineThanTheTolerance)
{
    for (const float line : {-0.186f, -0.06f, 0.065f, 0.19f})
        for (const float side : {-1.0f, 1.0f}) {
            EXPECT_TRUE(Tickets::CheckAccuracy(line + side * 0.0129f));
            EXPECT_FALSE(Tickets::CheckAccuracy(line + side * 0.013f));
        }
}

TEST_F(TicketsCuttingTest, AGoodCutLeavesWholeTicketsAndABadOneHalvesAndASadFace)
{
    EXPECT_EQ(Face().Material()->ColorOf("_Color").A, 0);
    // The face is transparent at first, but the shared default material must keep its alpha, or
    // other images that use it would vanish too.
    EXPECT_EQ(Material::Load("Materials/ImageDefault")->ColorOf("_Color").A, 1);

    CutAt(Tickets::Points[0]);
    EXPECT_EQ(GoodCuts(), 1);
    EXPECT_EQ(Face().Sprite(), Sprite::Load("sprites/TicketsCutting/Glad"));
    EXPECT_THAT(Heard("haptic"), testing::Contains("MediumImpact").Times(testing::Ge(15)));
    // A stack has 20 sheets, and a cut takes one strip off each: 20 land in the basket while 20
    // remain on the belt.
    ASSERT_EQ(Pile().size(), 20u);
    EXPECT_EQ(Find<Blade>()->CurrentPack->Object().ChildCount(), 20u);
    for (const Ref<MeshRenderer>& strip : Pile()) {
        EXPECT_NEAR(strip->WorldBounds().Size().z, 0.114f, 0.005f);
        EXPECT_EQ(strip->TextureOf("_MainTex"), Texture::Load("sprites/TicketsCutting/Moon"));
    }

    CutAt(0);
    EXPECT_EQ(GoodCuts(), 1);
    EXPECT_EQ(Face().Sprite(), Sprite::Load("sprites/TicketsCutting/Sad"));
    // The first cut was 0.186 from the middle, so a cut at 0 leaves strips of that width. The
    // newest strip is the last of the pile.
    EXPECT_NEAR(Pile().back()->WorldBounds().Size().z, 0.186f, 0.005f);
}

TEST_F(TicketsCuttingTest, TapsWaitForTheBladeAndForSomeWayOfTheBeltAndAPauseHoldsTheBlade)
{
    TapAt(Tickets::Points[0]);
    Step(10);
    // This tap comes while the blade is still falling and must not be stored for later.
    Tap();
    Mode().PauseGame();
    const float pausedAt = BladeY();
    Step(60);
    EXPECT_EQ(BladeY(), pausedAt);
    Mode().ResumeGame();

    Thumb.WaitUntil([] { return BladeY() == GameController::StartY; });
    Step(30);
    // Thirty frames after the blade's return a tap is still ignored, because the belt hasn't moved
    // far enough; the one eight frames later starts a drop at once.
    Tap();
    EXPECT_EQ(BladeY(), GameController::StartY);
    Step(8);
    Tap();
    EXPECT_LT(BladeY(), GameController::StartY);
}

TEST_F(TicketsCuttingTest, AfterADropThatMissedSheetsEveryCutIsStillCountedOnce)
{
    // The blade passes the upper sheets unheard.
    TapAt(Tickets::Points[3]);
    // Holds the game for three frames in mid-drop, which makes the blade skip sheets. Such a drop
    // earns nothing, and it must not spoil the count of the following ones.
    BaseGameMode::Pause = true;
    Step(3);
    BaseGameMode::Pause = false;
    Step(DropFrames + 25);
    EXPECT_EQ(GoodCuts(), 0);

    for (int i = 0; i < 3; ++i) {
        CutAt(Tickets::Points[static_cast<std::size_t>(i)]);
        EXPECT_EQ(GoodCuts(), i + 1);
    }
}

TEST_F(TicketsCuttingTest, AfterTwentyDropsTheBasketStillTakesEveryStripAndThePileStaysLow)
{
    for (int drop = 1; drop <= 21; ++drop) {
        CutAt(drop % 2 ? -0.12f : 0.12f);
        // The basket keeps the strips of the last two drops: 20 after the first, then 40 however
        // many follow.
        ASSERT_EQ(Pile().size(), drop == 1 ? 20u : 40u);
        // A body that still moves freely may only be a stack of tickets; a landed strip has to be
        // kinematic.
        for (const Ref<Body>& body : FindAll<Body>())
            ASSERT_TRUE(body->IsKinematic() || body->Object().Get<Tickets>()) << "a strip is loose after drop " << drop;
        ASSERT_LT(Pile().back()->WorldBounds().Max.y, -0.06f);
    }
    const auto meshes = FindAll<MeshRenderer>();
    const auto foot = std::ranges::find_if(meshes, [](const auto& mesh) { return mesh->Object().Name() == "Foot"; });
    ASSERT_NE(foot, meshes.end());
    const auto bottomOf = [](const Ref<MeshRenderer>& strip) { return strip->WorldBounds().Min.y; };
    EXPECT_NEAR((*foot)->WorldBounds().Max.y, bottomOf(std::ranges::min(Pile(), {}, bottomOf)), 0.003f);
    EXPECT_LT((*foot)->WorldBounds().Min.y, -0.215f) << "the pile hangs in the air";
}

TEST_F(TicketsCuttingTest, LeftAloneForTenMinutesTheBeltKeepsItsTimetable)
{
    // At 60 frames a second this is ten minutes without a tap.
    Step(10 * 60 * 60);
    const Ref<Tickets> spent = Find<Blade>()->CurrentPack;
    Thumb.WaitUntil([&] { return Find<Blade>()->CurrentPack != spent; });
    EXPECT_NEAR(Find<Blade>()->CurrentPack->Object().Position().z, 0.315f, 0.005f);
    // Spent packs have to be reused or removed, or their number would have grown in that time.
    EXPECT_EQ(FindAll<Tickets>().size(), 4u);

    Step(60);
    EXPECT_GT(spent->Object().Position().x, 0.6f);
    EXPECT_GT(spent->Object().Position().y, -0.26f);
    EXPECT_THAT(Pile(), testing::IsEmpty());
    CutAt(Tickets::Points[1]);
    EXPECT_EQ(GoodCuts(), 1);
}

TEST_F(TicketsCuttingTest, TheSurfaceTellsOfTheWholePressUnlessItIsSwitchedOff)
{
    InputHandler& surface = *Find<InputHandler>();
    std::string heard;
    surface.Down.Add(surface, [&] { heard += "down "; });
    surface.Up.Add(surface, [&] { heard += "up "; });
    surface.Click.Add(surface, [&] { heard += "click "; });

    Thumb.Press(Tarmora::Test::Aim::Share(0.02f, 0.8f));
    EXPECT_TRUE(surface.IsPressing());
    Thumb.Lift();
    EXPECT_FALSE(surface.IsPressing());
    surface.SetEnabled(false);
    // The surface is switched off by now, so this tap must add nothing to what was heard.
    Tap();
    EXPECT_EQ(heard, "down up click ");
}

} // namespace

} // namespace Tarmora::TicketsCutting

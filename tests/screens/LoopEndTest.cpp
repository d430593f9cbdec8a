/*
 * Plays loops that one completed door finishes, and checks what comes between that door and the
 * menu: the roulette, a gift, the offer of a VIP loop, an interstitial and the choice of the next
 * character. Each test changes Loops and Tuning before Start, as the game runs on them from there.
 * After that it presses buttons by name and waits for popups, then compares the stars, the
 * character and the reported events.
 */
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "screens/menu/CharacterPreview.h"
#include "screens/offers/RoulettePopup.h"
#include "screens/offers/VipLoopPopup.h"
#include "screens/popups/GiftVictoryPopup.h"
#include "tests/screens/RoadWorld.h"

#include <cmath>
#include <set>

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

struct LoopEndTest : RoadWorld
{
    LoopEndTest()
    {
        Loops = {Loop(CharacterType::Lady, "."), Loop(CharacterType::Dastrel, "."), Loop(CharacterType::Rock, ".")};
    }

    // Brings the angle into -180 to 180, so that 310 reads as -50. Without this, one half of the
    // swing would look like large angles and count as 100 stars.
    static float Needle() { return std::remainder(Seen("Needle").LocalEulerAngles().z, 360.f); }
    // As the dial shows it.
    static int StarsUnderNeedle() { return std::abs(Needle()) < 14.5f ? 200 : std::abs(Needle()) < 35 ? 150 : 100; }

    void PlayToRoulette()
    {
        Play();
        Door()->Complete();
        WaitFor<RoulettePopup>();
    }
};

// One way to answer the offer. BreakGetVipButton goes into Tuning before the start; Next and
// Interstitials are what has to be found once the menu is back.
struct VipAnswer
{
    const char* Name;
    const char* Button;
    bool BreakGetVipButton;
    CharacterType Next;
    std::size_t Interstitials;
};

struct VipOfferTest : LoopEndTest, testing::WithParamInterface<VipAnswer>
{};

} // namespace

TEST_F(LoopEndTest, TheButtonTheNeedleAndTheStarsPaidAgreeAlsoAfterAFailedVideo)
{
    // The listener below writes here through a reference. Owner is declared later and so is
    // destroyed first.
    std::optional<Vector3> origin;
    const Lifetime owner;
    Start();
    PlayerData::StarsChanged.Add(owner, [&](int, int, std::optional<Vector3> from) { origin = from; });
    PlayToRoulette();
    EXPECT_EQ(TextOf("RoulettePopup/Heading"), "<s=1.4><c=yellow>Day 1</c></s><br>complete!");
    Drive("ads Failed 5");
    Press("Multiply");
    Step(30);

    std::set<float> angles;
    // Label and needle are compared after each single frame, so a label that lags behind by one
    // frame fails. The set sorts the angles, which makes its ends the limits of the swing.
    for (int frame = 0; frame < 150; ++frame) {
        Step(1);
        angles.insert(Needle());
        ASSERT_EQ(TextOf("RoulettePopup/Multiply/Label"), std::to_string(StarsUnderNeedle())) << Needle();
    }
    EXPECT_NEAR(*angles.begin(), -50, 2);
    EXPECT_NEAR(*angles.rbegin(), 50, 2);
    EXPECT_EQ(PlayerData::Stars(), 0);

    Drive("ads Complete 5");
    Press("Multiply");
    // Read at once after the press, and compared later with both the resting needle and the stars
    // paid.
    const int promised = StarsUnderNeedle();
    Step(20);
    // A tap on the other button after the video must not pay as well: the sum stays at what was
    // promised, without the 50 of the plain button.
    Drive("tap PlainStars");
    WaitUntil([] { return PlayerData::Stars() > 0; });
    Step(60);
    EXPECT_EQ(StarsUnderNeedle(), promised) << "it stays while the stars fly";
    // The stars start from the plain button's place, although the other one was pressed.
    EXPECT_EQ(origin, Seen("PlainStars").Position());
    WaitForMenu();
    EXPECT_EQ(PlayerData::Stars(), promised);
    EXPECT_EQ(LevelController::LevelLoop(), 1);
    EXPECT_THAT(Heard("interstitial"), IsEmpty());

    PlayToRoulette();
    Press("PlainStars");
    WaitForMenu();
    EXPECT_EQ(PlayerData::Stars(), promised + 50);
    EXPECT_THAT(Heard("interstitial"), ElementsAre("ad_interstitial_next_cycle"));
}

TEST_F(LoopEndTest, TheNeedleSwingsUnderTheFingerAndTheClickCounts)
{
    Start();
    PlayToRoulette();
    Drive("ads Complete 5");
    // The finger goes down at 200 and is lifted at 100. Being paid 100 shows that the needle goes
    // on under the finger and that lifting it decides.
    WaitUntil([] { return StarsUnderNeedle() == 200; });
    Drive("touch down 270 715");
    WaitUntil([] { return StarsUnderNeedle() == 100; });
    Drive("touch up");
    WaitForMenu();
    EXPECT_EQ(PlayerData::Stars(), 100);
}

TEST_F(LoopEndTest, NoButtonStandsThereOnceItsVideoWasWatched)
{
    const auto width = [](const char* button) { return Seen(button).LocalScale().x; };
    Loops[1].Vip = true;
    Start();
    PlayToRoulette();
    Drive("ads Complete 5");
    Press("Multiply");
    Step(25);
    EXPECT_EQ(width("PlainStars"), 0);
    WaitUntil([] { return PlayerData::Stars() > 0; });
    Step(15);
    EXPECT_EQ(width("Multiply"), 0);
    WaitFor<VipLoopPopup>();
    Press("Invite");
    Step(25);
    EXPECT_EQ(width("Invite"), 0);
}

// The third case presses the same button as the second, but with BreakGetVipButton set it ends
// like the first: Dastrel is next and no interstitial comes.
INSTANTIATE_TEST_SUITE_P(, VipOfferTest,
                         testing::Values(VipAnswer{"Taken", "Invite", false, CharacterType::Dastrel, 0},
                                         VipAnswer{"Declined", "NoThanks", false, CharacterType::Rock, 1},
                                         VipAnswer{"DeclinedInVain", "NoThanks", true, CharacterType::Dastrel, 0}),
                         [](const auto& info) { return info.param.Name; });

TEST_P(VipOfferTest, TheAnswerChoosesTheNextLoop)
{
    // This has to precede the insertion below, while Dastrel's loop is still at index 1.
    // Afterwards that index belongs to the Spy.
    Loops[1].Vip = true;
    // One that can't be played doesn't hide the offer.
    Loops.insert(Loops.begin() + 1, Loop(CharacterType::Spy, "."));
    Tuning.BreakGetVipButton = GetParam().BreakGetVipButton;
    Start();
    PlayToRoulette();
    Press("PlainStars");
    WaitFor<VipLoopPopup>();
    EXPECT_EQ(TextOf("VipLoopPopup/Name"), "DASTREL");
    // Held beyond the answer, as the reference has to turn false once the preview is gone.
    const Ref<CharacterPreview> guest = Seen("Guest").Find<CharacterPreview>();
    EXPECT_EQ(guest->Type(), CharacterType::Dastrel);
    EXPECT_EQ(guest->Object().Child(0).Layer(), Seen("Guest").Layer());

    Press(GetParam().Button);
    WaitForMenu();
    EXPECT_FALSE(guest);
    EXPECT_EQ(PlayerData::CharacterType(), GetParam().Next);
    EXPECT_EQ(Heard("interstitial").size(), GetParam().Interstitials);
}

TEST_F(LoopEndTest, AKeepsakeAtTheEndTakesThePlaceOfTheRoulette)
{
    Loops[0] = Loop(CharacterType::Lady, "r", {RewardType::WomensHat});
    Loops[1] = Loop(CharacterType::Dastrel, "r", {RewardType::WomensHat});
    Start();
    Play();
    Door()->Complete();
    Press("NoThanks");
    WaitForMenu();
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Dastrel);
    EXPECT_THAT(Heard("interstitial"), ElementsAre("ad_interstitial_next_cycle"));

    // Taken, it leads to the menu, and only the next level is that of another loop.
    Play();
    Door()->Complete();
    Press("OpenForVideo");
    WaitForMenu();
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Dastrel);
    EXPECT_EQ(PlayerData::Rewards().size(), 1u);
    // The loop has only a level with index 0, so asking for the next one logs that index 1 is not
    // found. This is the moment when Rock's loop begins, not the opening of the gift.
    Play();
    EXPECT_THAT(Errors(), ElementsAre("[SceneInfo] Scene with index 1 not found!"));
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Rock);
    EXPECT_THAT(Heard("interstitial"), IsEmpty());
}

TEST_F(LoopEndTest, TheOldLevelStaysHiddenFromThePraiseUntilItIsCovered)
{
    Loops[1].Vip = true;
    Start();
    Play();
    Door()->Complete();
    WaitFor<GiftVictoryPopup>();
    // Runs after the frames until it is emptied again, so the sky has to be there once in all of
    // them, through the praise, the offer and the start of the transition.
    AfterFrame = [] { ASSERT_EQ(Count("GamePlayPage/Sky"), 1u); };
    Press("PlainStars");
    WaitFor<VipLoopPopup>();
    Press("Invite");
    WaitUntil([] { return Count("Tarmora.TransitionAnimation") == 1; });
    Step(45);
    // The check has to end before the menu is awaited, since the sky is expected to be gone by the
    // next level.
    AfterFrame = {};
    WaitForMenu();
    Play();
    EXPECT_EQ(Count("GamePlayPage/Sky"), 0u);
}

TEST_F(LoopEndTest, AGameThatIsClosedInTheVipOfferGoesOnBehindThatLoop)
{
    Loops[1].Vip = true;
    Start();
    PlayToRoulette();
    Press("PlainStars");
    WaitFor<VipLoopPopup>();

    // Starts again without an answer to the offer. The stars and the finished level are kept, and
    // the loop after the VIP one comes up, as if the offer had been declined.
    Start();
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Rock);
    EXPECT_EQ(LevelController::GlobalLevel(), 2);
    EXPECT_EQ(PlayerData::Stars(), 50);
    Play();
    Door()->Complete();
    WaitFor<RoulettePopup>();
    Press("PlainStars");
    WaitForMenu();
    EXPECT_EQ(PlayerData::CharacterType(), CharacterType::Dastrel) << "its turn comes after the others";
}

} // namespace Tarmora::Test

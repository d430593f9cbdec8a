/*
 * Checks the blocker, the button, the short notices and the effects inside a level that is started
 * without the menu. The fixture's constructor waits until the level has begun, so a test can act
 * at once.
 */
#include "base/FxManager/FxManager.h"
#include "engine/objects/Scene.h"
#include "screens/Effects.h"
#include "screens/settings/SettingsPopup.h"
#include "screens/views/BlockerManager.h"
#include "screens/views/Button.h"
#include "screens/views/PopupMessage.h"
#include "tests/screens/RoadWorld.h"
#include "ui/recycler/Recycler.h"

namespace Tarmora::Test
{

namespace
{

using namespace Engine;
using Ambrell::UI::BlockerManager;

struct ViewsTest : RoadWorld
{
    ViewsTest()
    {
        StartAlone(0);
        WaitForPlay();
    }

    bool ReachesTheLevel()
    {
        // Cleared first, so that the answer is about this tap alone.
        Door()->Presses = 0;
        Tap({270, 600});
        return Door()->Presses > 0;
    }
};

} // namespace

TEST_F(ViewsTest, TheBlockerIsNotCountedAndStaysForALaterTurn)
{
    const auto first = BlockerManager::Show();
    BlockerManager::Show();
    // This handle is from the first showing, and the second has taken over, so the blocker stays.
    // The call without a handle then hides it at once, though it was shown twice.
    BlockerManager::Hide(first);
    EXPECT_FALSE(ReachesTheLevel());
    BlockerManager::Hide();
    EXPECT_TRUE(ReachesTheLevel());
}

TEST_F(ViewsTest, AButtonGivesWayAndSpringsBackAlsoWhenItIsSwitchedOff)
{
    const auto button = Scene::Named("Pages")->Find<Ambrell::UI::Button>();
    const float rest = button->Container->LocalScale().x;
    Drive("touch down 42 44");
    EXPECT_FLOAT_EQ(button->Container->LocalScale().x, rest - 0.1f);
    // No frame is stepped after this, so the scale must be back when the call returns.
    button->SetEnabled(false);
    EXPECT_FLOAT_EQ(button->Container->LocalScale().x, rest);
}

TEST_F(ViewsTest, OnlyTheNoticeOfAMissingVideoHasAPlate)
{
    const auto hasPlate = [] { return Seen("Tarmora.PopupMessage").At("Size/Plate")->IsActive(); };
    // As many as the recycler has, so that the next message is one of these.
    for (int i = 0; i < 2; ++i)
        PopupMessage::ShowNotAvailable({}, {0, 0, 0});
    EXPECT_TRUE(hasPlate());
    // Lets the notices go, so that the next message reuses an object whose plate was on.
    Step(140);

    Ambrell::UI::Recycler::Get<PopupMessage>()->SetMessage("+5").SetDuration(1).Show();
    EXPECT_EQ(Count("Tarmora.PopupMessage"), 1u);
    EXPECT_FALSE(hasPlate());
}

TEST_F(ViewsTest, ThereIsOneNoticeOfAMissingVideoForTwoSecondsOrUntilTheLevelEnds)
{
    const auto notices = [] { return Count("Tarmora.PopupMessage"); };
    for (int i = 0; i < 2; ++i)
        PopupMessage::ShowNotAvailable({}, {0, 0, 0});
    // The popup neither removes the notice nor holds up its time: it is there after 127 frames and
    // gone after 131.
    Ambrell::UI::PopupManager::Open<SettingsPopup>();
    Step(127);
    EXPECT_EQ(notices(), 1u);
    Step(4);
    EXPECT_EQ(notices(), 0u);

    PopupMessage::ShowNotAvailable({}, {0, 0, 0});
    // Again without a step: ending the level has to remove the notice within the call.
    Door()->Complete();
    EXPECT_EQ(notices(), 0u);
}

TEST_F(ViewsTest, EveryEffectThatTheGameNamesIsThere)
{
    using List = Effects::FxList;
    for (const std::string_view name :
         {List::FlightStars, List::Dust, List::Confetti, List::WaveFx_Mask, List::SpoolGoldFX, List::BombFx,
          List::MoneyDollarbillBlast, List::FireworkWhite})
        EXPECT_TRUE(Ambrell::FxManager::Get(name)) << name;
}

} // namespace Tarmora::Test

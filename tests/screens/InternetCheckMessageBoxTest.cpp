/*
 * Drives the box that asks for the internet, with scripted web answers that come after a given
 * number of frames. Each test opens the box, presses its buttons and reads from Heard whether it
 * was closed.
 */
#include "screens/boxes/InternetCheckMessageBox.h"

#include "engine/platform/Web.h"
#include "tests/screens/PopupWorld.h"

namespace Tarmora
{

namespace
{

using Ambrell::UI::MessageBoxManager;

struct InternetCheckMessageBoxTest : PopupWorld
{
    void Open(bool isShowFade)
    {
        const Param param = NewParam();
        param->Add(AnimatedMessageBox::IsShowFade, isShowFade);
        MessageBoxManager::Open<InternetCheckMessageBox>(param);
        Step(45);
    }
};

} // namespace

TEST_F(InternetCheckMessageBoxTest, StaysUntilTheInternetAnswersAndSpinsOnlyWhileThatTakesLong)
{
    Open(true);
    EXPECT_EQ(Count("FadeScreen"), 1);
    Do("tap 20 20");
    // The failed answer comes after 200 frames, so the spinner is seen in between and the box must
    // stay open.
    Engine::Web::SetScript(true, {.Status = 0, .Error = "out of time"}, 200);
    Tap("Ok");
    Step(20);
    EXPECT_EQ(Count("Spinner"), 0);
    Step(20);
    EXPECT_EQ(Count("Spinner"), 1);
    EXPECT_EQ(Count("Ok"), 0);
    // A quarter twice a second, each in a moment.
    for (const float angle : {180, 90, 0}) {
        EXPECT_NEAR(Seen("Spinner").LocalEulerAngles().z, angle, 0.1f);
        Step(18);
        EXPECT_NEAR(Seen("Spinner").LocalEulerAngles().z, angle, 0.1f);
        Step(12);
    }
    Step(400);
    EXPECT_EQ(Count("Spinner"), 0);
    EXPECT_EQ(Heard, "");

    Engine::Web::SetScript(true, {.Status = 200, .Error = ""});
    Tap("Ok");
    Step(45);
    EXPECT_EQ(Heard, "closed ");
    EXPECT_EQ(Count("FadeScreen"), 0);
}

TEST_F(InternetCheckMessageBoxTest, ClosesOfflineAndALateAnswerLeavesTheNextBoxAlone)
{
    Open(false);
    EXPECT_EQ(Count("FadeScreen"), 0);
    Engine::Web::SetScript(true, {.Status = 200, .Error = ""}, 100);
    Tap("Ok");
    Tap("Close");
    Step(18);
    EXPECT_EQ(Heard, "closed ");

    Open(false);
    // The first box's answer, due after 100 frames, falls into this wait. A second "closed " would
    // mean that it had closed the new box.
    Step(120);
    EXPECT_EQ(Heard, "closed ");
    EXPECT_EQ(Count("Ok"), 1);
}

} // namespace Tarmora

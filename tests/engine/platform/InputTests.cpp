/*
 * Checks how raw input events become the state that one frame shows. Events are queued through
 * InputFeed and seen only after Input::StartFrame, or Platform::StartFrame where the application's
 * changes matter too. An event that would hide an earlier one waits for a later frame, so short
 * taps and clicks aren't lost. The helpers write the state as text, and the expectations list one
 * text per frame.
 */
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/Platform.h"
#include "engine/platform/ScreenKeyboard.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sstream>

using namespace Engine;

namespace
{

// "0 Began (1, 2), 1 Moved (3, 4)"
std::string Touches()
{
    // Indexed by the phase's number, so the order must be that of the phases in TouchPhase's own
    // declaration.
    static constexpr const char* Names[] = {"Began", "Moved", "Stationary", "Ended", "Cancelled"};
    std::ostringstream text;
    for (const Touch& touch : Input::Touches())
        text << (text.tellp() > 0 ? ", " : "") << touch.Id << " " << Names[static_cast<int>(touch.Phase)] << " ("
             << touch.Position.x << ", " << touch.Position.y << ")";
    return text.str();
}

// Each word ends in a space, and a button at rest gives no text at all.
std::string MouseButton()
{
    const Mouse& mouse = Input::GetMouse();
    return std::string(mouse.WentDown ? "down " : "") + (mouse.IsHeld ? "held " : "") + (mouse.WentUp ? "up " : "");
}

} // namespace

class InputTests : public testing::Test
{
protected:
    void SetUp() override { Platform::Reset(); }

    // Each text is what one frame shows.
    template<class... Texts>
    void ExpectTouches(const Texts&... frames)
    {
        for (const std::string& frame : {std::string(frames)...}) {
            Input::StartFrame();
            EXPECT_EQ(Touches(), frame);
        }
    }

    template<class... Texts>
    void ExpectMouse(const Texts&... frames)
    {
        for (const std::string& frame : {std::string(frames)...}) {
            Input::StartFrame();
            EXPECT_EQ(MouseButton(), frame);
        }
    }
};

TEST_F(InputTests, TapShorterThanAFrameLastsTwo)
{
    InputFeed::TouchBegan(77, {1, 2});
    InputFeed::TouchMoved(77, {3, 4});
    InputFeed::TouchEnded(77, {5, 6});
    EXPECT_EQ(Touches(), "") << "nothing changes inside a frame";
    // The press is shown where it began and the move is swallowed. The end waits for the second
    // frame, as a touch has one phase per frame.
    ExpectTouches("0 Began (1, 2)", "0 Ended (5, 6)", "");
}

TEST_F(InputTests, QuickSecondTapIsFingerZeroAgain)
{
    InputFeed::TouchBegan(7, {1, 1});
    Input::StartFrame();
    InputFeed::TouchEnded(7, {1, 1});
    InputFeed::TouchBegan(8, {2, 2});
    InputFeed::TouchEnded(8, {2, 2});
    // The second tap waits until the first has been shown as ended, and can then have id 0 again.
    ExpectTouches("0 Ended (1, 1)", "0 Began (2, 2)", "0 Ended (2, 2)", "");
}

TEST_F(InputTests, SecondFingerTakesTheSmallestFreeId)
{
    InputFeed::TouchBegan(100, {1, 1});
    InputFeed::TouchBegan(200, {2, 2});
    ExpectTouches("0 Began (1, 1), 1 Began (2, 2)", "0 Stationary (1, 1), 1 Stationary (2, 2)");
    InputFeed::TouchEnded(100, {1, 1});
    InputFeed::TouchMoved(200, {3, 3});
    ExpectTouches("0 Ended (1, 1), 1 Moved (3, 3)");
    InputFeed::TouchBegan(300, {4, 4});
    // A move to the same place leaves the finger stationary.
    InputFeed::TouchMoved(200, {3, 3});
    // Finger 300 gets the freed id 0 but stands last: the list keeps the order of arrival, not of
    // ids.
    ExpectTouches("1 Stationary (3, 3), 0 Began (4, 4)");
}

TEST_F(InputTests, LostFocusCancelsWhatIsHeld)
{
    InputFeed::TouchBegan(1, {1, 1});
    InputFeed::MouseButton(true);
    Platform::StartFrame();
    InputFeed::TouchBegan(2, {2, 2});
    Application::SetFocus(false);
    Platform::StartFrame();
    // The touch that began before the focus was lost must first be seen to begin; its cancelling
    // follows a frame later.
    EXPECT_EQ(Touches(), "0 Cancelled (1, 1), 1 Began (2, 2)");
    EXPECT_EQ(MouseButton(), "up ");
    EXPECT_THAT(Application::Changes(), testing::ElementsAre(ApplicationChange::FocusLost));
    // The system may still report the end of a touch that was cancelled. It must bring nothing
    // new.
    InputFeed::TouchEnded(1, {1, 1});
    Platform::StartFrame();
    EXPECT_EQ(Touches(), "1 Cancelled (2, 2)");
    EXPECT_TRUE(Application::Changes().empty());
    ExpectTouches("");
}

TEST_F(InputTests, MouseClicksShorterThanAFrame)
{
    InputFeed::MouseMoved({1, 1});
    InputFeed::MouseButton(true);
    InputFeed::MouseMoved({9, 9});
    InputFeed::MouseButton(false);
    InputFeed::MouseButton(true);
    ExpectMouse("down held ");
    EXPECT_EQ(Input::GetMouse().Position, Vector2(1, 1)) << "the press is seen where it happened";
    // The queue still holds a release and a second press. They can't share a frame, so each takes
    // its own, and the last one shows the button simply held.
    ExpectMouse("up ", "down held ", "held ");
    EXPECT_EQ(Input::GetMouse().Position, Vector2(9, 9));
}

TEST_F(InputTests, BackKeyClosesTheKeyboardFirst)
{
    const auto pressBack = [] {
        InputFeed::BackKey(true);
        Input::StartFrame();
        EXPECT_FALSE(Input::BackKeyReleased());
        InputFeed::BackKey(false);
        Input::StartFrame();
        return Input::BackKeyReleased();
    };
    const ScreenKeyboard keyboard("abc");
    // The release that closes the keyboard is used up by it, and only the next one reaches the
    // game.
    EXPECT_FALSE(pressBack());
    EXPECT_EQ(keyboard.Status(), KeyboardStatus::Cancelled);
    EXPECT_TRUE(pressBack());
    // The release lasts for one frame.
    Input::StartFrame();
    EXPECT_FALSE(Input::BackKeyReleased());
}

TEST_F(InputTests, KeyboardTakesWhatFits)
{
    ScreenKeyboard first("ж");
    first.SetCharacterLimit(4);
    first.Type("a😀b");
    // The limit counts UTF-16 units: one each for ж and a and two for the emoji make 4, so b is
    // left out. Counted by characters, it would have fitted.
    EXPECT_EQ(first.Text(), "жa😀");
    first.DeleteBackwards();
    // The emoji goes as a whole, not by halves.
    EXPECT_EQ(first.Text(), "жa");
    {
        ScreenKeyboard second("", KeyboardKind::Number);
        EXPECT_EQ(first.Status(), KeyboardStatus::LostFocus);
        second.Type("1a2");
        EXPECT_EQ(second.Text(), "12");
        EXPECT_EQ(ScreenKeyboard::Current(), &second);
    }
    // The first keyboard doesn't get the focus back when the second is gone.
    EXPECT_EQ(ScreenKeyboard::Current(), nullptr);
}

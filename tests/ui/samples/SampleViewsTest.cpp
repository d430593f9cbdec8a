/*
 * Drives the sample views by their paths and checks at each stage which page, popup or message box
 * is in front. One long walk opens them above each other and then goes back down, so each stage
 * starts from the state that the one before it left.
 */
#include "ui/samples/SampleViews.h"

#include "tests/ui/samples/SampleRun.h"

namespace Ambrell::UI::Samples
{

namespace
{

struct SampleViewsTest : SampleRun
{
    SampleViewsTest() : SampleRun("SampleViews") {}

    // Adds no steps of its own, so a second tap can arrive while a view is still moving.
    void Tap(const std::string& path) { Do("tap " + path); }
    void TapAndWait(const std::string& path)
    {
        Tap(path);
        Do("step 60");
    }
};

TEST_F(SampleViewsTest, NothingBehindAViewTakesATouch)
{
    EXPECT_TRUE(BasePage::IsOpened<HallPage>());
    TapAndWait("HallPage/GatePage");
    EXPECT_TRUE(BasePage::IsOpened<GatePage>());
    Tap("GatePage/MapPopup");
    Tap("GatePage/Corner/Back"); // while the popup comes, and when it is there
    Do("step 60");
    TapAndWait("GatePage/Corner/Back");
    EXPECT_TRUE(BasePage::IsOpened<GatePage>());
    EXPECT_EQ(BasePopup::Top(), BasePopup::Get<MapPopup>());

    TapAndWait("MapPopup/Body/GiftPopup");
    Tap("GiftPopup/Body/DelayBox");
    Tap("GiftPopup/Body/DelayBox");
    Do("step 60");
    TapAndWait("GiftPopup/Body/DelayBox");
    EXPECT_EQ(BaseMessageBox::Top(), BaseMessageBox::Get<DelayBox>());
    // Three taps on DelayBox gave one box, with no second one waiting.
    EXPECT_TRUE(BaseMessageBox::IsQueueEmpty());
    TapAndWait("DelayBox/Body/Back");
    EXPECT_FALSE(BaseMessageBox::IsCloseValid());

    TapAndWait("GiftPopup/Body/Back"); // the map comes back
    EXPECT_EQ(BasePopup::Top(), BasePopup::Get<MapPopup>());
    Do("back");
    Do("step 60");
    EXPECT_TRUE(BasePopup::IsStackEmpty());
    TapAndWait("GatePage/Corner/Back");
    EXPECT_TRUE(BasePage::IsOpened<HallPage>());
}

} // namespace

} // namespace Ambrell::UI::Samples

/*
 * Plays the widget samples by taps, drags and typing, and compares what the widgets then hold. The
 * commands go through SampleRun, and the tests read the widgets by their paths in the scene.
 */
#include "samples/SampleWidgets.h"

#include "tests/samples/SampleRun.h"

namespace Ambrell::UI::Samples
{

namespace
{

struct SampleWidgetsTest : SampleRun
{
    SampleWidgetsTest() : SampleRun("SampleWidgets") {}

    // Moves in five equal parts, so that the list sees a movement and not one jump: from 1500 to
    // 1100 the finger passes 1420, 1340, 1260, 1180 and 1100. The last move repeats the end and
    // adds no distance.
    void Drag(int x, int fromY, int toY)
    {
        const std::string across = std::to_string(x) + " ";
        Do("touch down " + across + std::to_string(fromY));
        for (int i = 1; i <= 5; ++i)
            Do("touch move " + across + std::to_string(fromY + (toY - fromY) * i / 5));
        Do("touch move " + across + std::to_string(toY));
        Do("touch up");
    }
};

TEST_F(SampleWidgetsTest, ATapOnTheSliderFillsTheImages)
{
    Do("tap 540 1660");
    EXPECT_NEAR(Get<Image>("Images/Radial360/Image").FillAmount(), 0.5f, 1e-3f);
}

TEST_F(SampleWidgetsTest, MessagesScrollUnderTheFingerAndByTheirBar)
{
    Do("tap Tabs/Lists");
    const auto& list = Get<VerticalListView>("Lists/Messages");
    const auto& bar = Get<BaseSlider>("Lists/Messages/ScrollBar");
    Drag(540, 1500, 1100);
    const float dragged = list.Container->LocalPosition().y;
    EXPECT_GT(dragged, 5);
    Do("step 300");
    EXPECT_GT(list.Container->LocalPosition().y, dragged) << "It glides on.";
    EXPECT_NEAR(bar.Value(), list.ContainerNormalizedPosition(), 1e-5f);
    Do("tap 1010 1660"); // the bar's end
    EXPECT_GT(list.ContainerNormalizedPosition(), 0.9f);
    // Through the upper mask nothing is touched.
    const float scrolled = list.Container->LocalPosition().y;
    Drag(540, 560, 100);
    EXPECT_EQ(list.Container->LocalPosition().y, scrolled);
}

TEST_F(SampleWidgetsTest, WhatIsTypedBecomesAMessage)
{
    Do("tap Tabs/Controls");
    Do("tap Controls/Name");
    Do("type \"Found it!\"");
    Do("tap Tabs/Lists");
    const auto& list = Get<VerticalListView>("Lists/Messages");
    // The new message is the last item at once, but the list needs its two frames to stand at the
    // end, which is position 1.
    EXPECT_EQ(dynamic_cast<Message&>(*list.Items[list.Count() - 1]).Data(), "Found it!");
    Do("step 2");
    EXPECT_EQ(list.ContainerNormalizedPosition(), 1);
}

} // namespace

} // namespace Ambrell::UI::Samples

/*
 * Checks when a new screen size and safe area are announced. The fixture subscribes before it
 * calls Init, so Story records each announcement together with the lower edge of the safe area at
 * that moment. The tests change the engine's screen or put in a made-up one, then run frames to
 * have the engine's values taken up.
 */
#include "base/EngineExtensions/ScreenUtility.h"

#include "engine/platform/Screen.h"
#include "tests/base/SmallBase.h"

namespace Ambrell
{

namespace
{

class Listener final : public Engine::Component, public IScreenResolutionListener
{
public:
    void OnResolutionChanged(const ScreenResolution& resolution) override { Heard.push_back(resolution.Text()); }

    std::vector<std::string> Heard;
};

struct ScreenUtilityTest : SmallBase
{
    ScreenUtilityTest()
    {
        ScreenUtility::ResolutionChanged.Add(Lifetime, [this](ScreenResolution resolution) {
            Story.push_back(resolution.Text() + " from " + Engine::ToText(ScreenUtility::SafeArea().Y));
        });
        Engine::Screen::SetInset({.Bottom = 100});
        ScreenUtility::Init();
    }
};

} // namespace

TEST_F(ScreenUtilityTest, TellsOfTheFirstFrameAndOfEveryNewSize)
{
    // Until a frame has run the safe area is the whole screen, in spite of the inset set before
    // Init.
    EXPECT_EQ(ScreenUtility::SafeArea(), (Engine::Rectangle{0, 0, 1080, 1920}));
    RunFrames(2);
    EXPECT_THAT(Story, ElementsAre("1080x1920 from 100"));

    Engine::Screen::SetSize(1920, 1080);
    RunFrames(2);
    EXPECT_THAT(Story, ElementsAre("1080x1920 from 100", "1920x1080 from 100"));
}

TEST_F(ScreenUtilityTest, AMadeUpScreenLastsUntilTheNextFrame)
{
    auto& listener = Engine::SceneObject::Create("Listener").Add<Listener>();
    RunFrames();
    Story.clear();

    ScreenUtility::Set({600, 800}, {0, 50, 600, 750});
    // Set tells the components at once, so this needs no frame.
    EXPECT_THAT(listener.Heard, ElementsAre("600x800"));
    RunFrames();
    EXPECT_THAT(Story, ElementsAre("600x800 from 50", "1080x1920 from 100"));
}

TEST_F(ScreenUtilityTest, CornersAreFractionsOfTheScreen)
{
    Engine::Screen::SetSize(1000, 2000);
    Engine::Screen::SetInset({.Left = 100, .Bottom = 200, .Right = 250, .Top = 500});
    RunFrames();

    // Right is (1000 - 250) / 1000 = 0.75, top is (2000 - 500) / 2000 = 0.75.
    const Corners corners = ScreenUtility::SafeAreaCorners();
    EXPECT_EQ(corners.BottomLeft, Engine::Vector3(0.1f, 0.1f, 0));
    EXPECT_EQ(corners.UpperLeft, Engine::Vector3(0.1f, 0.75f, 0));
    EXPECT_EQ(corners.UpperRight, Engine::Vector3(0.75f, 0.75f, 0));
    EXPECT_EQ(corners.BottomRight, Engine::Vector3(0.75f, 0.1f, 0));
}

} // namespace Ambrell

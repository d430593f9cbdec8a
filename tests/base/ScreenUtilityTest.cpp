#include "base/ScreenUtility.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"

#include <gtest/gtest.h>
#include <string>
#include <vector>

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

struct ScreenUtilityTest : testing::Test
{
    ScreenUtilityTest()
    {
        Engine::Platform::Reset();
        ScreenUtility::ResolutionChanged.Add(Lifetime, [this](ScreenResolution resolution) {
            Told.push_back(resolution.Text() + " from " +
                           std::to_string(static_cast<int>(ScreenUtility::SafeArea().Y)));
        });
        Engine::Screen::SetInset({.Bottom = 100});
        ScreenUtility::Init();
    }
    ~ScreenUtilityTest() override
    {
        ScreenUtility::Reset();
        Engine::Scene::UnloadAll();
    }

    std::vector<std::string> Told;
    Engine::Lifetime Lifetime;
};

using Texts = std::vector<std::string>;

} // namespace

TEST_F(ScreenUtilityTest, TellsOfTheFirstFrameAndOfEveryNewSize)
{
    EXPECT_EQ(ScreenUtility::SafeArea(), (Engine::Rectangle{0, 0, 1080, 1920}));
    Engine::Frame::Run();
    Engine::Frame::Run();
    EXPECT_EQ(Told, Texts{"1080x1920 from 100"});

    Engine::Screen::SetSize(1920, 1080);
    Engine::Frame::Run();
    Engine::Frame::Run();
    EXPECT_EQ(Told, (Texts{"1080x1920 from 100", "1920x1080 from 100"}));
}

TEST_F(ScreenUtilityTest, AMadeUpScreenLastsUntilTheNextFrame)
{
    auto& listener = Engine::SceneObject::Create("Listener").Add<Listener>();
    Engine::Frame::Run();
    Told.clear();

    ScreenUtility::Set({600, 800}, {0, 50, 600, 750});
    EXPECT_EQ(listener.Heard, Texts{"600x800"});
    Engine::Frame::Run();
    EXPECT_EQ(Told, (Texts{"600x800 from 50", "1080x1920 from 100"}));
}

TEST_F(ScreenUtilityTest, CornersAreFractionsOfTheScreen)
{
    Engine::Screen::SetSize(1000, 2000);
    Engine::Screen::SetInset({.Left = 100, .Bottom = 200, .Right = 250, .Top = 500});
    Engine::Frame::Run();

    const Corners corners = ScreenUtility::SafeAreaCorners();
    EXPECT_EQ(corners.BottomLeft, Engine::Vector3(0.1f, 0.1f, 0));
    EXPECT_EQ(corners.UpperLeft, Engine::Vector3(0.1f, 0.75f, 0));
    EXPECT_EQ(corners.UpperRight, Engine::Vector3(0.75f, 0.75f, 0));
    EXPECT_EQ(corners.BottomRight, Engine::Vector3(0.75f, 0.1f, 0));
}

} // namespace Ambrell

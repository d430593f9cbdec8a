/*
 * Plays a whole sample game by touch commands, from the first drag to the reset after Done. The
 * fixture resets the platform, starts the game and keeps one Driver for all commands, while Find
 * looks through the active scene's roots. The bar and the button are found once and read again
 * after each move.
 */
#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "core/kit/DoneButton.h"
#include "core/kit/SmilesProgressBar.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "tests/LogTexts.h"

#include <gmock/gmock.h>

namespace Skyquay
{

namespace
{

struct SampleKitTest : testing::Test
{
    template<class T>
    static T& Find()
    {
        for (Engine::SceneObject* root : Engine::Scene::Active().Roots())
            if (const Engine::Ref<T> found = root->Find<T>())
                return *found;
        throw std::runtime_error("It isn't there");
    }

    // Draws a short way, which the passenger takes.
    void Lead(const char* from, const char* to)
    {
        // The step of 400 frames lets what the drag set off come to its end, so each Lead may
        // begin where the last one ended.
        for (const std::string& command : {"touch down " + std::string(from), "touch move " + std::string(to),
                                           std::string("touch up"), std::string("step 400")})
            Finger.Run(command);
    }

    // Members are built in the order of their declaration, so the reset comes before the game
    // starts.
    const bool IsFresh = (Engine::Platform::Reset(), true);
    const Game Running{{}, "SampleKit"};
    Driver Finger;
};

} // namespace

TEST_F(SampleKitTest, IsPlayedByTouchesToItsEndAndAgain)
{
    const auto& bar = Find<Tarmora::SmilesProgressBar>();
    const auto& button = Find<Tarmora::FoodDiscovery::DoneButton>();
    Finger.Run("step 100");
    Lead("500 1300", "700 1200");
    EXPECT_FLOAT_EQ(bar.Value(), 0.25f);
    Lead("700 1200", "500 1100");
    EXPECT_FALSE(button.IsShown());
    Lead("500 1100", "600 1200");
    EXPECT_TRUE(button.IsShown());

    Finger.Run("ads Skipped");
    Finger.Run("tap Badge");
    Finger.Run("step 5");
    // A skipped video leaves the maximum at 0.75, and only the completed one raises it to 1.
    EXPECT_EQ(bar.MaxValue(), 0.75f);
    Finger.Run("ads Complete");
    Finger.Run("tap Badge");
    Finger.Run("step 5");
    EXPECT_EQ(bar.MaxValue(), 1);

    Finger.Run("tap Done");
    Finger.Run("step 60");
    EXPECT_EQ(bar.Value(), 0);
    EXPECT_FALSE(button.IsShown());
    EXPECT_THAT(Engine::LogTexts::Errors(), testing::IsEmpty());
}

} // namespace Skyquay

/*
 * Runs three small services in a simulated world, where frames pass when a test calls Run and
 * where network answers and fingers are scripted. Services that need time are therefore checked
 * twice: right after the call, and again after enough frames.
 */
#include "base/MainThreadHelper/MainThreadHelper.h"
#include "base/Text/Text.h"
#include "core/services/ConnectionListener.h"
#include "core/services/DeviceInfoController.h"
#include "core/services/FPSMeter.h"
#include "engine/platform/Web.h"
#include "engine/tasks/Promise.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora
{

namespace
{

using ServicesTest = KitWorld;

// Lets a test look at a task without awaiting it. Both arguments are taken by value, so they live
// as long as the coroutine, and the copied promise shares its answer with the test's own.
Engine::Task<> Tell(Engine::Task<bool> check, Engine::Promise<bool> answer) { answer.Give(co_await check); }

} // namespace

TEST_F(ServicesTest, TheConnectionIsThereWhenTheInternetAnswers)
{
    struct
    {
        bool HasNetwork;
        Engine::WebAnswer Answer;
        bool IsConnected;
    } const cases[] = {{false, {}, false}, {true, {200, ""}, true}, {true, {0, "Out of time"}, false}};
    for (const auto& [hasNetwork, webAnswer, isConnected] : cases) {
        Engine::Web::SetScript(hasNetwork, webAnswer, 3);
        const Engine::Promise<bool> answer;
        Tell(ConnectionListener::CheckConnection(), answer).Forget();
        // Without a network the answer is no at once, before a frame has passed. With one it has
        // to wait for the web, also when that ends in status 0, which counts as not connected.
        EXPECT_EQ(answer.IsGiven(), !hasNetwork);
        Run(4);
        ASSERT_TRUE(answer.IsGiven());
        EXPECT_EQ(answer.Result(), isConnected);
    }
}

TEST_F(ServicesTest, ThereIsAlwaysAFormatToFallBackOn)
{
    DeviceInfoController::Init();
    // An empty list of formats would fail here too, as at(0) throws.
    EXPECT_TRUE(DeviceInfoController::IsSupportsTextureFormat(DeviceInfoController::SupportsTextureFormat().at(0)));
    EXPECT_TRUE(
        DeviceInfoController::IsSupportsRenderTextureFormat(DeviceInfoController::SupportsRenderTextureFormat().at(0)));
}

TEST_F(ServicesTest, FiveFingersSwitchTheFrameRate)
{
    Ambrell::MainThreadHelper::BeforeSceneLoad();
    Make<Engine::Camera>("Camera");
    auto& label = *FPSMeter::Instance().Object().Find<Ambrell::UI::Text>();
    // Puts five fingers down and lifts the first of them within one frame, the rest in the next.
    // With 2 they leave as two and three, which must not switch anything; with 5 they leave
    // together.
    const auto lift = [](int fingers) {
        for (int finger = 0; finger < 5; ++finger)
            Engine::InputFeed::TouchBegan(finger, {100.0f * static_cast<float>(finger), 100});
        Run();
        for (int finger = 0; finger < fingers; ++finger)
            Engine::InputFeed::TouchEnded(finger, {100.0f * static_cast<float>(finger), 100});
        Run();
        for (int finger = fingers; finger < 5; ++finger)
            Engine::InputFeed::TouchEnded(finger, {100.0f * static_cast<float>(finger), 100});
        Run(2);
    };
    lift(2);
    EXPECT_FALSE(FPSMeter::Show());
    lift(5);
    EXPECT_TRUE(FPSMeter::Show());
    RunSeconds(3);
    EXPECT_TRUE(label.Object().IsActive());
    // The measured rate may fall just short of 60 and lose its fraction, so 59 is accepted.
    EXPECT_TRUE(label.Value() == "59" || label.Value() == "60") << label.Value();

    // Before its first frame step there is nothing to tell.
    Engine::Destroy(FPSMeter::Instance().Object());
    Run();
    FPSMeter::SetShow(true);
    // Called directly, with no Run since the new meter was made, so it has to show its text before
    // it has counted a frame.
    Ambrell::MainThreadHelper::ApplicationOnGui();
    EXPECT_EQ(FPSMeter::Instance().Object().Find<Ambrell::UI::Text>()->Value(), "0");
    FPSMeter::SetShow(false);
    Run();
    EXPECT_FALSE(FPSMeter::Instance().Object().Find<Ambrell::UI::Text>()->Object().IsActive());
}

} // namespace Tarmora

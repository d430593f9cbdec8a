/*
 * Drives a small level through loading, pausing, skipping, defeat and unloading, and checks what
 * it tells and how it leaves the shared flags. The level appends a word to Heard for its events
 * and its overridden hooks, so one string shows both what happened and in what order. Open popups
 * and message boxes reach the same Pause flag as PauseGame, and Run lets views and waiting
 * coroutines go on before the next check.
 */
#include "core/modes/BaseGameMode.h"

#include "core/kit/WaitOutPause.h"
#include "engine/graphics/Sun.h"
#include "tests/ui/views/ViewWorld.h"

namespace Tarmora
{

using Ambrell::UI::BaseMessageBox;
using Ambrell::UI::BasePopup;

class Shop final : public Ambrell::UI::Test::Noted<BasePopup>
{};
class Question final : public Ambrell::UI::Test::Noted<BaseMessageBox>
{};

namespace
{

class Level final : public BaseGameMode
{
public:
    void Listen()
    {
        // TellsOfItsEnd expects "completed " and not "?", so IsCompleted() must still be false
        // while the listeners are called.
        Completed.Add(*this, [this] { Heard += IsCompleted() ? "?" : "completed "; });
        Defeat.Add(*this, [this](bool isFree) { Heard += isFree ? "free defeat " : "defeat "; });
        Restart.Add(*this, [this] { Heard += "restart "; });
    }
    Engine::Task<> GoOnAfterPause()
    {
        co_await WaitOutPause();
        Heard += "on ";
    }
    std::string Heard;

private:
    void Load(int optionIndex) override
    {
        // Two calls come before the possible throw: the distance to go back to is the one from
        // before both, not the 3 that the second call finds.
        SetShadowDistance(3);
        SetShadowDistance(4);
        if (optionIndex != 0)
            throw std::runtime_error("no such level");
    }
    void OnLoaded() override { Heard += "start "; }
    void PauseGamePlay() override
    {
        BaseGameMode::PauseGamePlay();
        Heard += "pause ";
    }
    void ResumeGamePlay() override
    {
        BaseGameMode::ResumeGamePlay();
        Heard += "resume ";
    }
};

struct BaseGameModeTest : Ambrell::UI::Test::ViewWorld
{
    BaseGameModeTest()
    {
        AddTemplate<Shop>(BasePopup::TypePath);
        AddTemplate<Question>(BaseMessageBox::TypePath);
        Mode.Listen();
    }

    // Not every test unloads its level, and the next one's would begin as paused or skipped.
    ~BaseGameModeTest() override { BaseGameMode::Pause = BaseGameMode::SkippedLevel = false; }

    void Start()
    {
        Mode.LoadLevel(0);
        Mode.StartLevel();
        Mode.Heard.clear();
    }

    Level& Mode = Engine::SceneObject::Create("Mode").Add<Level>();
};

} // namespace

TEST_F(BaseGameModeTest, TellsOfItsEnd)
{
    Mode.OnDefeat();
    Mode.SetFreeRestart(true);
    Mode.OnDefeat();
    Mode.RestartWithoutUi();
    Mode.Complete();
    Mode.Complete();
    // A completed level stays silent: the second Complete above, this defeat and the restart below
    // add nothing.
    Mode.OnDefeat();
    Mode.RestartWithoutUi();
    EXPECT_EQ(Mode.Heard, "defeat free defeat restart completed ");
}

TEST_F(BaseGameModeTest, HearsOfPauseAndResumeInTurnsAndNotBeforeItsStart)
{
    Mode.LoadLevel(0);
    Mode.PauseGame();
    Mode.ResumeGame();
    Mode.PauseGame();
    Mode.StartLevel();
    BaseMessageBox::Open<Question>();
    Run();
    // The open question holds the pause, so this adds no "resume "; a single one is heard after
    // the question has closed.
    Mode.ResumeGame();
    EXPECT_EQ(Mode.Heard, "start pause ");
    BaseMessageBox::CloseLast();
    Run();
    Mode.ResumeGame();
    EXPECT_EQ(Mode.Heard, "start pause resume ");
}

TEST_F(BaseGameModeTest, ItsCoroutinesWaitOutAPauseAndEndWithASkip)
{
    Start();
    Mode.GoOnAfterPause().Forget();
    Mode.PauseGame();
    Mode.GoOnAfterPause().Forget();
    Run();
    Mode.ResumeGame();
    Run();
    Mode.PauseGame();
    Mode.GoOnAfterPause().Forget();
    Mode.Skip().Forget();
    // With the flag cleared by hand the third coroutine has no pause left to wait for, so the
    // absence of a last "on " shows that the skip has ended it.
    BaseGameMode::Pause = false;
    Run();
    EXPECT_EQ(Mode.Heard, "on pause resume on pause completed ");
}

TEST_F(BaseGameModeTest, AfterAFailedLoadItHearsNothingAndASkipCompletesIt)
{
    const float shadowDistance = Engine::Sun::ShadowDistance();
    Mode.LoadLevel(1);
    EXPECT_THAT(Engine::Log::Take(),
                testing::ElementsAre(testing::Field(&Engine::LogRecord::Text, testing::HasSubstr("no such level"))));
    EXPECT_FALSE(Mode.IsRunning());
    Mode.StartLevel();
    Mode.PauseGame();
    Mode.Skip().Forget();
    Mode.Unload().Forget();
    EXPECT_EQ(Mode.Heard, "completed ");

    // Unload has left the 4 in place; it is the destruction of the object that brings the old
    // distance back.
    EXPECT_EQ(Engine::Sun::ShadowDistance(), 4);
    Engine::Destroy(Mode.Object());
    Run();
    EXPECT_EQ(Engine::Sun::ShadowDistance(), shadowDistance);
}

TEST_F(BaseGameModeTest, RestsOnceItHasEnded)
{
    Start();
    Mode.PauseGame();
    Mode.ResumeGame();
    EXPECT_FALSE(BaseGameMode::Pause);

    Mode.PauseGame();
    Mode.Skip().Forget();
    // The skip has completed the level, so this resume is ignored and Pause stays set until Unload
    // clears it together with SkippedLevel.
    Mode.ResumeGame();
    EXPECT_TRUE(BaseGameMode::Pause);
    EXPECT_TRUE(BaseGameMode::SkippedLevel);
    EXPECT_EQ(Mode.Heard, "pause resume pause completed ");

    Mode.Unload().Forget();
    EXPECT_FALSE(BaseGameMode::Pause);
    EXPECT_FALSE(BaseGameMode::SkippedLevel);
    EXPECT_FALSE(Mode.IsCompleted());
}

TEST_F(BaseGameModeTest, RestsWhileAnyViewIsOpen)
{
    Start();
    BasePopup::Open<Shop>();
    Run();
    BaseMessageBox::Open<Question>();
    Run();
    EXPECT_TRUE(BaseGameMode::Pause);
    // The shop is still open, so closing one of two views does not end the pause.
    BaseMessageBox::CloseLast();
    Run();
    EXPECT_TRUE(BaseGameMode::Pause);
    BasePopup::Open(Engine::TypeOf<Shop>(), {}, true); // makes way for itself
    EXPECT_TRUE(BaseGameMode::Pause);
    BasePopup::CloseLast();
    Run();
    EXPECT_FALSE(BaseGameMode::Pause);

    BasePopup::Open<Shop>();
    Run();
    // After a defeat, closing the last view no longer lifts the pause.
    Mode.OnDefeat();
    BasePopup::CloseLast();
    Run();
    EXPECT_TRUE(BaseGameMode::Pause);

    Mode.Unload().Forget();
    BasePopup::Open<Shop>();
    Run();
    EXPECT_FALSE(BaseGameMode::Pause);
}

TEST_F(BaseGameModeTest, TakesNoTouchesWhileItCloses)
{
    Mode.Close().Forget();
    // A second Close must not block the page twice: the list holds one entry, which Unload
    // removes.
    Mode.Close().Forget();
    EXPECT_THAT(Blocked(), testing::ElementsAre(Ambrell::UI::LayerManager::Page()));
    Mode.Unload().Forget();
    EXPECT_THAT(Blocked(), testing::IsEmpty());
}

} // namespace Tarmora

#include "core/modes/BaseGameMode.h"

#include "engine/objects/Scene.h"

#include <gtest/gtest.h>

namespace Tarmora
{

namespace
{

class Level final : public BaseGameMode
{
public:
    void Listen()
    {
        Completed.Add(*this, [this] { Heard += IsCompleted() ? "?" : "completed "; });
        Defeat.Add(*this, [this](bool isFree) { Heard += isFree ? "free defeat " : "defeat "; });
        Restart.Add(*this, [this] { Heard += "restart "; });
    }
    std::string Heard;
};

struct BaseGameModeTest : testing::Test
{
    BaseGameModeTest() { Mode.Listen(); }
    ~BaseGameModeTest() override { Engine::Scene::UnloadAll(); }

    Level& Mode = Engine::SceneObject::Create("Mode").Add<Level>();
};

} // namespace

TEST_F(BaseGameModeTest, TellsOfItsEnd)
{
    Mode.Complete();
    Mode.Complete();
    Mode.OnDefeat();
    Mode.SetFreeRestart(true);
    Mode.OnDefeat();
    Mode.RestartWithoutUi();
    EXPECT_EQ(Mode.Heard, "completed defeat free defeat restart ");
}

TEST_F(BaseGameModeTest, RestsOnceItHasEnded)
{
    Mode.PauseGamePlay();
    Mode.ResumeGame();
    EXPECT_FALSE(BaseGameMode::Pause);

    Mode.PauseGamePlay();
    Mode.SkipLevel().Forget();
    Mode.ResumeGame();
    EXPECT_TRUE(BaseGameMode::Pause);
    EXPECT_TRUE(BaseGameMode::SkippedLevel);
    EXPECT_EQ(Mode.Heard, "completed ");

    Mode.UnloadAsync().Forget();
    EXPECT_FALSE(BaseGameMode::Pause);
    EXPECT_FALSE(BaseGameMode::SkippedLevel);
    EXPECT_FALSE(Mode.IsCompleted());
}

} // namespace Tarmora

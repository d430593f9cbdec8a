#include "core/modes/BaseGameMode.h"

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
        Completed.Add(*this, [this] { Heard += IsCompleted() ? "?" : "completed "; });
        Defeat.Add(*this, [this](bool isFree) { Heard += isFree ? "free defeat " : "defeat "; });
        Restart.Add(*this, [this] { Heard += "restart "; });
    }
    std::string Heard;
};

struct BaseGameModeTest : Ambrell::UI::Test::ViewWorld
{
    BaseGameModeTest()
    {
        AddTemplate<Shop>(BasePopup::TypePath);
        AddTemplate<Question>(BaseMessageBox::TypePath);
        Mode.Listen();
    }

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

TEST_F(BaseGameModeTest, RestsWhileAnyViewIsOpen)
{
    BasePopup::Open<Shop>();
    Run();
    BaseMessageBox::Open<Question>();
    Run();
    EXPECT_TRUE(BaseGameMode::Pause);
    BaseMessageBox::CloseLast();
    Run();
    EXPECT_TRUE(BaseGameMode::Pause);
    BasePopup::Open<Shop>({}, true); // makes way for itself
    EXPECT_TRUE(BaseGameMode::Pause);
    BasePopup::CloseLast();
    Run();
    EXPECT_FALSE(BaseGameMode::Pause);

    BasePopup::Open<Shop>();
    Run();
    Mode.OnDefeat();
    BasePopup::CloseLast();
    Run();
    EXPECT_TRUE(BaseGameMode::Pause);

    Mode.UnloadAsync().Forget();
    BasePopup::Open<Shop>();
    Run();
    EXPECT_FALSE(BaseGameMode::Pause);
}

TEST_F(BaseGameModeTest, TakesNoTouchesWhileItCloses)
{
    Mode.AnimateClose().Forget();
    Mode.AnimateClose().Forget();
    EXPECT_THAT(Blocked(), testing::ElementsAre(Ambrell::UI::LayerManager::Page()));
    Mode.UnloadAsync().Forget();
    EXPECT_THAT(Blocked(), testing::IsEmpty());
}

} // namespace Tarmora

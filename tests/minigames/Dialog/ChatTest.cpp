/*
 * Plays the chat mini-game with a simulated finger and counted frames, and checks what a player
 * would see and which level results are reported. A test starts an option, taps replies by slot,
 * and then reads the newest bubble, the partner's animation or the phone's height. Several tests
 * call the dialog manager or game controller directly, or alter the loaded conversation, to reach
 * orders of events that tapping alone does not give. The views are searched for again at each use,
 * so the helpers work only after the mode has started.
 */
#include "engine/animation/Animator.h"
#include "engine/objects/Assets.h"
#include "minigames/Dialog/Animations/WritingMessage.h"
#include "minigames/Dialog/Chat/ChatListView.h"
#include "minigames/Dialog/Chat/ChatPartner.h"
#include "minigames/Dialog/Chat/MessageView.h"
#include "minigames/Dialog/GameController.h"
#include "screens/views/Button.h"
#include "tests/minigames/LevelWorld.h"

namespace Tarmora::Dialog
{

namespace
{

using namespace Engine;
using Ambrell::UI::Button;
using Test::Aim;
using testing::ElementsAre, testing::IsEmpty, testing::StartsWith;

struct ChatTest : Test::LevelWorld
{
    // Taps these slots, one after the other: 0 is the top.
    void Reply(std::initializer_list<std::size_t> slots)
    {
        // The buttons are looked up anew for each slot, because every reply brings a new set.
        for (const std::size_t slot : slots) {
            WaitForReplies();
            Step(45);
            Thumb.Tap(FindAll<Button>().at(slot));
        }
    }
    // Returns when the first button exists, which need not mean that all are there; Reply
    // therefore steps on before it picks a slot.
    void WaitForReplies()
    {
        Thumb.WaitUntil([] { return static_cast<bool>(Find<Button>()); });
    }
    // A failed ASSERT leaves only this helper, so the calling test would still go on.
    void GetBlocked()
    {
        Start(GameModes::Dialog, 1);
        Reply({0, 0, 2, 2, 0});
        ASSERT_TRUE(Mode().IsDefeat());
    }

    static ChatListView& List() { return *Find<ChatListView>(); }
    // Needs at least one item in the list, and throws if the last one is not a message.
    static MessageView& Newest() { return dynamic_cast<MessageView&>(*List().Items[List().Count() - 1]); }
    static std::string Partner()
    {
        return Find<DialogManager>()->Object().At("Header/Name")->Get<Ambrell::UI::Text>()->Value();
    }
    static std::string_view Acting() { return Find<ChatPartner>()->Object().Find<Animator>()->State(); }
    static float PhoneHeight() { return Find<TelephoneAnimator>()->Object().Position().y; }
    // Hands out the asset that the running game reads, so a change made through it shows in the
    // chat.
    static Ref<DialogOptions> Conversation(const std::string& name)
    {
        return Assets::Get<DialogOptions>("MiniGames/Dialog/Conversations/" + name);
    }
};

TEST_F(ChatTest, AfterAHappyEndThePhoneLeavesAndTheOtherPersonIsNext)
{
    Start(GameModes::Dialog);
    EXPECT_THAT(Partner(), StartsWith("Mami"));
    Reply({1, 1, 1, 0});
    EXPECT_EQ(Newest().Text().Value(), "LAY THE TABLE FOR NINE");
    // The phone must first stay where it is for 20 frames, so that the last message can be read,
    // and be more than 30 units lower by the time the level completes.
    const float height = PhoneHeight();
    Step(20);
    EXPECT_EQ(PhoneHeight(), height);
    Thumb.WaitUntil([] { return Mode().IsCompleted(); });
    EXPECT_LT(PhoneHeight(), height - 30);
    EXPECT_EQ(Acting(), "Cheer");

    // The next option begins with the boyfriend, so its second conversation is with Mum.
    WaitForPlay();
    WaitForReplies();
    EXPECT_THAT(Newest().Text().Value(), StartsWith("IF SECURITY ASKS"));
}

TEST_F(ChatTest, ASulkIsRedTremblesAndWins)
{
    Start(GameModes::Dialog);
    Reply({0, 0, 1});
    // Counted from here, the sulk shows at frame 90, nothing is reported at 94, and the win is
    // reported by 159. The phone never leaves, unlike after a happy end.
    const float height = PhoneHeight();
    Step(90);
    EXPECT_LT(Newest().Background().Color().G, 0.5f);
    EXPECT_EQ(Acting(), "Sulk");
    const Vector3 place = Newest().LocalPosition();
    Step(4);
    EXPECT_NE(Newest().LocalPosition(), place);
    EXPECT_THAT(Heard("level"), IsEmpty());
    Step(65);
    EXPECT_THAT(Heard("level"), ElementsAre("completed"));
    EXPECT_EQ(PhoneHeight(), height);
}

TEST_F(ChatTest, BeingBlockedIsADefeatAndTheRetryIsTheSameConversation)
{
    GetBlocked();
    EXPECT_THAT(Newest().Text().Value(), StartsWith("BLOCKED")) << "a command is not posted";
    Step(240);
    Thumb.Tap("ChancePopup/RetryForVideo");
    WaitForPlay();
    WaitForReplies();
    EXPECT_THAT(Newest().Text().Value(), testing::HasSubstr("HOW MANY CATS"));
}

TEST_F(ChatTest, GivingUpMovesOnAndAShorterListIsNotOverrun)
{
    GetBlocked();
    Step(300);
    Thumb.Tap("ChancePopup/NoThanks");
    WaitForPlay();
    EXPECT_THAT(Partner(), StartsWith("Leo")) << "the second conversation of option 2";

    // Two conversations become one while the game is at the second, index 1, which is now past the
    // end. The restart has to fall back to the first.
    auto& option = const_cast<Option&>(Assets::Get<GameModeConfig>("LevelsConfig/Dialog")->Options()[2]);
    option.dialogOptions.pop_back();
    Mode().RestartWithoutUi();
    WaitForPlay();
    EXPECT_THAT(Partner(), StartsWith("Mami"));
}

TEST_F(ChatTest, OnlyTheFirstEndCounts)
{
    Start(GameModes::Dialog);
    // All three ends arrive in the same frame, and a single report must come of them.
    Find<GameController>()->DialogComplete();
    Find<GameController>()->Defeat();
    Find<GameController>()->DialogDefeat();
    Step(100);
    EXPECT_THAT(Heard("level"), ElementsAre("completed"));
    WaitForPlay();
    EXPECT_THAT(Partner(), StartsWith("Mami")) << "the second conversation of option 1";

    // The skip is not waited for, so Complete arrives while it is under way. The game may move on
    // by one option, not by two.
    Mode().Skip().Forget();
    Find<GameController>()->Complete();
    WaitForPlay();
    EXPECT_THAT(Partner(), StartsWith("Leo")) << "still the second one, now of option 2";
}

TEST_F(ChatTest, TheWinWaitsForThePausesEnd)
{
    Start(GameModes::Dialog);
    Mode().PauseGame();
    Find<GameController>()->DialogComplete();
    Step(60);
    EXPECT_FALSE(Mode().IsCompleted());
    Mode().ResumeGame();
    // Ten looks a second are one every 6 frames: 3 frames are too few, 3 + 4 = 7 are enough.
    Step(3);
    EXPECT_FALSE(Mode().IsCompleted()) << "it looks ten times a second";
    Step(4);
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(ChatTest, ALongChatShowsItsNewestBubbleAndCanBeDraggedBack)
{
    Start(GameModes::Dialog, 1);
    Reply({0, 0, 0});
    WaitForReplies();
    // Position 1 is the newest end of the list and 0 the oldest.
    EXPECT_NEAR(List().ContainerNormalizedPosition(), 1, 0.001f);
    for (int i = 0; i < 3; ++i)
        Thumb.Drag(Aim::Share(0.5f, 0.45f), Aim::Share(0.5f, 0.85f));
    Step(60);
    EXPECT_NEAR(List().ContainerNormalizedPosition(), 0, 0.001f);
}

TEST_F(ChatTest, AnInterruptedBubbleComesBackClean)
{
    Start(GameModes::Dialog);
    WaitForReplies();
    // Replaces a half-animated writing bubble by a real message, to see that nothing of the first
    // is left in the reused view.
    DialogManager& manager = *Find<DialogManager>();
    manager.ShowDialogMessage({.Type = MessageType::Writing});
    List().AnimateLastMessage();
    const MessageView& bubble = Newest();
    Step(10);
    ASSERT_TRUE(bubble.Object().Find<WritingMessage>());

    manager.HideLastMessage();
    manager.ShowDialogMessage({.Message = "very <b>late</b>", .Type = MessageType::Interlocutor});
    // Without the same view being reused, the checks below would look at the wrong bubble.
    ASSERT_EQ(&Newest(), &bubble);
    // The tagged part keeps its case; the rest is put in capitals.
    EXPECT_EQ(bubble.Text().Value(), "VERY <b>late</b>");
    // The writing dots may stay in the view as long as they are inactive.
    EXPECT_FALSE(bubble.Object().Find<WritingMessage>(Search::ActiveOnly));
    const Vector3 place = bubble.LocalPosition();
    Step(5);
    EXPECT_EQ(bubble.LocalPosition(), place);
    EXPECT_EQ(bubble.Avatar().Color().A, 1);
    EXPECT_EQ(bubble.Background().Color().G, 1);
}

TEST_F(ChatTest, AReplyWithoutTextRaisesItsEventAndLeavesADeadButton)
{
    Start(GameModes::Dialog);
    // Adds a third reply that has an event but neither text nor next state, so slot 2 is the one
    // to tap.
    Conversation("Soup")->InitialState->DialogResponses.emplace_back().GameResponse =
        Assets::Get<GameEvent>("MiniGames/Dialog/Events/Sulk");
    Reply({2});
    EXPECT_EQ(FindAll<Button>().size(), 3u);
    Step(60);
    EXPECT_TRUE(Mode().IsCompleted());
}

TEST_F(ChatTest, AUserStateStopsTheConversation)
{
    Start(GameModes::Dialog);
    // The chat has nothing to show for such a state: the last message stays, no replies come and
    // no result is reported.
    Conversation("Soup")->InitialState->DialogResponses[0].NextState = Assets::Make<DialogUserState>("UserState");
    Reply({0});
    Step(120);
    EXPECT_EQ(Newest().Text().Value(), "JUST NOW!");
    EXPECT_THAT(FindAll<Button>(), IsEmpty());
    EXPECT_THAT(Heard("level"), IsEmpty());
}

} // namespace

} // namespace Tarmora::Dialog

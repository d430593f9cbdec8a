/*
 * Checks the order in which message boxes are shown: one at a time, with later requests in a
 * queue. The fixture loads its three box types in advance and clears the diary, so a test reads
 * what its own requests cause. Animations end at once, or a test holds them and ends them by hand
 * to look at the state in between.
 */
#include "tests/ui/views/ViewWorld.h"

namespace Ambrell::UI::Test
{

class Question : public Noted<BaseMessageBox>
{};
class Notice : public Noted<BaseMessageBox>
{};
class Reminder : public Noted<BaseMessageBox>, public ISingleMessageBox
{};

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

struct MessageBoxTest : ViewWorld
{
    MessageBoxTest()
    {
        AddTemplate<Question>(BaseMessageBox::TypePath);
        AddTemplate<Notice>(BaseMessageBox::TypePath);
        AddTemplate<Reminder>(BaseMessageBox::TypePath);
        MessageBoxManager::LoadAllAsync().Forget();
        Run();
        ReadDiary();
    }

    static Noted<BaseMessageBox>& Top() { return dynamic_cast<Noted<BaseMessageBox>&>(*BaseMessageBox::Top()); }
};

TEST_F(MessageBoxTest, EachWaitsForTheOneBeforeIt)
{
    MessageBoxManager::Open<Question>(MakeParam("question"));
    // The box that is open does not count as part of the queue.
    EXPECT_TRUE(BaseMessageBox::IsCloseValid() && BaseMessageBox::IsQueueEmpty());
    MessageBoxManager::Open<Notice>({});
    MessageBoxManager::Open<Question>();
    EXPECT_THAT(BaseMessageBox::OpenQueue(),
                ElementsAre(ViewType(Engine::TypeOf<Notice>()), ViewType(Engine::TypeOf<Question>())));
    EXPECT_FALSE(BaseMessageBox::IsQueueEmpty());
    ReadDiary();

    BaseMessageBox::CloseLast();
    // The question's opener hears Closed last, after the next box has fully opened.
    EXPECT_THAT(ReadDiary(),
                ElementsAre("question.Close", "Question close", "Question out for Notice", "Question closed",
                            "Notice open", "Notice in for Question", "Notice opened", "question.Closed"));
    BaseMessageBox::Get<Question>()->Close(); // isn't the one that is open
    EXPECT_EQ(BaseMessageBox::Top(), BaseMessageBox::Get<Notice>());
    Top().Close();
    EXPECT_EQ(BaseMessageBox::Top(), BaseMessageBox::Get<Question>());
    Top().Close();
    EXPECT_FALSE(BaseMessageBox::IsCloseValid());
    EXPECT_THAT(Blocked(), IsEmpty());
}

TEST_F(MessageBoxTest, CloseAllForgetsWhatWaitsButNotWhatComesLater)
{
    // Keeps boxes in their animations until the test ends them, so CloseAll can be observed
    // halfway.
    Noted<BaseMessageBox>::IsHeld = true;
    MessageBoxManager::Open<Question>();
    MessageBoxManager::Open<Notice>(MakeParam("notice"));
    Top().FinishOpening();
    BaseMessageBox::CloseAll([] { diary.emplace_back("done"); });
    EXPECT_THAT(Blocked(), ElementsAre(22));
    MessageBoxManager::Open<Question>(MakeParam("later"));
    ReadDiary();
    Top().FinishClosing();
    // Notice was waiting when CloseAll came and is gone; the later question was queued during the
    // closing and still gets its turn. It does not reach "opened", as its animation is held.
    EXPECT_THAT(ReadDiary(),
                ElementsAre("Question closed", "done", "later.Open", "Question open with", "Question in for Question"));
}

TEST_F(MessageBoxTest, ASingleOneIsShownOnceForAllItsRequests)
{
    MessageBoxManager::Open<Question>();
    MessageBoxManager::Open<Reminder>(MakeParam("early"));
    MessageBoxManager::Open<Notice>();
    MessageBoxManager::Open<Reminder>(MakeParam("late"));
    BaseMessageBox::CloseLast();
    // The early reminder is passed over, since a later request for the same type exists; Reminder
    // is shown once, after Notice, with the late param.
    EXPECT_EQ(BaseMessageBox::Top(), BaseMessageBox::Get<Notice>());
    ReadDiary();
    BaseMessageBox::CloseLast();
    EXPECT_THAT(ReadDiary(), testing::Contains("late.Open"));
    BaseMessageBox::CloseLast();
    EXPECT_FALSE(BaseMessageBox::IsCloseValid());
}

TEST_F(MessageBoxTest, AnErrorInAHookStopsNobody)
{
    const Engine::Lifetime owner;
    auto param = std::make_shared<ViewParam>(ParamKey<bool>{"IsShowFade"}, true);
    param->Add(ParamKey<bool>{"IsShowFade"}, false);
    // A second Add under the same key leaves the first value.
    EXPECT_TRUE((*param)[ParamKey<bool>{"IsShowFade"}]);
    // Captures the raw pointer: a shared_ptr held by the param's own event would keep the param
    // alive for good. The lookup fails because Reward was not added.
    param->Closed.Add(owner, [param = param.get()] { (*param)[ParamKey<int>{"Reward"}]; });
    MessageBoxManager::Open<Question>(param);
    MessageBoxManager::Open<Notice>();
    BaseMessageBox::CloseLast();
    EXPECT_THAT(Logged(), ElementsAre(testing::HasSubstr("The view was opened without Reward")));
    EXPECT_EQ(BaseMessageBox::Top(), BaseMessageBox::Get<Notice>());
}

} // namespace

} // namespace Ambrell::UI::Test

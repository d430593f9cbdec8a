/*
 * Checks how pages replace each other, which requests are refused, and in which order openers,
 * global events and the pages themselves hear of it. The fixture writes page templates; StartUp
 * then brings a test to the point where the main page is open over an empty stack. From there a
 * test sends requests and reads two records: the diary, filled by the Noted views and params, and
 * the log, which holds the refusals. Both are emptied by reading, so a read whose result is
 * dropped marks the start of what is to be checked.
 */
#include "tests/ui/views/ViewWorld.h"
#include "ui/views/LoadingProgress.h"

namespace Ambrell::UI::Test
{

class Start : public Noted<BasePage>, public ILoadingPage
{};
class Hall : public Noted<BasePage>, public IMainPage
{};
class OtherHall : public Noted<BasePage>, public IMainPage
{};
class Gate : public Noted<BasePage>
{};
class Shop : public Noted<BasePage>
{};
// Gets no template from the fixture, so a test can ask for it while no path is known.
class Lounge : public Noted<BasePage>
{};
class Wait : public Noted<BaseMessageBox>
{};

namespace
{

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

struct PageTest : ViewWorld
{
    PageTest()
    {
        AddTemplate<Start>(BasePage::TypePath);
        AddTemplate<Hall>(BasePage::TypePath);
        AddTemplate<Gate>(BasePage::TypePath);
        // Shop's object has to stay active when it is loaded or closed, unlike Gate's, which is
        // switched off.
        AddTemplate<Shop>(BasePage::TypePath, R"(, "ActiveBehaviour": "AlwaysActive")");
        BasePage::LoadingPagePath = "UI/Start";
    }

    // As the game does it: the loading page first, then all others, then the main page.
    static void StartUp()
    {
        // Loading is run to its end before Hall is opened, so that Hall is registered by then and
        // opens at once.
        PageManager::LoadLoadingPage().Forget();
        Run();
        PageManager::OpenLoadingPage();
        PageManager::LoadAllAsync().Forget();
        Run();
        PageManager::Open<Hall>();
        EXPECT_THAT(Logged(), IsEmpty());
        ReadDiary();
    }

    template<class T>
    static Noted<BasePage>& Page()
    {
        return *BasePage::GetPage<T>();
    }

    // What the page stack says to a request.
    static std::vector<std::string> Answer(const std::function<void()>& request)
    {
        Logged();
        request();
        return Logged();
    }
};

TEST_F(PageTest, StartsWithTheLoadingPageAndThenTheMainPage)
{
    PageManager::LoadLoadingPage().Forget();
    Run();
    EXPECT_TRUE(Page<Start>().Object().IsActive());
    EXPECT_EQ(Page<Start>().Object().OwnScene()->Name(), "Pages");
    PageManager::OpenLoadingPage();
    EXPECT_TRUE(BasePage::IsOpened<ILoadingPage>());
    PageManager::LoadAllAsync().Forget();
    Run();
    EXPECT_FALSE(Page<Gate>().Object().IsActive());
    EXPECT_TRUE(Page<Shop>().Object().IsActive());
    PageManager::Open<Hall>();
    EXPECT_THAT(ReadDiary(), ElementsAre("Start create", "Start open", "Start in", "Start opened", "Hall create",
                                         "Gate create", "Shop create", "Start close", "Start out for Hall",
                                         "Start closed", "Hall open", "Hall in for Start", "Hall opened"));
    // The main page is open yet not in the stack, which counts the pages above it.
    EXPECT_TRUE(BasePage::IsOpened<IMainPage>() && BasePage::IsStackEmpty());
    EXPECT_FALSE(BasePage::IsOpened<ILoadingPage>() || Page<Start>().Object().IsActive());
    EXPECT_THAT(Blocked(), IsEmpty());
    EXPECT_THAT(Logged(), IsEmpty());
}

TEST_F(PageTest, TellsOfOnePageAfterTheOtherInOrder)
{
    StartUp();
    PageManager::Open<Gate>(MakeParam("gate"));
    const Engine::Lifetime owner;
    const auto note = [](const char* what) {
        return [what](BasePage& page) { diary.push_back(what + NameOfView(page)); };
    };
    BasePage::OpenStart.Add(owner, note("+"));
    BasePage::OpenComplete.Add(owner, note("+!"));
    BasePage::CloseStart.Add(owner, note("-"));
    BasePage::CloseComplete.Add(owner, note("-!"));
    ReadDiary();
    PageManager::Open<Shop>(MakeParam("shop"));
    // The old page closes fully before the new one starts, but its completion is announced last,
    // after the new page's. At a start the opener hears first, then the event, then the page's own
    // hook; at an end it is the reverse.
    EXPECT_THAT(ReadDiary(), ElementsAre("gate.Close", "-Gate", "Gate close", "Gate out for Shop", "Gate closed",
                                         "shop.Open", "+Shop", "Shop open with", "Shop in for Gate", "Shop opened",
                                         "+!Shop", "shop.Opened", "-!Gate", "gate.Closed"));
    EXPECT_FALSE(Page<Gate>().Object().IsActive());
    BasePage::CloseLast();
    EXPECT_TRUE(Page<Shop>().Object().IsActive()); // always
    EXPECT_EQ(BasePage::TopPage(), BasePage::GetPage<Gate>());
}

TEST_F(PageTest, KeepsAStackAboveTheMainPage)
{
    StartUp();
    PageManager::Open<Gate>();
    PageManager::Open<Shop>();
    EXPECT_TRUE(BasePage::IsPageInStack<Gate>() && BasePage::IsPageInStack<Shop>());
    // Gate lies under Shop, so it is not the open page and cannot be closed from there.
    EXPECT_THAT(Answer([] { Page<Gate>().Close(); }), ElementsAre("Page Gate already closed"));
    PageManager::Open<Gate>(); // drops what lies above it
    EXPECT_FALSE(BasePage::IsPageInStack<Shop>());
    BasePage::CloseLast();
    EXPECT_TRUE(BasePage::IsOpened<Hall>() && BasePage::IsStackEmpty());
    EXPECT_FALSE(BasePage::TopPage());

    PageManager::Open<Gate>();
    PageManager::Open<Shop>();
    PageManager::Open<Hall>();
    EXPECT_TRUE(BasePage::IsOpened<Hall>() && BasePage::IsStackEmpty());
    EXPECT_FALSE(BasePage::IsOpened<Shop>());
}

TEST_F(PageTest, RefusesWhatCannotBe)
{
    StartUp();
    EXPECT_THAT(Answer([] { PageManager::Open<Hall>(); }),
                ElementsAre("[PageStack] Request on open MainPage rejected, already opened."));
    EXPECT_THAT(Answer(BasePage::CloseLast), ElementsAre("Stack is empty"));
    EXPECT_THAT(Answer([] { Page<Hall>().Close(); }), ElementsAre("Main page close impossible"));
    PageManager::Open<Gate>();
    EXPECT_THAT(Answer([] { PageManager::Open<Gate>(); }),
                ElementsAre("[PageStack] Request on open Ambrell.UI.Test.Gate rejected, already opened."));
    EXPECT_THAT(Answer([] { BasePage::GetPage<Lounge>(); }),
                ElementsAre("[PageStack] could not find Page of type Ambrell.UI.Test.Lounge"));
    // With no path for Lounge there is nothing to load, so the request ends here.
    EXPECT_THAT(Answer([] { PageManager::Open<Lounge>(); }),
                ElementsAre("[PageStack] Can't open page Lounge: not registered"));

    Noted<BasePage>::IsHeld = true;
    // Gate now stays in its closing animation and Shop waits for it; the transition lasts until
    // both are through. The requests made meanwhile are refused, not queued.
    PageManager::Open<Shop>();
    EXPECT_THAT(Blocked(), ElementsAre(20));
    EXPECT_THAT(Answer([] { PageManager::Open<Hall>(); }),
                ElementsAre("[PageStack] Request on open Hall rejected, transition in progress."));
    EXPECT_THAT(Answer(PageManager::OpenLoadingPage),
                ElementsAre("[PageStack] Request on open LoadingPage rejected, transition in progress."));
    EXPECT_THAT(Answer(BasePage::CloseLast), ElementsAre("Transition in progress"));
    Page<Gate>().FinishClosing();
    EXPECT_TRUE(BasePage::OpenInProgress());
    Page<Shop>().FinishOpening();
    EXPECT_FALSE(BasePage::OpenInProgress());
}

TEST_F(PageTest, OpensOneThatIsNotLoadedYet)
{
    StartUp();
    BackManager::Init();
    AddTemplate<Lounge>(BasePage::TypePath);
    PageManager::Open<Lounge>(MakeParam("lounge"));
    // Loading takes a Run, and Hall stays open in the meantime.
    EXPECT_TRUE(BasePage::IsOpened<Hall>());
    Run();
    EXPECT_TRUE(BasePage::IsOpened<Lounge>());
    EXPECT_THAT(ReadDiary(), Contains("lounge.Opened"));

    AddTemplate<OtherHall>(BasePage::TypePath);
    PageManager::Open<OtherHall>(); // there is a main page
    Run();
    // Hall already holds the role of main page, so OtherHall is not taken in even though it has a
    // template and a path.
    EXPECT_FALSE(BasePage::IsRegistered<OtherHall>());
    EXPECT_TRUE(BasePage::IsOpened<Lounge>());
}

TEST_F(PageTest, TheLoadingPageWaitsUntilMessageBoxesAndPopupsHaveClosed)
{
    StartUp();
    AddTemplate<Wait>(BaseMessageBox::TypePath);
    BaseMessageBox::LoadAllAsync().Forget();
    Run();
    PageManager::Open<Gate>();
    MessageBoxManager::Open<Wait>();
    // Set after Wait has opened, so that just its closing is held. The flag belongs to message
    // boxes; pages still animate at once.
    Noted<BaseMessageBox>::IsHeld = true;
    PageManager::OpenLoadingPage();
    EXPECT_TRUE(BasePage::IsOpened<Gate>());
    BaseMessageBox::Get<Wait>()->FinishClosing();
    EXPECT_TRUE(BasePage::IsOpened<ILoadingPage>() && BasePage::IsStackEmpty());
    EXPECT_FALSE(BasePage::IsOpened<Gate>());
    ReadDiary();
    PageManager::OpenLoadingPage(); // begins anew
    // Start is already in front, so it gets a new open call without closing or animating.
    EXPECT_THAT(ReadDiary(), ElementsAre("Start open with"));
}

TEST_F(PageTest, AnotherPageMayOpenWhileTheLoadingPageIsAskedFor)
{
    StartUp();
    AddTemplate<Wait>(BaseMessageBox::TypePath);
    BaseMessageBox::LoadAllAsync().Forget();
    Run();
    PageManager::OpenLoadingPage();
    MessageBoxManager::Open<Wait>();
    Noted<BaseMessageBox>::IsHeld = true;
    // This request is pending until Wait has closed. Gate can open in between, but the loading
    // page then still replaces it.
    PageManager::OpenLoadingPage();
    PageManager::Open<Gate>();
    BaseMessageBox::Get<Wait>()->FinishClosing();
    EXPECT_TRUE(BasePage::IsOpened<ILoadingPage>());
    EXPECT_FALSE(BasePage::IsOpened<Gate>());

    // At once, when there is nothing to load.
    PageManager::Open<Hall>();
    const Engine::Lifetime owner;
    // Opens Gate from inside the loading page's own completion. The type check keeps Gate's
    // completion, which raises the same event, from asking again.
    BasePage::OpenComplete.Add(owner, [](BasePage& page) {
        if (dynamic_cast<ILoadingPage*>(&page))
            PageManager::Open<Gate>();
    });
    PageManager::OpenLoadingPage();
    EXPECT_TRUE(BasePage::IsOpened<Gate>());
    EXPECT_EQ(BasePage::TopPage(), BasePage::GetPage<Gate>());
}

TEST_F(PageTest, OpenedAgainItTellsEachOpenerOfItsOwnShowing)
{
    StartUp();
    const Engine::Lifetime owner;
    BasePage::OpenComplete.Add(owner, [isFirst = true](BasePage& page) mutable {
        // The flag is cleared before Gate is opened again, as that raises this event once more and
        // would otherwise recurse without end.
        if (NameOfView(page) == "Gate" && std::exchange(isFirst, false)) {
            BasePage::CloseLast();
            PageManager::Open<Gate>(MakeParam("second"));
        }
    });
    PageManager::Open<Gate>(MakeParam("first"));
    const std::vector<std::string> heard = ReadDiary();
    // The second showing completes inside the first one's completion. When control returns to the
    // first, it must tell its own opener and not the second one again.
    EXPECT_THAT(heard, Contains("first.Opened").Times(1));
    EXPECT_THAT(heard, Contains("second.Opened").Times(1));
}

TEST_F(PageTest, TheBackKeyGoesToTheViewInFront)
{
    StartUp();
    BackManager::Init();
    AddTemplate<Wait>(BaseMessageBox::TypePath);
    // A Run after each change lets the press and the release be handled apart.
    const auto press = [] {
        Engine::InputFeed::BackKey(true);
        Run();
        Engine::InputFeed::BackKey(false);
        Run();
        return ReadDiary();
    };
    EXPECT_THAT(press(), ElementsAre("Hall back"));
    PageManager::Open<Gate>();
    ReadDiary();
    EXPECT_THAT(press(), ElementsAre("Gate back"));
    // Takes a message box type as well, and loads it when needed; hence the Run.
    Page<Gate>().OpenPopup(Engine::TypeOf<Wait>());
    Run();
    ReadDiary();
    EXPECT_THAT(press(), ElementsAre("Wait back"));

    // A view asks by itself.
    BackManager::IsLocked = true;
    // The lock holds back the page but not the message box. Once the box is closed, the next try
    // shows that the lock alone keeps Gate open.
    BackManager::Back(Page<Gate>());
    EXPECT_TRUE(BasePage::IsOpened<Gate>());
    BackManager::Back(BaseMessageBox::Top());
    EXPECT_FALSE(BaseMessageBox::IsCloseValid());
    BackManager::Back(Page<Gate>());
    EXPECT_TRUE(BasePage::IsOpened<Gate>());
    BackManager::IsLocked = false;
    BackManager::Back(Page<Gate>());
    EXPECT_TRUE(BasePage::IsOpened<Hall>());
    BackManager::ActiveInput = false;
    ReadDiary();
    EXPECT_THAT(press(), IsEmpty());
}

TEST(LoadingProgressTest, CountsReportsUpToTheWhole)
{
    LoadingProgressView view;
    EXPECT_EQ(view.Value(), 0);
    LoadingProgress files(view), sounds(view);
    // files has already joined through its constructor. Counted twice, the last value would be
    // (100 + 100 + 50) / 3, about 83, instead of (100 + 50) / 2 = 75.
    view.Add(files);
    files.Step = 30;
    // Each report adds Step, here 30: the fourth would give 120 and is capped at 100.
    for (const float expected : {30, 60, 90, 100, 100}) {
        files.Report();
        EXPECT_EQ(files.Value(), expected);
    }
    sounds.SetValue(50);
    EXPECT_EQ(view.Value(), 75);
}

} // namespace

} // namespace Ambrell::UI::Test

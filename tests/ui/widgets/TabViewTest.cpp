/*
 * Tests the order in which TabView opens and closes its tabs. The tabs and their pages write short
 * marks into one shared string, notes, and Read() takes it out and empties it, so a whole switch
 * is compared as one line. Setting Page::Frames above 0 makes openings last that many frames,
 * which lets a test tap in the middle of a switch.
 */
#include "ui/widgets/TabView.h"

#include "engine/tasks/Waits.h"
#include "tests/ui/UiWorld.h"

#include <utility>

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

std::string notes;

std::string Read() { return std::exchange(notes, {}); }

// Writes down what happens to it: "0 in" for its opening and so on.
class Page : public TabContent
{
public:
    static inline int Frames = 0;

    void Note(const char* what) const { notes += Object().Name() + what + " "; }

private:
    void OnInit() override { Note("!"); }
    void OnOpenStart() override { Note("<"); }
    void OnOpenComplete() override { Note("<<"); }
    void OnCloseStart() override { Note(">"); }
    void OnCloseComplete() override { Note(">>"); }
    Engine::Task<> PlayAnimationOpen(Engine::Ref<Tab> prevTab) override
    {
        // Without frames to wait for, nothing is awaited here, and a switch is over before Show()
        // returns.
        if (Frames > 0)
            co_await Engine::Frames(Frames);
        co_await TabContent::PlayAnimationOpen(prevTab);
    }
};

// Marks its tab's turn: "+" when it becomes the active one, "-" when it stops being so.
class Ear : public Tab
{
    void OnActivate() override { notes += "+"; }
    void OnDeactivate() override { notes += "-"; }
};

struct TabViewTest : UiWorld
{
    TabViewTest()
    {
        // It is static and would otherwise keep the value of the test before.
        Page::Frames = 0;
        Engine::SceneObject& object = Engine::SceneObject::Create("Tabs");
        object.SetActive(false);
        Tabs = object.Add<TabView>();
        for (const char* name : {"0", "1", "2", "3"}) {
            auto& tab = Make<Ear>("Tab", {}, object);
            tab.Content = Make<Page>(name);
            tab.Content->Object().SetActive(false);
            Tabs->Tabs.push_back(tab);
        }
        // Drops what was noted while building, so the first check sees only what waking the view
        // causes.
        Read();
        object.SetActive(true);
    }

    std::string Shown() const
    {
        std::string shown;
        for (const Engine::Ref<Tab>& tab : Tabs->Tabs)
            if (tab->Content->Object().IsActive())
                shown += tab->Content->Object().Name();
        return shown;
    }

    Engine::Ref<TabView> Tabs;
};

TEST_F(TabViewTest, ShowsOneContentAtATime)
{
    EXPECT_EQ(Read(), "0! -1! -2! -3! -");
    Tabs->Show(0, false);
    EXPECT_EQ(Read(), "+0< 0<< ");
    Tabs->Show(1, false);
    // The old tab is closed to the end before the new one begins to open.
    EXPECT_EQ(Read(), "-0> 0>> +1< 1<< ");
    Tabs->Show(1, false);
    EXPECT_EQ(Read(), "");
    // With true, the tab that is already shown opens once more, without being closed first.
    Tabs->Show(1, true);
    EXPECT_EQ(Read(), "+1< 1<< ");
    EXPECT_EQ(Shown(), "1");
    EXPECT_THROW(Tabs->Show(5, false), std::out_of_range);

    Tabs->SetActive(false);
    EXPECT_EQ(Shown(), "");
    EXPECT_FALSE(Tabs->Object().IsActive());
    Tabs->SetActive(true);
    EXPECT_EQ(Shown(), "1");
}

TEST_F(TabViewTest, TheLastTapDuringASwitchCounts)
{
    Tabs->Show(0, false);
    Read();
    Tabs->Tabs[0]->OnClick();
    EXPECT_EQ(Read(), "");
    Tabs->Tabs[2]->OnClick();
    EXPECT_EQ(Read(), "-0> 0>> +2< 2<< ");

    Page::Frames = 3;
    Tabs->Tabs[1]->OnClick();
    Tabs->Tabs[2]->OnClick();
    Tabs->Tabs[3]->OnClick();
    // Tab 1 is still opening, so the two later taps wait, and the tap on 3 takes the place of the
    // one on 2. Once 1 is open it closes again and 3 follows; 2 never appears.
    EXPECT_EQ(Read(), "-2> 2>> +1< ");
    Run(3);
    EXPECT_EQ(Read(), "1<< -1> 1>> +3< ");
    Run(9);
    EXPECT_EQ(Read(), "3<< ");
    EXPECT_EQ(Shown(), "3");
}

} // namespace

} // namespace Ambrell::UI

/*
 * Checks the tables behind the debug panel: how a container describes its entries, how their text
 * is read and written back to the owner, when the panel's visibility is told, and how a level's
 * buttons come and go with the level. Rows flattens the entries of all registered containers into
 * lines of name and text, and Named picks one entry to set or run.
 */
#include "core/debug/DebugService.h"

#include "core/debug/BaseGameModeDebugButtons.h"
#include "core/debug/DebugTable.h"
#include "core/modes/BaseGameMode.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

enum class Drink
{
    Water = 2,
    Tea = 7
};

// The category Drinks is opened twice, and the entries of both parts end up together. The lambdas
// and variables refer to this object, so it has to live as long as its entries are used.
class Galley final : public DebugContainer
{
public:
    bool IsOpen = true;
    int Cups = 3;
    Drink Served = Drink::Tea;
    std::string Cook = "Ann";

private:
    void Describe(DebugTable& table) override
    {
        table.Category("Drinks");
        table.Action("Spill", [this] { Cups = 0; }).SortAt(1).OnlyWhile([this] { return IsOpen; });
        table.Variable("Cups", Cups).Between(0, 9).OnlyWhile([this] { return IsOpen; });
        table.Category("Crew");
        table.Variable("IsOpen", IsOpen);
        table.Variable("Cook", Cook);
        table.Category("Drinks");
        table.Variable("Served", Served);
        // Described last but shown first: -1 comes before Cups and Served, which ask for no place,
        // and Spill follows them with 1.
        table.Value("Hint", [] { return "Hot"; }).SortAt(-1);
    }
};

struct DebugServiceTest : KitWorld
{
    static std::vector<std::string> Rows()
    {
        std::vector<std::string> rows;
        for (const auto& container : DebugService::Containers())
            for (const DebugEntry& entry : container->Entries())
                rows.push_back(entry.Name() + "=" + entry.Text());
        return rows;
    }

    static const DebugEntry& Named(DebugContainer& container, std::string_view name)
    {
        // The name has to be in the container, because the result of the search is dereferenced as
        // it is.
        return *std::ranges::find(container.Entries(), name, &DebugEntry::Name);
    }

    const Engine::Lifetime Panel;
};

} // namespace

TEST_F(DebugServiceTest, EntriesAreSortedAndReadAndWriteTheirOwnersValues)
{
    DebugService::Init();
    const auto galley = std::make_shared<Galley>();
    DebugService::AddContainer(galley);
    // Adding the same container again has no effect, so its rows come once.
    DebugService::AddContainer(galley);
    EXPECT_THAT(Rows(), ElementsAre("Hint=Hot", "Cups=3", "Served=Tea", "Spill=", "IsOpen=true", "Cook=Ann"));

    // The changes build on each other. Hint is only a value and can't be set, "many" and "Milk"
    // can't be read, and 12 is taken but brought down to 9, the upper limit. The last one is
    // refused because IsOpen has become false just before.
    const struct
    {
        const char *Name, *Text;
        bool IsTaken;
    } changes[] = {{"Hint", "Cold", false},   {"Cups", "many", false},   {"Cups", "12", true},
                   {"Served", "Milk", false}, {"Served", "Water", true}, {"Cook", "Bo", true},
                   {"IsOpen", "false", true}, {"Cups", "1", false}};
    for (const auto& [name, text, isTaken] : changes)
        EXPECT_EQ(Named(*galley, name).SetText(text), isTaken) << name << " " << text;
    // Its condition fails by now, so Cups stays at 9 instead of dropping to 0.
    EXPECT_FALSE(Named(*galley, "Spill").Run());
    EXPECT_THAT(Rows(), ElementsAre("Hint=Hot", "Cups=9", "Served=Water", "Spill=", "IsOpen=false", "Cook=Bo"));
    EXPECT_EQ(galley->Served, Drink::Water);
}

TEST_F(DebugServiceTest, OnlyAPanelThatIsThereComesAndGoes)
{
    std::vector<bool> told;
    DebugService::PanelVisibilityChanged.Add(Panel, [&](bool isVisible) { told.push_back(isVisible); });
    BaseGameMode& mode = Make<BaseGameMode>("Mode");
    // Without Init, showing the panel, making a mode and unloading it all pass without a word: no
    // rows, no event, nothing in the log.
    DebugService::ShowPanel();
    EXPECT_THAT(Rows(), IsEmpty());
    mode.Unload().Forget();
    EXPECT_THAT(told, IsEmpty());
    EXPECT_THAT(Logged(), IsEmpty());

    DebugService::Init();
    DebugService::ShowPanel();
    // The panel is visible already, so the event doesn't come again.
    DebugService::ShowPanel();
    DebugService::HidePanel();
    EXPECT_THAT(told, ElementsAre(true, false));
}

TEST_F(DebugServiceTest, ALevelHasItsButtonsThereForAsLongAsItIsLoaded)
{
    DebugService::Init();
    BaseGameMode& mode = Make<BaseGameMode>("Mode");
    EXPECT_THAT(Rows(), ElementsAre("NextLevel=", "LoadLevel="));

    BaseGameModeDebugButtons::LevelChangeCondition = [] { return false; };
    EXPECT_FALSE(Named(*DebugService::Containers().at(0), "NextLevel").Run());
    // The condition is static and shared by both buttons, so it must allow changes again before
    // they are run below.
    BaseGameModeDebugButtons::LevelChangeCondition = [] { return true; };

    // The first of them takes both off the panel while they are walked.
    int reloads = 0;
    BaseGameModeDebugButtons::NextLevelRequested.Add(Panel, [&] { mode.Unload().Forget(); });
    BaseGameModeDebugButtons::LoadLevelRequested.Add(Panel, [&] { ++reloads; });
    for (const auto& container : DebugService::Containers())
        for (const DebugEntry& entry : container->Entries())
            entry.Run();
    // LoadLevel was still reached, although NextLevel had unloaded the mode before it in the same
    // walk.
    EXPECT_EQ(reloads, 1);
    EXPECT_THAT(Rows(), IsEmpty());

    // A mode that is destroyed without Unload must take its buttons along, too.
    Engine::Destroy(Make<BaseGameMode>("Never unloaded").Object());
    Run();
    EXPECT_THAT(Rows(), IsEmpty());
}

} // namespace Tarmora

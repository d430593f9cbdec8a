/*
 * Checks popups, of which one is shown at a time while others lie beneath it or wait their turn. A
 * request made while a popup stands open puts the new one on top, and the old one returns when
 * that closes; a request made during an animation waits until the stack has been worked off. The
 * fixture writes templates without loading them, so a test can watch the first load or call
 * LoadAll to skip it. Where the moment of a request matters, tests end the animations by hand,
 * then use CloseOneByOne to read what is left.
 */
#include "tests/ui/views/ViewWorld.h"
#include "ui/input/Controls.h"

namespace Ambrell::UI::Test
{

class Map : public Noted<BasePopup>
{
    void OnStarted() override { diary.emplace_back("Map started"); }
};
class Gift : public Noted<BasePopup>
{};
class Card : public Noted<BasePopup>
{};
class Bell : public Engine::Component, public IClickable
{
    void OnClick() override {}
};
class Door : public Noted<BasePopup>
{
public:
    Engine::Ref<Bell> Front, Missing;
    // Refers to the popup itself, which is no control, so it must not be reported as one.
    Engine::Ref<Door> Self;

    static void Describe(Engine::Fields<Door>& fields)
    {
        // Missing stays unset in the template; being optional, it causes no log line.
        fields.Add<&Door::Front, &Door::Self>().AddOptional<&Door::Missing>();
    }

private:
    void HandleCustomAttributes(IControl&, const Engine::Field& field) override { diary.emplace_back(field.Name); }
};
class Turnstile : public Door
{
public:
    Engine::Ref<IControl> Side;

    static void Describe(Engine::Fields<Turnstile>& fields) { fields.Base<Door>().Add<&Turnstile::Side>(); }
};
class Lost : public Noted<BasePopup>
{};

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

struct PopupTest : ViewWorld
{
    PopupTest()
    {
        AddTemplate<Map>(BasePopup::TypePath);
        AddTemplate<Gift>(BasePopup::TypePath);
        AddTemplate<Card>(BasePopup::TypePath);
    }

    static void LoadAll()
    {
        PopupManager::LoadAllAsync().Forget();
        Run();
        ReadDiary();
    }

    // What is shown, and then what comes after it, until nothing is left.
    static std::vector<std::string> CloseOneByOne()
    {
        // Needs IsHeld to be false, since nothing here ends a held animation and the loop runs
        // until Top is empty.
        std::vector<std::string> shown;
        while (const Engine::Ref<BasePopup> popup = BasePopup::Top()) {
            shown.push_back(NameOfView(*popup));
            BasePopup::CloseLast();
        }
        EXPECT_TRUE(BasePopup::IsStackEmpty());
        EXPECT_THAT(Blocked(), IsEmpty());
        return shown;
    }

    static Noted<BasePopup>& Top() { return dynamic_cast<Noted<BasePopup>&>(*BasePopup::Top()); }
};

TEST_F(PopupTest, HearsOnceOfTheControlsThatItsFieldsReferTo)
{
    Engine::ComponentTypes::Add<Bell>();
    // The extra text closes the Turnstile entry and starts a second component, Bell, whose last
    // brace AddTemplate supplies. Each "." refers to the popup's own object, where Bell answers
    // for Side and Front.
    AddTemplate<Turnstile>(BasePopup::TypePath,
                           R"(, "Front": ".", "Self": ".", "Side": "."}, {"type": "Ambrell.UI.Test.Bell")");
    for (int i = 0; i < 2; ++i) {
        BasePopup::Load<Turnstile>().Forget();
        Run();
    }
    // Fields of the derived class come before those of Door. The second copy is created but
    // refused before its fields are gone through, so they are not reported twice.
    EXPECT_THAT(ReadDiary(), ElementsAre("Turnstile create", "Side", "Front", "Turnstile create"));
    EXPECT_THAT(Logged(), ElementsAre("[Popup] Popup with type Turnstile already registered"));
}

TEST_F(PopupTest, IsLoadedWhenItIsFirstAskedFor)
{
    PopupManager::Open<Map>(MakeParam("map"));
    // While loading, the popup is not open, but its request already counts in the stack.
    EXPECT_FALSE(BasePopup::IsOpen<Map>() || BasePopup::IsStackEmpty());
    Run();
    EXPECT_TRUE(BasePopup::IsOpen<Map>());
    const Engine::SceneObject& map = BasePopup::Get<Map>()->Object();
    EXPECT_EQ(map.OwnScene()->Name(), "Popup");
    // The template says 3, 4, 5: x and y are replaced, z is kept.
    EXPECT_EQ(map.Position(), Engine::Vector3(1000, 1000, 5));
    EXPECT_TRUE(map.IsActive());
    BasePopup::CloseLast();
    EXPECT_FALSE(map.IsActive());
    // Unlike with a page, the opener hears Opened before the popup's own hook.
    EXPECT_THAT(ReadDiary(),
                ElementsAre("Map started", "Map create", "map.Open", "Map open with", "Map in", "map.Opened",
                            "Map opened", "map.Close", "Map close", "Map out", "Map closed", "map.Closed"));
}

TEST_F(PopupTest, OneMakesWayForTheNextAndComesBack)
{
    LoadAll();
    const auto note = [](const char* what) {
        return [what](BasePopup& popup) { diary.push_back(what + NameOfView(popup)); };
    };
    const Engine::Lifetime owner;
    BasePopup::OpenStart.Add(owner, note("+"));
    BasePopup::OpenComplete.Add(owner, note("+!"));
    BasePopup::CloseStart.Add(owner, note("-"));
    BasePopup::CloseComplete.Add(owner, note("-!"));
    PopupManager::Open<Map>(MakeParam("map"));
    ReadDiary();

    PopupManager::Open<Gift>();
    EXPECT_THAT(ReadDiary(),
                ElementsAre("map.Close", "-Map", "Map close", "Map out for Gift", "Map closed", "+Gift", "Gift open",
                            "Gift in for Map", "Gift opened", "+!Gift", "-!Map", "map.Closed"));
    PopupManager::Open<Card>({}, true); // the gift won't come back
    EXPECT_THAT(CloseOneByOne(), ElementsAre("Card", "Map"));
    // Map comes back with the param it was first opened with, so the same opener hears Open again.
    EXPECT_THAT(ReadDiary(), testing::Contains("map.Open"));
}

TEST_F(PopupTest, RequestsWaitWhileOneIsOnItsWay)
{
    LoadAll();
    Noted<BasePopup>::IsHeld = true;
    PopupManager::Open<Map>();
    EXPECT_THAT(Blocked(), ElementsAre(21));
    EXPECT_TRUE(BasePopup::OpenInProgress());
    PopupManager::Open<Gift>();
    // Ignored during the opening and not made up for later: after FinishOpening nothing is
    // blocked.
    BasePopup::CloseLast();
    EXPECT_TRUE(BasePopup::OpenInProgress());
    Top().FinishOpening();
    EXPECT_THAT(Blocked(), IsEmpty());

    PopupManager::Open<Card>(); // displaces the map, before the gift
    EXPECT_EQ(Top().ViewState(), ViewState::Closing);
    EXPECT_THAT(Blocked(), ElementsAre(21));
    PopupManager::Open<Card>();
    Top().FinishClosing();
    Top().FinishOpening();
    Noted<BasePopup>::IsHeld = false;
    // Card lies over Map because Map stood open when it was asked for. Gift and the second Card
    // were asked for during animations, so they follow in that order when Map is gone.
    EXPECT_THAT(CloseOneByOne(), ElementsAre("Card", "Map", "Gift", "Card"));
}

TEST_F(PopupTest, OpenedAgainItTellsEachOpenerOfItsOwnShowing)
{
    LoadAll();
    PopupManager::Open<Map>(MakeParam("first"));
    ReadDiary();
    // Replaces Map by itself: the same popup closes and opens, and each param hears its own
    // showing.
    PopupManager::Open<Map>(MakeParam("second"), true);
    std::vector<std::string> heard = ReadDiary();
    std::erase_if(heard, [](const std::string& line) { return line.starts_with("Map"); });
    EXPECT_THAT(heard, ElementsAre("first.Close", "second.Open", "second.Opened", "first.Closed"));
    EXPECT_TRUE(BasePopup::IsOpen<Map>());
}

TEST_F(PopupTest, CloseAllCallsBackOnceWhenNothingIsLeft)
{
    LoadAll();
    Noted<BasePopup>::IsHeld = true;
    const Engine::Lifetime owner;
    BasePopup::AllClosed.Add(owner, [] { diary.emplace_back("all closed"); });
    const auto complete = [] { diary.emplace_back("done"); };

    BasePopup::CloseAll(complete);
    // With nothing to close, both calls come at once, the callback before the event.
    EXPECT_THAT(ReadDiary(), ElementsAre("done", "all closed"));

    // On its way in: it turns back when it has arrived.
    PopupManager::Open<Map>();
    PopupManager::Open<Gift>();
    BasePopup::CloseAll(complete);
    Top().FinishOpening();
    EXPECT_EQ(Top().ViewState(), ViewState::Closing);
    // What is asked for meanwhile has its turn afterwards.
    PopupManager::Open<Card>();
    ReadDiary();
    Top().FinishClosing();
    EXPECT_THAT(ReadDiary(), ElementsAre("Map closed", "done", "all closed", "Card open", "Card in for Map"));

    // On its way out for another: that one still comes.
    Top().FinishOpening();
    PopupManager::Open<Gift>();
    BasePopup::CloseAll(complete);
    ReadDiary();
    Top().FinishClosing();
    // The callback means here that Card is closed and won't return; Gift is already on its way in.
    EXPECT_THAT(ReadDiary(), ElementsAre("Card closed", "Gift open", "Gift in for Card", "done", "all closed"));
    Top().FinishOpening();
    Noted<BasePopup>::IsHeld = false;
    EXPECT_THAT(CloseOneByOne(), ElementsAre("Gift"));
}

TEST_F(PopupTest, WhatCannotBeLoadedStandsInNobodysWay)
{
    BasePopup::TypePath[Engine::TypeOf<Lost>()] = "UI/Lost";
    PopupManager::Open<Lost>();
    EXPECT_TRUE(BasePopup::IsStackEmpty());
    EXPECT_THAT(Logged(),
                ElementsAre("[View] Can't instantiate view, path: UI/Lost", "Can't load popup - Ambrell.UI.Test.Lost"));
    // An asset that exists but has no popup component fails as well, and Map, asked for right
    // after it, still opens.
    Write("UI/Lost", "{}");
    Engine::Assets::Reset();
    PopupManager::Open<Lost>();
    PopupManager::Open<Map>();
    Run(2);
    EXPECT_TRUE(BasePopup::IsOpen<Map>());
    BasePopup::TypePath.Remove(Engine::TypeOf<Gift>());
    PopupManager::Open<Gift>();
    EXPECT_THAT(CloseOneByOne(), ElementsAre("Map"));
    EXPECT_THAT(Logged(), testing::Contains("[Popup] Popup with type Ambrell.UI.Test.Gift is missing"));
}

TEST_F(PopupTest, ASecondCopyIsRefused)
{
    LoadAll();
    const Engine::Ref<Map> map = BasePopup::Get<Map>();
    BasePopup::LoadAll([](ViewType type) { return type == Engine::TypeOf<Map>(); }).Forget();
    Run();
    EXPECT_THAT(Logged(), ElementsAre("[Popup] Popup with type Map already registered"));
    EXPECT_EQ(BasePopup::Get<Map>(), map);
    // Map is closed and thus inactive; an active one would be the refused copy left behind.
    EXPECT_EQ(Engine::Scene::Named("Popup")->FindAll<Map>(Engine::Search::ActiveOnly).size(), 0);
}

} // namespace

} // namespace Ambrell::UI::Test

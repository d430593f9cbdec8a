/*
 * Tests buttons, check boxes, toggles, dragged things and the press motion with touches on a page
 * that has its own camera. Listeners and the small test classes write what happens into a shared
 * diary, and ReadDiary() gives back the lines since the last reading, so the order of events is
 * checked along with the events. MakeWidget() gives a widget the collider by which touches find
 * it, and Drag() plays a whole gesture from press to lift.
 */
#include "engine/objects/Values.h"
#include "tests/ui/UiWorld.h"
#include "ui/input/InputManager.h"
#include "ui/views/BasePopup.h"
#include "ui/widgets/BaseButton.h"
#include "ui/widgets/CheckBox.h"
#include "ui/widgets/DragElement.h"
#include "ui/widgets/PressMotion.h"
#include "ui/widgets/Toggle.h"

#include <functional>
#include <utility>

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

// A place to drop things.
class Tray : public Engine::Component, public IDataDropContainer<int>
{
public:
    // Run on each exit, so it starts as an empty function: calling a std::function that holds
    // nothing throws.
    std::function<void()> Left = [] {};

    bool Adopt(const int& data) override
    {
        diary.push_back(Object().Name() + " takes " + std::to_string(data));
        return true;
    }

private:
    void OnHoverEnter() override { diary.push_back(Object().Name() + " enter"); }
    void OnHoverOver() override {}
    void OnHoverExit() override
    {
        diary.push_back(Object().Name() + " exit");
        Left();
    }
};

class Coin : public DataDragElement<int>
{
public:
    bool IsFree = true;
    bool HasMoved() const { return IsHorizontalMoved || IsHorizontalTouchDragged || IsVerticalTouchDragged; }

private:
    bool IsSelected() const override { return IsFree; }
    void OnSetData(const int&) override {}
    void OnDroppedOver(const Engine::Ref<IDragItemHoverable>& hoverable) override
    {
        // The cast gives null both for no target and for one that isn't a Tray; either way the
        // coin falls.
        if (auto* tray = dynamic_cast<Tray*>(hoverable.Get()))
            tray->Adopt(Data());
        else
            diary.emplace_back("falls");
    }
};

class Banner : public BasePopup
{};

struct WidgetsTest : UiWorld
{
    WidgetsTest()
    {
        MakeCamera(LayerManager::Page());
        InputManager::Init();
    }

    template<class T>
    static T& MakeWidget(const char* name, Engine::Vector2 position, Engine::Vector2 size = {2, 2})
    {
        T& widget = MakeOn<T>(LayerManager::Page(), name, Engine::Vector3(position, 0));
        widget.Object().template Add<Engine::Collider2D>().SetSize(size);
        return widget;
    }

    // Through all these points.
    static void Drag(std::initializer_list<Engine::Vector2> points)
    {
        // The press point is also the first drag point, so a gesture begins with a drag that goes
        // nowhere. The list must have at least one point.
        Press(*points.begin());
        for (const Engine::Vector2 point : points)
            UiWorld::Drag(point);
        Lift(points.end()[-1]);
    }
};

TEST_F(WidgetsTest, AButtonTellsThoseWhoAskedOnceFirst)
{
    auto& button = MakeWidget<BaseButton>("Start", {0, 0});
    const Engine::Lifetime owner;
    const auto note = [](const char* what) { return [what] { diary.emplace_back(what); }; };
    BaseButton::StaticClick.Add(owner, [](BaseButton& clicked) { diary.push_back(clicked.Object().Name()); });
    // This runs first, so the listener it adds to Click is still heard in the same tap. The one it
    // adds to ClickOnce is heard neither now nor at the next tap.
    button.ClickOnce.Add(owner, [&] {
        diary.emplace_back("once");
        button.Click.Add(owner, note("new"));
        button.ClickOnce.Add(owner, note("never"));
    });
    button.Click.Add(owner, note("click"));
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("once", "click", "new", "Start"));
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("click", "new", "Start"));
    button.Hide();
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), IsEmpty());
    button.Show();
    Tap({0, 0});
    // The three are "click", "new" and "Start", as before the button was hidden.
    EXPECT_EQ(ReadDiary().size(), 3);
}

TEST_F(WidgetsTest, ATappedCheckBoxFlips)
{
    auto& box = MakeWidget<CheckBox>("Haptics", {0, 0});
    Set(box, "_value", true);
    const Engine::Lifetime owner;
    box.Changed.Add(owner, [](bool value) { diary.emplace_back(value ? "on" : "off"); });
    Tap({0, 0});
    // The box is off already, yet setting it tells its listeners again: this is the second "off".
    box.SetValue(false);
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("off", "off", "on"));
}

TEST_F(WidgetsTest, AToggleFlipsWhenTappedAndFollowsADragToTheRight)
{
    auto& toggle = MakeWidget<Toggle>("Sound", {0, 0}, {4, 2});
    auto& indicator = MakeOn<ToggleIndicator>(LayerManager::Page(), "Indicator", {-1, 0, 0}, toggle.Object());
    // In a toggle 4 wide, an indicator of 2 has its centre at -1 for off and at 1 for on.
    indicator.SizeX = 2;
    toggle.Indicator = indicator;
    const Engine::Lifetime owner;
    toggle.Changed.Add(owner, [](bool value) { diary.emplace_back(value ? "on" : "off"); });

    struct Case
    {
        const char* What;
        bool Before;
        std::initializer_list<Engine::Vector2> Way;
        std::vector<std::string> Heard;
    };
    // Up to 0.4 a gesture still counts as a tap and flips the toggle; 0.6 is a drag. From -1 it
    // brings the indicator only to -0.4, short of the middle, so the toggle stays off and nothing
    // is told. With 1.5 it passes the middle.
    const Case cases[] = {
        {"a tap", false, {{0, 0}}, {"on"}},
        {"a short way is a tap, too", false, {{0, 0}, {0.4f, 0}, {0.4f, 0}}, {"on"}},
        {"past the middle", false, {{0, 0}, {1.5f, 0}, {9, 0}}, {"on"}},
        {"not so far", false, {{0, 0}, {0.6f, 0}, {0.6f, 0}}, {}},
        {"there and back", true, {{0, 0}, {1, 0}, {-1.5f, 0}}, {"off"}},
        {"only to the left", true, {{0, 0}, {-1.5f, 0}, {-1.5f, 0}}, {"off"}},
    };
    for (const Case& example : cases) {
        toggle.SetValue(example.Before);
        // Drops what SetValue told, so that only the gesture is compared.
        ReadDiary();
        Drag(example.Way);
        EXPECT_EQ(ReadDiary(), example.Heard) << example.What;
        // After a drag the indicator must rest at one of its two ends, also when the value stayed
        // the same.
        EXPECT_FLOAT_EQ(indicator.LocalPosition().x, toggle.Value() ? 1 : -1) << example.What;
    }
}

TEST_F(WidgetsTest, ADraggedThingIsDroppedOnWhatItIsOver)
{
    auto& coin = MakeWidget<Coin>("Coin", {0, 0});
    coin.SetData(5);
    coin.Object().SetLocalPositionZ(-1); // in front of the trays
    auto& near = MakeWidget<Tray>("Near", {4, 0});
    MakeWidget<Tray>("Far", {6.5f, 0});
    // A tap lifts the coin and lets it go over nothing, which gives the first "falls" below, but
    // it doesn't count as moved.
    Tap({0, 0});
    EXPECT_FALSE(coin.HasMoved());
    Drag({{0, 0}, {4, 0}, {6.5f, 0}});
    EXPECT_TRUE(coin.HasMoved());
    EXPECT_FLOAT_EQ(coin.Position().x, 6.5f);
    // The drop comes before the exit: Far takes the coin while it still counts as under it.
    EXPECT_THAT(ReadDiary(), ElementsAre("falls", "Near enter", "Near exit", "Far enter", "Far takes 5", "Far exit"));

    coin.IsFree = false;
    // A coin that isn't free stays where it is and enters no tray, though letting go still ends in
    // "falls".
    Drag({{6.5f, 0}, {4, 0}});
    EXPECT_FLOAT_EQ(coin.Position().x, 6.5f);
    EXPECT_THAT(ReadDiary(), ElementsAre("falls"));

    // A view that opens takes it out of the hand, over nothing.
    coin.IsFree = true;
    // The popup opens as the coin leaves Near, in the middle of the gesture. The coin is dropped
    // there, so Far isn't entered a second time although the finger goes on to it.
    near.Left = [&] { BasePopup::OpenStart(Make<Banner>("Banner")); };
    Drag({{6.5f, 0}, {4, 0}, {6.5f, 0}});
    EXPECT_THAT(ReadDiary(), ElementsAre("Far enter", "Far exit", "Near enter", "Near exit", "falls"));
}

TEST_F(WidgetsTest, WhatGivesWayUnderTheFingerComesBackToItsSize)
{
    auto& motion = MakeWidget<PressMotion>("Button", {0, 0});
    const Engine::Ref<Engine::SceneObject> body = Engine::SceneObject::Create("Body", motion.Object());
    Set(motion, "_body", body);
    Engine::InputFeed::TouchBegan(1, {540, 960});
    Run(10);
    EXPECT_LT(body->LocalScale().x, 1);
    // It doesn't hear the end of this press.
    InputManager::SetEnable(false);
    InputManager::SetEnable(true);
    Engine::InputFeed::TouchEnded(1, {540, 960});
    Tap({0, 0});
    Run(10);
    // The second press may find the body still small. It has to come back to 1 all the same, and
    // not to the size it had when that press began.
    EXPECT_FLOAT_EQ(body->LocalScale().x, 1);
}

} // namespace

} // namespace Ambrell::UI

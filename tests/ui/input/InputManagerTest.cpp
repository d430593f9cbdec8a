/*
 * Drives the input manager with simulated fingers and a mouse and checks which controls hear what,
 * and in which order. The controls are small listeners that write their object's name and the
 * event into one shared diary; Press, Drag, Lift and Tap feed the pointer, and ReadDiary hands
 * over what has gathered since the last reading. A test therefore reads the diary after a step it
 * checks, and reads and drops it after one that is mere preparation. The last test leaves the
 * manager out and calls an input point handler directly.
 */
#include "ui/input/InputManager.h"

#include "engine/platform/Application.h"
#include "tests/ui/UiWorld.h"
#include "ui/views/BasePopup.h"

#include <utility>

namespace Ambrell::UI
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

// Writes down what it hears.
struct Listener : Engine::Component
{
    // The entry starts with the object's name, so two controls of one class can be told apart.
    void Note(const char* what) const { diary.push_back(Object().Name() + " " + what); }
};

class Key : public Listener, public IClickable
{
public:
    // Starts as an empty function, because calling a std::function that holds nothing would throw.
    std::function<void()> Clicked = [] {};

private:
    void OnClick() override
    {
        // Written before the callback runs, so whatever the callback sets off stands behind
        // "click" in the diary.
        Note("click");
        Clicked();
    }
};

class Pedal : public Listener, public IPressable
{
    void OnDown(const InputPoint&) override { Note("down"); }
    void OnUp(const InputPoint&) override { Note("up"); }
};

// Follows the finger also when another control below it is pressed.
class Scroll : public Listener, public IHoldable, public ICancelable, public IChildControlDetectable
{
public:
    std::function<void()> Held = [] {}, Released = [] {};

private:
    void OnDown(const InputPoint&) override { Note("down"); }
    void OnHold(const InputPoint&) override
    {
        Note("hold");
        Held();
    }
    void OnRelease(const InputPoint& point) override
    {
        // A release whose point lacks the Up state comes from a cancelled press. The two wordings
        // let a test tell that from a lifted finger.
        Note(point.HasPointState(TouchState::Up) ? "release" : "release early");
        Released();
    }
    void OnCancel() override { Note("cancel"); }
};

class Knob : public Listener, public IHoldable, public IParentControlDetectionBlocker
{
    void OnDown(const InputPoint&) override { Note("down"); }
    // Leaves no entry, so a tap on a knob reads as "down" and "release" alone.
    void OnHold(const InputPoint&) override {}
    void OnRelease(const InputPoint&) override { Note("release"); }
};

class Sensor : public Listener, public IHoverable, public IScrollable
{
    void OnHoverEnter(Engine::Vector2) override { Note("enter"); }
    void OnHoverOver(Engine::Vector2) override { Note("over"); }
    void OnHoverExit() override { Note("exit"); }
    void OnScroll(Engine::Vector2 delta) override
    {
        // A call without vertical movement leaves no entry.
        if (delta.y != 0)
            Note("scroll");
    }
};

class Banner : public BasePopup
{};

struct InputManagerTest : UiWorld
{
    InputManagerTest()
    {
        MakeCamera(LayerManager::Page());
        InputManager::Init();
    }

    // Two units wide and high.
    template<class T>
    static T& MakeControl(const char* name, Engine::Vector2 position, Engine::Ref<Engine::SceneObject> parent = {})
    {
        T& control = MakeOn<T>(LayerManager::Page(), name, Engine::Vector3(position, 0), parent);
        // The collider reaches one unit to each side: a control at {5, 0} is hit from x = 4 to 6,
        // well clear of one at the origin, which ends at 1.
        control.Object().template Add<Engine::Collider2D>().SetSize({2, 2});
        return control;
    }
};

TEST_F(InputManagerTest, AClickIsAReleaseOverWhatWasPressed)
{
    Key& key = MakeControl<Key>("Key", {0, 0});
    MakeControl<Key>("Other", {5, 0});
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Key click"));

    Press({0, 0});
    Lift({5, 0});
    EXPECT_THAT(ReadDiary(), IsEmpty());

    // The finger may wander; the control may not, as in a list that scrolls.
    Press({0, 0});
    Drag({5, 0});
    // Still inside the key, whose edge is at 1. Having been outside at 5 for a while costs
    // nothing.
    Drag({0.9f, 0});
    // The key itself moves by 0.4, which is little enough to keep the click.
    key.Object().SetPositionY(0.4f);
    Drag({0, 0});
    Lift({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Key click"));
    Press({0, 0});
    // From 0.4 to 1 the key moves by 0.6 and loses the click, although it now reaches from y = 0
    // to 2 and the finger lifts inside it at 0.5.
    key.Object().SetPositionY(1);
    Drag({0, 0.5f});
    Lift({0, 0.5f});
    EXPECT_THAT(ReadDiary(), IsEmpty());

    // One that was on when it was pressed is clicked, whatever became of it.
    Press({0, 0.5f});
    key.SetEnabled(false);
    Lift({0, 0.5f});
    EXPECT_THAT(ReadDiary(), ElementsAre("Key click"));
    Tap({0, 0.5f});
    EXPECT_THAT(ReadDiary(), IsEmpty());
}

TEST_F(InputManagerTest, APedalFollowsTheFingerInAndOut)
{
    MakeControl<Pedal>("Pedal", {0, 0});
    Press({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Pedal down"));
    Drag({3, 0});
    // A second step outside adds nothing: "up" is heard once, on leaving.
    Drag({4, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Pedal up"));
    // Coming back counts as a new "down" within the same touch, which the lift then ends.
    Drag({0, 0});
    Lift({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Pedal down", "Pedal up"));
}

TEST_F(InputManagerTest, ParentsTakePartIfTheyAskForIt)
{
    Scroll& scroll = MakeControl<Scroll>("Scroll", {0, 0});
    Key& key = MakeControl<Key>("Key", {5, 0}, scroll.Object());
    // The finger meets the key alone, far from the scroll's own collider. The scroll hears of it
    // as the key's parent, and the key is served before it when the finger lifts.
    Tap({5, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll hold", "Key click", "Scroll release"));
    // Hit itself and reached from below, it still hears everything once.
    key.Object().SetPosition({0, 0, -1});
    // A blocker that is switched off must not keep the parent out.
    key.Object().Add<Knob>().SetEnabled(false);
    Press({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down"));
    Lift({0, 0});
    ReadDiary();
    key.SetEnabled(false);
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll hold", "Scroll release"));

    // This blocker is on, so the scroll hears nothing although it is the parent here, too.
    MakeControl<Knob>("Knob", {0, 5}, scroll.Object());
    Tap({0, 5});
    EXPECT_THAT(ReadDiary(), ElementsAre("Knob down", "Knob release"));
}

TEST_F(InputManagerTest, AViewThatComesOrGoesCancelsThePress)
{
    const Engine::Ref<Banner> banner = Make<Banner>("Banner");
    Scroll& scroll = MakeControl<Scroll>("Scroll", {0, 0});
    Key& key = MakeControl<Key>("Key", {5, 0}, scroll.Object());
    const auto show = [&] { BasePopup::OpenStart(*banner); };

    Press({5, 0});
    Drag({5, 0});
    ReadDiary();
    // Ends the press for good: the scroll is cancelled and then released, and the later lift
    // brings neither a click nor a second release.
    show();
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll cancel", "Scroll release early"));
    Lift({5, 0});
    EXPECT_THAT(ReadDiary(), IsEmpty());

    // A click that opens a view: nobody behind it is released twice.
    key.Clicked = show;
    // The view opens from within the click, before the scroll has had its release. The cancel
    // releases it there and then, and the round of releases still under way has to pass it over.
    Tap({5, 0});
    EXPECT_THAT(ReadDiary(),
                ElementsAre("Scroll down", "Scroll hold", "Key click", "Scroll cancel", "Scroll release early"));

    // One that was released has nothing to cancel, also while the others are being released.
    scroll.Released = show;
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll hold", "Scroll release"));
    // Otherwise the releases in the steps below would open the view once more.
    scroll.Released = [] {};

    // A view that opens while it is held, or when the control is gone by then.
    scroll.Held = show;
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll hold", "Scroll cancel", "Scroll release early"));
    // The key is a child of the scroll and goes with it, so the lift finds neither: no click, no
    // release and nothing in the log.
    scroll.Held = [&] { Engine::Destroy(scroll.Object()); };
    Tap({5, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll hold"));
    EXPECT_THAT(Logged(), IsEmpty());

    // One that opens before the controls hear of the press.
    MakeControl<Pedal>("Pedal", {0, 0});
    // Declared after the banner and so destroyed before it, while the reference that show holds is
    // still good.
    const Engine::Lifetime owner;
    InputManager::Down.Add(owner, show);
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), IsEmpty());
}

TEST_F(InputManagerTest, LosingTheFocusCancelsAndSwitchingOffIsSilent)
{
    MakeControl<Scroll>("Scroll", {0, 0});
    Press({0, 0});
    Engine::Application::SetFocus(false);
    Engine::Frame::Run();
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll cancel", "Scroll release early"));

    // It comes down at the very moment.
    Engine::Application::SetFocus(true);
    Engine::Frame::Run();
    MakeControl<Key>("Key", {5, 0});
    // The touch and the loss of focus fall into one frame. The second frame below would bring to
    // light a press that was merely delayed.
    Engine::InputFeed::TouchBegan(1, PixelAt({5, 0}));
    Engine::Application::SetFocus(false);
    Engine::Frame::Run();
    Engine::Frame::Run();
    EXPECT_THAT(ReadDiary(), IsEmpty());

    Press({0, 0});
    ReadDiary();
    // Unlike a lost focus, this gives neither cancel nor release. The old press is forgotten, so
    // the next tap starts with a "down" of its own.
    InputManager::SetEnable(false);
    Lift({0, 0});
    InputManager::SetEnable(true);
    EXPECT_THAT(ReadDiary(), IsEmpty());
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("Scroll down", "Scroll hold", "Scroll release"));
}

TEST_F(InputManagerTest, TellsWhatThePointerDoesBeforeTheControlsHear)
{
    const auto note = [](const char* what) {
        // Adds the number of controls under the pointer, as in "down 1". The captured pointer is
        // to a string literal, which outlives the handler.
        return [what](const RawInputData& data) { diary.push_back(what + std::to_string(data.Controls.size())); };
    };
    const Engine::Lifetime owner;
    InputManager::Updated.Add(owner, note("updated "));
    InputManager::InputDetected.Add(owner, note("detected "));
    InputManager::Down.Add(owner, note("down "));
    InputManager::Pressed.Add(owner, note("pressed "));
    InputManager::Up.Add(owner, note("up "));
    MakeControl<Pedal>("Pedal", {0, 0});

    Engine::Frame::Run();
    EXPECT_THAT(ReadDiary(), ElementsAre("updated 0"));
    // A tap takes three frames: down, held and up. In each one InputDetected speaks first, then
    // the event of that phase, then Updated, and the pedal last.
    Tap({0, 0});
    EXPECT_THAT(ReadDiary(), ElementsAre("detected 1", "down 1", "updated 1", "Pedal down", "detected 1", "pressed 1",
                                         "updated 1", "detected 1", "up 1", "updated 1", "Pedal up"));
    EXPECT_EQ(InputManager::InputPoint().Position, PixelAt({0, 0}));
    EXPECT_EQ(InputManager::InputPoint().WorldPosition, Engine::Vector3(0, 0, -100));
    Tap({-100, 100}); // outside the screen, over nothing
    // Over nothing, Down, Pressed and Up stay silent, while the other two still report each frame.
    EXPECT_THAT(ReadDiary(),
                ElementsAre("detected 0", "updated 0", "detected 0", "updated 0", "detected 0", "updated 0"));
    // The point is kept within the screen: too far left becomes x = 1, too far up y = 1919.
    EXPECT_EQ(InputManager::InputPoint().Position, Engine::Vector2(1, 1919));
}

TEST_F(InputManagerTest, AMouseAlsoHoversAndScrolls)
{
    MakeControl<Sensor>("Left", {-5, 0});
    MakeControl<Sensor>("Right", {5, 0});
    Engine::InputFeed::MousePresent(true);
    Engine::InputFeed::MouseMoved(PixelAt({-5, 0}));
    Engine::Frame::Run();
    Engine::InputFeed::MouseWheel(1);
    Engine::Frame::Run();
    EXPECT_THAT(ReadDiary(), ElementsAre("Left enter", "Left over", "Left scroll", "Left over"));
    Engine::InputFeed::MouseMoved(PixelAt({5, 0}));
    Engine::Frame::Run();
    // The new control is entered before the old one is left.
    EXPECT_THAT(ReadDiary(), ElementsAre("Right enter", "Right over", "Left exit"));
}

// Has no fixture, so it empties the log and the diary itself before it looks at them, and unloads
// its scene at the end.
TEST(InputPointHandlerTest, KindsOfControlsCanBeLeftOut)
{
    Engine::SceneObject& object = Engine::SceneObject::Create("Pedal");
    const Engine::Ref<IControl> pedal = object.Add<Pedal>();
    RawInputData data;
    data.Controls.Add(pedal);
    Core::InputPointHandler handler;
    // Asking about a kind that was not added is an error, not a plain no.
    EXPECT_THROW(handler.IsActiveProcessor<IPressable>(), std::out_of_range);
    handler.AddProcessor<IPressable, Core::PressableHandler>();
    Engine::Log::Take();
    handler.AddProcessor<IPressable, Core::PressableHandler>();
    EXPECT_EQ(Engine::Log::Take().at(0).Text,
              "[InputHandler] Processor for type Ambrell.UI.IPressable already exists.");
    ReadDiary();
    handler.DownHandling(data);
    // Switched off between down and up, the pedal hears neither that up nor the next down.
    handler.ActiveProcessor<IPressable>(false);
    handler.UpHandling(data);
    handler.DownHandling(data);
    EXPECT_THAT(ReadDiary(), ElementsAre("Pedal down"));
    Engine::Scene::UnloadAll();
}

} // namespace

} // namespace Ambrell::UI

/*
 * Checks which object a screen point picks and what the pointer then tells it. Tests feed raw
 * touches or mouse events through InputFeed, run whole frames, and read either Pointer's state or
 * the diary, a list shared by all Key components. Picking goes through two cameras that look at
 * the same place, so depth, layers and PickRows decide between them. The diary and Pointer outlive
 * a test and are therefore cleared before each one.
 */
#include "engine/physics/Pick.h"

#include "engine/physics/Pointer.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "tests/engine/physics/SmallWorld.h"

namespace Engine
{

namespace
{

using testing::ElementsAre;
using testing::IsEmpty;

// Shared by all keys, so the order of its lines is also the order in which different objects were
// called.
std::vector<std::string> diary;

// Writes down what the pointer does to it.
class Key : public Component
{
private:
    void Write(const char* what) { diary.push_back(Object().Name() + " " + what); }
    void OnPointerPressed() override { Write("pressed"); }
    void OnPointerHeld() override { Write("held"); }
    void OnPointerReleased() override { Write("released"); }
    void OnPointerClicked() override { Write("clicked"); }
    void OnUpdate() override
    {
        // Updates are noted only after something else was, so frames without pointer calls leave
        // the diary empty. A line "updated" after "pressed" shows that the pointer's calls come
        // before the updates of that frame.
        if (!diary.empty())
            Write("updated");
    }
};

// Asks for whatever it is given; keys are its controls.
class UiCamera final : public Component, public PickRows
{
public:
    PickRowList Wanted;

    PickRowList Rows() const override { return Wanted; }
    bool IsControl(const SceneObject& object) const override { return object.Get<Key>() != nullptr; }
};

// Two cameras look along z: the level's, and above it one that shows only layer 20. A unit is 50 pixels.
struct PickTest : SmallWorld
{
    // The cameras below are members with initializers, so they are made after SmallWorld has reset
    // the platform and before this body sets them up.
    PickTest()
    {
        diary.clear();
        Pointer::Reset();
        LevelCamera.SetOrthographic(true);
        PageCamera.SetOrthographic(true);
        PageCamera.SetDepth(5);
        PageCamera.SetLayers(LayerMask::Of(20));
    }

    // Hands over the lines and leaves the diary empty, which also silences the updates until the
    // next pointer call.
    static std::vector<std::string> Read() { return std::exchange(diary, {}); }

    template<class T>
    T& MakeKey(const char* name, const Vector3& position, int layer = 0)
    {
        T& collider = Make<T>(name, position);
        // Add needs the word template because the type of collider depends on T.
        collider.Object().SetLayer(layer).template Add<Key>();
        return collider;
    }

    // The default point is the middle of the screen, where both cameras see x = 0 and y = 0.
    std::string Top(Vector2 point = {540, 960})
    {
        const Ref<Collider> top = Pick::Top(point);
        return top ? top->Object().Name() : "nothing";
    }

    Camera& LevelCamera = Make<Camera>("Level camera", {0, 0, -100});
    Camera& PageCamera = Make<Camera>("Page camera", {0, 0, -100});
};

TEST_F(PickTest, TheTopmostCameraThatFindsAnythingDecides)
{
    EXPECT_EQ(Top(), "nothing");
    Make<BoxCollider>("Solid", {0, 0, 2});
    Make<Collider2D>("Flat", {0, 0, 1});
    Make<BoxCollider>("Plane", {0, 0, -5}).Object().SetLayer(2);
    // Flat at z = 1 is nearer than the face of Solid at 1.5. Plane is nearer still, but its layer
    // 2 isn't picked here.
    EXPECT_EQ(Top(), "Flat");
    Make<Collider2D>("Page", {0, 0, 50}).Object().SetLayer(20);
    // Page is farther away than Flat, yet the camera of greater depth is asked first and its find
    // ends the search.
    EXPECT_EQ(Top(), "Page");
    // 26 pixels are 0.52 units, just past the half unit that the colliders reach.
    EXPECT_EQ(Top({540, 960 + 26}), "nothing");
    PageCamera.Object().SetActive(false);
    EXPECT_EQ(Top(), "Flat");
    PageCamera.Object().SetActive(true);
    // Now the level's camera is asked first, and it finds Flat before the page's camera has its
    // turn.
    LevelCamera.SetDepth(6);
    EXPECT_EQ(Top(), "Flat");
}

TEST_F(PickTest, RowsLookForControlsAndPlainCollidersOnlyCover)
{
    PickRowList& wanted = PageCamera.Object().Add<UiCamera>().Wanted;
    // The order of the rows matters: flat controls are looked for before solid ones.
    wanted.push_back({ColliderKind::Flat, LayerMask::Of(20)});
    wanted.push_back({ColliderKind::Solid, LayerMask::Everything()});
    PageCamera.SetLayers(LayerMask::Of(20) | LayerMask::Of(2));
    MakeKey<BoxCollider>("Level key", {0, 0, 0});
    EXPECT_EQ(Top(), "Level key");
    Make<Collider2D>("Blocker", {0, 0, 0}).Object().SetLayer(20);
    // The second row names all layers, but Level key isn't taken from it: a row can't reach layers
    // its camera doesn't show. With no control found, the flat collider in front covers the level.
    EXPECT_EQ(Top(), "Blocker");
    MakeKey<BoxCollider>("Model", {0, 0, 10}, 20);
    MakeKey<BoxCollider>("Drag plane", {0, 0, -10}, 2);
    // A plain collider doesn't stop the next row from finding a control, so Model wins over
    // Blocker. Drag plane is nearer than Model, and both the row and the camera include its layer
    // 2, yet it is passed over.
    EXPECT_EQ(Top(), "Model");
    MakeKey<Collider2D>("Button behind the blocker", {0, 0, 1}, 20);
    // Within a row a plain collider in front hides the controls behind it: Blocker at z = 0 covers
    // this button at 1, and the search goes on to Model.
    EXPECT_EQ(Top(), "Model");
    MakeKey<Collider2D>("Button", {0, 0, -1}, 20);
    EXPECT_EQ(Top(), "Button");
}

TEST_F(PickTest, PerspectiveCamerasSeeFlatThingsByDistance)
{
    PageCamera.SetOrthographic(false);
    Collider2D& list = Make<Collider2D>("List", {0, 0, 0});
    list.SetSize({20, 20});
    list.Object().SetLayer(20);
    Make<Collider2D>("Button", {3, 4, 0}, list.Object()).Object().SetLayer(20);
    // The point lies off the axis, so the ray is slanted. List and Button share a plane and are
    // met at the same distance; the child must still come first.
    const Vector2 point = PageCamera.ToScreen({3.2f, 4.2f, 0});
    EXPECT_THAT(Names(Pick::Under(PageCamera, {}, point)), ElementsAre("Button", "List"));
}

TEST_F(PickTest, APressDecidesWhoHearsOfThePointer)
{
    MakeKey<BoxCollider>("A", {0, 0, 0});
    BoxCollider& b = MakeKey<BoxCollider>("B", {5, 0, 0});
    const Vector2 overA(540, 960), overB(790, 960);

    // Both events arrive before one frame, yet the press and the release are told in two frames.
    InputFeed::TouchBegan(77, overA);
    InputFeed::TouchEnded(77, overA);
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("A pressed", "A updated", "B updated"));
    // B is switched off before the second frame, so only A is updated in it.
    b.Object().SetActive(false);
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("A released", "A clicked", "A updated"));
    b.Object().SetActive(true);

    // It goes on to hear when the finger is elsewhere, and a second finger changes nothing.
    InputFeed::TouchBegan(1, overA);
    Frame::Run();
    InputFeed::TouchMoved(1, overB);
    InputFeed::TouchBegan(2, overB);
    Frame::Run();
    // The finger is lifted over B: A is released, since it was the one pressed, but not clicked,
    // and B hears nothing.
    InputFeed::TouchEnded(1, overB);
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("A pressed", "A updated", "B updated", "A held", "A updated", "B updated",
                                    "A released", "A updated", "B updated"));
}

TEST_F(PickTest, ThePointerTellsItsStateAlikeForFingerAndMouse)
{
    for (const bool isMouse : {false, true}) {
        InputFeed::MousePresent(isMouse);
        std::string states;
        const auto run = [&](int frames) {
            for (; frames > 0; --frames) {
                Frame::Run();
                states += std::string(Pointer::WentDown() ? "down+" : "") + (Pointer::IsHeld() ? "held" : "-") +
                          (Pointer::WentUp() ? "up " : " ");
            }
        };
        isMouse ? InputFeed::MouseButton(true) : InputFeed::TouchBegan(3, {10, 10});
        run(2);
        isMouse ? InputFeed::MouseButton(false) : InputFeed::TouchEnded(3, {10, 10});
        run(2);
        // Four frames, one word each: the press, one frame of holding, the release, and one frame
        // with nothing.
        EXPECT_EQ(states, "down+held held -up - ") << isMouse;
    }
}

TEST_F(PickTest, ThePointersWayIsMeasuredAlikeOnAllScreensAndCanBeFollowed)
{
    const auto follow = [] {
        std::vector<float> places;
        // AlongWay gives places in pixels; dividing by the width makes them comparable between the
        // screens.
        Pointer::AlongWay(1, [&](Vector2 place) { places.push_back(place.x / static_cast<float>(Screen::Width())); });
        return places;
    };
    for (const Vector2 size : {Vector2(540, 960), Vector2(1440, 3120), Vector2(2160, 3840)}) {
        Screen::SetSize(static_cast<int>(size.x), static_cast<int>(size.y));
        Pointer::Reset();
        InputFeed::TouchBegan(1, {size.x / 2, 10});
        Frame::Run();
        // Half of the width is 10.8 on all three sizes, so Place counts 21.6 units across the
        // screen whatever its pixels.
        EXPECT_NEAR(Pointer::Place().x, 10.8f, 1e-4f);
        EXPECT_THAT(follow(), ElementsAre(0.5f));
        InputFeed::TouchMoved(1, {size.x * 0.6f, 10});
        Frame::Run();
        // A tenth of the width is 2.16 units. Steps may be 1 unit at most, so the way is cut into
        // three of 0.72, the last at the finger itself.
        EXPECT_THAT(follow(), testing::Pointwise(testing::FloatNear(1e-4f), {0.5f + 0.1f / 3, 0.5f + 0.2f / 3, 0.6f}));
        // There and back between two frames.
        for (const float share : {0.55f, 0.6f})
            InputFeed::TouchMoved(1, {size.x * share, 10});
        Frame::Run();
        // Both legs are followed, not just the ends: each is 1.08 units long and is cut into two
        // steps of 0.54.
        EXPECT_THAT(follow(), testing::Pointwise(testing::FloatNear(1e-4f), {0.575f, 0.55f, 0.575f, 0.6f}));
        // A mouse that reports each little way.
        for (int i = 1; i <= 20; ++i)
            InputFeed::TouchMoved(1, {size.x * (0.6f + 0.005f * static_cast<float>(i)), 10});
        Frame::Run();
        // One move is 0.108 units, too little for a place of its own. A place comes after five of
        // them, 0.54 units, so twenty moves give four.
        EXPECT_THAT(follow(), testing::Pointwise(testing::FloatNear(1e-4f), {0.625f, 0.65f, 0.675f, 0.7f}));
        InputFeed::TouchEnded(1, {size.x * 0.6f, 10});
        Frame::Run();
    }
}

TEST_F(PickTest, AScreenThatChangesItsSizeMovesNoFinger)
{
    Screen::SetSize(1080, 1920);
    InputFeed::TouchBegan(1, {900, 1500});
    Frame::Run();
    const Vector2 place = Pointer::Place();
    // The finger was at 900 of 1080 pixels, which is 18 units. Read against the new width of 540
    // it would jump to 36.
    Screen::SetSize(540, 960);
    InputFeed::CancelAll();
    Frame::Run();
    EXPECT_TRUE(Pointer::WentUp());
    EXPECT_EQ(Pointer::Place(), place);
    Pointer::AlongWay(1, [](Vector2) { ADD_FAILURE() << "it has no further way"; });
}

TEST_F(PickTest, WhoWasPressedIsReleasedWhateverHappens)
{
    BoxCollider& switchedOff = MakeKey<BoxCollider>("A", {0, 0, 0});
    BoxCollider& destroyed = MakeKey<BoxCollider>("B", {5, 0, 0});
    // C's collider stays on and can be hit, but its Key is disabled and must hear nothing.
    MakeKey<BoxCollider>("C", {-5, 0, 0}).Object().Get<Key>()->SetEnabled(false);
    InputFeed::MousePresent(true);
    const auto press = [](float x) {
        InputFeed::MouseMoved({x, 960});
        InputFeed::MouseButton(true);
        Frame::Run();
        // Only the pointer's calls are compared here, so the lines about updates are thrown out.
        std::erase_if(diary, [](const std::string& line) { return line.ends_with("updated"); });
    };
    const auto lift = [] {
        InputFeed::MouseButton(false);
        Frame::Run();
        std::erase_if(diary, [](const std::string& line) { return line.ends_with("updated"); });
    };
    press(540);
    // This switches off the collider, not the Key, which can still be told of the release. There
    // is no click, as the pointer no longer finds A.
    switchedOff.SetEnabled(false);
    lift();
    EXPECT_THAT(Read(), ElementsAre("A pressed", "A released"));

    press(790);
    Destroy(destroyed.Object());
    Frame::Run();
    // Drops the line about the press, so whatever lift leaves in the diary would have come from
    // the destroyed object.
    Read();
    lift();
    EXPECT_THAT(Read(), IsEmpty());

    press(290);
    lift();
    EXPECT_THAT(Read(), IsEmpty());

    // Whoever goes elsewhere doesn't click.
    switchedOff.SetEnabled(true);
    press(540);
    Application::SetFocus(false);
    lift();
    EXPECT_THAT(Read(), ElementsAre("A pressed", "A released"));

    InputFeed::MousePresent(false);
    Frame::Run();
    InputFeed::TouchBegan(1, {540, 960});
    Frame::Run();
    // The press is dropped, which leaves just what the cancelled touch causes: a release without a
    // click.
    Read();
    InputFeed::CancelAll();
    Frame::Run();
    EXPECT_THAT(Read(), ElementsAre("A released", "A updated"));
}

} // namespace

} // namespace Engine

/*
 * Tests the three widgets that show a value from 0 to 1: Slider, ScrollBar and ProgressBar.
 * MakeBar() builds a slider or scroll bar with its handle as a template and returns the widget of
 * a copy. Values are set directly or by Press, Drag and Lift in world units, and then compared
 * with the place of the handle, the size of a sprite or what Changed told. The scroll bar is also
 * tied to a list, where each has to move the other.
 */
#include "engine/graphics/SpriteRenderer.h"
#include "tests/ui/lists/ListWorld.h"
#include "ui/widgets/ProgressBar.h"
#include "ui/widgets/ScrollBar.h"
#include "ui/widgets/Slider.h"

namespace Ambrell::UI
{

namespace
{

using Engine::Vector2;
using testing::ElementsAre;
using Direction = BaseSlider::Direction;

struct SlidersTest : ListWorld
{
    // 50 pixels a unit.
    static Engine::SpriteRenderer& MakeSliced(Engine::SceneObject& object, Vector2 size)
    {
        auto& sprite = object.Add<Engine::SpriteRenderer>();
        sprite.SetSprite(std::make_shared<Engine::Sprite>(std::make_shared<Engine::Texture>(50, 50)));
        sprite.SetMode(Engine::SpriteMode::Sliced);
        sprite.SetSize(size);
        return sprite;
    }

    // With a handle of 1 x 1 in its middle. The slider itself is added when everything it needs is there.
    template<class T>
    static T& MakeBar(Vector2 size, Direction direction, Engine::Ref<Engine::SceneObject> parent = {})
    {
        Engine::SceneObject& bar = Engine::SceneObject::CreateTemplate("Bar");
        bar.Add<Engine::Collider2D>().SetSize(size);
        Engine::SceneObject& handle = Engine::SceneObject::Create("Handle", bar);
        handle.SetLocalPositionZ(-1);
        handle.Add<Engine::Collider2D>();
        MakeSliced(handle, {1, 1});
        T& slider = bar.Add<T>();
        slider.Type = direction;
        slider.Handle = handle.Add<Handle>();
        // In pixels: at 50 to a unit the handle can't get shorter than 0.5.
        Set(*slider.Handle, "_minDimensions", 25.0f);
        // The copy is what the test gets, with a handle of its own; the template has done its work
        // and goes at once.
        Engine::SceneObject& copy = Copy(bar, parent);
        DestroyNow(bar);
        return *copy.SetLayer(LayerManager::Page()).template Get<T>();
    }
};

TEST_F(SlidersTest, ASliderTakesTheNearestOfItsSteps)
{
    auto& slider = MakeBar<Slider>({4, 1}, Direction::Horizontal);
    slider.ProgressSprite = MakeSliced(Engine::SceneObject::Create("Fill"), {4, 1});
    // With 0 steps the value is only held between 0 and 1. With 4 it goes to the nearest quarter:
    // 0.3 becomes 0.25, and 0.125, halfway between two steps, goes down to 0.
    struct
    {
        int Steps;
        float Value, Taken;
    } const cases[] = {
        {0, 0.37f, 0.37f}, {0, 1.2f, 1}, {4, 0.3f, 0.25f}, {4, 0.125f, 0},   {4, 0.9f, 1},
        {4, -0.2f, 0},     {3, 1, 1},    {5, 1, 1},        {10, 0.7f, 0.7f}, {10, 1, 1},
    };
    for (const auto& [steps, value, taken] : cases) {
        Set(slider, "_anchorsCount", steps);
        slider.SetValue(value);
        EXPECT_FLOAT_EQ(slider.Value(), taken) << value << " in " << steps;
        // The bar is 4 wide around 0, so a value of 0.25 puts the handle at 4 * 0.25 - 2 = -1.
        EXPECT_NEAR(slider.Handle->LocalPosition().x, 4 * taken - 2, 1e-5f);
    }
}

TEST_F(SlidersTest, TheFillGrowsToItsFirstSize)
{
    Engine::SceneObject& object = Engine::SceneObject::Create("Slider");
    object.SetActive(false);
    object.Add<Engine::Collider2D>();
    auto& slider = object.Add<Slider>();
    auto& fill = MakeSliced(Engine::SceneObject::Create("Fill", object), {4, 1});
    slider.ProgressSprite = fill;
    // Set before the slider wakes. The full width of 4 must still be known afterwards, though the
    // fill is first seen with a width of 0.
    slider.SetValue(0);
    object.SetActive(true);
    EXPECT_EQ(fill.Size(), Vector2(0, 1));
    slider.SetValue(0.5f);
    EXPECT_EQ(fill.Size(), Vector2(2, 1));
    slider.SetValue(1);
    EXPECT_EQ(fill.Size(), Vector2(4, 1));
}

TEST_F(SlidersTest, TheHandleStaysUnderTheFinger)
{
    auto& slider = MakeBar<Slider>({4, 1}, Direction::Horizontal);
    std::vector<float> values;
    slider.Changed.Add(slider, [&](float value) { values.push_back(value); });
    slider.SetValue(0.5f);
    // The handle is taken 0.4 beside its centre and keeps that gap: with the finger at 1.4 the
    // centre is at 1, and (1 + 2) / 4 = 0.75. The finger's height doesn't matter.
    Press({0.4f, 0});
    Drag({0.4f, 0});
    Drag({1.4f, 3});
    Lift({1.4f, 3});
    EXPECT_THAT(values, ElementsAre(0.5f, testing::FloatNear(0.5f, 1e-5f), testing::FloatNear(0.75f, 1e-5f)));
    // Beside it, it jumps to the finger.
    Press({-1.5f, 0});
    Drag({-1.5f, 0});
    // The centre goes straight to the finger: (-1.5 + 2) / 4 = 0.125.
    EXPECT_NEAR(slider.Value(), 0.125f, 1e-5f);
    Drag({-9, 0});
    EXPECT_EQ(slider.Value(), 0);
    Lift({-9, 0});

    // Turned and doubled, the bar runs upwards from -4 to 4, so a finger at y = 2 means (2 + 4) /
    // 8 = 0.75. Touches have to be taken into the bar's own space for this.
    slider.Object().SetLocalRotationZ(90).SetLocalScale(2);
    slider.SetValue(0.5f);
    Press({0, 2});
    Drag({0, 2});
    EXPECT_NEAR(slider.Value(), 0.75f, 1e-5f);
}

TEST_F(SlidersTest, AScrollBarAndItsListFollowEachOther)
{
    auto& list = MakeList<VerticalListView>();
    auto& bar = MakeBar<ScrollBar>({1, 10}, Direction::Vertical, list.Object());
    bar.Object().SetLocalPositionZ(-1);
    EXPECT_FALSE(bar.Object().IsActive());
    for (int i = 0; i < 10; ++i)
        list.Add<Row>(i, false);
    EXPECT_TRUE(bar.Object().IsActive());
    EXPECT_EQ(bar.Handle->Height(), 5);
    EXPECT_EQ(bar.Handle->Object().Get<Engine::SpriteRenderer>()->Size(), Vector2(1, 5));
    // A handle of 5 on a bar of 10 has 5 units of way, from -2.5 to 2.5, and value 0 is at the
    // lower end.
    EXPECT_EQ(bar.Handle->LocalPosition().y, -2.5f);

    Engine::Frame::Run();
    list.Container->SetLocalPosition(0, 5, 0);
    Engine::Frame::Run();
    EXPECT_NEAR(bar.Value(), 0.5f, 1e-5f);
    EXPECT_NEAR(bar.Handle->LocalPosition().y, 0, 1e-5f);

    // The list doesn't take the press for its own.
    Press({0, 1});
    Drag({0, 1});
    Drag({0, 2});
    // One unit up is a fifth of the handle's way: 0.5 + 1 / 5 = 0.7. The list's whole way is 10,
    // so its container goes to 7.
    EXPECT_NEAR(bar.Value(), 0.7f, 1e-5f);
    EXPECT_NEAR(list.Container->LocalPosition().y, 7, 1e-4f);
    Lift({0, 2});

    for (int i = 0; i < 90; ++i)
        list.Add<Row>(i, false);
    EXPECT_EQ(bar.Handle->Height(), 0.5f) << "No less than 25 pixels.";
    list.Clear();
    EXPECT_FALSE(bar.Object().IsActive());
}

TEST_F(SlidersTest, AProgressBarShowsAPartOfItsSprite)
{
    auto& bar = Make<ProgressBar>("Progress");
    auto& sprite = MakeSprite({4, 2});
    sprite.SetMode(Engine::SpriteMode::Clipped);
    bar.ProgressSprite = sprite;
    float told = 0;
    bar.Changed.Add(bar, [&](float value) { told = value; });
    bar.SetValue(0.25f);
    EXPECT_EQ(sprite.WorldBounds().Size(), Engine::Vector3(1, 2, 0));
    EXPECT_EQ(bar.Value(), 0.25f);
    bar.SetValue(1.3f);
    EXPECT_EQ(told, 1);
    // With both axes set, only the height is cut: half the value leaves the full width of 4 and a
    // height of 1.
    Set(bar, "_axes", Axes::Horizontal | Axes::Vertical);
    bar.SetValue(0.5f);
    EXPECT_EQ(sprite.WorldBounds().Size(), Engine::Vector3(4, 1, 0));
}

} // namespace

} // namespace Ambrell::UI

/*
 * Checks how an element measures what hangs below it and finds the camera of its layer, and how a
 * property setter reports changes. The element tests build their objects through the UiWorld
 * fixture; the setter needs no scene.
 */
#include "ui/elements/Element.h"

#include "engine/graphics/ParticleSystem.h"
#include "tests/ui/UiWorld.h"
#include "ui/elements/Property.h"

namespace Ambrell::UI
{

namespace
{

class Label : public Element
{};

using ElementTest = UiWorld;

TEST_F(ElementTest, SizeReachesFromItsPlaceOverAllThatIsDrawnBelow)
{
    Engine::SceneObject& parent = Engine::SceneObject::Create("Parent").SetPosition({10, 0, 0}).SetLocalScale(2);
    Label& label = Make<Label>("Label", {1, 2, 3}, parent);
    EXPECT_EQ(label.Size(), Engine::Vector2(0, 0));
    EXPECT_EQ(label.MinX(), 1);

    MakeSprite({1, 1}, {2, 0, 0}, label.Object()).Object().SetActive(false);
    EXPECT_EQ(label.Width(), 0);
    label.RecalculateBounds();
    // In world units the label stands at x 12 and the sprite, doubled by the parent, reaches from
    // 15 to 17. That makes 5 by 2, even though the sprite is inactive.
    EXPECT_EQ(label.Size(), Engine::Vector2(5, 2));
    EXPECT_EQ(label.MaxX(), 3.5f);
    // Local position less half the world size: 2 - 2 / 2. MaxX is 1 + 5 / 2.
    EXPECT_EQ(label.MinY(), 1);

    label.SetPosition2D({3, 4});
    EXPECT_EQ(label.Position(), Engine::Vector3(3, 4, 6));
    // Moving does not measure again: 17 is still the edge from before.
    EXPECT_EQ(label.Bounds().Max.x, 17);
}

TEST_F(ElementTest, ParticlesDoNotMakeItLarger)
{
    Label& label = Make<Label>("Label");
    auto& sparks = label.Object().Add<Engine::ParticleSystem>();
    sparks.Bursts = {{0, 20}};
    sparks.Area = {5, 5, 0};
    Engine::Frame::Run();
    // Without this, a system that emitted nothing would pass as well.
    EXPECT_GT(sparks.WorldBounds().Size().x, 0);
    EXPECT_EQ(label.Size(), Engine::Vector2(0, 0));
}

TEST_F(ElementTest, FindsTheCameraThatShowsItAsSoonAsThereIsOne)
{
    Label& label = MakeOn<Label>(LayerManager::Popup(), "Label");
    EXPECT_EQ(label.Camera(), nullptr);
    const UICamera &popups = MakeCamera(LayerManager::Popup()), &pages = MakeCamera(LayerManager::Page());
    EXPECT_EQ(label.Camera().Get(), &popups.HostCamera());
    label.Object().SetLayer(LayerManager::Page());
    EXPECT_EQ(label.Camera().Get(), &pages.HostCamera());
}

TEST(PropertyTest, SetNoticesChangesAndLetsThemBeChanged)
{
    int value = 1;
    EXPECT_FALSE(Property::Set(value, 1));
    EXPECT_TRUE(Property::Set(value, 2));

    int calls = 0;
    Property::Set(value, 2, [&] { ++calls; });
    Property::Set(value, 3, [&] { calls += value; });
    // The unchanged 2 is not reported, and the change to 3 calls back while value is still 2.
    EXPECT_EQ(calls, 2);
    Property::Set(value, 4, [](int& current, int& next) { next += current; });
    // The callback may alter what is about to be stored: 4 + 3.
    EXPECT_EQ(value, 7);
}

} // namespace

} // namespace Ambrell::UI

/*
 * Tests the small parts of the lunch one at a time, without playing a level. Each test adds the
 * component to a bare scene object, fills in its private fields by name, runs time forward and
 * checks the object's position, colour or activity. The durations are chosen to fall just before
 * or after the moment at which something should change.
 */
#include "engine/animation/Timeline.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/physics/BoxCollider.h"
#include "minigames/FoodDiscovery/Cleaning/ParticleInteractiveSurface.h"
#include "minigames/FoodDiscovery/Cleaning/Puddle.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Widgets/Fader.h"
#include "minigames/FoodDiscovery/Widgets/Panel.h"
#include "minigames/FoodDiscovery/Widgets/ProgressBar.h"
#include "minigames/FoodDiscovery/Widgets/TapArea.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/input/InputPoint.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Set writes through an untyped pointer, so Value has to be exactly the field's type. That is why
// callers build a Ref explicitly rather than pass the component itself.
struct LunchWidgets : KitWorld
{
    // As data would.
    template<class T, class Value>
    static void Set(T& component, std::string_view field, const Value& value)
    {
        *static_cast<Value*>(DescriptionOf<T>().Find(field)->In(&component)) = value;
    }

    // Declared before Picture, whose initializer already adds a component to it.
    SceneObject& Thing = SceneObject::Create("Thing");
    SpriteRenderer& Picture = Thing.Add<SpriteRenderer>();
};

} // namespace

TEST_F(LunchWidgets, ADishWaitsAndComesBackToWhereItStood)
{
    Dishes& dish = Thing.SetPosition({1, 2, 3}).Add<Dishes>();
    Set(dish, "_startPosition", Vector3(9, 0, 0));
    dish.Init();
    EXPECT_EQ(Thing.Position(), Vector3(9, 0, 0));
    dish.Show(0.75f);
    // Slightly longer than the 0.75 given to Show, so the dish must be back at the place it had
    // before Init moved it.
    RunSeconds(0.8);
    EXPECT_EQ(Thing.Position(), Vector3(1, 2, 3));
}

TEST_F(LunchWidgets, APuddleSplashesWhenParticlesHitIt)
{
    auto& splash = SceneObject::Create("Splash").Add<ParticleSystem>();
    // Stopped first, so that it can be playing later only if the puddle has started it.
    splash.Stop();
    Thing.Add<BoxCollider>().SetSize({1, 1, 1});
    Set(Thing.Add<Puddle>(), "_puddleFx", Ref<ParticleSystem>(splash));
    // The box reaches down to -0.5. From -1, at speed 1, a particle needs about half a second to
    // get there: none has hit after 0.4 seconds, and one has after 0.6.
    auto& spray = SceneObject::Create("Spray").SetPositionY(-1).Add<ParticleSystem>();
    spray.Rate = 60;
    spray.StartSpeed = 1;
    spray.CollidesWith = LayerMask::Of(0);
    RunSeconds(0.4);
    EXPECT_FALSE(splash.IsPlaying());
    RunSeconds(0.2);
    EXPECT_TRUE(splash.IsPlaying());
}

TEST_F(LunchWidgets, ATapAreaHoldsItsTimelineUntilAListenerPlaysIt)
{
    Timeline& timeline = Thing.Add<Timeline>();
    Set(timeline, "_markers", std::vector<Timeline::Marker>{{.Time = 1, .Call = {}}});
    timeline.Play();
    TapArea& area = Thing.Add<TapArea>();
    Set(area, "_timeline", Ref<Timeline>(timeline));
    area.Pressed.Add<&Timeline::Play>(timeline);
    area.OnDown({});
    RunSeconds(0.5);
    EXPECT_EQ(timeline.Time(), 0);
    area.OnHold({});
    RunSeconds(0.5);
    EXPECT_NEAR(timeline.Time(), 0.5, 0.001);
}

TEST_F(LunchWidgets, ThePanelsLastOrderCounts)
{
    Panel& panel = Thing.Add<Panel>();
    panel.Init();
    // No time passes between the two opposite orders. If the fade of the first one lived on, it
    // would spoil the alpha or the active state checked after 1.1 seconds.
    panel.HideBackground();
    panel.ShowBackground();
    RunSeconds(1.1);
    EXPECT_TRUE(Thing.IsActive());
    EXPECT_FLOAT_EQ(Picture.Color().A, Panel::MaxAlpha);
    panel.ShowBackground();
    panel.HideBackground();
    RunSeconds(1.1);
    EXPECT_FALSE(Thing.IsActive());
    EXPECT_EQ(Picture.Color().A, 0);
}

TEST_F(LunchWidgets, AFaderCanBeHeldOnItsWay)
{
    Fader& fader = Thing.Add<Fader>();
    fader.FadeIn();
    RunSeconds(0.6);
    fader.SetAnimationState(true);
    // The held second must not count: the fade needs no more than 0.6 + 0.2 seconds of running
    // time to end, so it would be over by now.
    RunSeconds(1);
    EXPECT_NEAR(Picture.Color().A, 0.17f, 0.02f);
    fader.SetAnimationState(false);
    RunSeconds(0.2);
    EXPECT_FLOAT_EQ(Picture.Color().A, Fader::MaxAlpha);
    fader.FadeOut();
    RunSeconds(0.6);
    EXPECT_FALSE(Thing.IsActive());
}

TEST_F(LunchWidgets, TheBarComesFillsAndLeaves)
{
    ProgressBar& bar = Thing.Add<ProgressBar>();
    const Ref<SpriteRenderer> fill = SceneObject::Create("Fill", Thing).Add<SpriteRenderer>();
    fill->SetMode(SpriteMode::Sliced);
    Set(bar, "_isAutoSize", false);
    Set(bar, "ProgressSprite", fill);
    Set(bar, "_background", Ref<SpriteRenderer>(Picture));
    Set(bar, "_progressBg", Ref<SpriteRenderer>(Picture));
    bar.Init();
    EXPECT_FALSE(Thing.IsActive());

    bar.ShowProgressBar();
    // The total comes first: 1 of 4 gives 0.25.
    bar.UpdateValue(4, 1);
    RunSeconds(0.7);
    EXPECT_TRUE(Thing.IsActive() && Picture.Color().A == 1);
    EXPECT_NEAR(glm::distance(Thing.LocalScale(), Vector3(0.8f)), 0, 1e-5f);
    EXPECT_FLOAT_EQ(bar.Value(), 0.25f);

    // A total of zero must give 0, not the result of dividing zero by zero.
    bar.UpdateValue(0, 0);
    bar.HideProgressBar();
    RunSeconds(0.5);
    EXPECT_EQ(bar.Value(), 0);
    EXPECT_FALSE(Thing.IsActive());
}

TEST_F(LunchWidgets, EachMarkOnASurfaceHasItsOwnTime)
{
    auto& surface = Thing.SetPosition({5, 0, 0}).Add<ParticleInteractiveSurface>();
    Set(surface, "_mark", Ref<SceneObject>(SceneObject::Create("Mark")));
    // The first mark appears at 0 seconds and the second at 0.6. At 1.2 only the second is left,
    // and at 1.8 it is gone too, so a new mark neither renews nor removes an older one. The
    // surface stands at x = 5, yet the mark is found at x = 2: collisions are given in world
    // space.
    for (const float x : {1.0f, 2.0f}) {
        surface.ShowCollision({x, 0, 0}, Quaternion(1, 0, 0, 0));
        RunSeconds(0.6);
    }
    ASSERT_EQ(Thing.ChildCount(), 1u);
    EXPECT_EQ(Thing.Child(0).Position(), Vector3(2, 0, 0));
    RunSeconds(0.6);
    EXPECT_EQ(Thing.ChildCount(), 0u);
}

} // namespace Tarmora::FoodDiscovery

/*
 * Tries small widgets one by one: a progress bar, two premium badges, a done button and a check
 * box. The check box is put together by hand, the others are copies of the game's templates.
 * Animations are stepped by time and checked on their way as well as at their end, because
 * pausing, hiding or showing again may come in the middle.
 */
#include "core/kit/DoneButton.h"
#include "core/kit/PremiumButtonView.h"
#include "core/kit/PremiumItem.h"
#include "core/kit/ProgressBar.h"
#include "core/kit/SpriteReplaceCheckBox.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/input/InputPoint.h"

namespace Tarmora
{

namespace
{

using KitWidgets = KitWorld;

} // namespace

TEST_F(KitWidgets, AProgressBarMayShowSomethingAtZero)
{
    auto& bar = Take<ProgressBar>("UI/ProgressBar");
    std::vector<float> told;
    bar.Changed.Add(bar, [&](float value) { told.push_back(value); });
    Set(bar, "_offset", 1.6f);
    struct
    {
        float Set, Told, Read;
    } const cases[] = {{-1, 0, 0.2f}, {0.5f, 0.5f, 0.7f}, {1.5f, 1, 1}};
    // The value told is the one set, cut to the range from 0 to 1. Value() adds the offset, here
    // 0.2 of the bar, and stops at 1: 0.5 reads as 0.7, and 1.5 as 1.
    for (const auto& [set, toldValue, read] : cases) {
        bar.SetValue(set);
        EXPECT_FLOAT_EQ(bar.Value(), read);
        EXPECT_EQ(told.back(), toldValue);
    }

    bool isDone = false;
    bar.SetAnimationValue(0.25f, 0.5f, [&] { isDone = true; });
    // The target is told at once, while the fill still stands at 1; it arrives at 0.25 + 0.2 half
    // a second later.
    EXPECT_EQ(told.back(), 0.25f);
    EXPECT_FLOAT_EQ(bar.Value(), 1);
    RunSeconds(0.5);
    EXPECT_FLOAT_EQ(bar.Value(), 0.45f);
    EXPECT_TRUE(isDone);

    // A full one is as long as its picture.
    Set(bar, "_isAutoSize", true);
    EXPECT_FLOAT_EQ(bar.MaxSize(), 60 / 50.0f);
}

TEST_F(KitWidgets, ABadgeBreathesAtItsOwnSize)
{
    auto& badge = Take<PremiumButtonView>("UI/PremiumButtonView");
    Engine::SceneObject& icon = *badge.Object().At("Icon");
    const auto alpha = [&] { return icon.Get<Engine::SpriteRenderer>()->Color().A; };
    badge.Init();
    for (int i = 0; i < 3; ++i) {
        // Show starts the breath again from full size. If it went on from 0.9, the scale would
        // drift from call to call.
        badge.Show(false);
        RunSeconds(0.5);
        EXPECT_NEAR(icon.LocalScale().x, 0.9f, 1e-3f);
    }
    badge.PauseFx();
    RunSeconds(0.25);
    EXPECT_NEAR(icon.LocalScale().x, 0.9f, 1e-3f);
    badge.ResumeFx();
    RunSeconds(0.5);
    EXPECT_NEAR(icon.LocalScale().x, 1, 1e-3f);

    badge.Clear();
    EXPECT_EQ(alpha(), 0);
    badge.Show(true);
    RunSeconds(0.5);
    EXPECT_EQ(alpha(), 1);
    badge.Hide(false);
    EXPECT_EQ(alpha(), 0);
    EXPECT_FALSE(badge.Object().IsActive());
}

TEST_F(KitWidgets, AnItemsBadgeGoesWithItsSparkles)
{
    auto& badge = Take<Wrapping::PremiumItem>("UI/PremiumItem");
    badge.Init();
    badge.Show();
    RunSeconds(0.7);
    // The sparkles stop at once, but the badge needs time to go, and a pause holds that up.
    badge.Hide();
    EXPECT_FALSE(badge.Object().At("Sparkles")->IsActive());
    badge.PauseOrResumeGamePlay(true);
    RunSeconds(0.6);
    EXPECT_TRUE(badge.Object().IsActive());
    badge.PauseOrResumeGamePlay(false);
    RunSeconds(0.6);
    EXPECT_FALSE(badge.Object().IsActive());
}

TEST_F(KitWidgets, TheDoneButtonCanBeTouchedOnceItHasArrived)
{
    auto& button = Take<FoodDiscovery::DoneButton>("UI/DoneButton");
    const auto isUsable = [&] { return button.Collider()->IsEnabled() && button.Object().At("Shine")->IsActive(); };
    button.Init();
    button.ShowButton();
    RunSeconds(0.5);
    EXPECT_EQ(button.LocalPosition().x, 0);
    // The button is in place but still closed to touches; that takes a little longer.
    EXPECT_FALSE(isUsable());
    RunSeconds(0.15);
    EXPECT_TRUE(isUsable());

    int clicks = 0;
    button.Click.Add(button, [&] { ++clicks; });
    for (const bool isLocked : {true, false}) {
        button.Locked = isLocked;
        // The handlers are called directly, without a touch, so the lock has to be heeded in the
        // handlers themselves.
        button.OnDown({});
        EXPECT_FLOAT_EQ(button.Scale().x, isLocked ? 1 : 0.9f);
        button.OnUp({});
        EXPECT_EQ(button.Scale().x, 1);
        button.OnClick();
        EXPECT_EQ(clicks, isLocked ? 0 : 1);
        EXPECT_EQ(Pulses(), isLocked ? "" : "Success ");
    }

    button.HideButton();
    EXPECT_FALSE(isUsable());
    // Hidden on its way in.
    button.ShowButton();
    RunSeconds(0.1);
    button.HideButton();
    // Longer than the whole way in, which took at most 0.65 seconds, so a leftover step of it
    // would show up here.
    RunSeconds(1);
    EXPECT_FALSE(isUsable() || button.IsShown());
    EXPECT_EQ(button.LocalPosition().x, 24);
}

TEST_F(KitWidgets, ACheckBoxShowsItsState)
{
    auto& box = Make<Bistrova::SpriteReplaceCheckBox>("Box");
    auto& sprite = box.Object().Add<Engine::SpriteRenderer>();
    const auto on = Engine::Sprite::Load("sprites/TaskRight"), off = Engine::Sprite::Load("sprites/TaskSlot");
    Set(box, "_sprite", Engine::Ref<Engine::SpriteRenderer>(sprite));
    Set(box, "_onSprite", on);
    Set(box, "_offSprite", off);
    // The box starts unchecked, so one click turns it on.
    box.OnClick();
    EXPECT_EQ(sprite.Sprite(), on);
    box.SetValue(false);
    EXPECT_EQ(sprite.Sprite(), off);
}

} // namespace Tarmora

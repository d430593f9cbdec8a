/*
 * Drives the progress bar through its faces and compares fills, marker positions, told values,
 * haptic pulses and animation times. Init lays out the faces, with a badge after the last one when
 * the bar is premium, Show brings them in, SetValue moves the fill, and Clear gives the faces back
 * for the next Init. Pulses() empties the reports it reads, so a check sees what happened since
 * the one before.
 */
#include "core/kit/SmilesProgressBar.h"

#include "core/kit/BaseProgressIndicator.h"
#include "tests/core/kit/KitWorld.h"

#include <cmath>

namespace Tarmora
{

namespace
{

struct SmilesProgressBarTest : KitWorld
{
    Engine::SceneObject& Part(const char* path) { return *Bar.Object().At(path); }
    float Width(const char* fill) { return Part(fill).Get<Engine::SpriteRenderer>()->Size().x; }
    // Of the face at that place.
    Engine::SceneObject& Icon(std::size_t index) { return *Part("Markers").Child(index).At("Body/Icon"); }

    SmilesProgressBar& Bar = Take<SmilesProgressBar>("UI/SmilesProgressBar");
};

} // namespace

TEST_F(SmilesProgressBarTest, StandsStillAtTheLastFaceUntilTheRestIsOpened)
{
    std::vector<float> told;
    Bar.Changed.Add(Bar, [&](float value) { told.push_back(value); });
    Bar.Clear();
    Bar.Init(3, true);
    Bar.Show(false);
    // Three faces and the badge share the bar in quarters, and the last quarter is closed for now:
    // 3 / 4 = 0.75.
    EXPECT_EQ(Bar.MaxValue(), 0.75f);
    for (std::size_t i = 0; i < 4; ++i) {
        Engine::SceneObject& marker = Part("Markers").Child(i);
        EXPECT_FLOAT_EQ(marker.LocalPosition().x, 11 * 0.25f * static_cast<float>(i + 1));
        EXPECT_EQ(marker.At("Line")->IsActive(), i < 3);
    }

    // One face at a time, however far it goes.
    for (const char* pulse : {"LightImpact ", "LightImpact ", "LightImpact ", ""}) {
        Bar.SetValue(1);
        EXPECT_EQ(Pulses(), pulse);
        Run();
    }
    // Two zeros come before the first SetValue; then the four calls with 1 are told as the 0.75
    // they were cut to.
    EXPECT_EQ(told, (std::vector<float>{0, 0, 0.75f, 0.75f, 0.75f, 0.75f}));

    Bar.ChangeMaxValue(1);
    Bar.SetValue(0.95f);
    // 11 * 0.95 = 10.45: the premium fill follows the value set, while Value() stays at 0.75.
    EXPECT_FLOAT_EQ(Width("PremiumFill"), 10.45f) << "also close to a face";
    EXPECT_EQ(Bar.Value(), 0.75f);
    EXPECT_EQ(Bar.MinValue(), 0.75f);
    Bar.SetValue(1);
    Bar.SetValue(1);
    EXPECT_EQ(Pulses(), "Success ");
    EXPECT_FLOAT_EQ(Width("PremiumFill"), 11);
    EXPECT_FLOAT_EQ(Width("Fill"), 8.25f);
}

TEST_F(SmilesProgressBarTest, ReachesItsLastFaceAtAnyLength)
{
    for (const float length : {3.3f, 6.3f, 6.6f, 11.0f})
        for (const int count : {1, 2, 3})
            for (const bool isPremium : {false, true}) {
                Set(Bar, "_maxSize", length);
                Bar.Clear();
                Bar.Init(count, isPremium);
                // Drops the reports of the set-up, so that the loop below sees the pulses of
                // SetValue alone.
                Pulses();
                for (int i = 0; i < count; ++i) {
                    Bar.SetValue(Bar.MaxValue());
                    EXPECT_EQ(Pulses(), "LightImpact ") << length << ", " << count << ", " << isPremium;
                    Run();
                }
            }
}

TEST_F(SmilesProgressBarTest, LendsItsFacesAndGivesThemBackStraight)
{
    Bar.Init(1, false);
    Bar.Show(false);
    Bar.SetValue(1);
    Run(6);
    const Engine::Ref<Engine::SceneObject> icon = Icon(0);
    // Angles read from 0 to 360, so a small turn to the negative side shows as more than 300.
    EXPECT_GT(icon->LocalEulerAngles().z, 300);
    Bar.Clear();
    EXPECT_EQ(Part("Markers").ChildCount(), 0);

    Bar.Init(1, false);
    Bar.Show(false);
    // The same icon is lent again, so the turn that Clear cut short must not show on it.
    EXPECT_EQ(icon.Get(), &Icon(0));
    EXPECT_EQ(icon->LocalEulerAngles().z, 0);
    Bar.SetValue(1);
    RunSeconds(0.6);
    EXPECT_NEAR(icon->LocalEulerAngles().z, 0, 1e-3f);
    EXPECT_NEAR(icon->LocalScale().x, 1, 1e-3f);
}

TEST_F(SmilesProgressBarTest, ShowsItsFacesOneAfterAnother)
{
    Bar.Init(2, false);
    EXPECT_EQ(Bar.Scale().x, 0);
    Bar.Show(true);
    RunSeconds(0.3);
    EXPECT_EQ(Bar.Scale().x, 1);
    RunSeconds(0.16);
    EXPECT_GT(Icon(0).LocalScale().x, 0.5f);
    EXPECT_LT(Icon(1).LocalScale().x, 0.5f);
    RunSeconds(0.4);
    EXPECT_EQ(Icon(1).LocalScale().x, 1);

    std::string story;
    Bar.Hide(true, Engine::Ease::InBack, [&] { story += "hidden "; });
    RunSeconds(0.2);
    EXPECT_EQ(story, "");
    // This call replaces the hiding under way, whose callback then never runs.
    Bar.Hide(false, Engine::Ease::Linear, [&] { story += "hidden at once "; });
    RunSeconds(0.5);
    EXPECT_EQ(story, "hidden at once ");
    EXPECT_EQ(Bar.Scale().x, 0);
}

TEST_F(SmilesProgressBarTest, TheBadgesGlowTurnsEvenly)
{
    Bar.Init(1, true);
    const Engine::SceneObject& glow = *Part("Markers").Child(1).At("Body/Icon/Glow");
    // It is shown again in the middle of a turn.
    for (const double seconds : {2.0, 8.0}) {
        Bar.Show(false);
        for (double left = seconds * 60; left > 0; --left) {
            const float angle = glow.LocalEulerAngles().z;
            Run();
            // A step of -1.2 degrees at 60 frames a second makes a full turn in 5 seconds, so 2
            // seconds end inside a turn and 8 go past its end. The remainder folds a step across
            // zero: from 0.6 to 359.4 the difference is 358.8, which becomes -1.2.
            EXPECT_NEAR(std::remainder(glow.LocalEulerAngles().z - angle, 360), -1.2, 0.01);
        }
    }
}

TEST_F(SmilesProgressBarTest, MovesToItsValue)
{
    Bar.Init(1, false);
    std::string story;
    Bar.SetAnimationValue(0.8f, 0.5f, Engine::Ease::Linear, [&] { story += "first "; });
    RunSeconds(0.25);
    EXPECT_NEAR(Bar.Value(), 0.4f, 0.03f);
    // Takes over from the first move at about 0.4; the callback of that move is dropped.
    Bar.SetAnimationValue(0.2f, 0.5f, Engine::Ease::Linear, [&] { story += "second "; });
    RunSeconds(0.6);
    EXPECT_FLOAT_EQ(Bar.Value(), 0.2f);
    EXPECT_EQ(story, "second ");

    Set(Bar, "_axes", Ambrell::UI::Axes::Vertical);
    Bar.SetValue(0.5f);
    EXPECT_FLOAT_EQ(Part("Fill").Get<Engine::SpriteRenderer>()->Size().y, 5.5f);
}

} // namespace Tarmora

/*
 * Checks a row of task markers: where they stand, how they drop in, how results mark them, and how
 * they are hidden and used again. Init makes and places the markers, Show lets them fall from a
 * height of 20, UpdateInfo marks the next one from the left, and Hide fades them out. These
 * changes are animated, so the world has to run for a while before their results can be read.
 */
#include "core/kit/UIPanel.h"
#include "engine/graphics/Camera.h"
#include "tests/core/kit/KitWorld.h"

namespace Tarmora::BaggageSorting
{

namespace
{

using Engine::ExpectNear;
using Engine::SceneObject;
using Engine::SpriteRenderer;

// The game's own strip and markers.
struct TaskStripTest : KitWorld
{
    static SpriteRenderer& Part(const SceneObject& marker, const char* path)
    {
        return *marker.At(path)->Get<SpriteRenderer>();
    }
    // Its picture shows, and says that the task was done, or that it failed.
    static std::string Mark(const SceneObject& marker)
    {
        const SpriteRenderer &disc = Part(marker, "Body/Disc"), &cross = Part(marker, "Body/Cross");
        // Scales are compared with exactly 1, so ask after the marking has played out: a cross
        // still on its way would read as done.
        const bool isMarked = disc.Object().LocalScale().x == 1, isCrossed = cross.Object().LocalScale().x == 1;
        return !isMarked ? "empty" : isCrossed ? "failed" : "done";
    }
};

} // namespace

TEST_F(TaskStripTest, MarkersDropInAndAreMarkedFromTheLeft)
{
    UIPanel& strip = Take<UIPanel>("UI/TaskStrip");
    strip.Init(0, 0.1f);
    EXPECT_EQ(strip.Object().ChildCount(), 0u);
    strip.Init(3, 0.1f);
    ASSERT_EQ(strip.Object().ChildCount(), 3u);
    const SceneObject &left = strip.Object().Child(0), &middle = strip.Object().Child(1);
    const SceneObject& right = strip.Object().Child(2);
    const float width = left.Get<Indicator>()->Width();
    ExpectNear(left.LocalPosition(), {-width - 0.1f, 20, 0});
    ExpectNear(middle.LocalPosition(), {0, 20, 0});
    ExpectNear(right.LocalPosition(), {width + 0.1f, 20, 0});

    strip.Show();
    RunSeconds(0.1f);
    EXPECT_LT(left.LocalPosition().y, middle.LocalPosition().y);
    EXPECT_EQ(right.LocalPosition().y, 20);
    RunSeconds(0.45f);
    EXPECT_NEAR(left.LocalPosition().y, 0, 1e-4f);
    EXPECT_NEAR(right.LocalPosition().y, 0, 1e-4f);

    strip.UpdateInfo(true);
    strip.UpdateInfo(false);
    RunSeconds(0.5f);
    EXPECT_EQ(Mark(left) + " " + Mark(middle) + " " + Mark(right), "done failed empty");
    ExpectNear(middle.LocalEulerAngles(), {0, 0, 0});
    // One marker is left for two results; the one too many changes nothing.
    strip.UpdateInfo(true);
    strip.UpdateInfo(true);
    RunSeconds(0.5f);
    EXPECT_EQ(Mark(right), "done");

    strip.Hide();
    RunSeconds(0.375f);
    for (const char* part : {"Body/Slot", "Body/Disc", "Body/Cross"})
        EXPECT_EQ(Part(middle, part).Color().A, 0) << part;
}

TEST_F(TaskStripTest, OnlyARowThatIsTooWideShrinks)
{
    Take<Engine::Camera>("UI/LevelInterface");
    const auto widthAndScale = [](int count) {
        UIPanel& strip = Take<UIPanel>("UI/TopTaskStrip");
        strip.Init(count, 0.74f);
        const SceneObject& first = strip.Object().Child(0);
        // The row is centred on 0, so the first marker's centre has a negative x, and half the row
        // is that distance plus half a marker. With three markers of width w, twice the half is 3w
        // and two gaps.
        const float half = first.Get<Indicator>()->Width() / 2 - first.LocalPosition().x;
        return std::pair(2 * half * strip.Object().LocalScale().x, strip.Object().LocalScale().x);
    };
    EXPECT_FLOAT_EQ(widthAndScale(3).second, 0.88f);
    // Eight markers would be wider than the 12.4 units a row may take, so the strip is scaled down
    // until it just fits.
    EXPECT_NEAR(widthAndScale(8).first, 12.4f, 0.001f);
}

TEST_F(TaskStripTest, MarkersServeTheNextLevelAsNew)
{
    UIPanel& strip = Take<UIPanel>("UI/TaskStrip");
    strip.Init(1, 0);
    const Engine::Ref<Indicator> marker = strip.Object().Child(0).Get<Indicator>();
    strip.Show();
    strip.UpdateInfo(false);
    RunSeconds(0.35f); // in the middle of its shake
    strip.Hide();
    Destroy(strip.Object());
    Run();

    UIPanel& next = Take<UIPanel>("UI/TaskStrip");
    next.Init(1, 0);
    // The new strip gets the very marker that was hidden in mid-shake, so its mark, transparency,
    // tilt and height must have been reset.
    ASSERT_EQ(&next.Object().Child(0), &marker->Object());
    // Gives anything left over from the first strip time to show. Without a call of Show the
    // marker must stay at 20.
    RunSeconds(1);
    EXPECT_EQ(Mark(marker->Object()), "empty");
    EXPECT_EQ(Part(marker->Object(), "Body/Slot").Color().A, 1);
    ExpectNear(marker->LocalPosition(), {0, 20, 0});
    ExpectNear(marker->Rotation(), {0, 0, 0});
}

} // namespace Tarmora::BaggageSorting

/*
 * Plays a timeline from a small scene file and checks where it leaves a door and a lamp. The
 * fixture writes the scene, loads it as an asset and works on a copy of it. Time moves only
 * through Animation::Step, so the results can be compared exactly.
 */
#include "engine/animation/Timeline.h"

#include "engine/animation/Animation.h"
#include "engine/objects/SceneObject.h"
#include "tests/engine/objects/AssetFolder.h"

namespace Engine
{

namespace
{

// A door slides to x 10 in two seconds. After one the timeline pauses itself; a moment later a lamp is lit.
class TimelineTest : public AssetFolder
{
protected:
    TimelineTest()
    {
        Animation::Register();
        Write("Scene.json", R"({"children": [{"name": "Door"}, {"name": "Lamp", "active": false}], "components": [{
            "type": "Engine.Timeline",
            "_tracks": [{"Target": "Door", "Position": [{"Time": 0, "Value": [0, 0, 0]}, {"Time": 2, "Value": [10, 0, 0]}]}],
            "_markers": [{"Time": 1, "Call": {"target": ".", "operation": "Pause"}},
                         {"Time": 1.1, "Call": {"target": "Lamp", "operation": "SetActive", "value": true}}]}]})");
        Top = Copy(*Assets::Get<SceneObject>("Scene"));
        Player = Top->Get<Timeline>();
    }

    // The indices follow the order of "children" in the JSON above.
    SceneObject& Door() const { return Top->Child(0); }
    SceneObject& Lamp() const { return Top->Child(1); }

    Ref<SceneObject> Top;
    Ref<Timeline> Player;
};

} // namespace

TEST_F(TimelineTest, StopsExactlyAtAPausingMarkerAndGoesOnFromThere)
{
    Animation::Step(1);
    EXPECT_EQ(Player->Time(), 0);
    Player->Play();
    // The step would pass both markers, but the one at 1 pauses first: the door stands at 10 * 1 /
    // 2 = 5.
    Animation::Step(1.5f);
    EXPECT_EQ(Door().LocalPosition().x, 5);
    EXPECT_FALSE(Lamp().IsActive());

    Player->Play();
    Animation::Step(5);
    EXPECT_EQ(Door().LocalPosition().x, 10);
    EXPECT_TRUE(Lamp().IsActive());
}

TEST_F(TimelineTest, WritesNothingWhilePausedOrAfterItsEnd)
{
    // The first round ends at the pausing marker, the second at the end, 2.
    for (const float seconds : {1.0f, 1.0f}) {
        Player->Play();
        Animation::Step(seconds);
        Door().SetLocalPositionX(-3);
        Animation::Step(0.1f);
        EXPECT_EQ(Door().LocalPosition().x, -3);
    }
    // At its end, Play does not start it again.
    Player->Play();
    EXPECT_FALSE(Player->IsPlaying());
}

} // namespace Engine

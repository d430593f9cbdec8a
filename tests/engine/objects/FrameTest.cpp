/*
 * Pins down the order of the stages within one frame. One entry is prepared for each stage, mostly
 * in another order than they are due, then a single Frame::Run() fills the shared diary and the
 * whole sequence is compared. Moving a stage in the frame loop breaks this test.
 */
#include "engine/Frame.h"

#include "engine/platform/Input.h"
#include "engine/tasks/After.h"
#include "engine/tweens/Motions.h"
#include "tests/engine/physics/SmallWorld.h"

namespace Engine
{

namespace
{

std::vector<std::string> diary;

void Write(const char* what) { diary.emplace_back(what); }

// Both parameters are taken by value, because the coroutine keeps its own copies while it waits
// and the caller's temporaries are gone by then.
template<class Awaited>
Task<> WriteAfter(Awaited awaited, std::string what)
{
    co_await awaited;
    diary.push_back(what);
}

class Passenger : public Component
{
private:
    void OnFixedUpdate() override { Write("fixed step"); }
    void OnTriggerEnter(Collider&, Collider&) override { Write("trigger"); }
    void OnPointerPressed() override { Write("pressed"); }
    void OnUpdate() override { Write("step"); }
    void OnLateUpdate() override { Write("late step"); }
    void OnDestroyed() override { Write("destroyed"); }
};

using FrameTest = SmallWorld;

TEST_F(FrameTest, EverythingHasItsPlace)
{
    Make<Camera>("Camera", {0, 0, -10}).SetOrthographic(true);
    BoxCollider& gate = Make<BoxCollider>("Gate", {5, 0, 0});
    gate.SetTrigger(true);
    SceneObject& passenger = Make<BoxCollider>("Passenger").Object();
    passenger.Add<Passenger>();
    Frame::Run();
    // The first frame wrote entries too; only those of the second are compared.
    diary.clear();

    // Destroyed first but heard last: the passenger still takes part in the whole frame and goes
    // at its end.
    Destroy(passenger);
    const Lifetime owner;
    AfterFrames(0, owner, [] { Write("call after frames"); });
    WriteAfter(FrameEnd(), "frame end").Forget();
    Frame::BeforeDrawing.Add(owner, [] { Write("before drawing"); });
    // The tween is done within this frame, so whoever awaits it goes on right after its update,
    // before the late step.
    const Tween tween = MoveLocalX(passenger, 1, 0).OnUpdated(owner, [] { Write("tween"); });
    WriteAfter(tween, "tween awaited").Forget();
    WriteAfter(NextFrame(), "next frame").Forget();
    After(Seconds(0), owner, [] { Write("call after seconds"); });
    Frame::BeforeSteps.Add(owner, [] { Write("before steps"); });
    InputFeed::TouchBegan(1, {540, 960});
    // The gate stood five units aside during the first frame; now it meets the passenger, so the
    // trigger is heard in this frame's fixed step.
    gate.Object().SetPosition({0, 0, 1});
    Frame::Run();
    EXPECT_THAT(diary, testing::ElementsAre("fixed step", "trigger", "pressed", "before steps", "step", "next frame",
                                            "call after seconds", "tween", "tween awaited", "late step",
                                            "before drawing", "call after frames", "frame end", "destroyed"));
}

} // namespace

} // namespace Engine

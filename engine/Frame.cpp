#include "engine/Frame.h"

#include "engine/animation/Animation.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Lifecycle.h"
#include "engine/objects/Steps.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Platform.h"
#include "engine/tasks/Tasks.h"
#include "engine/tweens/Tweens.h"

#include <algorithm>

namespace Engine
{

namespace
{

void RunFixedSteps()
{
    // Game time that no fixed step has covered yet. A hair less than a whole step counts as one: summed sixtieths
    // never give 0 or 2 steps in a frame.
    static double uncovered = 0;
    uncovered = std::min(uncovered + Clock::FrameTime(), Clock::LongestFrame);
    while (uncovered > Clock::Step - 1e-4) {
        uncovered -= Clock::Step;
        Steps::RunFixed();
        Physics::Step();
    }
}

} // namespace

void Frame::Run(Graphics* graphics)
{
    Platform::StartFrame();
    Lifecycle::Start();
    RunFixedSteps();
    Lifecycle::Start();
    Pointer::Step();
    BeforeSteps();
    Steps::Run();
    Tasks::Step(FramePoint::Waits);
    Tweens::Step(static_cast<float>(Clock::FrameTime()), static_cast<float>(Clock::UnscaledFrameTime()));
    Tasks::Step(FramePoint::AfterTweens);
    Animation::Step(static_cast<float>(Clock::FrameTime()));
    Steps::RunLate();
    BeforeDrawing();
    if (graphics)
        graphics->Draw();
    Tasks::Step(FramePoint::FrameEnd);
    Lifecycle::Bury();
}

} // namespace Engine

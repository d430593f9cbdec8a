#include "engine/objects/Frame.h"

#include "engine/objects/Lifecycle.h"
#include "engine/objects/Steps.h"

#include <algorithm>

namespace Engine
{

namespace
{

constexpr double FixedStep = 1.0 / 60;
constexpr double LongestFrame = 4 * FixedStep;

std::int64_t number = 0;
// Game time that no fixed step has covered yet.
double uncovered = 0;

void RunFixedSteps(double seconds)
{
    // A hair less than a whole step counts as one: summed sixtieths never give 0 or 2 steps in a frame.
    uncovered = std::min(uncovered + seconds, LongestFrame);
    while (uncovered > FixedStep - 1e-4) {
        uncovered -= FixedStep;
        Steps::RunFixed();
    }
}

} // namespace

void Frame::Run(double seconds)
{
    seconds = std::clamp(seconds, 0.0, LongestFrame);
    ++number;

    Lifecycle::Start();
    RunFixedSteps(seconds);
    Lifecycle::Start();
    Steps::Run();
    Steps::RunLate();
    Lifecycle::Bury();
}

std::int64_t Frame::Number() { return number; }

} // namespace Engine

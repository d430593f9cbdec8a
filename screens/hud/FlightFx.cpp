/*
 * Launches a swarm of effects around a start point and flies them to a target, pausing briefly
 * before each launch. Flight collects the tasks of FlyOne and waits for them together, so it ends
 * after the last arrival. The callback runs once per effect, not once per star: 8 stars make 2
 * effects and 2 calls.
 */
#include "screens/hud/FlightFx.h"

#include "base/FxManager/FxManager.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Random.h"
#include "engine/tasks/All.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "ui/views/LayerManager.h"

namespace Tarmora
{

using namespace Engine;

namespace
{

constexpr std::chrono::milliseconds SpawnDelayMS{5};
constexpr float MoveDelay = 0.35f;
constexpr float MoveDuration = 0.8f;
constexpr float MoveToTargetDuration = 0.2f;
// Effects overshoot by this much, and drop onto the target from there.
constexpr Vector3 MoveOffset{0.5f, 2, 0};
constexpr float SwarmRadius = 3;

// Rounds up to groups of four: 4 stars give (4 - 1) / 4 + 1 = 1 effect, 5 give 2. Without a
// positive count the size is random.
int CountEffects(int starsCount) { return starsCount > 0 ? (starsCount - 1) / 4 + 1 : Random::Whole(15, 30); }

Task<> FlyOne(std::string fxType, Vector3 from, Vector3 to, std::function<void()> arrived)
{
    const Ref<Ambrell::PoolableFx> effect = Ambrell::FxManager::Get(fxType, {}, from, false);
    if (effect) {
        effect->SetLayer(Ambrell::UI::LayerManager::MessageBox()).Play();
        co_await Sequence()
            .Append(MoveTo(effect->Object(), to + MoveOffset, MoveDuration).Ease(Ease::InQuad))
            .Append(MoveTo(effect->Object(), to, MoveToTargetDuration).Ease(Ease::InOutQuad))
            .Delay(MoveDelay);
    }
    // Called even if no effect could be had, so that the caller still hears of this arrival.
    if (arrived)
        arrived();
    if (effect)
        effect->Release();
}

} // namespace

Task<> FlightFx::Flight(std::string fxType, Vector3 from, Vector3 to, int starsCount,
                        std::function<void()> completeStar)
{
    _animationCompleted = false;
    // Must come before the target is shifted, since the starts below are measured from its
    // unshifted depth.
    from.z = to.z;
    to.z -= 0.1f;

    std::vector<Task<>> flights;
    const int count = CountEffects(starsCount);
    for (int i = 0; i < count; ++i) {
        co_await Delay(SpawnDelayMS);
        Vector3 start = from + Vector3(Random::InUnitCircle() * SwarmRadius, 0);
        // Spreads the swarm in depth: the first starts 5 below the target's z, the one with i = 10
        // only 4 below.
        start.z -= 5 - 0.1f * static_cast<float>(i);
        flights.push_back(FlyOne(fxType, start, to, completeStar));
    }
    co_await All(std::move(flights));
    _animationCompleted = true;
}

} // namespace Tarmora

/*
 * Measures whole frames with 1,000 and then 10,000 moving objects and works out the share of one
 * object. Tweens and scene are cleared at the end, so that the second run doesn't carry the load
 * of the first.
 */
#include "engine/tweens/Tweens.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"

#include <benchmark/benchmark.h>

namespace
{

using namespace Engine;

// Whole frames, in which a tween moves each of the objects.
void TweenedObjects(benchmark::State& state)
{
    // The loops are endless so that no tween finishes while frames are being timed.
    for (int i = 0; i < state.range(0); ++i)
        MoveLocal(SceneObject::Create("Star"), {1, 2, 3}, 1).Loops(Endless, Loop::BackAndForth);
    for (auto _ : state)
        Frame::Run();
    // The inverted rate is time per object: a frame of 2 ms with 1,000 objects shows as 2
    // microseconds.
    state.counters["each"] =
        benchmark::Counter(static_cast<double>(state.range(0)),
                           benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
    Tweens::Reset();
    Scene::UnloadAll();
}
BENCHMARK(TweenedObjects)->Arg(1000)->Arg(10000)->Unit(benchmark::kMicrosecond);

} // namespace

#include "engine/tweens/Tweens.h"

#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"

#include <benchmark/benchmark.h>

namespace
{

using namespace Engine;

// One frame's tween step for objects that each are moved by a running tween.
void TweenedObjects(benchmark::State& state)
{
    for (int i = 0; i < state.range(0); ++i)
        MoveLocal(SceneObject::Create("Star"), {1, 2, 3}, 1).Loops(Endless, Loop::BackAndForth);
    for (auto _ : state)
        Tweens::Step(1 / 60.0f);
    state.counters["ns an object"] =
        benchmark::Counter(static_cast<double>(state.range(0)) * 1e-9,
                           benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
    Tweens::Reset();
    Scene::UnloadAll();
}
BENCHMARK(TweenedObjects)->Arg(1000)->Arg(10000)->Unit(benchmark::kMicrosecond);

} // namespace

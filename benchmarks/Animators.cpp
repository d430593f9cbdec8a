/*
 * Measures what sixty animated figures cost: a step of walking, the same step with world matrices
 * read afterwards, and restarting the figures without any step. Each benchmark builds its own
 * Crowd before the timed loop, so loading and setting up don't count. The Crowd's destructor
 * unloads the scenes, which leaves nothing behind for the next benchmark.
 */
#include "engine/animation/Animation.h"
#include "engine/animation/Animator.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"

#include <benchmark/benchmark.h>

namespace
{

using namespace Engine;

struct Crowd
{
    Crowd()
    {
        Graphics::Register();
        Scene::Create("Hall").SetActive();
        const auto controller = AnimatorController::Load("Animators/Passenger");
        for (int i = 0; i < 60; ++i) {
            SceneObject& figure = Copy(*Assets::Get<SceneObject>("models/Figure/French"));
            auto& animator = figure.Add<Animator>();
            animator.SetController(controller);
            animator.SetFloat("Speed", 1);
            Animators.push_back(&animator);
        }
        // Sixty steps of 1/60 make one second of animation, so the timed loops begin with figures
        // already under way.
        for (int i = 0; i < 60; ++i)
            Animation::Step(1 / 60.0f);
    }
    ~Crowd() { Scene::UnloadAll(); }

    // The objects belong to the scene, so these pointers hold only until the destructor unloads
    // it.
    std::vector<Animator*> Animators;
};

void SixtyWalkingFigures(benchmark::State& state)
{
    const Crowd crowd;
    for (auto _ : state)
        Animation::Step(1 / 60.0f);
}
BENCHMARK(SixtyWalkingFigures)->Unit(benchmark::kMicrosecond);

// The same with the places of all joints in the world, as drawing needs them.
void SixtyWalkingFiguresPlaced(benchmark::State& state)
{
    const Crowd crowd;
    std::vector<const SceneObject*> objects;
    // Takes itself as a parameter because a lambda declared with auto can't name itself in its own
    // body. Parents are listed before their children.
    const auto collect = [&](const auto& self, const SceneObject& object) -> void {
        objects.push_back(&object);
        for (const SceneObject* child : object.Children())
            self(self, *child);
    };
    for (const Animator* animator : crowd.Animators)
        collect(collect, animator->Object());
    for (auto _ : state) {
        Animation::Step(1 / 60.0f);
        // Keeps the compiler from dropping a matrix that nothing else uses.
        for (const SceneObject* object : objects)
            benchmark::DoNotOptimize(object->WorldMatrix());
    }
    state.counters["objects"] = static_cast<double>(objects.size());
}
BENCHMARK(SixtyWalkingFiguresPlaced)->Unit(benchmark::kMicrosecond);

void SixtyFiguresHeldAtTheStart(benchmark::State& state)
{
    const Crowd crowd;
    for (auto _ : state)
        for (Animator* animator : crowd.Animators) {
            // There is no step in this loop, so the time is that of the two calls for each of the
            // sixty animators.
            animator->Play("Stand");
            animator->SetFloat("Speed", 0);
        }
}
BENCHMARK(SixtyFiguresHeldAtTheStart)->Unit(benchmark::kMicrosecond);

} // namespace

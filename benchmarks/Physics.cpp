/*
 * Times physics steps and a ray query over small scenes: a grid of resting boxes, a crowd pushing
 * towards one spot and a cluster of tiny spheres. Each benchmark builds its scene before the timed
 * loop and unloads everything afterwards, so that the next one doesn't inherit its objects.
 */
#include "engine/physics/Physics.h"

#include "engine/objects/Scene.h"
#include "engine/physics/Body.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/SphereCollider.h"

#include <benchmark/benchmark.h>

namespace Engine
{

namespace
{

template<class T>
T& Make(const Vector3& position)
{
    return SceneObject::Create("A").SetPosition(position).Add<T>();
}

void MakeResting(int count)
{
    // Rows of 20, two units apart. The divisions are of whole numbers: i = 45 stands at x = 10, z
    // = 4.
    for (int i = 0; i < count; ++i)
        Make<BoxCollider>({i % 20 * 2.0f, 0, i / 20 * 2.0f});
    // Keeps the first step after the colliders were made out of the measurement.
    Physics::Step();
}

void StepOverRestingColliders(benchmark::State& state)
{
    MakeResting(300);
    for (auto _ : state)
        Physics::Step();
    Scene::UnloadAll();
}
BENCHMARK(StepOverRestingColliders);

void RayPastRestingColliders(benchmark::State& state)
{
    MakeResting(300);
    // The ray falls by 0.1 for each unit forward. From height 5 at z = -5 it is still 1.7 high
    // above the last row at z = 28, so it crosses the whole grid.
    for (auto _ : state)
        benchmark::DoNotOptimize(Physics::Raycast({{10, 5, -5}, glm::normalize(Vector3(0, -0.1f, 1))}));
    Scene::UnloadAll();
}
BENCHMARK(RayPastRestingColliders);

// Everybody heads for the middle.
void Crowd(benchmark::State& state)
{
    MakeResting(300);
    std::vector<Body*> crowd;
    for (int i = 0; i < 60; ++i) {
        crowd.push_back(&Make<CapsuleCollider>({i % 8 * 1.5f, 1.6f, i / 8 * 1.5f}).Object().Add<Body>());
        crowd.back()->SetFreeze(Freeze::Turns());
    }
    for (auto _ : state) {
        for (Body* body : crowd)
            body->SetVelocity(3.0f * glm::normalize(Vector3(6, 1.5f, 6.1f) - body->Object().Position()));
        Physics::Step();
    }
    Scene::UnloadAll();
}
BENCHMARK(Crowd);

void NutsAtRest(benchmark::State& state)
{
    Make<BoxCollider>({0, -0.5f, 0});
    for (int i = 0; i < 30; ++i)
        Make<SphereCollider>({i % 6 * 0.011f, 0.02f, i / 6 * 0.011f}).Object().SetLocalScale(0.01f).Add<Body>();
    // Lets the spheres drop and settle first, so that the timed steps find them at rest.
    for (int i = 0; i < 60; ++i)
        Physics::Step();
    for (auto _ : state)
        Physics::Step();
    Scene::UnloadAll();
}
BENCHMARK(NutsAtRest);

} // namespace

} // namespace Engine

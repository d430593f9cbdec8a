/*
 * Times a looping particle system frame by frame, adding the measured time of each step to the
 * drawing time that the graphics side reports for itself. The scene runs for 120 frames before the
 * first measurement, so that setting up and filling it don't count.
 */
#include "engine/Frame.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Scene.h"
#include "engine/platform/GraphicsContext.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"

#include <benchmark/benchmark.h>
#include <chrono>

namespace
{

using namespace Engine;

// A frame of 1,000 fluttering pieces of paper, ten of which come and go: steps and drawing, the driver's share apart.
void Particles(benchmark::State& state)
{
    Platform::Reset();
    Screen::SetSize(540, 960);
    const auto context = OpenOffscreenContext();
    if (!context)
        return state.SkipWithError("There is no drawing context");
    {
        // Lives in an inner block so that it is destroyed before the context that it draws with.
        Graphics graphics;
        SceneObject::Create("Camera").SetPosition({0, 0, -100}).Add<Camera>().SetOrthographic(true);
        auto& particles = SceneObject::Create("Particles").Add<ParticleSystem>();
        particles.SetSprite(Sprite::Load("sprites/ParticleConfetti"));
        particles.IsLooping = true;
        particles.Rate = 600;
        // 600 pieces a second times a life of 1000 / 600, about 1.67 seconds, keeps about 1,000 in
        // the air. The divisor is a float because whole numbers would give 1, and so just 600
        // pieces.
        particles.StartLifetime = 1000 / 600.0f;
        particles.StartSpeed = {5, 15};
        particles.StartRotation = {0, 360};
        particles.Spread = 180;
        particles.Flutter = {1, 2};
        // At 60 frames a second these are two seconds, longer than one life, so the number of
        // pieces has levelled off by then.
        for (int i = 0; i < 120; ++i)
            Frame::Run();
        for (auto _ : state) {
            const auto start = std::chrono::steady_clock::now();
            Frame::Run();
            const std::chrono::duration<double> stepping = std::chrono::steady_clock::now() - start;
            graphics.Draw();
            // Seconds are wanted here and the statistics are in milliseconds, hence the division:
            // 2 ms of drawing add 0.002.
            state.SetIterationTime(stepping.count() + graphics.Statistics().Milliseconds / 1000);
        }
        state.counters["particles"] = particles.Count();
        Scene::UnloadAll();
    }
}
BENCHMARK(Particles)->UseManualTime()->Unit(benchmark::kMillisecond);

} // namespace

// Whole levels, played by the tests' players. Nothing is drawn.

#include "app/Game.h"
#include "app/Options.h"
#include "core/modes/BaseGameMode.h"
#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Screen.h"
#include "tests/minigames/Player.h"

#include <benchmark/benchmark.h>
#include <chrono>

namespace Tarmora
{

namespace
{

using namespace Engine;
using Skyquay::LevelChoice;

// In seconds.
double TimeOfFrame()
{
    const auto start = std::chrono::steady_clock::now();
    Frame::Run();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void ResetPlatform()
{
    Log::HoldBack();
    Platform::Reset();
    Screen::SetSize(540, 960);
}

bool HasPlayBegun()
{
    const std::vector<Report> reports = Reports::Take();
    return std::ranges::find(reports, "play", &Report::Event) != reports.end();
}

// The mean frame of a winning play. The player's own thinking doesn't count.
void FrameOfPlay(benchmark::State& state, LevelChoice level)
{
    for (auto _ : state) {
        ResetPlatform();
        const Skyquay::Game game(level);
        while (!HasPlayBegun())
            Frame::Run();

        double seconds = 0;
        int frames = 0;
        Test::Finger finger([&] {
            seconds += TimeOfFrame();
            ++frames;
        });
        Test::Player::OfRunningLevel(finger)->Win();
        Log::Take();
        state.SetIterationTime(seconds / frames);
    }
}

// The frame in which the level's scene comes. Models stay in memory, so only the first time in a process tells.
void LoadLevel(benchmark::State& state, LevelChoice level)
{
    for (auto _ : state) {
        ResetPlatform();
        const Skyquay::Game game(level);
        double seconds = 0;
        while (!Scene::Active().Find<BaseGameMode>())
            seconds = TimeOfFrame();
        Log::Take();
        state.SetIterationTime(seconds);
    }
}

void FiveTimes(benchmark::internal::Benchmark* run)
{
    run->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);
}

void Once(benchmark::internal::Benchmark* run) { run->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond); }

// The heaviest games. CMakeLists.txt names their players.
BENCHMARK_CAPTURE(FrameOfPlay, DutyFree, {GameModes::DutyFree, 6})->Apply(FiveTimes);
BENCHMARK_CAPTURE(FrameOfPlay, DutyRace, {GameModes::DutyRace, 4})->Apply(FiveTimes);
BENCHMARK_CAPTURE(FrameOfPlay, TicketsCutting, {GameModes::TicketsCutting, 5})->Apply(FiveTimes);
// Games that are slow to load, and aren't played above.
BENCHMARK_CAPTURE(LoadLevel, SuitcasePacking, {GameModes::SuitcasePacking, 5})->Apply(Once);
BENCHMARK_CAPTURE(LoadLevel, Wrapping, {GameModes::Wrapping, 5})->Apply(Once);

} // namespace

} // namespace Tarmora

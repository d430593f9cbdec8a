/*
 * Measures text labels in three ways: setting a new text, changing the colour, and drawing a page
 * of them. MakeLabel supplies the label for each, and each benchmark unloads the scenes at its end
 * so that its labels don't linger in the next one. The first two time a single setter and draw
 * nothing.
 */
#include "base/Register.h"
#include "base/Text/Text.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Graphics.h"
#include "engine/objects/Scene.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/GraphicsContext.h"

#include <benchmark/benchmark.h>
#include <string>

namespace
{

using namespace Engine;
using Ambrell::UI::Text;

// Equal in length and different only in the last digit, so that each turn brings a changed text
// but about the same work.
constexpr const char* Texts[] = {"The flight to the islands leaves in five minutes from gate 7",
                                 "The flight to the islands leaves in five minutes from gate 8"};

Text& MakeLabel(bool breaksLines = false)
{
    // DrawLabels comes through here once for each label, so registering has to bear being
    // repeated.
    Ambrell::RegisterBase();
    Text& label = SceneObject::Create("Label").Add<Text>();
    label.SetBoundary({40, 10});
    label.SetLineBreaking(breaksLines);
    return label;
}

void RebuildLabel(benchmark::State& state)
{
    Text& label = MakeLabel(state.range(0) != 0);
    std::size_t turn = 0;
    for (auto _ : state)
        label.SetValue(Texts[++turn % 2]);
    Scene::UnloadAll();
}
BENCHMARK(RebuildLabel)->ArgName("breaks lines")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// What a fade does in every frame.
void RecolorLabel(benchmark::State& state)
{
    Text& label = MakeLabel();
    label.SetValue(Texts[0]);
    label.Shadow = label.Outline = state.range(0) != 0;
    // The text is already set when the flags change, hence the explicit rebuild. DrawLabels sets
    // its flags before the text and does without.
    label.RebuildEffects();
    int turn = 0;
    for (auto _ : state)
        label.SetColor({1, 1, 1, static_cast<float>(++turn % 256) / 255});
    Scene::UnloadAll();
}
BENCHMARK(RecolorLabel)->ArgName("shadow and outline")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// A page of labels with shadow and outline.
void DrawLabels(benchmark::State& state)
{
    const auto context = OpenOffscreenContext();
    // Declared after the context, and therefore destroyed before it.
    Graphics graphics;
    SceneObject::Create("Camera").SetPosition({0, 0, -100}).Add<Camera>().SetOrthographic(true);
    for (int i = 0; i < state.range(0); ++i) {
        Text& label = MakeLabel();
        label.Object().SetLocalPosition(0, static_cast<float>(i) / 10, 0);
        label.Shadow = label.Outline = true;
        label.SetValue("Day " + std::to_string(i));
    }
    double milliseconds = 0;
    for (auto _ : state) {
        graphics.Draw();
        milliseconds += graphics.Statistics().Milliseconds;
    }
    state.counters["draws"] = graphics.Statistics().Draws;
    // The library divides the sum by the number of iterations; the draws above are those of the
    // last frame.
    state.counters["own ms"] = benchmark::Counter(milliseconds, benchmark::Counter::kAvgIterations);
    Scene::UnloadAll();
}
BENCHMARK(DrawLabels)->Arg(50)->Unit(benchmark::kMillisecond);

} // namespace

/*
 * Measures the cost of objects as such: frames over idle ones, and copying and destroying small
 * and large trees. The copying benchmarks run a frame after each Destroy inside the timed loop, so
 * what that frame does counts as well. The Label component gives the made-up objects a string and
 * a reference to carry.
 */
#include "core/Register.h"
#include "engine/Frame.h"
#include "engine/animation/Animation.h"
#include "engine/graphics/Graphics.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Assets.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"

#include <benchmark/benchmark.h>

namespace
{

using namespace Engine;

class Label : public Component
{
public:
    static void Describe(Fields<Label>& fields) { fields.Add<&Label::Text, &Label::Owner>(); }

    std::string Text = "Suitcase";
    Ref<SceneObject> Owner;
};

// Whole frames over objects that have no steps of their own.
void IdleObjects(benchmark::State& state)
{
    // Two labels each, so 2000 objects bring 4000 components.
    for (int i = 0; i < state.range(0); ++i) {
        SceneObject& object = SceneObject::Create("Thing");
        object.Add<Label>();
        object.Add<Label>();
    }
    for (auto _ : state)
        Frame::Run();
    Scene::UnloadAll();
}
BENCHMARK(IdleObjects)->Arg(2000)->Unit(benchmark::kMicrosecond);

// A shelf with articles, copied and destroyed again.
void CopyTemplate(benchmark::State& state)
{
    SceneObject& shelf = SceneObject::CreateTemplate("Shelf");
    // Starts at 1 because the shelf counts too: an argument of 30 makes the shelf and 29 articles.
    for (int i = 1; i < state.range(0); ++i) {
        SceneObject& article = SceneObject::Create("Article", shelf);
        article.Add<MeshRenderer>();
        // Each article points back to the root of the tree, so a copy involves references as well
        // as values.
        article.Add<Label>().Owner = shelf;
    }
    for (auto _ : state) {
        Destroy(Copy(shelf));
        Frame::Run();
    }
    // No frame follows here, so the template is destroyed at once instead of with Destroy.
    DestroyNow(shelf);
    Scene::UnloadAll();
}
BENCHMARK(CopyTemplate)->Arg(30)->Unit(benchmark::kMicrosecond);

// A passenger who comes into a full hall and leaves it again.
void CopyPassenger(benchmark::State& state)
{
    Graphics::Register();
    Physics::Register();
    Animation::Register();
    Tarmora::RegisterCore();
    const Ref<SceneObject> passenger = Assets::Get<SceneObject>("Characters/Passengers/French");
    // The passengers who stay. Comparing 0 with 100 of them shows what a full hall adds to one
    // coming and going.
    for (int i = 0; i < state.range(0); ++i)
        Copy(*passenger);
    for (auto _ : state) {
        Destroy(Copy(*passenger));
        Frame::Run();
    }
    Scene::UnloadAll();
}
BENCHMARK(CopyPassenger)->Arg(0)->Arg(100)->Unit(benchmark::kMicrosecond);

} // namespace

/*
 * Times the drawing of a crowded scene into an offscreen context. Forty separate meshes of the
 * same shape are shared out among 300 objects. In each iteration all of them are moved and one
 * frame is drawn, and the milliseconds that Graphics reports for it are added up for a mean.
 */
#include "engine/graphics/Graphics.h"

#include "engine/graphics/Camera.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Scene.h"
#include "engine/platform/GraphicsContext.h"
#include "engine/platform/Screen.h"

#include <benchmark/benchmark.h>

namespace
{

using namespace Engine;

// A bumpy sheet of 270 triangles.
std::shared_ptr<Mesh> MakeSheet()
{
    constexpr std::uint32_t width = 15, height = 9;
    std::vector<Vector3> positions;
    std::vector<std::uint32_t> triangles;
    // Both loops include their upper bound, since 15 by 9 cells need 16 by 10 corners, 160
    // positions in all. The depth switches between 0 and 0.05 from one corner to the next.
    for (std::uint32_t y = 0; y <= height; ++y)
        for (std::uint32_t x = 0; x <= width; ++x)
            positions.emplace_back(x / 15.0f, y / 9.0f, (x + y) % 2 * 0.05f);
    for (std::uint32_t y = 0; y < height; ++y)
        for (std::uint32_t x = 0; x < width; ++x)
            for (const std::uint32_t corner : {0u, width + 1, width + 2, width + 2, 1u, 0u})
                triangles.push_back(y * (width + 1) + x + corner);
    auto mesh = std::make_shared<Mesh>();
    mesh->SetPositions(positions);
    mesh->SetTriangles(triangles);
    mesh->RecalculateNormals();
    return mesh;
}

// A full level: 300 moving things of 40 kinds, 81,000 triangles. "own ms" is our share of a frame, the driver's apart.
void Level(benchmark::State& state)
{
    Screen::SetSize(540, 960);
    const auto context = OpenOffscreenContext();
    if (!context)
        return state.SkipWithError("There is no drawing context");
    {
        // The inner block makes sure that graphics, meshes and scene are gone before the context
        // is.
        Graphics graphics;
        Scene::Create("Level").SetActive();
        SceneObject::Create("Camera").SetPosition({0, 0, -40}).Add<Camera>();
        std::vector<std::shared_ptr<Mesh>> kinds(40);
        for (std::shared_ptr<Mesh>& kind : kinds)
            kind = MakeSheet();
        std::vector<SceneObject*> things;
        for (int i = 0; i < 300; ++i) {
            // Fills a grid of 15 columns and 20 rows: x runs from -7 to 7 and y from -10 to 9.
            SceneObject& thing = SceneObject::Create("Thing").SetPosition({i % 15 - 7, i / 15 - 10, 0});
            auto& renderer = thing.Add<MeshRenderer>();
            // Neighbours get different meshes. As 300 is 7 * 40 + 20, the first 20 kinds are used
            // eight times and the others seven times.
            renderer.SetMesh(kinds[static_cast<std::size_t>(i) % kinds.size()]);
            renderer.SetSharedMaterial(Material::Load("Materials/Lit"));
            things.push_back(&thing);
        }
        double own = 0;
        for (auto _ : state) {
            // With each thing moved before the draw, no frame finds the places of the one before.
            for (SceneObject* thing : things)
                thing->SetLocalPositionZ(thing->LocalPosition().z + 0.001f);
            graphics.Draw();
            own += graphics.Statistics().Milliseconds;
        }
        state.counters["own ms"] = own / static_cast<double>(state.iterations());
        // The draws and triangles are those of the last frame, not a mean as above.
        state.counters["draws"] = graphics.Statistics().Draws;
        state.counters["triangles"] = graphics.Statistics().Triangles;
        Scene::UnloadAll();
    }
}
BENCHMARK(Level)->Unit(benchmark::kMillisecond);

} // namespace

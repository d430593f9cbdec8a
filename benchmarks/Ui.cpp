#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Scene.h"
#include "engine/physics/Collider2D.h"
#include "ui/images/Image.h"
#include "ui/input/CameraManager.h"
#include "ui/input/UICamera.h"

#include <benchmark/benchmark.h>

namespace Ambrell::UI
{

namespace
{

class Key : public Engine::Component, public IClickable
{
private:
    void OnClick() override {}
};

void RaycastOver200Controls(benchmark::State& state)
{
    auto& camera = Engine::SceneObject::Create("Camera").SetPosition({0, 0, -100}).Add<Engine::Camera>();
    camera.SetOrthographic(true);
    camera.Object().Add<UICamera>();
    for (int i = 0; i < 200; ++i) {
        Engine::SceneObject& key = Engine::SceneObject::Create("Key").SetPosition({i % 10 - 5, i / 10 - 10, 0});
        key.Add<Engine::Collider2D>();
        key.Add<Key>();
    }
    for (auto _ : state)
        benchmark::DoNotOptimize(CameraManager::Raycast({540, 960}));
    Engine::Scene::UnloadAll();
    CameraManager::Reset();
}
BENCHMARK(RaycastOver200Controls);

// With a size that changes, as when a bubble follows its text; up to what the graphics driver gets.
void ImageRebuild(benchmark::State& state)
{
    auto& image = Engine::SceneObject::Create("Image").Add<Image>();
    image.SetSprite(Engine::Sprite::Load("sprites/ButtonWhite"));
    image.SetImageType(static_cast<Image::Type>(state.range(0)));
    state.SetLabel(Engine::NameOf(image.ImageType()));
    float width = 5;
    for (auto _ : state) {
        image.SetSize({width += 0.001f, 5});
        benchmark::DoNotOptimize(image.MeshRenderer().Mesh()->Packed().data());
    }
    Engine::Scene::UnloadAll();
}
BENCHMARK(ImageRebuild)->DenseRange(0, 4);

} // namespace

} // namespace Ambrell::UI

/*
 * Times three parts of the user interface: finding the control under a point, taking in touches,
 * and rebuilding an image's mesh. The first two share a scene of 200 buttons that is built before
 * the timed loop and torn down when the benchmark returns. The third makes a single image and
 * gives it a new size each time.
 */
#include "engine/Frame.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/Sprite.h"
#include "engine/objects/Assets.h"
#include "engine/objects/EnumNames.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Static.h"
#include "engine/physics/Collider2D.h"
#include "engine/platform/Input.h"
#include "engine/platform/Platform.h"
#include "ui/Register.h"
#include "ui/images/Image.h"
#include "ui/input/CameraManager.h"
#include "ui/input/InputManager.h"
#include "ui/input/UICamera.h"
#include "ui/views/LayerManager.h"
#include "ui/widgets/BaseButton.h"

#include <benchmark/benchmark.h>

namespace Ambrell::UI
{

namespace
{

// 200 buttons on a page, under the cameras of all three families of views.
struct Hall
{
    Hall()
    {
        Engine::Platform::Reset();
        RegisterUi();
        // Each camera sees its own layer alone and takes the layer's number as its depth, which
        // puts the three in an order.
        for (const int layer : {LayerManager::Page(), LayerManager::Popup(), LayerManager::MessageBox()}) {
            auto& camera = MakeOn(layer, {0, 0, -100}).Add<Engine::Camera>();
            camera.SetOrthographic(true);
            camera.SetSize(19.2f);
            camera.SetDepth(static_cast<float>(layer));
            camera.SetLayers(Engine::LayerMask::Of(layer));
            camera.Object().Add<UICamera>();
        }
        for (int i = 0; i < 200; ++i) {
            // Ten buttons a row, 2 apart across and 1.8 apart upwards: i = 57 stands at x = 5, y =
            // -8. The row comes from a division of whole numbers.
            Engine::SceneObject& button = MakeOn(LayerManager::Page(), {i % 10 * 2 - 9, i / 10 * 1.8f - 17, 0});
            button.Add<Engine::Collider2D>();
            button.Add<BaseButton>();
        }
    }
    ~Hall()
    {
        // The objects go first, while the statics and assets that they may use are still there.
        Engine::Scene::UnloadAll();
        Engine::ResetStatics();
        Engine::Assets::Reset();
    }

    static Engine::SceneObject& MakeOn(int layer, const Engine::Vector3& position)
    {
        return Engine::SceneObject::Create("A").SetPosition(position).SetLayer(layer);
    }

    // A position on the screen, not in the scene. It has to lie on a button, or the taps of
    // TouchOver200Controls wouldn't arrive as clicks.
    const Engine::Vector2 OneButton{590, 1010};
};

void RaycastOver200Controls(benchmark::State& state)
{
    const Hall hall;
    for (auto _ : state)
        benchmark::DoNotOptimize(CameraManager::Raycast(hall.OneButton));
}
BENCHMARK(RaycastOver200Controls);

// A finger goes down, stays and is lifted, again and again: what that takes in one frame, up to the controls.
void TouchOver200Controls(benchmark::State& state)
{
    const Hall hall;
    InputManager::Init();
    int frame = 0;
    int clicks = 0;
    // The handler refers to the local clicks, so it is tied to an owner that is declared later and
    // therefore ends earlier.
    const Engine::Lifetime owner;
    BaseButton::StaticClick.Add(owner, [&] { ++clicks; });
    for (auto _ : state) {
        // Feeding the touch and starting the frame stay out of the measurement; only BeforeSteps
        // is timed.
        state.PauseTiming();
        // A tap takes three frames: down in frame 0, held in frame 1, lifted in frame 2, and down
        // again in frame 3.
        if (frame % 3 == 0)
            Engine::InputFeed::TouchBegan(1, hall.OneButton);
        else if (frame % 3 == 2)
            Engine::InputFeed::TouchEnded(1, hall.OneButton);
        ++frame;
        Engine::Platform::StartFrame();
        state.ResumeTiming();
        Engine::Frame::BeforeSteps();
    }
    // Counts finished taps only: 100 frames hold 33, and the one begun in the last frame is
    // dropped by the division.
    if (clicks < frame / 3)
        state.SkipWithError("Some taps were lost");
}
BENCHMARK(TouchOver200Controls);

// With a size that changes, as when a bubble follows its text; up to what the graphics driver gets.
void ImageRebuild(benchmark::State& state)
{
    auto& image = Engine::SceneObject::Create("Image").Add<Image>();
    image.SetSprite(Engine::Sprite::Load("sprites/ButtonWhite"));
    image.SetImageType(static_cast<Image::Type>(state.range(0)));
    state.SetLabel(Engine::NameOf(image.ImageType()));
    float width = 5;
    for (auto _ : state) {
        // The width grows a little each time, because an unchanged size might leave nothing to
        // rebuild.
        image.SetSize({width += 0.001f, 5});
        // Asks for the packed data so that the work up to there falls within the timing.
        benchmark::DoNotOptimize(image.MeshRenderer().Mesh()->Packed().data());
    }
    Engine::Scene::UnloadAll();
}
// Both ends are included, so there are five runs, one for each number that is cast to Image::Type.
BENCHMARK(ImageRebuild)->DenseRange(0, 4);

} // namespace

} // namespace Ambrell::UI

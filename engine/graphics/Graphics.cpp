/*
 * Runs the drawing of one picture: renderers fill the draw list, cameras become views, and the
 * painter draws both. Draw() and Shoot() share Paint() and differ in the target they bind before
 * it. The canvas is made when first needed, and the drawing context counts as open from the
 * constructor to the destructor.
 */
#include "engine/graphics/Graphics.h"

#include "engine/graphics/Camera.h"
#include "engine/graphics/Deformable.h"
#include "engine/graphics/FollowCamera.h"
#include "engine/graphics/GlyphAtlas.h"
#include "engine/graphics/GpuObject.h"
#include "engine/graphics/LineRenderer.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ModelTemplate.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/graphics/Sun.h"
#include "engine/graphics/TrailRenderer.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Library.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Screen.h"

#include <GLES3/gl3.h>
#include <algorithm>
#include <chrono>
#include <ranges>

namespace Engine
{

namespace
{

// What the lowest camera of the active scene shows there, else the lowest of any.
Background BehindAll()
{
    // Reversed, the list starts with the lowest camera, so the first match is the lowest one in
    // the active scene.
    const auto cameras = std::views::reverse(Camera::All());
    if (cameras.empty())
        return {};
    const auto isActive = [](const Camera* camera) { return camera->Object().OwnScene() == &Scene::Active(); };
    const auto found = std::ranges::find_if(cameras, isActive);
    return (found == cameras.end() ? cameras.front() : *found)->Background();
}

} // namespace

void Graphics::Register()
{
    ComponentTypes::Add<Camera, FollowCamera, LineRenderer, MeshRenderer, ParticleSystem, SpriteRenderer, Sun,
                        TrailRenderer>();
    ComponentTypes::Add<Deformable>();
    Library::AddTemplateKind(".glb", &FillModelTemplate);
}

Graphics::Graphics()
{
    Device::Open();
    Sun::SetShadowDistance(Daylight().ShadowDistance);
}

// Runs before the members are destroyed, so a GpuObject that they still hold reads as empty and
// makes no call to the driver.
Graphics::~Graphics() { Device::Close(); }

void Graphics::Draw()
{
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    glClearColor(_bandColor.R, _bandColor.G, _bandColor.B, 1);
    if (_isSmooth) {
        // Clearing isn't limited by the viewport, so this fills the bands as well. It has to
        // happen before the canvas takes over as the target.
        glClear(GL_COLOR_BUFFER_BIT);
        TheCanvas().Bind();
    } else {
        // With bands of 100 and a screen 800 wide, the picture covers columns 100 to 899.
        glViewport(_bandWidth, 0, Screen::Width(), Screen::Height());
    }
    Paint();
    if (_isSmooth)
        _canvas->Show(_bandWidth);
}

void Graphics::SetBands(int width, const Color& color)
{
    _bandWidth = width;
    _bandColor = color;
}

Picture Graphics::Shoot()
{
    TheCanvas().Bind();
    Paint();
    return _canvas->Read();
}

Canvas& Graphics::TheCanvas()
{
    // A canvas of the wrong size is replaced as a whole, so a change of the screen's size takes
    // effect with the next picture.
    if (!_canvas || _canvas->Width() != Screen::Width() || _canvas->Height() != Screen::Height())
        _canvas = std::make_unique<Canvas>(Screen::Width(), Screen::Height());
    return *_canvas;
}

void Graphics::Paint()
{
    const auto start = std::chrono::steady_clock::now();
    // Comes before the renderers draw, so that whoever listens can place characters again before
    // the list is gathered.
    GlyphAtlas::TellRebuilt();
    _list.Clear();
    for (Renderer* renderer : Renderer::All())
        Guard(renderer, [&] { renderer->Draw(_list); });

    _views.clear();
    for (const Camera* camera : std::views::reverse(Camera::All()))
        _views.push_back({camera->WorldToCamera(), camera->Projection(), camera->Layers().Bits, camera->HasOwnLight()});
    const std::chrono::duration<double, std::milli> gathering = std::chrono::steady_clock::now() - start;
    _painter.Paint(_list, _views, Sun::Present(), BehindAll());
    _statistics = _painter.Statistics();
    // Added after the assignment, which would otherwise overwrite the time spent on gathering.
    _statistics.Milliseconds += gathering.count();
}

} // namespace Engine

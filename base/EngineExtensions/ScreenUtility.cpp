/*
 * Keeps the last known resolution and safe area and tells others when they change. Init hooks
 * CheckSize in before drawing, where it compares the screen with the stored size; Set puts in
 * given values instead and also calls the listeners in the loaded scenes.
 */
#include "base/EngineExtensions/ScreenUtility.h"

#include "engine/Frame.h"
#include "engine/objects/Scene.h"
#include "engine/platform/Screen.h"

namespace Ambrell
{

void ScreenUtility::Init()
{
    const auto [width, height] = Resolution();
    _safeArea = {0, 0, static_cast<float>(width), static_cast<float>(height)};
    Engine::Frame::BeforeDrawing.Add<&ScreenUtility::CheckSize>();
}

ScreenResolution ScreenUtility::Resolution() { return {Engine::Screen::Width(), Engine::Screen::Height()}; }

Engine::Rectangle ScreenUtility::GetSafeAreaRect() { return Engine::Screen::SafeArea(); }

Corners ScreenUtility::SafeAreaCorners()
{
    // Corners are fractions of the screen, counted from the bottom: 60 covered pixels at the top
    // of 540x960 give 900 / 960 = 0.9375 as top.
    const auto [width, height] = Resolution();
    const float left = _safeArea.X / static_cast<float>(width);
    const float bottom = _safeArea.Y / static_cast<float>(height);
    const float right = (_safeArea.X + _safeArea.Width) / static_cast<float>(width);
    const float top = (_safeArea.Y + _safeArea.Height) / static_cast<float>(height);
    return {{left, top, 0}, {right, top, 0}, {right, bottom, 0}, {left, bottom, 0}};
}

void ScreenUtility::Set(const ScreenResolution& resolution, const Engine::Rectangle& safeArea)
{
    // Both fields are stored before anyone is told, so that handlers find the new values.
    _resolution = resolution;
    _safeArea = safeArea;
    ResolutionChanged(resolution);

    // Listeners are gathered first, because a call may change the scenes; one that is gone by its
    // turn is passed over.
    std::vector<Engine::Ref<IScreenResolutionListener>> listeners;
    for (const auto& scene : Engine::Scene::Loaded())
        for (const auto& listener : scene->FindAll<IScreenResolutionListener>())
            listeners.push_back(listener);
    for (const auto& listener : listeners)
        if (listener)
            listener->OnResolutionChanged(resolution);
}

void ScreenUtility::CheckSize()
{
    if (Resolution() == _resolution)
        return;
    _resolution = Resolution();
    _safeArea = GetSafeAreaRect();
    ResolutionChanged(_resolution);
}

} // namespace Ambrell

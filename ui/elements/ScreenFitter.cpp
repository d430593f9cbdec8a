/*
 * Hands the UI camera to the derived Fit when the component is enabled and when an update finds
 * another screen size.
 */
#include "ui/elements/ScreenFitter.h"

#include "engine/graphics/Camera.h"
#include "engine/platform/Log.h"
#include "engine/platform/Screen.h"
#include "ui/input/CameraManager.h"

namespace Ambrell::UI
{

void ScreenFitter::OnEnabled()
{
    if (const Engine::Ref<Engine::Camera> camera = CameraManager::GetCamera(Object()))
        Fit(*camera);
    else
        Engine::Log::Error("UI Camera is missing: " + Object().Path());
}

void ScreenFitter::OnUpdate()
{
    if (_screenWidth == Engine::Screen::Width() && _screenHeight == Engine::Screen::Height())
        return;
    // Stored before the fit, so a missing camera is logged once per size and not at each update.
    _screenWidth = Engine::Screen::Width();
    _screenHeight = Engine::Screen::Height();
    OnEnabled();
}

} // namespace Ambrell::UI

#pragma once

#include "base/EngineExtensions/ScreenResolution.h"
#include "engine/objects/Static.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

namespace Ambrell
{

struct Corners
{
    Engine::Vector3 UpperLeft{0};
    Engine::Vector3 UpperRight{0};
    Engine::Vector3 BottomRight{0};
    Engine::Vector3 BottomLeft{0};
};

// For components that want to know of a screen that ScreenUtility::Set made up.
class IScreenResolutionListener
{
public:
    virtual ~IScreenResolutionListener() = default;
    virtual void OnResolutionChanged(const ScreenResolution& resolution) = 0;
};

// The size of the screen and the part of it that nothing of the phone covers, in pixels from the bottom-left. Looks
// once a frame, before drawing, whether the size has changed.
class ScreenUtility
{
public:
    // Also in the first frame. The safe area is up to date by then.
    static inline Engine::Event<ScreenResolution> ResolutionChanged;

    // After the first scene has loaded.
    static void Init();

    // At this moment.
    static ScreenResolution Resolution();
    static Engine::Rectangle GetSafeAreaRect();

    // As of the last change of the size. Nothing before Init.
    static const Engine::Rectangle& SafeArea() { return _safeArea; }
    // The same as fractions of the screen.
    static Corners SafeAreaCorners();

    // Tells everybody of another screen than the real one, until the next frame is drawn.
    static void Set(const ScreenResolution& resolution, const Engine::Rectangle& safeArea);

private:
    static void CheckSize();

    static inline auto& _safeArea = Engine::Static<Engine::Rectangle>();
    static inline auto& _resolution = Engine::Static<ScreenResolution>();
};

} // namespace Ambrell

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "ui/input/Anchor.h"

namespace Engine
{

class Camera;

} // namespace Engine

namespace Ambrell::UI
{

// Keeps its object at a corner, an edge or the middle of the screen, on every screen and clear of what covers it: a
// notch, round corners. The object's parent stands where the camera of its layer does, at scale 1, or is an anchor too.
class CameraAnchor final : public Engine::Component
{
public:
    // From the anchor's point, in pixels of a screen of 1080 x 1920: it looks the same on all. A change shows after
    // ForceUpdateTransform.
    Engine::Vector2 Offset{0, 0};

    void ForceUpdateTransform();

    Ambrell::Anchor Anchor() const { return _anchorPoint; }
    void SetAnchor(Ambrell::Anchor anchor);
    float OffsetX() const { return Offset.x; }
    void SetOffsetX(float pixels) { SetOffsetXY({pixels, Offset.y}); }
    float OffsetY() const { return Offset.y; }
    void SetOffsetY(float pixels) { SetOffsetXY({Offset.x, pixels}); }
    Engine::Vector2 OffsetXY() const { return Offset; }
    void SetOffsetXY(Engine::Vector2 pixels);

    // Whether anything covers a part of the screen.
    static bool UseSafeZones();
    // In units, while something does.
    Engine::Vector2 SafeZoneOffset() const;

    // How far what covers the screen reaches into it from each side: in units, as of the last anchor that was placed.
    static float BottomBorder();
    static float TopBorder();
    static float LeftBorder();
    static float RightBorder();

    static void Describe(Engine::Fields<CameraAnchor>& fields);

private:
    void OnCreated() override;
    void OnCameraAdded(Engine::Camera& camera);

    // The part of what the camera shows in which the anchor lies: its lower left corner and its upper right one.
    struct Area
    {
        Engine::Vector2 Lower, Upper;
    };
    Area FindArea(const Engine::Camera& camera) const;

    Ambrell::Anchor _anchorPoint = Ambrell::Anchor::MiddleCenter;
    bool _ignoreSafeZone = false;
    // Where something covers the screen: makes the area wider to both sides, and moves it down.
    Engine::Vector2 _safeZoneOffset{0, 0};

    static inline float _pixelSizeOrthographic = 0;

    Engine::Ref<CameraAnchor> _parentAnchor;
    float _anchoredY = 0;
};

} // namespace Ambrell::UI

/*
 * Places an object at one of nine points of what its layer's camera shows, less the parts of the
 * screen that are covered. Each update finds the camera, turns covered pixels into units, picks
 * the point in the remaining area and adds the offset. It runs at creation, when the resolution
 * changes, when a camera on the same layer appears and when a setter is called. An anchor below
 * another one subtracts its parent's height, so the parent has to be placed first.
 */
#include "ui/input/CameraAnchor.h"

#include "base/EngineExtensions/ScreenUtility.h"
#include "engine/graphics/Camera.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "ui/input/CameraManager.h"

#include <glm/common.hpp>

namespace Ambrell::UI
{

namespace
{

// Of the screen that offsets are made for.
constexpr float ComposedHeight = 1920;

Engine::Rectangle SafeArea()
{
    const Engine::Rectangle& known = ScreenUtility::SafeArea();
    // A remembered area without width counts as missing.
    return known.Width > 0 ? known : ScreenUtility::GetSafeAreaRect();
}

// How many pixels are covered: at the left and below, at the right and above.
struct Covered
{
    Engine::Vector2 Lower, Upper;
};

Covered FindCovered()
{
    const auto [width, height] = ScreenUtility::Resolution();
    const Engine::Rectangle safe = SafeArea();
    // On a screen 2400 pixels high, a safe area that starts at 60 and is 2240 high leaves 60
    // covered below and 100 above.
    return {{safe.X, safe.Y},
            Engine::Vector2(width, height) - Engine::Vector2(safe.X + safe.Width, safe.Y + safe.Height)};
}

} // namespace

void CameraAnchor::Describe(Engine::Fields<CameraAnchor>& fields)
{
    fields.Add<&CameraAnchor::_anchorPoint, &CameraAnchor::_ignoreSafeZone, &CameraAnchor::_safeZoneOffset,
               &CameraAnchor::Offset>();
}

void CameraAnchor::OnCreated()
{
    if (const Engine::Ref<Engine::SceneObject> parent = Object().Parent())
        _parentAnchor = parent->FindAbove<CameraAnchor>();
    // Anchors above this one were created, and hear of it, before.
    ScreenUtility::ResolutionChanged.Add<&CameraAnchor::ForceUpdateTransform>(*this);
    CameraManager::CameraAdded.Add<&CameraAnchor::OnCameraAdded>(*this);
    // Does nothing but log if the layer has no camera yet; OnCameraAdded then makes up for it.
    ForceUpdateTransform();
}

void CameraAnchor::OnCameraAdded(Engine::Camera& camera)
{
    if (camera.Object().Layer() == Object().Layer())
        ForceUpdateTransform();
}

void CameraAnchor::SetAnchor(Ambrell::Anchor anchor)
{
    _anchorPoint = anchor;
    ForceUpdateTransform();
}

void CameraAnchor::SetOffsetXY(Engine::Vector2 pixels)
{
    Offset = pixels;
    ForceUpdateTransform();
}

bool CameraAnchor::UseSafeZones()
{
    const auto [width, height] = ScreenUtility::Resolution();
    const Engine::Rectangle safe = SafeArea();
    return safe.Width < static_cast<float>(width) || safe.Height < static_cast<float>(height);
}

// The scale is shared by all anchors and is 0, as are these borders, until one of them has found
// its camera.
float CameraAnchor::BottomBorder() { return FindCovered().Lower.y * _pixelSizeOrthographic; }
float CameraAnchor::TopBorder() { return FindCovered().Upper.y * _pixelSizeOrthographic; }
float CameraAnchor::LeftBorder() { return FindCovered().Lower.x * _pixelSizeOrthographic; }
float CameraAnchor::RightBorder() { return FindCovered().Upper.x * _pixelSizeOrthographic; }

Engine::Vector2 CameraAnchor::SafeZoneOffset() const { return UseSafeZones() ? _safeZoneOffset : Engine::Vector2(0); }

CameraAnchor::Area CameraAnchor::FindArea(const Engine::Camera& camera) const
{
    const Engine::Rectangle shown = camera.Extents();
    const Area whole{{shown.X, shown.Y}, {shown.X + shown.Width, shown.Y + shown.Height}};
    if (_ignoreSafeZone)
        return whole;

    const auto [lower, upper] = FindCovered();
    const Engine::Vector2 offset = SafeZoneOffset();
    // The lower edge moves down only if something covers the bottom; the upper edge moves down
    // whenever the offset applies.
    return {whole.Lower + lower * _pixelSizeOrthographic - Engine::Vector2(offset.x, lower.y > 0 ? offset.y : 0),
            whole.Upper - upper * _pixelSizeOrthographic + Engine::Vector2(offset.x, -offset.y)};
}

void CameraAnchor::ForceUpdateTransform()
{
    const Engine::Ref<Engine::Camera> camera = CameraManager::GetCameraOn(Object().Layer());
    if (!camera) {
        Engine::Log::Line("Camera null");
        return;
    }
    // Has to come before FindArea, which uses it to turn pixels into units.
    _pixelSizeOrthographic = camera->UnitsPerPixel();
    const Area area = FindArea(*camera);
    // LowerRight has the share (1, 0), so it takes the upper x and the lower y.
    const Engine::Vector2 point = glm::mix(area.Lower, area.Upper, ShareOf(_anchorPoint));
    _anchoredY = point.y;

    // With a camera size of 9.6, one offset pixel is 2 * 9.6 / 1920 = 0.01 units.
    Engine::Vector2 position = point + Offset * (2 * camera->Size() / ComposedHeight);
    if (_parentAnchor) {
        // The position is local to the parent. A parent's point at 9 and an own point at -9 give
        // -18. The parent's point is stored without its Offset, so that Offset carries over to
        // this object.
        position.y -= _parentAnchor->_anchoredY;
        if (!_parentAnchor->_ignoreSafeZone)
            position.y -= _parentAnchor->SafeZoneOffset().y;
    }
    Object().SetLocalPositionXY(position.x, position.y);
}

} // namespace Ambrell::UI

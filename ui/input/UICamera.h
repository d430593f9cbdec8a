#pragma once

#include "base/EngineExtensions/ScreenResolution.h"
#include "engine/graphics/Camera.h"
#include "engine/physics/Pick.h"
#include "ui/input/RaycastResult.h"

#include <cstdint>
#include <vector>

namespace Ambrell::UI
{

enum class RaycastType : std::uint8_t
{
    Physics3D,
    Physics2D
};

// One question of a camera: which colliders of one kind, on some of the layers that it shows, lie under a point?
struct RaycastTarget
{
    UI::RaycastType RaycastType = UI::RaycastType::Physics2D;
    Engine::LayerMask LayerMask = Engine::LayerMask::Everything();

    static void Describe(Engine::Fields<RaycastTarget>& fields);
};

// Stands beside a camera through which controls can be touched. While it is switched on, elements on the layers that
// the camera shows find that camera by CameraManager.
class UICamera final : public Engine::Component, public Engine::PickRows
{
public:
    Engine::Camera& HostCamera() const { return *_camera; }
    UI::RaycastType RaycastType() const { return _raycastType; }
    // What it looks for, as far as the camera shows it.
    Engine::LayerMask FilteredMask() const { return _raycastLayerMask & HostCamera().Layers(); }

    // The controls under a point. The nearest decides, unless it lets the pointer through; a collider without a control
    // hides what lies behind it.
    RaycastResult Raycast(Engine::Vector2 screenPosition) const;
    RaycastResult Raycast(const RaycastTarget& target, Engine::Vector2 screenPosition) const;

    // Changes the layers of all its questions, or of those of one kind.
    void AssignRaycastLayerMask(Engine::LayerMask mask);
    void AssignRaycastLayerMask(Engine::LayerMask mask, UI::RaycastType type);

    // The camera measures for a screen of this size from now on, or for the real one again.
    void UpdateCameraMatrix(const ScreenResolution& resolution);
    void UpdateCameraMatrix() { HostCamera().SetResolution({0, 0}); }

    static void Describe(Engine::Fields<UICamera>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;

    Engine::PickRowList Rows() const override;
    bool IsControl(const Engine::SceneObject& object) const override;

    // In this order, until one of them finds a control.
    std::vector<RaycastTarget> _raycastTargets;
    // The only question if there are none.
    Engine::LayerMask _raycastLayerMask = Engine::LayerMask::Everything();
    UI::RaycastType _raycastType = UI::RaycastType::Physics2D;
    Engine::Ref<Engine::Camera> _camera;
};

} // namespace Ambrell::UI

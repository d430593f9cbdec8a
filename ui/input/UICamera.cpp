/*
 * Finds the controls under a screen point for one camera. Raycast tries the list of targets in
 * order, or the single type and mask when the list is empty; each target becomes a PickRow, and
 * AddControls gathers the controls from the colliders found. The camera registers with
 * CameraManager when enabled, provided its object has an engine camera.
 */
#include "ui/input/UICamera.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "ui/input/CameraManager.h"

namespace Ambrell::UI
{

namespace
{

// Adds every control on the object. True if one of them lets the pointer through.
bool AddControls(const Engine::SceneObject& object, ControlSet& controls)
{
    bool isThrough = false;
    for (Engine::Component* component : object.Components())
        if (auto* control = dynamic_cast<IControl*>(component)) {
            controls.Add({control, component->Id()});
            // One component that lets the pointer through is enough for the whole object, whatever
            // its other controls are.
            isThrough |= dynamic_cast<IThrough*>(component) != nullptr;
        }
    return isThrough;
}

Engine::PickRow RowOf(const RaycastTarget& target)
{
    // Every type but Physics3D is picked among the flat colliders.
    const bool isSolid = target.RaycastType == RaycastType::Physics3D;
    return {isSolid ? Engine::ColliderKind::Solid : Engine::ColliderKind::Flat, target.LayerMask};
}

} // namespace

void RaycastTarget::Describe(Engine::Fields<RaycastTarget>& fields)
{
    fields.Add<&RaycastTarget::RaycastType, &RaycastTarget::LayerMask>();
}

void UICamera::Describe(Engine::Fields<UICamera>& fields)
{
    fields.Add<&UICamera::_raycastTargets, &UICamera::_raycastLayerMask, &UICamera::_raycastType>();
}

void UICamera::OnEnabled()
{
    _camera = Object().Get<Engine::Camera>();
    if (_camera) {
        CameraManager::RegisterCamera(*this);
    } else {
        Engine::Log::Error("[UICamera] No engine camera on this object.");
        SetEnabled(false);
    }
}

void UICamera::OnDisabled() { CameraManager::UnRegisterCamera(*this); }

RaycastResult UICamera::Raycast(Engine::Vector2 screenPosition) const
{
    if (_raycastTargets.empty())
        return Raycast({_raycastType, _raycastLayerMask}, screenPosition);

    // A target that hits only colliders without controls does not end the search, but IsValid is
    // kept: something was there, though it takes no input.
    RaycastResult covered;
    for (const RaycastTarget& target : _raycastTargets) {
        const RaycastResult result = Raycast(target, screenPosition);
        if (!result.Controls.empty())
            return result;
        covered.IsValid |= result.IsValid;
    }
    return covered;
}

RaycastResult UICamera::Raycast(const RaycastTarget& target, Engine::Vector2 screenPosition) const
{
    const auto found = Engine::Pick::Under(HostCamera(), RowOf(target), screenPosition);
    if (found.empty())
        return {};
    RaycastResult result;
    result.WorldPosition = HostCamera().ToWorld(Engine::Vector3(screenPosition, 0));
    result.IsValid = true;
    // Goes on only behind objects with an IThrough. With a through overlay before a button before
    // a panel, overlay and button are added and the panel is not. A collider without controls ends
    // the walk as well.
    for (const Engine::Ref<Engine::Collider>& collider : found)
        if (!AddControls(collider->Object(), result.Controls))
            break;
    return result;
}

void UICamera::AssignRaycastLayerMask(Engine::LayerMask mask)
{
    for (RaycastTarget& target : _raycastTargets)
        target.LayerMask = mask;
}

void UICamera::AssignRaycastLayerMask(Engine::LayerMask mask, UI::RaycastType type)
{
    for (RaycastTarget& target : _raycastTargets)
        if (target.RaycastType == type)
            target.LayerMask = mask;
}

void UICamera::UpdateCameraMatrix(const ScreenResolution& resolution)
{
    HostCamera().SetResolution(Engine::Vector2(resolution.Width, resolution.Height));
}

Engine::PickRowList UICamera::Rows() const
{
    Engine::PickRowList rows;
    // Has to make the same choice as Raycast, or the rows would differ from what is really picked.
    if (_raycastTargets.empty())
        rows.push_back(RowOf({_raycastType, _raycastLayerMask}));
    for (const RaycastTarget& target : _raycastTargets)
        rows.push_back(RowOf(target));
    return rows;
}

bool UICamera::IsControl(const Engine::SceneObject& object) const { return bool(object.Get<IControl>()); }

} // namespace Ambrell::UI

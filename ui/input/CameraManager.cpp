/*
 * Keeps the registered cameras in one list, topmost first, and searches and raycasts walk it in
 * that order, so the first match is the one on top. Events tell others when a camera comes or
 * goes. The popup and message box layers also have lists of owners that need their camera; where
 * the configuration allows it, the camera is switched on or off by whether such a list is empty.
 * Registering a camera and adding or removing a request lead to the same refresh.
 */
#include "ui/input/CameraManager.h"

#include "engine/objects/Static.h"
#include "ui/input/UICamera.h"
#include "ui/views/Config.h"
#include "ui/views/LayerManager.h"

#include <algorithm>
#include <vector>

namespace Ambrell::UI
{

struct CameraManager::State
{
    std::vector<Engine::Ref<UICamera>> Cameras;
    // Who asks for the cameras of these layers.
    std::vector<Engine::Identity> Popups, MessageBoxes;
    RaycastType LastRaycastType = RaycastType::Physics3D;

    // Null for layers whose cameras do not depend on requests.
    std::vector<Engine::Identity>* RequestsFor(int layer)
    {
        if (layer == LayerManager::Popup())
            return &Popups;
        return layer == LayerManager::MessageBox() ? &MessageBoxes : nullptr;
    }

    // Switches the layer's camera on or off, if it is one that may rest.
    void Refresh(int layer)
    {
        const std::vector<Engine::Identity>* requests = RequestsFor(layer);
        // For other layers the pointer is null and matches neither list, so the function returns
        // before using it.
        const bool mayRest = (requests == &Popups && Config::DisableCameraWhenAllPopupsClosed()) ||
                             (requests == &MessageBoxes && Config::DisableCameraWhenAllMessageBoxClosed());
        if (!mayRest)
            return;
        if (const Engine::Ref<Engine::Camera> camera = GetCameraOn(layer))
            camera->SetEnabled(!requests->empty());
    }
};

CameraManager::State& CameraManager::The()
{
    static auto& state = Engine::Static<State>();
    return state;
}

void CameraManager::RegisterCamera(UICamera& camera)
{
    // Of equal depth, the one that was switched on last lies on top.
    const auto isBelow = [&](const Engine::Ref<UICamera>& other) {
        return other->HostCamera().Depth() <= camera.HostCamera().Depth();
    };
    // Depth falls along the list. With 5, 3 and 1 present, a new camera of depth 3 goes in front
    // of the old 3; if none is at or below its depth, it goes to the end.
    The().Cameras.insert(std::ranges::find_if(The().Cameras, isBelow), camera);
    // Comes after the insertion, so that listeners such as CameraAnchor can already find the
    // camera through GetCameraOn.
    CameraAdded(camera.HostCamera());
    // Requests made before the camera was registered count here. Without any, a camera that may
    // rest is switched off at once.
    The().Refresh(camera.Object().Layer());
}

void CameraManager::UnRegisterCamera(UICamera& camera)
{
    // A camera that is not in the list raises no event, so a second call does nothing.
    if (std::erase(The().Cameras, Engine::Ref<UICamera>(camera)))
        CameraRemoved(camera.HostCamera());
}

std::span<const Engine::Ref<UICamera>> CameraManager::Cameras() { return The().Cameras; }

RaycastType CameraManager::LastRaycastType() { return The().LastRaycastType; }

Engine::Ref<UICamera> CameraManager::GetUiCamera(int layer)
{
    // Goes by the layers set on the camera itself, whereas GetCameraOn goes by the layer that its
    // object is on. The two can give different cameras for the same number.
    for (const Engine::Ref<UICamera>& camera : The().Cameras)
        if (camera->HostCamera().Layers().Has(layer))
            return camera;
    return {};
}

Engine::Ref<Engine::Camera> CameraManager::GetCamera(int layer)
{
    if (const Engine::Ref<UICamera> camera = GetUiCamera(layer))
        return camera->HostCamera();
    return {};
}

Engine::Ref<Engine::Camera> CameraManager::GetCameraOn(int layer)
{
    for (const Engine::Ref<UICamera>& camera : The().Cameras)
        if (camera->Object().Layer() == layer)
            return camera->HostCamera();
    return {};
}

RaycastResult CameraManager::Raycast(Engine::Vector2 screenPosition)
{
    // Stops at the first valid hit, so cameras further down are not asked.
    for (const Engine::Ref<UICamera>& camera : The().Cameras)
        if (RaycastResult result = camera->Raycast(screenPosition); result.IsValid)
            return result;
    return {};
}

Engine::Ref<Engine::Collider> CameraManager::FlatUnder(Engine::Vector2 screenPosition)
{
    for (const Engine::Ref<UICamera>& camera : The().Cameras) {
        const Engine::PickRow row{Engine::ColliderKind::Flat, camera->FilteredMask()};
        const auto found = Engine::Pick::Under(camera->HostCamera(), row, screenPosition);
        if (found.empty())
            continue;
        // Set only on a hit; a miss keeps the previous type.
        The().LastRaycastType = RaycastType::Physics2D;
        return found[0];
    }
    return {};
}

Engine::Vector3 CameraManager::GetWorldPosition(int layer, Engine::Vector2 screenPosition)
{
    // A registered camera must have this layer, since GetCamera returns an empty reference
    // otherwise. The same holds for GetScreenSizeInWorldPoints.
    return GetCamera(layer)->ToWorld(Engine::Vector3(screenPosition, 0));
}

Engine::Vector2 CameraManager::GetScreenSizeInWorldPoints(int layer)
{
    const Engine::Rectangle shown = GetCamera(layer)->Extents();
    return {shown.Width, shown.Height};
}

void CameraManager::UpdateCameraMatrix()
{
    for (const Engine::Ref<UICamera>& camera : The().Cameras)
        camera->UpdateCameraMatrix();
}

void CameraManager::UpdateCameraMatrix(const ScreenResolution& resolution)
{
    for (const Engine::Ref<UICamera>& camera : The().Cameras)
        camera->UpdateCameraMatrix(resolution);
}

void CameraManager::AddCameraRequest(const Engine::Tracked& owner, int layer)
{
    std::vector<Engine::Identity>* requests = The().RequestsFor(layer);
    if (!requests)
        return;
    // An owner is listed once however often it asks, so a single removal withdraws its request.
    if (std::ranges::find(*requests, owner.Id()) == requests->end())
        requests->push_back(owner.Id());
    The().Refresh(layer);
}

void CameraManager::RemoveCameraRequest(const Engine::Tracked& owner, int layer)
{
    if (std::vector<Engine::Identity>* requests = The().RequestsFor(layer)) {
        std::erase(*requests, owner.Id());
        // With two owners, removing the first keeps the camera on; removing the second empties the
        // list and lets it rest.
        The().Refresh(layer);
    }
}

} // namespace Ambrell::UI

#pragma once

#include "base/EngineExtensions/ScreenResolution.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "ui/input/RaycastResult.h"

#include <cstdint>
#include <span>

namespace Engine
{

class Camera;

} // namespace Engine

namespace Ambrell::UI
{

class UICamera;
enum class RaycastType : std::uint8_t;

// Knows every UICamera that is switched on, and by them which camera shows what and what lies under the pointer.
class CameraManager
{
public:
    static inline Engine::Event<Engine::Camera&> CameraAdded, CameraRemoved;

    // The one drawn last comes first.
    static std::span<const Engine::Ref<UICamera>> Cameras();

    // The topmost one that shows a layer; perhaps none.
    static Engine::Ref<UICamera> GetUiCamera(int layer);
    // The topmost camera that shows a layer, or the layer of an object; perhaps none.
    static Engine::Ref<Engine::Camera> GetCamera(int layer);
    static Engine::Ref<Engine::Camera> GetCamera(const Engine::SceneObject& object)
    {
        return GetCamera(object.Layer());
    }
    // The topmost camera that stands on the layer itself: for the layers of views the one that is theirs alone.
    static Engine::Ref<Engine::Camera> GetCameraOn(int layer);

    // Cameras are asked from the topmost down, until something is hit.
    static RaycastResult Raycast(Engine::Vector2 screenPosition);

    // The component on the frontmost flat collider under a point, on the topmost camera that shows one there.
    template<class T>
    static Engine::Ref<T> Raycast2D(Engine::Vector2 screenPosition)
    {
        const Engine::Ref<Engine::Collider> collider = FlatUnder(screenPosition);
        return collider ? collider->Object().Get<T>() : Engine::Ref<T>();
    }

    // Physics2D once that has found something.
    static RaycastType LastRaycastType();

    // In the plane of the camera that shows the layer.
    static Engine::Vector3 GetWorldPosition(int layer, Engine::Vector2 screenPosition);
    // What that camera shows.
    static Engine::Vector2 GetScreenSizeInWorldPoints(int layer);

    // All UI cameras measure for a screen of this size from now on, or for the real one again.
    static void UpdateCameraMatrix(const ScreenResolution& resolution);
    static void UpdateCameraMatrix();

    // The cameras of popups and message boxes may rest while nobody asks for them. Other layers take no requests.
    static void AddCameraRequest(const Engine::Component& owner) { AddCameraRequest(owner, owner.Object().Layer()); }
    static void AddCameraRequest(const Engine::Tracked& owner, int layer);
    static void RemoveCameraRequest(const Engine::Component& owner)
    {
        RemoveCameraRequest(owner, owner.Object().Layer());
    }
    static void RemoveCameraRequest(const Engine::Tracked& owner, int layer);

private:
    friend class UICamera;
    struct State;

    static State& The();
    static Engine::Ref<Engine::Collider> FlatUnder(Engine::Vector2 screenPosition);
    static void RegisterCamera(UICamera& camera);
    static void UnRegisterCamera(UICamera& camera);
};

} // namespace Ambrell::UI

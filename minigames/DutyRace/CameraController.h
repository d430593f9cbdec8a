#pragma once

#include "engine/graphics/Camera.h"
#include "engine/graphics/FollowCamera.h"

namespace Tarmora::DutyRace
{

// Keeps the runner in view until the checkout takes the camera over.
class CameraController final : public Engine::Component
{
public:
    void Init();
    Engine::SceneObject& MainCamera() const { return _mainCamera->Object(); }

    void SetTarget(Engine::SceneObject& target) { _followCamera->SetTarget(target); }
    void RemoveTarget();

    // The framing for recordings: level, from close behind.
    void SetValuesForCreative();
    // Back to the framing that Init found.
    void ResetSettings();

    static void Describe(Engine::Fields<CameraController>& fields);

private:
    struct Framing
    {
        Engine::Vector3 TargetOffset{0, 0, 0};
        float ScreenY = 0;
        float Distance = 0;
        Engine::Quaternion Rotation{1, 0, 0, 0};
    };

    void SetInitCameraValues();
    void Apply(const Framing& framing);

    Engine::Ref<Engine::FollowCamera> _followCamera;

    Engine::Ref<Engine::Camera> _mainCamera;
    Framing _initFraming;
};

} // namespace Tarmora::DutyRace

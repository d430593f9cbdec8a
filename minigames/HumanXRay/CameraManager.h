#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::HumanXRay
{

// Carries the camera, and can take it close to the passenger and back. Poses are in the world.
class CameraManager final : public Engine::Component
{
public:
    // Remembers the pose to which ResetPosition returns.
    void Init();
    Engine::Tween MoveToCharacter() { return FlyTo(_endPosition, _endRotation, 0.6f); }
    Engine::Tween ResetPosition() { return FlyTo(_initPosition, _initRotation, 0.5f); }

    static void Describe(Engine::Fields<CameraManager>& fields);

private:
    Engine::Tween FlyTo(const Engine::Vector3& position, const Engine::Vector3& angles, float seconds);

    Engine::Vector3 _endPosition{1.13f, -0.94f, -0.538f};
    Engine::Vector3 _endRotation{10, 0, 0};

    Engine::Vector3 _initPosition{0, 0, 0}, _initRotation{0, 0, 0};
    Engine::Tween _moveSequence;
};

} // namespace Tarmora::HumanXRay

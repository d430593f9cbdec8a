#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Tarmora::Wrapping
{

// The rig that carries the camera to the cut, and back.
class CameraController final : public Engine::Component
{
public:
    // Where it stands is where it returns to.
    void Init();
    void Move(bool isReturn);

    static void Describe(Engine::Fields<CameraController>& fields);

private:
    static constexpr float Duration = 0.5f;

    Engine::Ref<Engine::SceneObject> _target; // the knife places it

    Engine::Vector3 _startPosition{0}, _startRotation{0};
};

} // namespace Tarmora::Wrapping

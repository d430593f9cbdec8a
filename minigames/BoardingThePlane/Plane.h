#pragma once

#include "engine/animation/Animator.h"
#include "minigames/BoardingThePlane/BaseTarget.h"

namespace Tarmora::BoardingThePlane
{

// A parked plane, which swells as it fills.
class Plane final : public BaseTarget
{
public:
    void SetAnimationProgress(float value) override;

    static void Describe(Engine::Fields<Plane>& fields);

private:
    Engine::Ref<Engine::Animator> _animator;
};

} // namespace Tarmora::BoardingThePlane

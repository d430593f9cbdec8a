#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/Component.h"

namespace Tarmora::WeightSuitcases
{

// Lets a standing passenger take steps whenever the queue moves them, and gives each a tempo of their own, so that
// they fidget out of step.
class Gait final : public Engine::Component
{
private:
    void OnCreated() override;
    void OnStarted() override;
    void OnUpdate() override;

    Engine::Ref<Engine::Animator> _animator;
    Engine::Vector3 _lastPosition{0};
};

} // namespace Tarmora::WeightSuitcases

#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::DutyFree
{

// A star over the runway. It spins until the claw enters its trigger.
class Star final : public Engine::Component
{
public:
    Engine::Event<Star&> StarDeleted;

    void Init();
    void SetStateAnimation(bool isPause) const { _rotationSequence.SetPaused(isPause); }

private:
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;

    Engine::Tween _rotationSequence;
};

} // namespace Tarmora::DutyFree

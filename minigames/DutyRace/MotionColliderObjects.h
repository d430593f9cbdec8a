#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::DutyRace
{

// The belt's sweeper: the hidden goods that its trigger meets appear, and drop.
class MotionColliderObjects final : public Engine::Component
{
private:
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;
};

} // namespace Tarmora::DutyRace

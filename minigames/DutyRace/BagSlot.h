#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::DutyRace
{

// A place for one bag on the runner.
class BagSlot final : public Engine::Component
{
public:
    // The hand that the bag follows.
    Engine::Ref<Engine::SceneObject> Constraint;
    bool IsEmpty = true;

    static void Describe(Engine::Fields<BagSlot>& fields);
};

} // namespace Tarmora::DutyRace

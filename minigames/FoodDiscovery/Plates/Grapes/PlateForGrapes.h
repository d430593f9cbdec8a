#pragma once

#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"

namespace Tarmora::FoodDiscovery
{

// The trigger in the grapes' plate.
class PlateForGrapes final : public Engine::Component
{
public:
    // A grape has entered it.
    Engine::Event<> AddedGrapes;

private:
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;
};

} // namespace Tarmora::FoodDiscovery

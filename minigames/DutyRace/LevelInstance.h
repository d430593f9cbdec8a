#pragma once

#include "core/kit/Character.h"
#include "minigames/DutyRace/ConveyorBelt.h"

#include <vector>

namespace Tarmora::DutyRace
{

// A shop: the road with its goods, and the checkout at its end.
class LevelInstance final : public Engine::Component
{
public:
    // Points in the world that the road's middle runs through, towards +z.
    std::vector<Engine::Vector3> RoadPath;
    float WidthRoad = 1.7f;
    // The entrance, which would be in the low camera's way.
    Engine::Ref<Engine::SceneObject> WallTransform;
    // The parents of the goods and of the runner.
    Engine::Ref<Engine::SceneObject> ThingTransform;
    Engine::Ref<Engine::SceneObject> CharacterTransform;
    Engine::Ref<Character> Cashier;
    Engine::Ref<DutyRace::ConveyorBelt> ConveyorBelt;

    static void Describe(Engine::Fields<LevelInstance>& fields);
};

} // namespace Tarmora::DutyRace

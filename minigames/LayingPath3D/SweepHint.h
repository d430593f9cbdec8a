#pragma once

#include "core/kit/TutorialHand.h"
#include "minigames/LayingPath3D/LevelInstance.h"

namespace Tarmora::LayingPath3D
{

// Stands on a level, and lets a hand sweep along the yellow route until any tile of a route has been touched.
class SweepHint final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<SweepHint>& fields);

private:
    void OnUpdate() override;

    Engine::Ref<WeightSuitcases::TutorialHand> _hand;
};

} // namespace Tarmora::LayingPath3D

#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"

namespace Tarmora::Runner
{

class Option final : public BaseGameModeOption
{
public:
    // The rider.
    Engine::LazyRef<Engine::SceneObject> Character;
    // The obstacles, and what stands beside the track.
    Engine::LazyRef<Engine::SceneObject> Pack;
    Engine::LazyRef<Engine::SceneObject> DefaultSuitcase;
    // With one, the level begins with the choice between the two.
    Engine::LazyRef<Engine::SceneObject> PremiumSuitcase;

    static void Describe(Engine::Fields<Option>& fields);
};

class ModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::Runner

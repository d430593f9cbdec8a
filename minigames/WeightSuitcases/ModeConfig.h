#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "engine/objects/Assets.h"
#include "minigames/WeightSuitcases/Character.h"

namespace Tarmora::WeightSuitcases
{

// A passenger and the suitcase that they bring.
struct UnitData
{
    std::string Name;
    Engine::LazyRef<Engine::SceneObject> CharacterTemplate, SuitcaseTemplate;
    // Without effect: the scales have one limit for all.
    float MaxWeight = 20;

    // The templates' components. The first call loads the template.
    const Character& CharacterToCopy() const { return *CharacterTemplate.Get()->Get<Character>(); }
    const Suitcase& SuitcaseToCopy() const { return *SuitcaseTemplate.Get()->Get<Suitcase>(); }

    static void Describe(Engine::Fields<UnitData>& fields);
};

// The queue of one level. It teaches the game if its first suitcase is of the kind Tutorial.
class OptionConfig : public BaseGameModeOption
{
public:
    const std::vector<UnitData>& Units() const { return _units; }

    static void Describe(Engine::Fields<OptionConfig>& fields);

private:
    std::vector<UnitData> _units;
};

class ModeConfig final : public BaseGameModeConfigOptions<OptionConfig>
{};

} // namespace Tarmora::WeightSuitcases

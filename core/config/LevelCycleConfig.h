#pragma once

#include "core/config/ConfigAsset.h"
#include "core/config/SettingModel.h"

#include <memory>
#include <string_view>
#include <vector>

namespace Engine
{

class Sprite;

} // namespace Engine

namespace Tarmora
{

// How a loop's character looks outside the levels.
struct CycleData
{
    Tarmora::CharacterType CharacterType{};
    Engine::LazyRef<Engine::SceneObject> Character;
    Engine::LazyRef<Engine::SceneObject> Suitcase;
    std::shared_ptr<Engine::Sprite> CharacterPhoto;
    std::shared_ptr<Engine::Sprite> CharacterSilhouette;

    static void Describe(Engine::Fields<CycleData>& fields);
};

struct GiftData
{
    GiftSpriteName Name{};
    std::shared_ptr<Engine::Sprite> Sprite;

    static void Describe(Engine::Fields<GiftData>& fields);
};

// The art of the loops. Every loop's character needs an entry: a loop without one is passed over.
class LevelCycleConfig final : public ConfigAsset<LevelCycleConfig>
{
public:
    static constexpr std::string_view ResourcePath = "LevelsConfig/LevelCycleConfig";

    std::vector<CycleData> Data;
    std::vector<GiftData> GiftInfo;

    // Null if there is none.
    const CycleData* GetDataForCycle(CharacterType characterType) const;
    std::shared_ptr<Engine::Sprite> GetGiftSprite(GiftSpriteName name) const;

    static void Describe(Engine::Fields<LevelCycleConfig>& fields);
};

} // namespace Tarmora

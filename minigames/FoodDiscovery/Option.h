#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "minigames/FoodDiscovery/Insects/InsectData.h"

#include <memory>
#include <vector>

namespace Engine
{

class Texture;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// One lunch: what the trolley brings, how the seats look, and what trouble there is on the tray. Any food may be left
// out, but a player who watches no video needs two that aren't premium.
class Option final : public BaseGameModeOption
{
public:
    using FoodTemplate = Engine::LazyRef<Engine::SceneObject>;

    // The tray has to be cleaned first.
    bool IsGarbage = false;

    const FoodTemplate& ContainerOrPizza() const { return _containerOrPizza; }
    const FoodTemplate& SodaOrTea() const { return _sodaOrTea; }
    const FoodTemplate& PacketOrGrapes() const { return _packetOrGrapes; }
    const FoodTemplate& PremiumFood() const { return _premiumFood; }
    const std::shared_ptr<Engine::Texture>& SeatTexture() const { return _seatTexture; }
    // A cockroach for each that is named; one centipede at the most.
    const std::vector<InsectType>& InsectTypes() const { return _insectTypes; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    FoodTemplate _containerOrPizza;
    FoodTemplate _sodaOrTea;
    FoodTemplate _packetOrGrapes;
    FoodTemplate _premiumFood;
    std::shared_ptr<Engine::Texture> _seatTexture;
    std::vector<InsectType> _insectTypes;
};

} // namespace Tarmora::FoodDiscovery

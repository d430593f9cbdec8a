#pragma once

#include "core/config/BaseGameModeConfigOptions.h"
#include "minigames/FillBus/AutoButton.h"

namespace Tarmora::FillBus
{

// One level: its vehicles and the looks of its crowd. The crowd's size belongs to the scene.
struct Option : BaseGameModeOption
{
    const AutoButton& DefaultBus() const { return *_defaultBus; }
    // None if the level offers no choice.
    const Engine::Ref<AutoButton>& PremiumBus() const { return _premiumBus; }
    const std::vector<Engine::Ref<Passenger>>& Passengers() const { return _passengers; }
    // The colour of an empty premium vehicle.
    const Engine::Color& PremiumBusColor() const { return _premiumBusColor; }

    static void Describe(Engine::Fields<Option>& fields);

private:
    Engine::Ref<AutoButton> _defaultBus, _premiumBus;
    std::vector<Engine::Ref<Passenger>> _passengers;
    Engine::Color _premiumBusColor;
};

class GameModeConfig final : public BaseGameModeConfigOptions<Option>
{};

} // namespace Tarmora::FillBus

#pragma once

#include "core/modes/ControlledGameMode.h"

namespace Tarmora::FoodDiscovery
{

class GameController;

// Lunch on board: the player pulls down the tray, picks foods from a trolley and opens each in a small game of its own.
// It can't be lost.
class GameMode final : public ControlledGameMode
{
public:
    static void Describe(Engine::Fields<GameMode>& fields);

private:
    void Load(int optionIndex) override;
    void OnLoaded() override;

    Engine::Ref<GameController> _gameController;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "minigames/FoodDiscovery/GameController.h"
#include "tests/minigames/FoodDiscovery/Player.h"
#include "tests/minigames/LevelWorld.h"

#include <optional>

namespace Tarmora::FoodDiscovery
{

// The lunch's real scene, with an option that the test spells out.
class LunchWorld : public Test::LevelWorld
{
protected:
    // Plain foods for an option: one more tap finishes each of them once it has risen.
    static constexpr std::string_view TwoFoods = R"("_sodaOrTea": "/Plain/Tea", "_packetOrGrapes": "/Plain/Grapes",)";
    static constexpr std::string_view FourFoods = R"("_containerOrPizza": "/Plain/Pizza", "_sodaOrTea": "/Plain/Tea",
                                                     "_packetOrGrapes": "/Plain/Grapes", "_premiumFood": "/Plain/Corn",)";

    // Starts a level whose option has these fields, each with its comma. The next level is a lunch of TwoFoods.
    void Serve(std::string_view foods, std::string_view more = "");

    static GameController& Controller() { return *Find<GameController>(); }

    static bool IsShown(const Engine::SceneObject& sign)
    {
        return sign.IsActive() && sign.Find<Engine::MeshRenderer>()->IsEnabled();
    }

    Player Guest{Thumb};

private:
    void BeforeGame() override;

    std::optional<std::string> _option;
};

} // namespace Tarmora::FoodDiscovery

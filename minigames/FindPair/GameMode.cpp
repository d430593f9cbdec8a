/*
 * Starts and ends a card level: Load places the camera, hands the option and card data to the
 * controller and listens for Completed. UnloadAsync needs no separate removal of that listener,
 * since the controller's Clear drops them all.
 */
#include "minigames/FindPair/GameMode.h"

#include "engine/graphics/Sun.h"
#include "engine/objects/Values.h"

namespace Tarmora::FindPair
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_camerasTransform>();
}

void GameMode::Load(int optionIndex)
{
    _camerasTransform->SetPosition(_cameraPositionWithBanner);
    // Read before the change, or UnloadAsync would restore 5 and not the earlier distance.
    _initShadowDistance = Sun::ShadowDistance();
    SetShadowDistance(5);

    const auto& config = RequireConfig<GameModeConfig>();
    _gameController->Init(RequireOption<GameModeConfig>(optionIndex), config.GetCardData(), config.PremiumData);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

Task<> GameMode::UnloadAsync()
{
    _gameController->Clear();
    SetShadowDistance(_initShadowDistance);
    return BaseGameMode::UnloadAsync();
}

} // namespace Tarmora::FindPair

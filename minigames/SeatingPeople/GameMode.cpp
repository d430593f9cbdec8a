/*
 * Starts a level: picks its option, sets the cameras, hands the option's template to the game
 * controller and then ties the controller's pauses and completion to the mode. A pending debug
 * look replaces the requested option and is used up by that one load.
 */
#include "minigames/SeatingPeople/GameMode.h"

#include "core/config/DefaultGameModeConfig.h"
#include "core/progress/LevelController.h"
#include "engine/objects/Values.h"

#include <utility>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

namespace
{

const Vector3 CameraPositionWithBanner{1.299f, 4.6f, 5.96f};
const Vector3 CameraPositionInDebugLevel{1.299f, 5.691f, 7.847f};
const Vector3 CameraRotationInDebugLevel{80, 0, 0};

} // namespace

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>().Add<&GameMode::_gameController, &GameMode::_camerasTransform>();
}

void GameMode::Load(int optionIndex)
{
    // A look is for one level only, even if that fails to load.
    const auto look = std::exchange(DebugLevelType, SeatingPeople::DebugLevelType::None);
    const int lookIndex = static_cast<int>(look);
    // The look's number doubles as an index into the options. With 5 options a look numbered 5 is
    // past the end, so the requested option loads with the ordinary camera.
    const bool isDebugLevel = look != SeatingPeople::DebugLevelType::None &&
                              lookIndex < RequireConfig<DefaultGameModeConfig>().OptionsCount();
    const auto& option = RequireOption<DefaultGameModeConfig>(isDebugLevel ? lookIndex : optionIndex);

    if (isDebugLevel) {
        LevelController::IsDebugLevel = true;
        _camerasTransform->SetPosition(CameraPositionInDebugLevel).SetLocalRotation(CameraRotationInDebugLevel);
    } else {
        _camerasTransform->SetPosition(CameraPositionWithBanner);
    }
    _gameController->Init(*option.OptionTemplate().Get());
    PassPausesTo<&GameController::PauseGame, &GameController::ResumeGame>(_gameController);
    _gameController->Completed.Add<&GameMode::Complete>(*this);
}

Task<> GameMode::SkipLevel()
{
    _gameController->SkipLevel();
    return BaseGameMode::SkipLevel();
}

// The flag is static and outlives this mode, so it is cleared here or the next level would still
// count as a debug one.
void GameMode::OnDestroyed() { LevelController::IsDebugLevel = false; }

} // namespace Tarmora::SeatingPeople

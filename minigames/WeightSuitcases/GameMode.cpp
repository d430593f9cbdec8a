/*
 * Finds the level's option, sets up the camera and the shadows, and starts the controller with it.
 * Pausing and resuming go to the base class, the input and the controller alike.
 */
#include "minigames/WeightSuitcases/GameMode.h"

#include "core/config/GameModeConfigs.h"
#include "engine/objects/Values.h"

namespace Tarmora::WeightSuitcases
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields)
{
    fields.Base<BaseGameMode>()
        .Add<&GameMode::_inputManager, &GameMode::_weightSuitcaseController, &GameMode::_testOption,
             &GameMode::_camerasTransform, &GameMode::_cameraPositionWithBanner>();
}

void GameMode::Load(int optionIndex)
{
    // An option without units is refused like a missing one, before anything in the scene is
    // changed.
    const OptionConfig* option = FindOption(optionIndex);
    if (!option || option->Units().empty())
        throw std::runtime_error("[WeightSuitcases] Invalid config");

    _camerasTransform->SetPosition(_cameraPositionWithBanner);
    _weightSuitcaseController->Init(*option);
    _weightSuitcaseController->Completed.Add<&GameMode::Complete>(*this);
    SetShadowDistance(TargetShadowDistance);
}

// A negative index picks the test option, though the mode must have a config even then. With 5
// options, 0 to 4 pick one of them and 5 gives null.
const OptionConfig* GameMode::FindOption(int optionIndex) const
{
    const auto config = GameModeConfigs::GetModeConfig<ModeConfig>(Mode());
    if (!config || optionIndex >= config->OptionsCount())
        return nullptr;
    return optionIndex < 0 ? &_testOption : &config->Options()[static_cast<std::size_t>(optionIndex)];
}

void GameMode::PauseGamePlay()
{
    BaseGameMode::PauseGamePlay();
    _inputManager->SetBlocked(true);
    _weightSuitcaseController->PauseGamePlay();
}

void GameMode::ResumeGamePlay()
{
    BaseGameMode::ResumeGamePlay();
    _inputManager->SetBlocked(false);
    _weightSuitcaseController->ResumeGamePlay();
}

} // namespace Tarmora::WeightSuitcases

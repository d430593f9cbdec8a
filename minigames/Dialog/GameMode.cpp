/*
 * Sets a level up from its option and passes the controller's ends on to the base mode. The
 * conversation index is static, so it is shared between instances, and Load has to fit it to the
 * current option before use.
 */
#include "minigames/Dialog/GameMode.h"

#include "engine/objects/Values.h"

#include <stdexcept>

namespace Tarmora::Dialog
{

using namespace Engine;

void GameMode::Describe(Fields<GameMode>& fields) { fields.Base<BaseGameMode>().Add<&GameMode::_gameController>(); }

void GameMode::Load(int optionIndex)
{
    SetShadowDistance(7);

    const Option& option = RequireOption<GameModeConfig>(optionIndex);
    _countOfDialoges = static_cast<int>(option.dialogOptions.size());
    // Must come before the modulo below, which is undefined for zero. With two conversations, a
    // leftover index of 2 becomes 0.
    if (_countOfDialoges == 0)
        throw std::runtime_error("the option has no conversations");
    // The option before this one may have had more of them.
    _currentDialogIndex %= _countOfDialoges;

    _gameController->Init(option, _currentDialogIndex);
    _gameController->OnCompleted.Add<&GameMode::OnChatCompleted>(*this);
    _gameController->OnDefeat.Add<&GameMode::OnDefeat>(*this);
}

void GameMode::OnChatCompleted()
{
    // A skipped conversation comes again.
    if (IsCompleted())
        return;
    AdvanceDialog();
    Complete();
}

void GameMode::AdvanceDialog() const
{
    if (++_currentDialogIndex >= _countOfDialoges)
        _currentDialogIndex = 0;
}

} // namespace Tarmora::Dialog

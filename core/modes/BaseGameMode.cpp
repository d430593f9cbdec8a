#include "core/modes/BaseGameMode.h"

#include "engine/objects/Values.h"

namespace Tarmora
{

std::string BaseGameMode::GameModeName() const { return Engine::NameOf(GameModes); }

void BaseGameMode::Complete()
{
    if (_isCompleted)
        return;
    Completed();
    _isCompleted = true;
}

void BaseGameMode::OnDefeat()
{
    Defeat(FreeRestart());
    _isDefeat = true;
}

void BaseGameMode::RestartWithoutUi()
{
    Restart();
    _isDefeat = true;
}

Engine::Task<> BaseGameMode::SkipLevel()
{
    SkippedLevel = true;
    Complete();
    co_return;
}

void BaseGameMode::ResumeGame()
{
    if (!_isDefeat && !_isCompleted)
        ResumeGamePlay();
}

Engine::Task<> BaseGameMode::AnimateClose() { co_return; }

Engine::Task<> BaseGameMode::UnloadAsync()
{
    _isCompleted = _isDefeat = false;
    SkippedLevel = Pause = false;
    co_return;
}

void BaseGameMode::Describe(Engine::Fields<BaseGameMode>& fields) { fields.Add<&BaseGameMode::GameModes>(); }

} // namespace Tarmora

#include "core/modes/BaseGameMode.h"

#include "core/config/GameConfig.h"
#include "engine/objects/Values.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"
#include "ui/views/Blocker.h"
#include "ui/views/LayerManager.h"

#include <algorithm>

namespace Tarmora
{

using Ambrell::UI::BaseMessageBox;
using Ambrell::UI::BasePopup;

void BaseGameMode::OnCreated()
{
    BasePopup::OpenStart.Add<&BaseGameMode::OnViewOpened>(*this);
    BasePopup::CloseComplete.Add<&BaseGameMode::OnViewClosed>(*this);
    BaseMessageBox::OpenStart.Add<&BaseGameMode::OnViewOpened>(*this);
    BaseMessageBox::CloseComplete.Add<&BaseGameMode::OnViewClosed>(*this);
}

void BaseGameMode::OnViewOpened(Ambrell::UI::View& view)
{
    _openViews.emplace_back(view);
    PauseGamePlay();
}

void BaseGameMode::OnViewClosed(Ambrell::UI::View& view)
{
    // Once: a view that makes way for itself has opened again by now.
    const auto closed = std::ranges::find(_openViews, Engine::Ref<Ambrell::UI::View>(view));
    if (closed != _openViews.end())
        _openViews.erase(closed);
    if (_openViews.empty())
        ResumeGame();
}

std::string BaseGameMode::GameModeName() const { return Engine::NameOf(GameModes); }

TaskViewType BaseGameMode::TaskViewType() { return GameConfig::Instance().TaskViewType(); }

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

Engine::Task<> BaseGameMode::AnimateClose()
{
    if (!_blocker) {
        _blocker = Ambrell::UI::Recycler::Get<Ambrell::UI::Blocker>();
        _blocker->Show(Ambrell::UI::LayerManager::Page());
    }
    co_return;
}

Engine::Task<> BaseGameMode::UnloadAsync()
{
    _isCompleted = _isDefeat = false;
    SkippedLevel = Pause = false;
    BasePopup::OpenStart.Remove<&BaseGameMode::OnViewOpened>(*this);
    BasePopup::CloseComplete.Remove<&BaseGameMode::OnViewClosed>(*this);
    BaseMessageBox::OpenStart.Remove<&BaseGameMode::OnViewOpened>(*this);
    BaseMessageBox::CloseComplete.Remove<&BaseGameMode::OnViewClosed>(*this);
    _openViews.clear();
    if (_blocker)
        _blocker->Hide();
    _blocker = {};
    co_return;
}

void BaseGameMode::Describe(Engine::Fields<BaseGameMode>& fields) { fields.Add<&BaseGameMode::GameModes>(); }

} // namespace Tarmora

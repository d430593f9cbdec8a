/*
 * Takes a level from loading through play to its end and unloading, and shields the mini-game's
 * overrides from steps that make no sense for it. Pause requests and open views are gathered in
 * one place, UpdatePause, which turns them into alternating calls of PauseGamePlay and
 * ResumeGamePlay. Once loading has failed, _hasFailed steers the later steps past the overrides to
 * the bodies here, so that the level can still be skipped, closed and unloaded. Unloading undoes
 * what OnCreated registered.
 */
#include "core/modes/BaseGameMode.h"

#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/debug/BaseGameModeDebugButtons.h"
#include "core/debug/DebugService.h"
#include "engine/graphics/Sun.h"
#include "engine/objects/Guard.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "ui/recycler/Recycler.h"
#include "ui/views/BaseMessageBox.h"
#include "ui/views/BasePopup.h"
#include "ui/views/Blocker.h"
#include "ui/views/LayerManager.h"

#include <algorithm>
#include <utility>

namespace Tarmora
{

using namespace Engine;
using Ambrell::UI::BaseMessageBox;
using Ambrell::UI::BasePopup;

void BaseGameMode::Describe(Fields<BaseGameMode>& fields) { fields.Add<&BaseGameMode::GameModes>(); }

void BaseGameMode::OnCreated()
{
    BasePopup::OpenStart.Add<&BaseGameMode::OnViewOpened>(*this);
    BasePopup::CloseComplete.Add<&BaseGameMode::OnViewClosed>(*this);
    BaseMessageBox::OpenStart.Add<&BaseGameMode::OnViewOpened>(*this);
    BaseMessageBox::CloseComplete.Add<&BaseGameMode::OnViewClosed>(*this);
    // A question from the level before may still wait for its answer.
    if (const Ref<BaseMessageBox> box = BaseMessageBox::Top())
        OnViewOpened(*box);
    AddDebugButtons();
}

BaseGameMode::~BaseGameMode()
{
    // Empty if the mode never changed the distance; then there is nothing to put back.
    if (_shadowDistanceBefore)
        Sun::SetShadowDistance(*_shadowDistanceBefore);
}

std::string BaseGameMode::GameModeName() const { return NameOf(GameModes); }

TaskViewType BaseGameMode::TaskViewType() { return GameConfig::Instance().TaskViewType(); }

// --- Loading ---

void BaseGameMode::LoadLevel(int optionIndex)
{
    try {
        Load(optionIndex);
    } catch (...) {
        ReportError(*this);
        _hasFailed = true;
        // What is half built would fail again in every frame.
        const std::span<SceneObject* const> roots = Object().OwnScene()->Roots();
        // The roots are copied first, so the loop holds even if switching one off changes the
        // scene's own list.
        for (const Ref<SceneObject>& root : std::vector<Ref<SceneObject>>(roots.begin(), roots.end()))
            root->SetActive(false);
    }
}

// Null without a config; RequireConfig reports that in the same way as a config of another class.
const BaseGameModeConfig* BaseGameMode::FindConfig() const { return GameModeConfigs::GetModeConfig(GameModes).Get(); }

void BaseGameMode::ThrowMissing(const std::string& what) const
{
    // With three options, RequireOption(3) ends in a message such as: FindDifferences, the
    // "GameModes" of this mode, has no option 3.
    throw std::runtime_error(GameModeName() + ", the \"GameModes\" of this mode, has no " + what + ".");
}

void BaseGameMode::SetShadowDistance(float distance)
{
    // Only the first call remembers the old value: if 50 is changed to 20 and then to 30, the
    // destructor restores 50.
    if (!_shadowDistanceBefore)
        _shadowDistanceBefore = Sun::ShadowDistance();
    Sun::SetShadowDistance(distance);
}

void BaseGameMode::StartLevel()
{
    if (_hasFailed)
        return;
    Guard(*this, [this] { OnLoaded(); });
    _isStarted = true;
    // A pause asked for before or during OnLoaded has only set the flag so far. The mini-game
    // hears of it here.
    UpdatePause();
}

// --- Pauses ---

void BaseGameMode::PauseGame()
{
    ++_pauseRequests;
    UpdatePause();
}

void BaseGameMode::ResumeGame()
{
    // A surplus ResumeGame must not take the count to -1, or the next PauseGame would only bring
    // it back to 0 and play would go on.
    _pauseRequests = std::max(_pauseRequests - 1, 0);
    UpdatePause();
}

void BaseGameMode::OnViewOpened(Ambrell::UI::View& view)
{
    // A view that opens again before its closing is complete stands here twice, and each close
    // takes out one entry.
    _openViews.emplace_back(view);
    UpdatePause();
}

void BaseGameMode::OnViewClosed(Ambrell::UI::View& view)
{
    // Once: a view that makes way for itself has opened again by now.
    const auto closed = std::ranges::find(_openViews, Ref<Ambrell::UI::View>(view));
    // A view that opened before this mode began to listen isn't in the list, and its closing
    // changes nothing.
    if (closed != _openViews.end())
        _openViews.erase(closed);
    UpdatePause();
}

void BaseGameMode::UpdatePause()
{
    // With one PauseGame and one open popup the mini-game hears a single PauseGamePlay, and
    // ResumeGamePlay only when both are gone.
    const bool hasReason = _pauseRequests > 0 || !_openViews.empty();
    if (!_isStarted) {
        // Until StartLevel the mini-game isn't told of pauses, so the shared flag is set directly.
        Pause = hasReason;
    } else if (hasReason && !_isResting) {
        // Set before the call, so that a further pause request from inside PauseGamePlay doesn't
        // call it again.
        _isResting = true;
        Guard(*this, [this] { PauseGamePlay(); });
    } else if (!hasReason && _isResting && !_isCompleted && !_isDefeat) {
        _isResting = false;
        Guard(*this, [this] { ResumeGamePlay(); });
    }
}

// --- Ends ---

void BaseGameMode::Complete()
{
    if (_isCompleted)
        return;
    // The flag follows the event, so whoever handles Completed still finds IsCompleted() false.
    Completed();
    _isCompleted = true;
}

void BaseGameMode::OnDefeat()
{
    if (_isCompleted)
        return;
    Defeat(FreeRestart());
    _isDefeat = true;
}

void BaseGameMode::RestartWithoutUi()
{
    if (_isCompleted)
        return;
    Restart();
    // Counts as a defeat, so that UpdatePause doesn't let the old play go on once the views have
    // closed.
    _isDefeat = true;
}

Task<> BaseGameMode::Skip()
{
    Object().OwnScene()->EndTasks();
    if (!_hasFailed)
        return SkipLevel();
    // Set before the completion, so that whoever handles Completed can tell a skip from a win.
    SkippedLevel = true;
    // Named with its class to get past an override, which could rely on a level that was never
    // built.
    BaseGameMode::Complete();
    return {};
}

Task<> BaseGameMode::SkipLevel()
{
    SkippedLevel = true;
    Complete();
    co_return;
}

void BaseGameMode::GiveUp()
{
    if (!_hasFailed)
        ForcedLevelCompletion();
}

// --- Leaving ---

Task<> BaseGameMode::Close() { return _hasFailed ? BaseGameMode::AnimateClose() : AnimateClose(); }

Task<> BaseGameMode::AnimateClose()
{
    // A second close keeps the blocker it has. UnloadAsync hides it and lets go of it.
    if (!_blocker) {
        _blocker = Ambrell::UI::Recycler::Get<Ambrell::UI::Blocker>();
        _blocker->Show(Ambrell::UI::LayerManager::Page());
    }
    co_return;
}

Task<> BaseGameMode::Unload()
{
    Object().OwnScene()->EndTasks();
    return _hasFailed ? BaseGameMode::UnloadAsync() : UnloadAsync();
}

Task<> BaseGameMode::UnloadAsync()
{
    _isCompleted = _isDefeat = _isStarted = _isResting = false;
    SkippedLevel = Pause = false;
    BasePopup::OpenStart.Remove<&BaseGameMode::OnViewOpened>(*this);
    BasePopup::CloseComplete.Remove<&BaseGameMode::OnViewClosed>(*this);
    BaseMessageBox::OpenStart.Remove<&BaseGameMode::OnViewOpened>(*this);
    BaseMessageBox::CloseComplete.Remove<&BaseGameMode::OnViewClosed>(*this);
    // With the events removed, no close would take these views out any more.
    _openViews.clear();
    _pauseRequests = 0;
    RemoveDebugButtons();
    if (_blocker)
        _blocker->Hide();
    _blocker = {};
    co_return;
}

// --- The debug panel ---

void BaseGameMode::AddDebugButtons() { SetDebugButtons(std::make_shared<BaseGameModeDebugButtons>()); }

void BaseGameMode::RemoveDebugButtons() { DebugService::RemoveContainer(std::exchange(_debugButtons, {})); }

void BaseGameMode::SetDebugButtons(std::shared_ptr<BaseGameModeDebugButtons> buttons)
{
    // The mode keeps the container that it adds, because the same one has to be named to remove it
    // later.
    DebugService::RemoveContainer(std::exchange(_debugButtons, std::move(buttons)));
    DebugService::AddContainer(_debugButtons);
}

} // namespace Tarmora

/*
 * Takes levels through a cycle: cover, load, uncover, tell the task, play, end. The methods share
 * _stage: Cover sets Away, GameModeOnLoaded goes on to Telling and Playing, and TakeEnding sets
 * Ended, so that late or repeated events can be turned away. OpenLevel, ChangeLevel and CloseLevel
 * work behind the cover; the first loads, the second unloads and loads, the third unloads. A win
 * or defeat is passed to LevelEnd, while a restart goes straight to ChangeLevel. Since play can
 * move on during a wait, the stage or the mode is tested again afterwards.
 */
#include "screens/gameplay/GamePlayPage.h"

#include "base/SceneManagement/Scenes.h"
#include "base/Text/Text.h"
#include "base/TextLocalizationCore/Texts.h"
#include "core/config/GameConfig.h"
#include "core/config/GameModeConfigs.h"
#include "core/config/SceneLoader.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/progress/SceneInfo.h"
#include "core/publisher/AnalyticsController.h"
#include "core/services/Memory.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Log.h"
#include "engine/platform/Reports.h"
#include "engine/platform/Text.h"
#include "engine/tasks/Waits.h"
#include "screens/AdsManager.h"
#include "screens/gameplay/LevelEnd.h"
#include "screens/gameplay/TransitionAnimation.h"
#include "screens/hud/StarsPanel.h"
#include "screens/hud/TaskView.h"
#include "screens/settings/SettingsPopup.h"
#include "screens/views/BlockerManager.h"
#include "screens/views/PopupMessage.h"
#include "ui/views/BasePopup.h"
#include "ui/views/LayerManager.h"
#include "ui/widgets/BaseButton.h"

namespace Tarmora
{

using namespace Engine;
using Ambrell::Localization::Texts;
using Ambrell::SceneManagement::Scenes;
using Ambrell::UI::BlockerManager;

namespace
{

// Whose task a level of that mini-game has.
GameModes TaskOf(GameModes mode) { return GameModeConfigs::GetModeConfig(mode)->GameMode(); }

} // namespace

void GamePlayPage::Describe(Fields<GamePlayPage>& fields)
{
    fields.Add<&GamePlayPage::_levelEnd, &GamePlayPage::_rewardConfetti, &GamePlayPage::_settingsButton,
               &GamePlayPage::_skipButton, &GamePlayPage::_dayView, &GamePlayPage::_dayText,
               &GamePlayPage::_topTaskView, &GamePlayPage::_topTaskText, &GamePlayPage::_taskView>();
}

Vector3 GamePlayPage::TaskTextPosition() const { return _topTaskText->Object().Position(); }
// Needs a loaded level: the mode is empty before the first load and from the start of an unload.
std::string GamePlayPage::GameModeName() const { return _currentGameMode->GameModeName(); }
int GamePlayPage::GlobalLevel() { return LevelController::GlobalLevel(); }
int GamePlayPage::Day() { return LevelController::Day(); }
CharacterType GamePlayPage::CharacterType() { return PlayerData::CharacterType(); }
bool GamePlayPage::ShowSkipButton() { return GameConfig::Instance().GameData().ShowSkipButton; }

void GamePlayPage::ShowBanner() { AdsManager::ShowBanner(); }
void GamePlayPage::HideBanner() { AdsManager::HideBanner(); }

void GamePlayPage::OnCreate()
{
    _settingsButton->Click.Add(*this, [] { Ambrell::UI::PopupManager::Open<SettingsPopup>(); });

    _taskViewType = GameConfig::Instance().TaskViewType();
    // Top shows only the strip at the top, Middle shows the day and the task view in the middle,
    // and any other type shows the strip together with the middle view.
    _topTaskView->SetActive(_taskViewType != TaskViewType::Middle);
    _dayView->SetActive(_taskViewType == TaskViewType::Middle);
    if (_taskViewType != TaskViewType::Top)
        _taskView->Init();
    _taskView->Object().SetActive(_taskViewType != TaskViewType::Top);

    _skipButton->SetVisible(ShowSkipButton());
    if (ShowSkipButton())
        _skipButton->Click.Add<&GamePlayPage::SkipButtonOnClick>(*this);
}

// --- Behind the cover ---

Task<> GamePlayPage::AwaitForSceneLoadStart()
{
    // The flag is up only from the closed cover to the end of the uncovering, so the wait has to
    // begin before or during that time.
    co_await Until([this] { return _isLoaded; });
}

Task<> GamePlayPage::OpenLevel()
{
    const auto turn = BlockerManager::Show();
    co_await Cover();
    // Set once the cover is closed and before the page moves into view, so whoever waits for it
    // can leave unseen.
    _isLoaded = true;
    SetPosition2D({0, 0});
    ReleaseUnusedMemory();
    if (!co_await LoadScene()) {
        // The page before this one has to see the cover and leave, before it can come back.
        co_await NextFrame();
        _isLoaded = false;
        // The opening is reported as complete even without a level, and only then is the page
        // closed. The cover is still down at this point; CloseLevel finds it and lifts it.
        CompleteAnimationOpen();
        co_return Close();
    }
    co_await Uncover();
    _isLoaded = false;
    BlockerManager::Hide(turn);
    // The level goes on as a task of its own, so the opening is complete while the task is still
    // being told.
    GameModeOnLoaded(true).Forget();
    CompleteAnimationOpen();
}

void GamePlayPage::Reload(bool showTask)
{
    if (HasLevel())
        ChangeLevel(showTask).Forget();
}

Task<> GamePlayPage::ChangeLevel(bool showTask)
{
    // A change, opening or closing is already under way behind the cover, so a second request is
    // dropped.
    if (_stage == Stage::Away)
        co_return;
    const auto turn = BlockerManager::Show();
    // Progress is saved before the first wait and before the new level is looked up.
    LevelEnd::SaveProgress();
    co_await Cover();
    co_await UnloadScene();
    // Without a level the page closes. The cover stays down until CloseLevel takes it over, so the
    // empty page isn't seen.
    if (!co_await LoadScene())
        co_return Close();
    co_await Uncover();
    GameModeOnLoaded(showTask).Forget();
    BlockerManager::Hide(turn);
}

void GamePlayPage::Leave()
{
    // With no menu to return to, leaving means playing on at the player's current level, with its
    // task told again.
    if (IsAlone())
        ChangeLevel(true).Forget();
    else
        Close();
}

Task<> GamePlayPage::CloseLevel()
{
    // Taken away before the cover comes down, since the page may be left in the middle of play.
    HideBanner();
    const auto turn = BlockerManager::Show();
    LevelEnd::SaveProgress();
    co_await Cover();
    co_await UnloadScene();
    // The page is moved away and reported closed while still covered, so that uncovering shows
    // what lies beneath it.
    MoveOffScreen();
    CompleteAnimationClose();
    // When played alone there may be no such scene, and the active one is then left as it is.
    if (const Ref<Scene> menu = Scene::Named("MainMenu"))
        menu->SetActive();
    co_await Uncover();
    BlockerManager::Hide(turn);
}

Task<> GamePlayPage::Cover()
{
    // Set before the wait, so that endings, reloads and skips are refused from the moment the
    // cover starts to close.
    _stage = Stage::Away;
    _settingsButton->SetEnabled(false);
    // After a level that couldn't be loaded it is closed already.
    if (!_transitionAnimator)
        _transitionAnimator = co_await TransitionAnimation::Cover();
}

// Empties the member as it passes the cover on; otherwise the next Cover would take it for closed
// and not wait.
Task<> GamePlayPage::Uncover() { return TransitionAnimation::Uncover(std::exchange(_transitionAnimator, {})); }

// Any standard exception in here, including one from OnSceneLoaded, becomes a log line and false,
// so callers have a single failure to handle.
Task<bool> GamePlayPage::LoadScene()
{
    try {
        const std::optional<Ambrell::SceneReference> scene =
            SceneInfo::GetSceneReferenceByLevel(LevelController::LevelLoop(), LevelController::LevelNumber());
        if (!scene)
            throw std::runtime_error("there is none");
        // Stored before the load, so that UnloadScene can still remove a scene that came up
        // without a mini-game.
        _currentSceneReference = *scene;
        const Ref<BaseGameMode> mode = co_await Scenes::Load<BaseGameMode>(*scene);
        if (!mode)
            throw std::runtime_error("the scene " + scene->Name() + " has no mini-game");
        OnSceneLoaded(*mode);
        co_return true;
    } catch (const std::exception& error) {
        Log::Error(std::string("[GamePlayPage] Can't load the level: ") + error.what());
        co_return false;
    }
}

void GamePlayPage::OnSceneLoaded(BaseGameMode& mode)
{
    // Off until play begins; GameModeOnLoaded turns it on again after the task has been told.
    if (ShowSkipButton())
        _skipButton->Collider()->SetEnabled(false);
    StarsPanel::Instance()->SetEnabled(true);

    const SettingLevelData level =
        *SceneLoader::Instance().GetLevelData(LevelController::LevelLoop(), LevelController::LevelNumber());
    // Has to be set before ShowTopTask, which looks up the task by it.
    _currentGameModeType = level.GameMode;
    _currentGameMode = mode;
    mode.LoadLevel(SceneInfo::GetOptionIndex(level));

    ShowTopTask();
    _dayText->SetValue(Format("{0} {1}", std::string(Texts::Level), Day()));
}

void GamePlayPage::ShowTopTask()
{
    // The text follows the mode named in the mini-game's config, which may differ from the level's
    // own mode, so several mini-games can share one task.
    _topTaskText->SetValue(UpperCase(std::string(Texts::TaskDictionary[TaskOf(_currentGameModeType)])));
}

Task<> GamePlayPage::OnSceneUnloadStart()
{
    // Its events go with it, and until then no ending is taken.
    if (const Ref<BaseGameMode> mode = std::exchange(_currentGameMode, {}))
        co_await mode->Unload();
}

Task<> GamePlayPage::UnloadScene()
{
    // The mini-game unloads first, while its scene still exists.
    co_await OnSceneUnloadStart();
    // After a failed load there may be no scene to unload.
    if (_currentSceneReference.Scene())
        co_await Scenes::Unload(_currentSceneReference);
    ReleaseUnusedMemory();
}

// --- Play ---

Task<> GamePlayPage::GameModeOnLoaded(bool showTask)
{
    // Keeps hold of the level this call is for, since the member may be emptied or replaced while
    // the task is told.
    const Ref<BaseGameMode> mode = _currentGameMode;
    // From here an ending is accepted, so a level that ends during the telling is reported without
    // a "play" before it.
    _stage = Stage::Telling;
    // The level may end as soon as it begins, or before: touches reach it once the boarding pass has been hurried.
    mode->Completed.Add<&GamePlayPage::GameModeOnCompleted>(*this);
    mode->Defeat.Add<&GamePlayPage::CurrentGameModeOnDefeat>(*this);
    mode->Restart.Add<&GamePlayPage::GameModeOnRestartWithoutTask>(*this);
    AnalyticsController::LevelStarted(GameModeName(), GlobalLevel(), CharacterType(), Day());
    if (showTask)
        co_await ShowMiddleTask();
    // The level may have ended or been changed during the wait. A new level could be at Telling as
    // well, so the stage alone doesn't settle it, and the old mode is tested too.
    if (!mode || _stage != Stage::Telling)
        co_return;

    // Stage, buttons and report come before StartLevel: if the level ends inside that call,
    // TakeEnding's changes stand, and "play" is still reported before "level".
    _stage = Stage::Playing;
    _settingsButton->SetEnabled(true);
    if (ShowSkipButton())
        _skipButton->Collider()->SetEnabled(true);
    ShowOrHideBanner();
    Reports::Add("play");
    mode->StartLevel();
}

Task<> GamePlayPage::ShowMiddleTask()
{
    if (_taskViewType != TaskViewType::Top)
        co_await _taskView->Show(TaskOf(_currentGameModeType));
}

void GamePlayPage::ShowOrHideBanner() const
{
    // Leaves the banner as it is, neither shown nor hidden.
    if (!LevelController::CanShowBanner())
        return;
    const auto mechanics = GameConfig::Instance().GameMechanicsConfig();
    const GameMechanicsData* own = mechanics.Find(_currentGameMode->Mode());
    // A mini-game without an entry of its own counts as one without a banner.
    if (own && own->ShowBanner)
        ShowBanner();
    else
        HideBanner();
}

Task<> GamePlayPage::SkipButtonOnClick()
{
    // Presses count only during play and with no popup open, so a second ending or a pause behind
    // the settings can't be mixed up with a skip.
    if (_stage != Stage::Playing || !Ambrell::UI::PopupManager::IsStackEmpty())
        co_return;
    const Ref<BaseGameMode> mode = _currentGameMode;
    // Message boxes stay within reach: one may ask for the internet.
    const auto turn = BlockerManager::Show(Ambrell::UI::LayerManager::Popup());
    mode->PauseGame();
    const bool isWatched = co_await AdsManager::ShowReward("skip_level", false) == AdsManager::State::Complete;
    // The level may have ended or gone while the video ran. A watched video then skips nothing,
    // and the game is merely resumed if it still exists.
    const bool isStillPlayed = mode && _stage == Stage::Playing;
    if (isWatched && isStillPlayed)
        co_await mode->Skip();
    else if (mode)
        mode->ResumeGame();
    BlockerManager::Hide(turn);
    // Over a popup or the praise nobody would know what it speaks of.
    if (!isWatched && isStillPlayed && Ambrell::UI::PopupManager::IsStackEmpty())
        PopupMessage::ShowNotAvailable({}, _skipButton->Position() + Vector3(-9.21f, -1.84f, 0), -12.3f);
}

Task<> GamePlayPage::ShowRewardConfetti()
{
    _rewardConfetti->Play();
    // Waits for 30 percent of the longest particle lifetime: with a maximum of 4 seconds, that is
    // 1.2.
    co_await Delay(Seconds(_rewardConfetti->StartLifetime.Max * 0.3));
}

// The gate for all three endings. The first caller sets Ended and gets true; later ones fail
// HasLevel and change nothing, so a win and a defeat in the same moment give one result.
bool GamePlayPage::TakeEnding(const char* result)
{
    if (!HasLevel())
        return false;
    // Set before the popups are dismissed, so that anything this sets off finds the level already
    // over.
    _stage = Stage::Ended;
    _settingsButton->SetEnabled(false);
    // Delays run on in a pause, so a level may end behind the settings, or as it makes an offer.
    Ambrell::UI::PopupManager::Dismiss();
    PopupMessage::HideNotAvailable();
    Reports::Add("level", {{"result", result}});
    HideBanner();
    return true;
}

void GamePlayPage::GameModeOnCompleted()
{
    if (TakeEnding("completed"))
        _levelEnd->Win().Forget();
}

void GamePlayPage::CurrentGameModeOnDefeat(bool freeRestart)
{
    if (TakeEnding("defeat"))
        _levelEnd->Lose(freeRestart);
}

// Calls ChangeLevel directly, because Reload would refuse: after TakeEnding the stage is Ended,
// and HasLevel is false. The task isn't told a second time.
void GamePlayPage::GameModeOnRestartWithoutTask()
{
    if (TakeEnding("restart"))
        ChangeLevel(false).Forget();
}

} // namespace Tarmora

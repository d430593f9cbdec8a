#pragma once

#include "base/GameKinds.h"
#include "base/SceneManagement/SceneReference.h"
#include "screens/views/Page.h"

#include <cstdint>
#include <string>

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Ambrell::UI
{

class BaseButton;
class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class BaseGameMode;
class LevelEnd;
class TaskView;
class TransitionAnimation;
enum class TaskViewType : int;

// The page over a level. Behind the cover it loads the level at which the player stands, tells its task and starts it;
// it stays open from one level to the next. What follows a win or a defeat is up to the LevelEnd beside it.
//
// The start of play is reported as {"event": "play"}, its end as {"event": "level", "result": "completed"}, "defeat" or
// "restart".
class GamePlayPage final : public Ambrell::UI::Page
{
public:
    // There is no menu to go back to: one mini-game is played by itself, again and again.
    static bool IsAlone() { return !BaseMainPage(); }

    // Changes to the level at which the player stands now, which may be the same one. Only while a level is shown and
    // hasn't ended.
    void Reload(bool showTask);
    // The same after the level's end.
    Engine::Task<> ChangeLevel(bool showTask);
    // To the menu, if there is one.
    void Leave();
    // None behind the cover.
    const Engine::Ref<BaseGameMode>& CurrentGameMode() const { return _currentGameMode; }
    // Ends once the opening page has covered the screen.
    Engine::Task<> AwaitForSceneLoadStart();

    // Ends when the confetti is well under way.
    Engine::Task<> ShowRewardConfetti();

    // In the world, as flat cameras see it.
    Engine::Vector3 TaskTextPosition() const;
    // "FindDifferences"
    std::string GameModeName() const;
    static int GlobalLevel();
    static int Day();
    static Tarmora::CharacterType CharacterType();
    // Whether levels can be skipped for a video.
    static bool ShowSkipButton();

    static void ShowBanner();
    static void HideBanner();

    // Play has begun, and the level hasn't ended.
    bool IsPlaying() const { return _stage == Stage::Playing; }
    void DebugRestart() { Reload(true); }
    void DebugComplete() { GameModeOnCompleted(); }

    static void Describe(Engine::Fields<GamePlayPage>& fields);

private:
    enum class Stage : std::uint8_t
    {
        Away,    // closed, or behind the cover
        Telling, // the level is there, and its task is being told
        Playing,
        Ended
    };

    void OnCreate() override;
    void PlayAnimationOpen(const Engine::Ref<View>&) override { OpenLevel().Forget(); }
    void PlayAnimationClose(const Engine::Ref<View>&) override { CloseLevel().Forget(); }

    // --- Behind the cover ---

    Engine::Task<> OpenLevel();
    Engine::Task<> CloseLevel();

    Engine::Task<> Cover();
    Engine::Task<> Uncover();
    // False, after an error, if there is no level to be had.
    Engine::Task<bool> LoadScene();
    void OnSceneLoaded(BaseGameMode& mode);
    void ShowTopTask();
    Engine::Task<> OnSceneUnloadStart();
    Engine::Task<> UnloadScene();

    // --- Play ---

    Engine::Task<> GameModeOnLoaded(bool showTask);
    Engine::Task<> ShowMiddleTask();
    void ShowOrHideBanner() const;
    Engine::Task<> SkipButtonOnClick();

    bool HasLevel() const { return _stage == Stage::Telling || _stage == Stage::Playing; }
    // A level ends once: false if it has.
    bool TakeEnding(const char* result);
    void GameModeOnCompleted();
    void CurrentGameModeOnDefeat(bool freeRestart);
    void GameModeOnRestartWithoutTask();

    Engine::Ref<LevelEnd> _levelEnd;
    Engine::Ref<Engine::ParticleSystem> _rewardConfetti;
    Engine::Ref<Ambrell::UI::BaseButton> _settingsButton, _skipButton;
    Engine::Ref<Engine::SceneObject> _dayView, _topTaskView;
    Engine::Ref<Ambrell::UI::Text> _dayText, _topTaskText;
    Engine::Ref<TaskView> _taskView;

    TaskViewType _taskViewType{};
    Stage _stage = Stage::Away;
    // The opening has covered the screen, and isn't over.
    bool _isLoaded = false;
    // The cover, while it is closed.
    Engine::Ref<TransitionAnimation> _transitionAnimator;
    Ambrell::SceneReference _currentSceneReference;
    Engine::Ref<BaseGameMode> _currentGameMode;
    GameModes _currentGameModeType{};
};

} // namespace Tarmora

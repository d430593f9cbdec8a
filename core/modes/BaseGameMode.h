#pragma once

#include "base/GameKinds.h"
#include "base/SceneManagement/Scenes.h"
#include "core/config/BaseGameModeConfig.h"
#include "engine/objects/Component.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace Ambrell::UI
{

class Blocker;
class View;

} // namespace Ambrell::UI

namespace Tarmora
{

class BaseGameModeDebugButtons;
enum class TaskViewType : int;

// What a mini-game's scene has one of: all that the rest of the game knows of the level. The gameplay page calls the
// public operations; they see to it that a mini-game hears of each step only when that makes sense, and the mini-game
// overrides the protected ones. The level ends by one of the three events.
class BaseGameMode : public Engine::Component, public Ambrell::SceneManagement::ISceneComponent
{
public:
    Engine::Event<> Completed;
    // Whether a retry is free.
    Engine::Event<bool> Defeat;
    // Once more from the start, without a word to the player.
    Engine::Event<> Restart;

    // Play rests. Whatever moves in a level looks here.
    static inline bool& Pause = Engine::Static(false);
    static inline bool& SkippedLevel = Engine::Static(false);

    // Restores the shadow distance.
    ~BaseGameMode() override;

    Tarmora::GameModes Mode() const { return GameModes; }
    // "FindDifferences"
    std::string GameModeName() const;
    // Where the level's task stands: what a level has at the top makes room for it.
    static Tarmora::TaskViewType TaskViewType();

    bool IsCompleted() const { return _isCompleted; }
    bool IsDefeat() const { return _isDefeat; }
    virtual bool FreeRestart() const { return _freeRestart; }
    virtual void SetFreeRestart(bool value) { _freeRestart = value; }

    // --- A level's course, in this order ---

    // Builds the level. If that fails, the error is logged and the scene is switched off: the mini-game hears nothing
    // more, and a skip completes the level.
    void LoadLevel(int optionIndex);
    // Begins the play. Frames run between the two.
    void StartLevel();
    // Play rests until each PauseGame has had its ResumeGame, and while a popup or a message box is open. A level that
    // has ended doesn't go on.
    void PauseGame();
    void ResumeGame();
    // Completes the level without the player.
    Engine::Task<> Skip();
    // The player has declined another try: the level counts as passed.
    void GiveUp();
    // From now on no touch reaches the level.
    Engine::Task<> Close();
    // Before the scene goes.
    Engine::Task<> Unload();

    // --- A level's ends. After the completion none of them does anything. ---

    virtual void Complete();
    virtual void OnDefeat();
    virtual void RestartWithoutUi();

    static void Describe(Engine::Fields<BaseGameMode>& fields);

protected:
    // --- What a mini-game overrides. An override calls the body that it replaces, unless that is empty. ---

    // Throws if the level can't be built.
    virtual void Load(int /*optionIndex*/) {}
    virtual void OnLoaded() {}
    // These two take turns, and neither comes before OnLoaded.
    virtual void PauseGamePlay() { Pause = true; }
    virtual void ResumeGamePlay() { Pause = false; }
    virtual Engine::Task<> SkipLevel();
    virtual void ForcedLevelCompletion() {}
    virtual Engine::Task<> AnimateClose();
    virtual Engine::Task<> UnloadAsync();
    // When the mode is created and unloaded. A mini-game that brings a container of its own replaces the first.
    virtual void AddDebugButtons();
    virtual void RemoveDebugButtons();
    void OnCreated() override;

    // --- What a mini-game builds its level with ---

    // The mini-game's settings, and one of their options. What is missing throws, and so fails the Load.
    template<class Config>
    const Config& RequireConfig() const
    {
        const auto* config = dynamic_cast<const Config*>(FindConfig());
        if (!config)
            ThrowMissing("settings of the class " + std::string(Engine::TypeName<Config>()));
        return *config;
    }
    template<class Config>
    const auto& RequireOption(int optionIndex) const
    {
        const Config& config = RequireConfig<Config>();
        if (optionIndex < 0 || optionIndex >= config.OptionsCount())
            ThrowMissing("option " + std::to_string(optionIndex));
        return config.Options()[static_cast<std::size_t>(optionIndex)];
    }

    // On the debug panel until the level is unloaded, in place of those that it had there.
    void SetDebugButtons(std::shared_ptr<BaseGameModeDebugButtons> buttons);

    // For as long as the mode lives.
    void SetShadowDistance(float distance);

private:
    const BaseGameModeConfig* FindConfig() const;
    [[noreturn]] void ThrowMissing(const std::string& what) const;

    void OnViewOpened(Ambrell::UI::View& view);
    void OnViewClosed(Ambrell::UI::View& view);
    void UpdatePause();

    Tarmora::GameModes GameModes{};
    bool _isCompleted = false;
    bool _isDefeat = false;
    bool _freeRestart = false;
    bool _hasFailed = false;
    bool _isStarted = false;
    // What the mini-game heard last was PauseGamePlay.
    bool _isResting = false;
    int _pauseRequests = 0;
    std::vector<Engine::Ref<Ambrell::UI::View>> _openViews;
    Engine::Ref<Ambrell::UI::Blocker> _blocker;
    std::shared_ptr<BaseGameModeDebugButtons> _debugButtons;
    std::optional<float> _shadowDistanceBefore;
};

} // namespace Tarmora

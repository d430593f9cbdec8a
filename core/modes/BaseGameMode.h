#pragma once

#include "base/GameKinds.h"
#include "engine/objects/Component.h"
#include "engine/tasks/Event.h"
#include "engine/tasks/Task.h"

#include <string>
#include <vector>

namespace Ambrell::UI
{

class Blocker;
class View;

} // namespace Ambrell::UI

namespace Tarmora
{

enum class TaskViewType : int;

// What a mini-game's scene has one of: all that the rest of the game knows of the level. After the scene has loaded,
// Load builds one of the mini-game's options and OnLoaded starts the play; frames run in between. The level ends by
// one of the three events, and UnloadAsync comes before the scene goes.
class BaseGameMode : public Engine::Component
{
public:
    Engine::Event<> Completed;
    // Whether a retry is free.
    Engine::Event<bool> Defeat;
    // Once more from the start, without a word to the player.
    Engine::Event<> Restart;

    // Play rests. Whatever moves in a level looks here.
    static inline bool Pause = false;
    static inline bool SkippedLevel = false;

    Tarmora::GameModes Mode() const { return GameModes; }
    // "FindDifferences"
    std::string GameModeName() const;
    // Where the level's task stands: what a level has at the top makes room for it.
    static Tarmora::TaskViewType TaskViewType();

    bool IsCompleted() const { return _isCompleted; }
    bool IsDefeat() const { return _isDefeat; }
    virtual bool FreeRestart() const { return _freeRestart; }
    virtual void SetFreeRestart(bool value) { _freeRestart = value; }

    virtual void Load(int /*optionIndex*/) {}
    virtual void OnLoaded() {}

    virtual void Complete();
    virtual void OnDefeat();
    virtual void RestartWithoutUi();
    // The player has declined another try: the level counts as passed.
    virtual void ForcedLevelCompletion() {}
    virtual Engine::Task<> SkipLevel();

    virtual void PauseGamePlay() { Pause = true; }
    virtual void ResumeGamePlay() { Pause = false; }
    // Unless the level has ended.
    void ResumeGame();

    // From now on no touch reaches the level.
    virtual Engine::Task<> AnimateClose();
    virtual Engine::Task<> UnloadAsync();

    static void Describe(Engine::Fields<BaseGameMode>& fields);

protected:
    // While a popup or a message box is open, play rests.
    void OnCreated() override;

private:
    void OnViewOpened(Ambrell::UI::View& view);
    void OnViewClosed(Ambrell::UI::View& view);

    Tarmora::GameModes GameModes{};
    bool _isCompleted = false;
    bool _isDefeat = false;
    bool _freeRestart = false;
    std::vector<Engine::Ref<Ambrell::UI::View>> _openViews;
    Engine::Ref<Ambrell::UI::Blocker> _blocker;
};

} // namespace Tarmora

#pragma once

#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "core/modes/BaseGameMode.h"
#include "engine/platform/Reports.h"
#include "tests/minigames/Player.h"

#include <gmock/gmock.h>

namespace Tarmora::Test
{

class Film;

// The game as `--level` starts it, with one finger on a screen of 540 x 960. A warning or an error in the log fails the
// test, unless the test takes it by Logged. Nothing is drawn, except for a Film; then the figures of `stats` are
// printed for each level, too. SKYQUAY_OPTIONS in the environment may hold more of the command line:
// "--size 450x1050 --notch 60 --locale ru_RU".
class LevelWorld : public testing::Test
{
protected:
    LevelWorld();
    ~LevelWorld() override;

    // Starts the game anew, with nothing saved, and returns when play has begun.
    void Start(GameModes game, int option = 0);
    // Until the next level, or the same one after a restart, has begun.
    void WaitForPlay();
    // Ends the game. The next Start and the end of the test do so, too.
    void Quit();

    // By the game's own player.
    void Win() { Player::OfRunningLevel(Thumb)->Win(); }
    void PlayUntil(const Finger::Condition& isSo) { Player::OfRunningLevel(Thumb)->PlayUntil(isSo); }

    void Step(int frames) { Thumb.Wait(frames); }
    // A command of the driven run, such as "ads Failed". Throws if it fails.
    std::string Drive(const std::string& command);

    // In the level's scene, also if it is switched off.
    template<class T>
    static Engine::Ref<T> Find()
    {
        return Engine::Scene::Active().Find<T>();
    }
    template<class T>
    static std::vector<Engine::Ref<T>> FindAll()
    {
        return Engine::Scene::Active().FindAll<T>();
    }
    static BaseGameMode& Mode() { return *Find<BaseGameMode>(); }

    // What the game has reported under that name since play began, or since the last call.
    std::vector<Engine::Report> Reported(std::string_view event);
    // The first value of each: {"Success", "Warning"} of "haptic", {"completed"} of "level".
    std::vector<std::string> Heard(std::string_view event);
    // The warnings and errors since the last call, but for the notes of advertisements.
    static std::vector<std::string> Logged();

    // Those of SKYQUAY_OPTIONS.
    const Skyquay::Options Options;
    Finger Thumb{[this] { RunFrame(); }};
    // Called after every frame, except for those that it runs itself.
    std::function<void()> AfterFrame;

private:
    // In every Start, when the platform is fresh: here a test can give the game other assets.
    virtual void BeforeGame() {}
    void RunFrame();
    void PrintStats();

    std::unique_ptr<Film> _film;
    std::optional<Skyquay::Driver> _driver;
    std::optional<Skyquay::Game> _game;
    std::vector<Engine::Report> _reports;
    // "FindDifferences-0"
    std::string _level;
    double _loadingMilliseconds = 0;
    bool _isInAfterFrame = false;
};

} // namespace Tarmora::Test

#pragma once

#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
#include "engine/platform/Reports.h"
#include "tests/journey/Traveller.h"
#include "tests/minigames/Film.h"

#include <gmock/gmock.h>

namespace Tarmora::Test
{

// The whole game as it is delivered, on a screen of 540 x 960, with an empty data folder. A warning or an error in the
// log fails the test. Nothing is drawn, except for a Film.
class JourneyWorld : public testing::Test
{
protected:
    JourneyWorld();
    ~JourneyWorld() override;

    // From the logo, with what has been saved. Returns at once.
    void Launch();
    // Until the menu has come to rest.
    void GoToMenu();

    // A command of the driven run. Throws if it fails.
    std::string Drive(const std::string& command);
    // The warnings and errors since the last call. Each advertisement that was shown has to be noted by one warning,
    // which is left out.
    std::vector<std::string> Logged();
    // What the game has reported since the last call.
    std::vector<Engine::Report> Reported();
    // "03.05-Runner-1": the loop, the level in it, its game and option.
    static std::string LevelName();

    Finger Thumb{[this] { RunFrame(); }};
    Traveller Guest{Thumb};
    std::function<void()> AfterFrame;
    std::unique_ptr<Tarmora::Test::Film> Film;

private:
    void RunFrame();
    void TakeReports();

    std::optional<Skyquay::Driver> _driver;
    std::optional<Skyquay::Game> _game;
    std::vector<Engine::Report> _reports;
    std::vector<std::string> _notesOfAds;
};

} // namespace Tarmora::Test

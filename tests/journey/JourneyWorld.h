#pragma once

#include "app/Driver.h"
#include "app/Game.h"
#include "app/Options.h"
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
    // The warnings and errors since the last call, but for the notes of advertisements.
    static std::vector<std::string> Logged();
    // "03.05-Runner-1": the loop, the level in it, its game and option.
    static std::string LevelName();

    Finger Thumb{[this] { RunFrame(); }};
    Traveller Guest{Thumb};
    std::function<void()> AfterFrame;
    std::unique_ptr<Tarmora::Test::Film> Film;

private:
    void RunFrame();

    std::optional<Skyquay::Driver> _driver;
    std::optional<Skyquay::Game> _game;
};

} // namespace Tarmora::Test

/*
 * Runs the real game without a window loop for the tests: Start builds platform, driver and game,
 * and each wait of the finger comes back to RunFrame, which drives one frame and then calls
 * AfterFrame. Reports gather in one list, from which a question takes only its own kind. Quit
 * tears all of it down and fails the test if the log holds complaints.
 */
#include "tests/minigames/LevelWorld.h"

#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "tests/LogTexts.h"
#include "tests/RunOrThrow.h"
#include "tests/minigames/Film.h"

#include <algorithm>
#include <cstdlib>
#include <ctime>
#include <iostream>
#include <iterator>
#include <sstream>

namespace Tarmora::Test
{

using namespace Engine;

namespace
{

Skyquay::Options OptionsFromEnvironment()
{
    const char* line = std::getenv("SKYQUAY_OPTIONS");
    std::istringstream text(line ? line : "");
    std::vector<std::string> words(std::istream_iterator<std::string>(text), {});
    // Added before the pointers are taken, since they point into these strings and growing the
    // list could move them.
    words.emplace_back("--drive");
    std::vector<char*> arguments;
    for (std::string& word : words)
        arguments.push_back(word.data());
    return Skyquay::Options::Parse(arguments);
}

} // namespace

LevelWorld::LevelWorld() : Options(OptionsFromEnvironment()) { Platform::Reset(); }

LevelWorld::~LevelWorld()
{
    Quit();
    Platform::Reset();
}

void LevelWorld::Start(GameModes game, int option)
{
    Quit();
    Platform::Reset();
    Options.Apply();
    BeforeGame();
    _film = Film::FromEnvironment();
    _driver.emplace(_film ? &_film->Graphics() : nullptr);
    _game.emplace(Skyquay::LevelChoice{game, option});
    _level = NameOf(game) + "-" + std::to_string(option);

    // The frame in which the mode appears is the one that loads the level.
    std::clock_t frameStart = 0;
    Thumb.WaitUntil([&] {
        // Measured anew at each call, so the value that stays is that of the last frame. The first
        // one is meaningless and gets overwritten.
        _loadingMilliseconds = 1000.0 * static_cast<double>(std::clock() - frameStart) / CLOCKS_PER_SEC;
        frameStart = std::clock();
        return bool(Find<BaseGameMode>());
    });
    WaitForPlay();
    if (_film) {
        _film->BeginLevel(_level);
        Drive("stats");
    }
}

void LevelWorld::WaitForPlay()
{
    Thumb.WaitUntil([this] { return !Reported("play").empty(); });
    _reports.clear();
}

void LevelWorld::Quit()
{
    if (_film && _game)
        PrintStats();
    // In the reverse order of Start: the game runs on the driver, and the driver may hold the
    // film's graphics.
    _game.reset();
    _driver.reset();
    _film.reset();
    _reports.clear();
    Thumb = Finger([this] { RunFrame(); });
    EXPECT_THAT(Logged(), testing::IsEmpty()) << "in the log of " << _level;
}

void LevelWorld::PrintStats()
{
    std::cout << _level << ": loading " << _loadingMilliseconds << " ms, play " << _driver->Run("stats") << std::endl;
    _film->PrintFindings();
}

void LevelWorld::RunFrame()
{
    if (_film)
        _film->BeforeFrame();
    _driver.value().RunFrames(1);
    if (_film)
        _film->AfterFrame();
    // AfterFrame may run frames itself. The flag keeps those from calling it again.
    if (AfterFrame && !std::exchange(_isInAfterFrame, true)) {
        AfterFrame();
        _isInAfterFrame = false;
    }
}

std::string LevelWorld::Drive(const std::string& command) { return Skyquay::RunOrThrow(_driver.value(), command); }

std::vector<Report> LevelWorld::Reported(std::string_view event)
{
    // Take empties the source, so reports of other kinds are kept here for later questions.
    std::ranges::move(Reports::Take(), std::back_inserter(_reports));
    const auto isAsked = [&](const Report& report) { return report.Event == event; };
    std::vector<Report> reports;
    std::ranges::copy_if(_reports, std::back_inserter(reports), isAsked);
    std::erase_if(_reports, isAsked);
    return reports;
}

std::vector<std::string> LevelWorld::Heard(std::string_view event)
{
    std::vector<std::string> values;
    for (const Report& report : Reported(event))
        values.push_back(std::get<std::string>(report.Values.at(0).second.Value));
    return values;
}

std::vector<std::string> LevelWorld::Logged() { return LogTexts::Complaints(); }

} // namespace Tarmora::Test

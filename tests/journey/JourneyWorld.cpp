/*
 * Runs the game frame by frame for the journeys and gathers what it reports and logs. The finger's
 * frames go through RunFrame, which drives the game, then the film, then the test's own hook.
 * Reports and log are emptied as they are read, and the advertisements among the reports are
 * matched with their warnings in the log.
 */
#include "tests/journey/JourneyWorld.h"

#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"
#include "tests/RunOrThrow.h"

#include <iomanip>
#include <sstream>

namespace Tarmora::Test
{

using namespace Engine;

JourneyWorld::JourneyWorld()
{
    Platform::Reset();
    Screen::SetSize(540, 960);
    // The film comes before the driver, which draws with its graphics, or gets null without one.
    Film = Film::FromEnvironment();
    _driver.emplace(Film ? &Film->Graphics() : nullptr);
}

JourneyWorld::~JourneyWorld()
{
    // The game ends before the log is read, so that a warning on its way out fails the test too.
    _game.reset();
    Film.reset();
    EXPECT_THAT(Logged(), testing::IsEmpty());
    Platform::Reset();
}

void JourneyWorld::Launch()
{
    _game.reset();
    _game.emplace(std::nullopt);
}

void JourneyWorld::GoToMenu()
{
    Guest.GoUntil([this] {
        // The menu comes under a cover, and places a new keepsake before it can be touched.
        if (Traveller::IsInMenu())
            Thumb.Wait(5 * 60);
        // Asked again, because the game may have left the menu during the wait.
        return Traveller::IsInMenu();
    });
}

void JourneyWorld::RunFrame()
{
    _driver->RunFrames(1);
    if (Film)
        Film->AfterFrame();
    if (AfterFrame)
        AfterFrame();
}

std::string JourneyWorld::Drive(const std::string& command) { return Skyquay::RunOrThrow(_driver.value(), command); }

void JourneyWorld::TakeReports()
{
    for (Report& report : Reports::Take()) {
        // An interstitial whose first value is "X" is expected in the log as "[Analytics] Show
        // Interstitial : X". That value has to be a string, or std::get throws.
        if (const bool isRewarded = report.Event == "rewarded video"; isRewarded || report.Event == "interstitial")
            _notesOfAds.push_back(std::string("[Analytics] Show ") + (isRewarded ? "RewardedVideo" : "Interstitial") +
                                  " : " + std::get<std::string>(report.Values.at(0).second.Value));
        _reports.push_back(std::move(report));
    }
}

std::vector<Report> JourneyWorld::Reported()
{
    TakeReports();
    return std::exchange(_reports, {});
}

std::vector<std::string> JourneyWorld::Logged()
{
    // The notes have to be up to date before the log is matched with them.
    TakeReports();
    std::vector<std::string> texts;
    for (LogRecord& record : Log::Take()) {
        // Only the oldest note is tried, so the warnings have to come in the order of the
        // advertisements.
        if (record.Level == LogLevel::Warning && !_notesOfAds.empty() && record.Text == _notesOfAds.front())
            _notesOfAds.erase(_notesOfAds.begin());
        else if (record.Level != LogLevel::Line)
            texts.push_back(std::move(record.Text));
    }
    // A note left over had no warning. It is told now and not carried into the next call.
    for (const std::string& note : std::exchange(_notesOfAds, {}))
        texts.push_back("Missing: " + note);
    return texts;
}

std::string JourneyWorld::LevelName()
{
    const int loop = LevelController::LevelLoop(), number = LevelController::LevelNumber();
    std::ostringstream name;
    // The fill stays set, but the width holds for one value and has to be given twice.
    name << std::setfill('0') << std::setw(2) << loop << '.' << std::setw(2) << number;
    // A level without data keeps the bare numbers, such as "03.05".
    if (const SettingLevelData* const level = SceneLoader::Instance().GetLevelData(loop, number))
        name << '-' << NameOf(level->GameMode) << '-' << level->OptionIndex;
    return name.str();
}

} // namespace Tarmora::Test

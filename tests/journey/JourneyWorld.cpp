#include "tests/journey/JourneyWorld.h"

#include "core/config/SceneLoader.h"
#include "core/progress/LevelController.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Log.h"
#include "engine/platform/Platform.h"
#include "engine/platform/Screen.h"

#include <iomanip>
#include <sstream>

namespace Tarmora::Test
{

using namespace Engine;

JourneyWorld::JourneyWorld()
{
    Platform::Reset();
    Screen::SetSize(540, 960);
    Film = Film::FromEnvironment();
    _driver.emplace(Film ? &Film->Graphics() : nullptr);
}

JourneyWorld::~JourneyWorld()
{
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

std::string JourneyWorld::Drive(const std::string& command)
{
    std::string answer = _driver->Run(command);
    if (answer.starts_with("{\"error\""))
        throw std::runtime_error(command + ": " + answer);
    return answer;
}

std::vector<std::string> JourneyWorld::Logged()
{
    std::vector<std::string> texts;
    for (LogRecord& record : Log::Take())
        if (record.Level != LogLevel::Line && !record.Text.starts_with("[Analytics] Show"))
            texts.push_back(std::move(record.Text));
    return texts;
}

std::string JourneyWorld::LevelName()
{
    const int loop = LevelController::LevelLoop(), number = LevelController::LevelNumber();
    std::ostringstream name;
    name << std::setfill('0') << std::setw(2) << loop << '.' << std::setw(2) << number;
    if (const SettingLevelData* const level = SceneLoader::Instance().GetLevelData(loop, number))
        name << '-' << NameOf(level->GameMode) << '-' << level->OptionIndex;
    return name.str();
}

} // namespace Tarmora::Test

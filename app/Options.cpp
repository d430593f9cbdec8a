/*
 * Turns the words of the command line into an Options value and then puts that value into effect.
 * Parse reads text and changes nothing outside its result. Apply hands the values to the screen,
 * clock, random numbers, locale, calendar and data folder, and leaves Level and Scene to whoever
 * starts the game. Both refuse by throwing WrongOption with a message that names the trouble.
 */
#include "app/Options.h"

#include "core/debug/DebugService.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/SaveManager.h"
#include "core/saves/Settings.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Files.h"
#include "engine/platform/GameWindow.h"
#include "engine/platform/Locale.h"
#include "engine/platform/Random.h"
#include "engine/platform/Screen.h"
#include "engine/platform/Text.h"

#include <algorithm>
#include <filesystem>

namespace Skyquay
{

namespace
{

using Engine::ParseNumber;

// The two sides of "540x960"; the second is empty where there is no such sign.
std::pair<std::string_view, std::string_view> Split(std::string_view text, char sign)
{
    // Both results are views into the given text, which has to outlive them. Only the first sign
    // splits, so a second one stays in the right side.
    const std::size_t place = text.find(sign);
    if (place == std::string_view::npos)
        return {text, {}};
    return {text.substr(0, place), text.substr(place + 1)};
}

// Lets a parser answer with an empty optional and turns that into the message for the player, with
// the option's name and the text as it was typed.
template<class T>
T Need(std::optional<T> value, const std::string& name, std::string_view text)
{
    if (!value)
        throw WrongOption(name + " can't be \"" + std::string(text) + "\"; --help shows how it goes");
    return *std::move(value);
}

std::optional<LevelChoice> ParseLevel(std::string_view text)
{
    // "FindDifferences:2" gives option 2 and plain "FindDifferences" option 0. An unknown kind
    // throws here with a list of the known ones; a bad or negative number returns nothing, and
    // Need makes the message. Whether the option exists is checked only when the level starts.
    const auto [kind, option] = Split(text, ':');
    const std::optional<Tarmora::GameModes> mode = Engine::ValueNamed<Tarmora::GameModes>(kind);
    if (!mode) {
        std::string games;
        // Names that begin with "Obsolete" are kept out of the message. The comma goes in before
        // each name but the first.
        for (const auto& [name, game] : Engine::EntriesOf<Tarmora::GameModes>())
            if (!name.starts_with("Obsolete"))
                (games += games.empty() ? "" : ", ") += name;
        throw WrongOption("There is no mini-game \"" + std::string(kind) + "\" for --level, only " + games);
    }
    const std::optional<int> index = kind == text ? 0 : ParseNumber<int>(option);
    return index && *index >= 0 ? std::optional(LevelChoice{*mode, *index}) : std::nullopt;
}

// Saves don't belong among other things. The folder is new, empty, or one that the game has used before.
bool MayHoldData(const std::filesystem::path& folder)
{
    using namespace Tarmora;
    const std::string saves[] = {std::string(Settings::FileName), std::string(LevelController::FileName),
                                 std::string(PlayerData::FileName)};
    // With an error code the iterator of a missing folder is simply at its end, so the loop
    // doesn't run and a new folder counts as empty.
    std::error_code none;
    bool isEmpty = true;
    for (const auto& entry : std::filesystem::directory_iterator(folder, none)) {
        const std::filesystem::path& path = entry.path();
        const std::string name = path.filename();
        // A start that was killed may have left no more than "SaveData.byte.new", or a broken save that was set aside.
        const auto isSave = [&name](const std::string& save) {
            return name == save || name == save + ".new" || SaveManager::WasSetAside(name, save);
        };
        // One trace of the game is enough, whatever else lies in the folder. The engine's own
        // folder is such a trace if it is empty or holds preferences.json.
        if (std::ranges::any_of(saves, isSave) ||
            (name == Engine::Files::EngineFolder && (is_empty(path, none) || exists(path / "preferences.json", none))))
            return true;
        // A RemoteConfig.json is allowed but proves nothing. After a foreign name the loop must go
        // on, because entries come in no particular order and a save may still follow.
        isEmpty &= name == "RemoteConfig.json";
    }
    return isEmpty;
}

} // namespace

constinit const std::string_view Options::Help = R"(skyquay [options]

  --size 540x960              the window in pixels; without it, it fits the desktop. The picture in it, also that of a
                              driven run, is never wider than three quarters of its height
  --notch 60                  so many pixels at the top are covered, as on phones with a camera there
  --seed N                    where random numbers begin
  --locale ru_RU              the system's language
  --utc 2026-01-31T12:00:00Z  the date and time at the start
  --data FOLDER               where saves and preferences are kept
  --level KIND[:OPTION]       plays one mini-game straight away: FindDifferences:2
  --scene NAME                opens one scene of assets/Scenes by itself: SampleKit
  --debug                     adds the debug panel: a tab at the left edge opens it
  --fps 20                    how many frames a second the driven run has; 60 otherwise
  --drive                     runs without a window, by commands on standard input; "help" lists them
  --help
)";

// The arguments must come without the program's name, which would be refused as an unknown option.
// An option given twice keeps its last value, and --help doesn't end the reading, so a wrong word
// after it still throws.
Options Options::Parse(std::span<char* const> arguments)
{
    Options options;
    for (std::size_t i = 0; i < arguments.size(); ++i) {
        const std::string name = arguments[i];
        // What follows the name. Another option there means that it was forgotten.
        const auto value = [&]() -> std::string {
            // Only two dashes mark another option, so "--seed -5" still has its value. Taking the
            // value moves the loop's index past it.
            if (i + 1 == arguments.size() || std::string_view(arguments[i + 1]).starts_with("--"))
                throw WrongOption(name + " needs a value; --help shows which");
            return arguments[++i];
        };
        if (name == "--help" || name == "-h") {
            options.WantsHelp = true;
        } else if (name == "--drive") {
            options.IsDriven = true;
        } else if (name == "--debug") {
            options.HasDebugPanel = true;
        } else if (name == "--size") {
            // The text needs a name of its own: Split returns views into it, and the message
            // quotes it.
            const std::string text = value();
            const auto [width, height] = Split(text, 'x');
            const Engine::PictureSize size{Need(ParseNumber<int>(width), name, text),
                                           Need(ParseNumber<int>(height), name, text)};
            // The smaller side is held against the lower limit and the larger against the upper
            // one, which covers both: 0x960 fails by its 0.
            if (std::min(size.Width, size.Height) < 1 || std::max(size.Width, size.Height) > 8192)
                throw WrongOption("--size goes from 1x1 to 8192x8192");
            options.Size = size;
        } else if (name == "--notch") {
            const std::string text = value();
            const std::optional<int> pixels = ParseNumber<int>(text);
            // An empty optional compares as less than any number, so unreadable text and negative
            // numbers both end in Need's message.
            options.Notch = Need(pixels >= 0 ? pixels : std::nullopt, name, text);
        } else if (name == "--fps") {
            const std::string text = value();
            const std::optional<int> rate = ParseNumber<int>(text);
            // The lower limit also catches unreadable text; the upper one alone would let an empty
            // optional through.
            options.DrivenRate = Need(rate >= 15 && rate <= 240 ? rate : std::nullopt, name, text);
        } else if (name == "--seed") {
            const std::string text = value();
            // It is read as signed so that negative seeds work, too: -1 becomes
            // 18446744073709551615.
            options.Seed = static_cast<std::uint64_t>(Need(ParseNumber<std::int64_t>(text), name, text));
        } else if (name == "--locale") {
            options.Locale = value();
        } else if (name == "--utc") {
            const std::string text = value();
            options.Utc = Need(Engine::ParseDate(text, "yyyy-MM-ddTHH:mm:ssZ"), name, text);
        } else if (name == "--data") {
            options.DataFolder = value();
        } else if (name == "--level") {
            const std::string text = value();
            options.Level = Need(ParseLevel(text), name, text);
        } else if (name == "--scene") {
            options.Scene = value();
        } else {
            throw WrongOption("There is no option " + name + "; --help lists them all");
        }
    }
    return options;
}

// The data folder comes last, so when it is refused the settings before it have already been made.
void Options::Apply() const
{
    // The screen gets the size of the picture within the window, which can be smaller than the
    // window that was asked for.
    const auto [width, height] = Engine::GameWindow::PictureIn(Size.value_or(Engine::PictureSize{540, 960}));
    Engine::Screen::SetSize(width, height);
    Engine::Screen::SetInset({.Top = Notch});
    // --fps has no effect without --drive.
    if (IsDriven)
        Engine::Clock::SetDrivenRate(DrivenRate);
    if (HasDebugPanel)
        Tarmora::DebugService::Init();
    if (Seed)
        Engine::Random::Seed(*Seed);
    if (Locale)
        Engine::Locale::Set(*Locale);
    if (Utc)
        Engine::Calendar::SetUtc(*Utc);
    // This has to come before SetDataFolder, so that a folder with foreign things in it is never
    // taken into use.
    if (DataFolder && !MayHoldData(*DataFolder))
        throw WrongOption("--data: " + *DataFolder + " holds other things than the game's saves");
    if (DataFolder)
        if (const Engine::FileResult result = Engine::Files::SetDataFolder(*DataFolder); !result)
            throw WrongOption("--data: " + result.Error);
    // The lock is taken after the folder was chosen, so it holds the right one. It is needed
    // without --data as well, for the usual folder.
    if (!Engine::Files::LockDataFolder())
        throw WrongOption("The game is already running with the data in " + Engine::Files::DataFolder());
}

} // namespace Skyquay

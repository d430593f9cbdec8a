#pragma once

#include "base/GameKinds.h"
#include "engine/graphics/Picture.h"
#include "engine/platform/Calendar.h"

#include <cstdint>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>

namespace Skyquay
{

// A level of one mini-game: which of its variants.
struct LevelChoice
{
    Tarmora::GameModes Mode{};
    int Option = 0;
};

class WrongOption : public std::runtime_error
{
public:
    using std::runtime_error::runtime_error;
};

// What the command line asks for.
struct Options
{
    static const std::string_view Help;

    // Throws WrongOption.
    static Options Parse(std::span<char* const> arguments);

    // Sets the platform and the debug service as asked, after the platform was connected or reset. Throws WrongOption,
    // also if the data folder is in use by another running game.
    void Apply() const;

    bool WantsHelp = false;
    bool IsDriven = false;
    bool HasDebugPanel = false;
    std::optional<Engine::PictureSize> Size;
    int Notch = 0;
    int DrivenRate = 60;
    std::optional<std::uint64_t> Seed;
    std::optional<std::string> Locale;
    std::optional<Engine::UtcTime> Utc;
    std::optional<std::string> DataFolder;
    std::optional<LevelChoice> Level;
    std::optional<std::string> Scene;
};

} // namespace Skyquay

#pragma once

#include "core/saves/SavedRecord.h"
#include "engine/objects/Static.h"

#include <string>
#include <string_view>

namespace Tarmora
{

struct SettingsData
{
    bool IsVibrationOn = true;

    static constexpr std::string_view SavedName = "Tarmora.SettingsData";
    using SavedMembers = SavedList<&SettingsData::IsVibrationOn>;
};

// The player's own choices. A change is saved at once.
class Settings
{
public:
    static void Init();
    static constexpr std::string_view FileName = "SaveData.byte";
    static std::string Path();

    static bool IsVibrationOn() { return _data.IsVibrationOn; }
    static void SetIsVibrationOn(bool value);

    // Deletes everything that the game has saved, preferences too, and nothing else in the data folder. What is in
    // memory stays, and is written with the next change.
    static void Reset();

private:
    static inline auto& _data = Engine::Static<SettingsData>();
};

} // namespace Tarmora

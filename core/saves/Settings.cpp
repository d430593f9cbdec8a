#include "core/saves/Settings.h"

#include "core/VibrationManager.h"
#include "core/saves/SaveManager.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"

namespace Tarmora
{

std::string Settings::Path() { return Engine::Files::DataFolder() + "/SaveData.byte"; }

void Settings::Init()
{
    if (const auto saved = SaveManager::Read<SettingsData>(Path())) {
        _data = *saved;
    } else {
        _data = {};
        SaveManager::Save(Path(), _data);
    }
    VibrationManager::Init(&IsVibrationOn);
}

void Settings::SetIsVibrationOn(bool value)
{
    if (value == _data.IsVibrationOn)
        return;
    _data.IsVibrationOn = value;
    SaveManager::Save(Path(), _data);
}

void Settings::Reset()
{
    if (const Engine::FileResult result = Engine::Files::ClearDataFolder(); !result)
        Engine::Log::Error("[Settings] " + result.Error);
}

} // namespace Tarmora

/*
 * Keeps the settings in _data and saves them whole when one changes. Init loads them, or starts
 * from defaults and saves those if nothing could be read.
 */
#include "core/saves/Settings.h"

#include "core/VibrationManager.h"
#include "core/progress/LevelController.h"
#include "core/progress/PlayerData.h"
#include "core/saves/SaveManager.h"
#include "engine/platform/Files.h"
#include "engine/platform/Preferences.h"

namespace Tarmora
{

std::string Settings::Path() { return Engine::Files::DataFolder() + "/" + std::string(FileName); }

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

// Deletes the files and the preferences, but leaves _data as it is until Init runs again.
void Settings::Reset()
{
    for (const std::string& path : {Path(), LevelController::Path(), PlayerData::Path()})
        SaveManager::Delete(path);
    Engine::Preferences::DeleteAll();
}

} // namespace Tarmora

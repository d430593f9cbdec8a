#pragma once

#include "base/EngineExtensions/SettingsAsset.h"

#include <string>

namespace Tarmora
{

// The game's own settings:
//
//     class GameConfig final : public ConfigAsset<GameConfig>
template<class T>
class ConfigAsset : public Ambrell::SettingsAsset<T>
{
public:
    static void LogMissing() { Engine::Log::Error(std::string(Engine::ShortTypeName<T>()) + " not found."); }
};

} // namespace Tarmora

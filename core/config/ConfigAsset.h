#pragma once

#include "engine/objects/Assets.h"
#include "engine/platform/Log.h"

#include <string>

namespace Tarmora
{

// Settings that the game has one set of. The class names its file in a static ResourcePath:
//
//     class GameConfig final : public ConfigAsset<GameConfig>
template<class T>
class ConfigAsset : public Engine::Asset
{
public:
    // Read when it is first asked for. If there is no such file, an empty one takes its place, after an error.
    static T& Instance()
    {
        static Engine::Ref<T> instance;
        if (!instance)
            instance = Engine::Assets::Get<T>(T::ResourcePath);
        if (!instance) {
            Engine::Log::Error(std::string(Engine::ShortTypeName<T>()) + " not found.");
            instance = Engine::Assets::Make<T>(T::ResourcePath);
        }
        return *instance;
    }
};

} // namespace Tarmora

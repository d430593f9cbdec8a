#pragma once

#include "engine/objects/Assets.h"
#include "engine/platform/Log.h"

#include <string>

namespace Ambrell
{

// Settings of which there is one set. The class names its file in a static ResourcePath:
//
//     class LayerManager final : public SettingsAsset<LayerManager>
template<class T>
class SettingsAsset : public Engine::Asset
{
public:
    // Read when it is first asked for. If there is no such file, an empty one takes its place.
    static T& Instance()
    {
        static Engine::Ref<T> instance;
        if (!instance)
            instance = Engine::Assets::Get<T>(T::ResourcePath);
        if (!instance) {
            T::LogMissing();
            instance = Engine::Assets::Make<T>(T::ResourcePath);
        }
        return *instance;
    }

    // Tells that there is no file. A class may have words of its own, or none if it can do without.
    static void LogMissing() { Engine::Log::Error("Created new " + std::string(Engine::ShortTypeName<T>())); }
};

} // namespace Ambrell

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
    // Read when it is first asked for. If there is no such file, an empty one takes its place, after an error.
    static T& Instance()
    {
        static Engine::Ref<T> instance;
        if (!instance)
            instance = Engine::Assets::Get<T>(T::ResourcePath);
        if (!instance) {
            Engine::Log::Error(T::MissingNote(std::string(Engine::ShortTypeName<T>())));
            instance = Engine::Assets::Make<T>(T::ResourcePath);
        }
        return *instance;
    }

    // What the error says. A class may have a note of its own.
    static std::string MissingNote(const std::string& name) { return "Created new " + name; }
};

} // namespace Ambrell

/*
 * Answers requests for templates and assets from the one Library, which does the loading and keeps
 * the files. Both getters go through the same Load and differ only in which part of the file they
 * hand out.
 */
#include "engine/objects/Assets.h"

#include "engine/objects/Library.h"
#include "engine/platform/Files.h"

#include <algorithm>
#include <filesystem>

namespace Engine
{

Ref<SceneObject> Assets::GetTemplate(std::string_view path)
{
    const Library::File* file = Library::The().Load(path);
    return file ? file->Template : Ref<SceneObject>();
}

Ref<Asset> Assets::GetAsset(std::string_view path)
{
    const Library::File* file = Library::The().Load(path);
    return file ? file->Record : Ref<Asset>();
}

Asset& Assets::Make(const AssetType& type, std::string_view path) { return Library::The().Make(type, path); }

std::vector<std::string> Assets::Check()
{
    namespace fs = std::filesystem;
    const std::string& folder = Files::AssetFolder();
    std::vector<std::string> paths;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
        if (entry.path().extension() == ".json")
            paths.push_back(entry.path().string().substr(folder.size()));
    // A folder is listed in no particular order; sorting makes files load, and mistakes turn up,
    // in the same order everywhere.
    std::ranges::sort(paths);
    // Load wants the path without its ending, so "UI/Star.json" is asked for as "UI/Star".
    for (const std::string& path : paths)
        Library::The().Load(path.substr(0, path.rfind('.')));
    // These are read when they are first asked for.
    Library::The().LayerNumbers();
    Library::The().Scenes();
    return Library::The().Mistakes();
}

void Assets::ReleaseUnused() { Library::The().ReleaseUnused(); }

void Assets::Reset() { Library::Reset(); }

} // namespace Engine

#pragma once

#include "engine/objects/Asset.h"
#include "engine/objects/SceneObject.h"

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

// What the game was delivered with, by path without an ending: Get<SceneObject>("UI/Star") is the template in
// assets/UI/Star.json, Get<GameConfig>("Config/GameConfig") an asset. A file is read once, and kept until
// ReleaseUnused finds that nobody needs it.
class Assets
{
public:
    // None if there is no such file, or if it holds something else. Mistakes inside the file are logged with their
    // places; what they concern keeps its defaults.
    template<class T>
        requires(std::same_as<T, SceneObject> || std::derived_from<T, Asset>)
    static Ref<T> Get(std::string_view path)
    {
        if constexpr (std::same_as<T, SceneObject>)
            return GetTemplate(path);
        else if (T* asset = dynamic_cast<T*>(GetAsset(path).Get()))
            return *asset;
        else
            return {};
    }

    // An empty one, which stands under that path from now on: for settings that the game can do without.
    template<std::derived_from<Asset> T>
    static T& Make(std::string_view path)
    {
        return static_cast<T&>(Make(AssetTypeOf<T>(), path));
    }

    // Loads every data file of the game and returns all mistakes that were found, also in files loaded before.
    static std::vector<std::string> Check();

    // For a change of scene. Forgets the templates and scenes that weren't asked for since the last call, unless a
    // described field of something that stays refers to them; whoever else needs one for longer keeps its path. Assets
    // that have a file of their own always stay.
    static void ReleaseUnused();

    // As in a new process: every file is read anew. References to what was loaded become empty.
    static void Reset();

private:
    static Ref<SceneObject> GetTemplate(std::string_view path);
    static Ref<Asset> GetAsset(std::string_view path);
    static Asset& Make(const AssetType& type, std::string_view path);
};

// A reference in a field to a template or asset that is loaded when it is first used, so that a list of levels doesn't
// bring them all into memory.
template<class T>
class LazyRef
{
public:
    LazyRef() = default;
    explicit LazyRef(std::string path) : _path(std::move(path)) {}

    const std::string& Path() const { return _path; }
    explicit operator bool() const { return !_path.empty(); }
    Ref<T> Get() const { return _path.empty() ? Ref<T>() : Assets::Get<T>(_path); }

    bool operator==(const LazyRef&) const = default;

private:
    std::string _path;
};

} // namespace Engine

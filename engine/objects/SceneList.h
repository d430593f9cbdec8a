#pragma once

#include <span>
#include <string>
#include <string_view>

namespace Engine
{

class Scene;

struct SceneEntry
{
    int Index = -1;
    std::string Name; // the last word of its path
    std::string Path;
};

// The scenes that can be loaded: assets/Scenes.json lists their paths. A scene's file has its "objects", each as in a
// template; paths in it begin with the name of one of them.
class SceneList
{
public:
    static std::span<const SceneEntry> All();
    // Null if there is none.
    static const SceneEntry* At(int index);
    static const SceneEntry* Named(std::string_view name);

    // A new scene with copies of the file's objects. Throws if there is no such file.
    static Scene& Load(const SceneEntry& entry);
};

} // namespace Engine

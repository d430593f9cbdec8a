#pragma once

#include "engine/objects/Layers.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Vectors.h"

#include <array>
#include <span>
#include <string>
#include <string_view>

namespace Engine
{

class Data;
template<class T>
class Fields;
class TreeReader;

// How the world looks while a scene is the active one.
struct RenderSettings
{
    Color Background{0, 0, 0, 1};
    Color AmbientLight{0.5f, 0.5f, 0.5f, 1};
    bool HasFog = false;
    Color FogColor{0.5f, 0.5f, 0.5f, 1};
    float FogStart = 0;
    float FogEnd = 300;

    static void Describe(Fields<RenderSettings>& fields);
};

// Pairs of layers whose colliders take no notice of each other.
class LayerPairs
{
public:
    void Add(int layer, int other);
    bool Has(int layer, int other) const { return _partners[static_cast<std::size_t>(layer)].Has(other); }

private:
    std::array<LayerMask, 32> _partners{};
};

// A scene as its file describes it, from which any number of scenes can be filled.
//
//     {
//         "look": {"Background": "#88CCFF", "AmbientLight": "#808080"},
//         "apart": [["Default", "Thing"]],
//         "objects": [{"name": "Camera", ...}]
//     }
class SceneFile
{
public:
    RenderSettings Look;
    LayerPairs Apart;

    // Puts copies of the file's objects into a scene.
    void CopyTo(Scene& scene) const;
    // Holds the objects.
    const SceneObject& Root() const { return *_root; }

private:
    friend class Library;

    void Read(const Data& data, TreeReader& tree);

    Ref<SceneObject> _root;
};

// A scene that can be loaded: assets/Scenes.json lists their paths.
struct SceneEntry
{
    int Index = -1;
    std::string Name; // the last word of its path
    std::string Path;
};

class SceneList
{
public:
    static std::span<const SceneEntry> All();
    // Null if there is none.
    static const SceneEntry* At(int index);
    static const SceneEntry* Named(std::string_view name);
};

} // namespace Engine

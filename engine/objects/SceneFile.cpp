/*
 * Reads a scene's description into a look, pairs of layers and a tree of objects, and fills scenes
 * with copies of that tree. Read needs the root object to exist already, since dereferencing an
 * empty reference throws. CopyTo leaves the tree as it is, so it can be used again. The lookups in
 * SceneList return pointers into the library's own list.
 */
#include "engine/objects/SceneFile.h"

#include "engine/objects/Copier.h"
#include "engine/objects/Library.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Engine
{

void RenderSettings::Describe(Fields<RenderSettings>& fields)
{
    using R = RenderSettings;
    fields.Add<&R::Background, &R::AmbientLight, &R::HasFog, &R::FogColor, &R::FogStart, &R::FogEnd>();
}

void LayerPairs::Add(int layer, int other)
{
    // Stored both ways, so that Has answers alike in either order: Add(0, 8) puts 8 into mask 0
    // and 0 into mask 8. Both layers index the 32 masks and must be from 0 to 31.
    LayerMask& partners = _partners[static_cast<std::size_t>(layer)];
    partners = partners | LayerMask::Of(other);
    LayerMask& others = _partners[static_cast<std::size_t>(other)];
    others = others | LayerMask::Of(layer);
}

void SceneFile::Read(const Data& data, TreeReader& tree)
{
    for (const Data item : data) {
        if (item.Key() == "objects") {
            tree.ReadChildren(*_root, item);
        } else if (item.Key() == "look") {
            Reading().ReadFields(&Look, DescriptionOf<RenderSettings>(), item);
        } else if (item.Key() == "apart") {
            for (const Data pair : item) {
                Layer layer, other;
                Values::Read(layer, pair[0]);
                Values::Read(other, pair[1]);
                Apart.Add(layer, other);
            }
        } else {
            Reading::Report(item, "a scene has \"objects\", a \"look\" and layers \"apart\", but no \"" +
                                      std::string(item.Key()) + '"');
        }
    }
}

void SceneFile::CopyTo(Scene& scene) const
{
    SceneObject& root = Copier::Copy(*_root);
    scene.TakeChildren(root);
    // The copied root was only a carrier. Its children must have left it by now, or they would end
    // with it.
    DestroyNow(Ref<SceneObject>(root));
}

std::span<const SceneEntry> SceneList::All() { return Library::The().Scenes(); }

const SceneEntry* SceneList::At(int index)
{
    const std::span<const SceneEntry> scenes = All();
    return index >= 0 && static_cast<std::size_t>(index) < scenes.size() ? &scenes[static_cast<std::size_t>(index)]
                                                                         : nullptr;
}

const SceneEntry* SceneList::Named(std::string_view name)
{
    const std::span<const SceneEntry> scenes = All();
    // The first match wins if several paths end in the same word.
    const auto found = std::ranges::find(scenes, name, &SceneEntry::Name);
    return found == scenes.end() ? nullptr : &*found;
}

} // namespace Engine

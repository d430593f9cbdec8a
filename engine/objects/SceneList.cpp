/*
 * Looks up the scenes that can be loaded and turns an entry into a filled scene. Load gets the
 * file from the library, copies its tree, moves the copy's children into a new scene and drops the
 * emptied root.
 */
#include "engine/objects/SceneList.h"

#include "engine/objects/Copier.h"
#include "engine/objects/Library.h"
#include "engine/objects/Scene.h"

#include <algorithm>
#include <stdexcept>

namespace Engine
{

std::span<const SceneEntry> SceneList::All() { return Library::The().Scenes(); }

const SceneEntry* SceneList::At(int index)
{
    const std::span<const SceneEntry> scenes = All();
    // For -1 this wraps to a huge number, but the sign is tested before it is used.
    const auto place = static_cast<std::size_t>(index);
    return index >= 0 && place < scenes.size() ? &scenes[place] : nullptr;
}

const SceneEntry* SceneList::Named(std::string_view name)
{
    const std::span<const SceneEntry> scenes = All();
    const auto found = std::ranges::find(scenes, name, &SceneEntry::Name);
    return found == scenes.end() ? nullptr : &*found;
}

Scene& SceneList::Load(const SceneEntry& entry)
{
    const Library::File* file = Library::The().Load(entry.Path);
    // Checked before Create, so that a failed load leaves no empty scene behind.
    if (!file || !file->Scene)
        throw std::runtime_error("there is no scene " + entry.Path);
    SceneObject& copy = Copier::Copy(*file->Scene);
    Scene& scene = Scene::Create(entry.Name, entry.Index);
    scene.TakeChildren(copy);
    DestroyNow(Ref<SceneObject>(copy));
    return scene;
}

} // namespace Engine

/*
 * Copies a tree of scene objects in two passes. CopyTree builds all objects and components and
 * notes each one's copy in a shared Work; CopyFields then fills the described fields. The second
 * pass needs the first to be complete, since a field may refer to anything in the tree. Copy
 * empties the Work again, and the free functions put the result under a parent or into the active
 * scene.
 */
#include "engine/objects/Copier.h"

#include "engine/objects/Guard.h"
#include "engine/objects/Lifecycle.h"
#include "engine/objects/Scene.h"

#include <algorithm>
#include <vector>

namespace Engine
{

namespace
{

struct Pair
{
    const SceneObject* Source;
    SceneObject* Copy;
};

struct Work
{
    // The trees' objects, parents first.
    std::vector<Pair> Objects;
    // Copies by the slots of their sources.
    std::vector<Tracked*> Counterparts;

    void Enter(const Tracked& source, Tracked* copy)
    {
        // Slot 7 in an empty table makes it 8 long, the other entries null.
        if (Counterparts.size() <= source.Id().Slot)
            Counterparts.resize(source.Id().Slot + 1);
        Counterparts[source.Id().Slot] = copy;
    }
};

Work& TheWork()
{
    static Work& work = *new Work;
    return work;
}

} // namespace

Tracked* Copier::Counterpart(Identity source)
{
    const std::vector<Tracked*>& counterparts = TheWork().Counterparts;
    // A dead source has no counterpart, even if its slot has an entry.
    return source.IsAlive() && source.Slot < counterparts.size() ? counterparts[source.Slot] : nullptr;
}

SceneObject& Copier::CopyTree(const SceneObject& source)
{
    auto* copy = new SceneObject(source._name);
    copy->_tag = source._tag;
    copy->_layer = source._layer;
    copy->_isActive = source._isActive;
    copy->_position = source._position;
    copy->_rotation = source._rotation;
    copy->_scale = source._scale;
    TheWork().Enter(source, copy);
    TheWork().Objects.push_back({&source, copy});

    copy->_components.reserve(source._components.size());
    // Keeps the source's order: CopyFields and CopyObjectOf match components by index.
    for (const Component* component : source._components) {
        Component& counterpart = Lifecycle::Attach(*copy, component->Type());
        counterpart._isEnabled = component->_isEnabled;
        TheWork().Enter(*component, &counterpart);
    }
    copy->_children.reserve(source._children.size());
    // Children marked as own parts are left out, so a reference to one finds no counterpart.
    for (const SceneObject* child : source._children)
        if (!child->_isOwnPart)
            CopyTree(*child).Attach(copy, nullptr);
    return *copy;
}

void Copier::CopyFields(const SceneObject& source, SceneObject& copy)
{
    for (std::size_t i = 0; i < copy._components.size(); ++i) {
        const void* from = ComponentType::Whole(*source._components[i]);
        void* to = ComponentType::Whole(*copy._components[i]);
        for (const Field& field : copy._components[i]->Type().Fields().Fields) {
            field.Type->Copy(field.In(to), field.In(from));
            // Must follow the copying, which would otherwise overwrite the redirected value.
            if (field.Type->Redirect)
                field.Type->Redirect(field.In(to));
        }
        // Components later in the tree don't have their fields yet when this one is told.
        Guard(copy._components[i], [&] { copy._components[i]->OnCopied(*source._components[i]); });
    }
}

SceneObject& Copier::Copy(const SceneObject& source)
{
    Work& work = TheWork();
    SceneObject& copy = CopyTree(source);
    for (const Pair& pair : work.Objects)
        CopyFields(*pair.Source, *pair.Copy);
    // Clears only the slots this copy has used, not the whole table, which is as long as the
    // highest slot so far. Entries left behind would lead a later copy into this one.
    for (const Pair& pair : work.Objects) {
        work.Counterparts[pair.Source->Id().Slot] = nullptr;
        for (const Component* component : pair.Source->_components)
            work.Counterparts[component->Id().Slot] = nullptr;
    }
    work.Objects.clear();
    return copy;
}

SceneObject& Copy(const SceneObject& source, Ref<SceneObject> parent)
{
    SceneObject& copy = Copier::Copy(source);
    if (parent)
        copy.PutInto(parent, copy.LocalPosition(), copy.LocalRotation(), copy.LocalScale());
    else
        copy.MoveTo(Scene::Active());
    return copy;
}

Component& CopyObjectOf(const Component& source, Ref<SceneObject> parent)
{
    // The copy has its components at the same places, so the third of the source gives the third
    // of the copy.
    const std::span<Component* const> components = source.Object().Components();
    const auto place = std::ranges::find(components, &source) - components.begin();
    return *Copy(source.Object(), parent).Components()[static_cast<std::size_t>(place)];
}

SceneObject& CopyInPlace(const SceneObject& source, Ref<SceneObject> parent)
{
    SceneObject& copy = Copier::Copy(source);
    // The copy has no parent yet, so the source's world values, set as local ones, put it where
    // the source stands. This has to come before PutUnder.
    copy.SetLocalPosition(source.Position()).SetLocalRotation(source.Rotation()).SetLocalScale(source.WorldScale());
    if (parent)
        copy.PutUnder(parent);
    else
        copy.MoveTo(Scene::Active());
    return copy;
}

} // namespace Engine

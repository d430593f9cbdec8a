/*
 * Turns data into scene objects in two phases that share three queues. Make, ReadSelf and
 * ReadBelow create objects and attach components at once, but only queue component fields,
 * "layerOfAll" layers and the places where templates were used. ReadFields then works through the
 * queues, so it has to come last. Changes to a template's copy take the same path as new objects,
 * through ReadChange back into ReadSelf and ReadBelow.
 */
#include "engine/objects/TreeReader.h"

#include "engine/objects/ComponentType.h"
#include "engine/objects/Copier.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Lifecycle.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <utility>

namespace Engine
{

namespace
{

template<class T>
T Read(const Data& data, T value = {})
{
    Values::Read(value, data);
    return value;
}

// Looks only behind the last slash: "Body/Lid:MeshRenderer" is a component's path, "Body/Lid" an
// object's. Without a slash, npos + 1 wraps to 0 and the whole path is searched.
bool IsComponentPath(std::string_view path) { return path.find_first_of(":#", path.rfind('/') + 1) != path.npos; }

} // namespace

SceneObject& TreeReader::Make(SceneObject& parent, const Data& data, std::string name)
{
    const SceneObject* source = data["template"] ? Reading::FindTemplate(data["template"]) : nullptr;
    // A template that isn't found also ends here, so an empty object takes its place and reading
    // goes on.
    if (!source)
        return SceneObject::Create(std::move(name), parent);
    SceneObject& copy = Copier::Copy(*source);
    if (!name.empty())
        copy.SetName(std::move(name));
    return copy.PutInto(parent, copy.LocalPosition(), copy.LocalRotation(), copy.LocalScale());
}

// Values that can't be read fall back: position, rotation and scale to what the object has,
// "active" to true. A single number as the scale counts for all three axes. The keys in the last
// condition are handled by other methods and are listed only so that they aren't reported as
// unknown.
void TreeReader::ReadSelf(SceneObject& object, const Data& data)
{
    for (const Data item : data) {
        const std::string_view key = item.Key();
        if (key == "tag")
            object.SetTag(Read<std::string>(item));
        else if (key == "layer")
            object.SetOwnLayer(Read<Layer>(item));
        else if (key == "active")
            object.SetActive(Read(item, true));
        else if (key == "position")
            object.SetLocalPosition(Read(item, object.LocalPosition()));
        else if (key == "rotation")
            object.SetLocalRotation(Read(item, object.LocalRotation()));
        else if (key == "scale")
            object.SetLocalScale(item.Is(DataKind::Number) ? Vector3(item.AsFloat()) : Read(item, object.LocalScale()));
        else if (key == "components")
            ReadComponents(object, item);
        else if (key != "name" && key != "template" && key != "children" && key != "changes" && key != "layerOfAll")
            Reading::Report(item, "an object has no \"" + std::string(key) + "\"");
    }
}

// An entry without a known type is reported and skipped; the others are still attached.
void TreeReader::ReadComponents(SceneObject& object, const Data& components)
{
    if (!components.Is(DataKind::List))
        return Reading::ReportKind(components, "a list of components");
    for (const Data data : components) {
        const std::string_view name = data["type"].AsText();
        if (const ComponentType* type = ComponentTypes::Find(name))
            ReadComponent(Lifecycle::Attach(object, *type), data);
        else if (name.empty())
            Reading::Report(data, "a component needs a \"type\"");
        else
            Reading::Report(data["type"], "there is no component " + std::string(name));
    }
}

void TreeReader::ReadComponent(Component& component, const Data& data)
{
    // Takes effect at once, unlike the fields, which is why ReadFields names "enabled" among the
    // keys that are no fields.
    if (const Data isEnabled = data["enabled"])
        component.SetEnabled(Read(isEnabled, true));
    // A field may refer to an object that is only made further down in the data, so it has to
    // wait.
    _settings.push_back({component, data});
}

void TreeReader::ReadBelow(SceneObject& object, const Data& data)
{
    if (data["template"])
        _copies.emplace_back(object.Id(), data);
    // Queued before the children are read, so an inner "layerOfAll" comes later in the list and
    // overrides the outer one for its part of the tree.
    if (const Data layer = data["layerOfAll"])
        _layers.push_back({object, Read<Layer>(layer)});
    // Changes go before the children, so their paths are looked up while the data's own children
    // don't exist yet.
    if (const Data changes = data["changes"]) {
        if (!changes.Is(DataKind::Map))
            Reading::ReportKind(changes, "a map of paths");
        for (const Data change : changes)
            ReadChange(object, change);
    }
    if (const Data children = data["children"])
        ReadChildren(object, children);
}

void TreeReader::ReadChildren(SceneObject& parent, const Data& children)
{
    if (!children.Is(DataKind::List))
        return Reading::ReportKind(children, "a list of objects");
    for (const Data data : children) {
        const std::string_view name = data["name"].AsText();
        // Only reported: the object is made all the same, with an empty name. With a template it
        // keeps the template's name.
        if (name.empty() && !data["template"])
            Reading::Report(data, "an object needs a \"name\"");
        SceneObject& child = Make(parent, data, std::string(name));
        ReadSelf(child, data);
        ReadBelow(child, data);
    }
}

// The new object takes over name, placement and index, so the old one must live until these are
// read. Afterwards only the returned object may be used. Settings already queued for the old one's
// components find their target gone and are skipped.
SceneObject& TreeReader::Replace(SceneObject& object, const Data& data)
{
    SceneObject& parent = *object.Parent();
    SceneObject& other = Make(parent, data, object.Name());
    other.SetLocalPosition(object.LocalPosition())
        .SetLocalRotation(object.LocalRotation())
        .SetLocalScale(object.LocalScale())
        .SetIndex(object.Index());
    DestroyNow(Ref<SceneObject>(object));
    return other;
}

void TreeReader::ReadChange(SceneObject& top, const Data& change)
{
    const std::string_view path = change.Key();
    const bool isRemoved = change.Is(DataKind::Null);
    if (!isRemoved && !change.Is(DataKind::Map))
        return Reading::ReportKind(change, "a map of changes, or null");
    // Paths of changes count from the changed object, not from the top of the whole tree as those
    // in fields do.
    Reading inside(top);
    if (IsComponentPath(path)) {
        Component* component = inside.FindComponent(path, change, "component", [](Component&) { return true; });
        if (component && isRemoved)
            DestroyNow(Ref<Component>(component));
        else if (component)
            ReadComponent(*component, change);
    } else if (SceneObject* object = inside.FindObject(path, change)) {
        if (isRemoved)
            return DestroyNow(Ref<SceneObject>(object));
        // Has to come before the rest, so that name, components and further changes go to the
        // replacement and not to the object that is destroyed.
        if (change["template"])
            object = &Replace(*object, change);
        // ReadSelf passes over "name", since new objects get theirs in Make.
        if (const Data name = change["name"])
            object->SetName(Read<std::string>(name));
        ReadSelf(*object, change);
        ReadBelow(*object, change);
    }
}

void TreeReader::ReadFields()
{
    // Either queue may hold targets that a later change removed or replaced, hence the checks for
    // what is gone.
    for (const auto& [top, layer] : _layers)
        if (top)
            top->SetLayer(layer);
    for (const Setting& setting : _settings)
        if (Component* component = setting.Target.Get())
            _reading.ReadFields(ComponentType::Whole(*component), component->Type().Fields(), setting.Fields,
                                {"type", "enabled"});
    CheckCopied(_top);
}

// Components with a queued setting are passed over; this is for those that no data here mentions.
void TreeReader::CheckCopied(const SceneObject& object) const
{
    for (Component* component : object.Components())
        for (const Field& field : component->Type().Fields().Fields)
            if (field.IsMissing(ComponentType::Whole(*component)) &&
                std::ranges::none_of(_settings, [&](const Setting& here) { return here.Target.Get() == component; }))
                Reading::Report(PlaceOfCopy(object), std::string(component->Type().Name()) + " of " + object.Path() +
                                                         " needs its \"" + std::string(field.Name) + '"');
    for (const SceneObject* child : object.Children())
        CheckCopied(*child);
}

// Climbs from the object to the nearest one that was made from a template, so with templates
// inside templates the innermost use recorded here is named.
Data TreeReader::PlaceOfCopy(const SceneObject& object) const
{
    const auto copy = std::ranges::find(_copies, object.Id(), &std::pair<Identity, Data>::first);
    return copy == _copies.end() && object.Parent() ? PlaceOfCopy(*object.Parent()) : copy->second;
}

} // namespace Engine

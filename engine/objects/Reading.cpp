/*
 * Puts the values of data into described fields and finds what the references among them mean.
 * ReadFields gives each value to the type of its field, which gets this Reading too and can ask it
 * for objects, components and assets. Object paths that begin with a slash go to the Library,
 * others count from _top; asset names without a slash are looked for in the same file. A mistake
 * is reported with its place and reading goes on, with null for what wasn't found.
 */
#include "engine/objects/Reading.h"

#include "engine/objects/Asset.h"
#include "engine/objects/ComponentType.h"
#include "engine/objects/Fields.h"
#include "engine/objects/Library.h"
#include "engine/objects/SceneObject.h"

#include <algorithm>
#include <charconv>
#include <exception>

namespace Engine
{

namespace
{

std::string Quoted(std::string_view text) { return '"' + std::string(text) + '"'; }

std::string ListOf(const auto& things, auto nameOf)
{
    std::string list;
    // Names A and B give ", only A, B"; without any names the text stays empty.
    for (const auto& thing : things)
        (list += list.empty() ? ", only " : ", ") += nameOf(thing);
    return list;
}

// The only child of that name.
SceneObject* ChildNamed(const SceneObject& parent, std::string_view name, const Data& where)
{
    const auto isIt = [&](const SceneObject* child) { return child->Name() == name; };
    const auto children = parent.Children();
    const auto found = std::ranges::find_if(children, isIt);
    if (found == children.end()) {
        Reading::Report(where, parent.Path() + " has no " + Quoted(name) +
                                   ListOf(children, [](const SceneObject* child) { return child->Name(); }));
        return nullptr;
    }
    // A name that is there twice is reported, but the first child is used all the same.
    if (std::find_if(found + 1, children.end(), isIt) != children.end())
        Reading::Report(where, parent.Path() + " has more than one " + Quoted(name));
    return *found;
}

SceneObject* ObjectBelow(const SceneObject& top, std::string_view path, const Data& where)
{
    // "Body/Arm" looks for "Body" here and for "Arm" below it. Without a slash the whole path is
    // the name. A null needs no report on the way back, as ChildNamed has made it.
    const std::size_t slash = path.find('/');
    SceneObject* child = ChildNamed(top, path.substr(0, slash), where);
    return !child || slash == path.npos ? child : ObjectBelow(*child, path.substr(slash + 1), where);
}

// "Body/Arm#2", "Body/Arm:Star"
struct ComponentPath
{
    std::string_view Object;
    std::string_view Class;
    int Number = 1;

    explicit ComponentPath(std::string_view path) : Object(path)
    {
        // Looks only behind the last slash, so these signs may stand in the names of parents.
        // Without a slash, npos + 1 wraps round to 0, the start.
        const std::size_t end = path.find_first_of(":#", path.rfind('/') + 1);
        if (end == path.npos)
            return;
        Object = path.substr(0, end);
        const std::string_view rest = path.substr(end + 1);
        // "Body/Arm#2" gives the object "Body/Arm" and the number 2. If no number follows the "#",
        // from_chars leaves the 1 in place.
        if (path[end] == ':')
            Class = rest;
        else
            std::from_chars(rest.data(), rest.data() + rest.size(), Number);
    }

    bool Fits(std::string_view className) const
    {
        // The end of a class name will do if a dot stands before it: "Star" fits "Game.Star" but
        // not "Game.BigStar". Equal names are settled first, so there is always a character before
        // the end to look at.
        return Class.empty() || className == Class ||
               (className.ends_with(Class) && className[className.size() - Class.size() - 1] == '.');
    }
};

Data RecordNamed(const Data& data, std::string_view name)
{
    // Goes through records in depth, each before what it contains, and the first of that name
    // wins.
    if (data["name"].AsText() == name)
        return data;
    for (const Data item : data)
        if (const Data found = RecordNamed(item, name))
            return found;
    return {};
}

// What a component or a record is called in its file.
std::string NameOf(const Data& map)
{
    const std::string_view type = map["type"].AsText(map.Key());
    return type.empty() ? "this" : std::string(type);
}

// A text that names something; an empty one and null don't, anything else is a mistake.
std::string_view Named(const Data& data)
{
    if (!data.Is(DataKind::Text) && !data.Is(DataKind::Null))
        Reading::ReportKind(data, "a path");
    return data.AsText();
}

} // namespace

void Reading::Report(const Data& where, std::string_view problem)
{
    Library::The().Report(where.Place() + ": " + std::string(problem));
}

void Reading::ReportKind(const Data& found, std::string_view expected)
{
    Report(found, "expected " + std::string(expected) + ", not " + found.Describe());
}

void Reading::ReadFields(void* whole, const Description& description, const Data& map,
                         std::initializer_list<std::string_view> otherKeys)
{
    if (!map.Is(DataKind::Map))
        return ReportKind(map, "a map of fields");
    for (const Data item : map) {
        if (const Field* field = description.Find(item.Key())) {
            // Caught for each field by itself, so one bad value doesn't keep the rest from being
            // read.
            try {
                field->Type->Read(field->In(whole), item, *this);
            } catch (const std::exception& error) {
                Report(item, error.what());
            }
        } else if (_style == DataStyle::Assets && std::ranges::find(otherKeys, item.Key()) == otherKeys.end()) {
            // Only the style of assets gets here; in the other, unknown keys are passed over.
            Report(item, "there is no field " + Quoted(item.Key()) +
                             ListOf(description.Fields, [](const Field& known) { return known.Name; }));
        }
    }
    // Checked once everything has been read. Only keys absent from the map count here, so a value
    // that failed above isn't reported again as missing.
    for (const Field& field : description.Fields)
        if (field.IsMissing(whole) && !map[field.Name])
            Report(map, NameOf(map) + " needs its " + Quoted(field.Name));
}

SceneObject* Reading::FindObject(const Data& path) const { return FindObject(Named(path), path); }

SceneObject* Reading::FindObject(std::string_view path, const Data& where) const
{
    // No path is no mistake: the answer is null without a report.
    if (path.empty())
        return nullptr;
    // Comes before the look at _top, so paths to other files work without a tree as well.
    if (path.front() == '/')
        return Library::The().FindObject(path, Library::Needs::Existence, where);
    if (!_top) {
        Report(where, "there are no objects here to find " + Quoted(path) + " among");
        return nullptr;
    }
    return path == "." ? const_cast<SceneObject*>(_top) : ObjectBelow(*_top, path, where);
}

SceneObject* Reading::FindTemplate(const Data& path)
{
    // Goes to the Library even without a leading slash, and asks for everything where FindObject
    // asks only for existence.
    return Library::The().FindObject(Named(path), Library::Needs::Everything, path);
}

Component* Reading::FindComponent(const Data& path, std::string_view wanted,
                                  const std::function<bool(Component&)>& willDo) const
{
    return FindComponent(Named(path), path, wanted, willDo);
}

Component* Reading::FindComponent(std::string_view text, const Data& where, std::string_view wanted,
                                  const std::function<bool(Component&)>& willDo) const
{
    const ComponentPath path(text);
    // ":Star" leaves the object empty though the text isn't, and "." then stands for the top. An
    // empty text stays empty, which gives null without a report.
    const bool isOnTop = path.Object.empty() && !text.empty();
    const SceneObject* object = FindObject(isOnTop ? "." : path.Object, where);
    if (!object)
        return nullptr;
    // Counts down only at components that fit and will do: for "Body#2" the first makes it 1, the
    // second 0. A number of 0 is never met and ends in the report.
    int number = path.Number;
    for (Component* component : object->Components())
        if (path.Fits(component->Type().Name()) && willDo(*component) && --number == 0)
            return component;
    Report(where, object->Path() + " has no " + std::string(path.Class.empty() ? wanted : path.Class) +
                      (path.Number > 1 ? " number " + std::to_string(path.Number) : ""));
    return nullptr;
}

Asset* Reading::FindAsset(const Data& data, const AssetType& expected, bool (*willDo)(Asset&))
{
    Asset* asset = nullptr;
    if (data.Is(DataKind::Map)) {
        asset = ReadRecord(data, expected);
    } else if (const std::string_view name = Named(data); name.empty()) {
        return nullptr;
    } else if (name.front() == '/') {
        if (const Library::File* file = Library::The().Open(name))
            asset = file->Record.Get();
        // Covers both a file that didn't open and one without a record.
        if (!asset)
            Report(data, "there is no asset " + std::string(name));
    } else if (const Data record = RecordNamed(data.File()->Root(), name)) {
        asset = ReadRecord(record, expected);
    } else {
        Report(data, "this file has no record with the name " + Quoted(name));
    }
    // Checked for every way of finding it, as a record's own "type" may name a class other than
    // the expected one.
    if (asset && !willDo(*asset)) {
        Report(data, "expected a " + std::string(expected.Name()) + ", not a " + std::string(asset->Type().Name()));
        return nullptr;
    }
    return asset;
}

Asset* Reading::ReadRecord(const Data& data, const AssetType& expected)
{
    // A record that several fields name is made once, and all of them get the same asset.
    const auto known = std::ranges::find(_records, data, &std::pair<Data, Asset*>::first);
    if (known != _records.end())
        return known->second;

    const Data name = data["type"];
    const AssetType* type = name ? AssetTypes::Find(name.AsText()) : &expected;
    // Without a "type" the expected class is made, which won't do if that is abstract; then the
    // record has to name one.
    if (!type || type->IsAbstract()) {
        Report(data, name ? "there is no class of assets " + std::string(name.AsText())
                          : "a " + std::string(expected.Name()) + " comes in kinds: it needs a \"type\"");
        return nullptr;
    }
    Asset& asset = type->Make(data.Place());
    Library::The().Keep(asset);
    // Known before its fields are read, which may lead back here.
    _records.emplace_back(data, &asset);
    // Both keys have been dealt with outside the fields, so they don't count as unknown. The asset
    // is returned even if some of its fields were reported.
    ReadFields(AssetType::Whole(asset), type->Fields(), data, {"type", "name"});
    return &asset;
}

} // namespace Engine

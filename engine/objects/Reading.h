#pragma once

#include "engine/objects/Data.h"
#include "engine/objects/DataWriter.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine
{

class Asset;
class AssetType;
class Component;
class SceneObject;
struct Description;

// Goes along while the values of a file are put into objects: it knows what references in the file mean, and takes
// note of every mistake.
class Reading
{
public:
    // For data without a tree of objects.
    explicit Reading(DataStyle style = DataStyle::Assets) : _style(style) {}
    // For the components of a tree; paths in the data count from its top.
    explicit Reading(const SceneObject& top) : _top(&top) {}

    DataStyle Style() const { return _style; }

    // Logs "assets/UI/Star.json:12: there is no ...", and keeps it for the check over all assets.
    static void Report(const Data& where, std::string_view problem);
    // "expected a number, not the text "x""
    static void ReportKind(const Data& found, std::string_view expected);

    // Sets the described fields of a thing from a map, but for the keys with a meaning of their own.
    void ReadFields(void* whole, const Description& description, const Data& map,
                    std::initializer_list<std::string_view> otherKeys = {});

    // What a path refers to, or null, after a report if it is wrong. "/UI/Star" is another file's tree, "/UI/Star/Body"
    // a part of it, "Body/Arm" a part of this one, "." its top.
    SceneObject* FindObject(const Data& path) const;
    SceneObject* FindObject(std::string_view path, const Data& where) const;
    // The first component on that object that will do; "Body#2" is the second, "Body:Tarmora.Runner.Star" or
    // "Body:Star" the first of that class; ":Star" is on the top.
    Component* FindComponent(const Data& path, std::string_view wanted,
                             const std::function<bool(Component&)>& willDo) const;
    Component* FindComponent(std::string_view path, const Data& where, std::string_view wanted,
                             const std::function<bool(Component&)>& willDo) const;
    // "/Config/GameConfig" is another file; a map is a record that stands right here, of the class that it names as its
    // "type", else of the one expected; "Hello" is the record in this file with that "name".
    Asset* FindAsset(const Data& data, const AssetType& expected, bool (*willDo)(Asset&));
    // A whole tree of another file, ready to be copied.
    static SceneObject* FindTemplate(const Data& path);

private:
    Asset* ReadRecord(const Data& data, const AssetType& expected);

    const SceneObject* _top = nullptr;
    DataStyle _style = DataStyle::Assets;
    std::vector<std::pair<Data, Asset*>> _records;
};

} // namespace Engine

#pragma once

#include "engine/objects/Data.h"
#include "engine/objects/DataWriter.h"

#include <initializer_list>
#include <string>
#include <string_view>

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
    // For data that refers to nothing.
    explicit Reading(DataStyle style = DataStyle::Assets) : _style(style) {}
    // For the components of a tree; paths in the data count from its top.
    explicit Reading(const SceneObject& top) : _top(&top) {}

    DataStyle Style() const { return _style; }

    // Logs "assets/UI/Star.json:12: there is no ...", and keeps it for the check over all assets.
    static void Report(const Data& where, std::string_view problem);
    // "expected a number, found the text "x"".
    static void ReportKind(const Data& found, std::string_view expected);

    // Sets the described fields of a thing from a map, but for the keys with a meaning of their own.
    void ReadFields(void* whole, const Description& description, const Data& map,
                    std::initializer_list<std::string_view> otherKeys = {});

    // What a text refers to, or null, after a report if it is wrong. "/UI/Star" is another file's, "/UI/Star/Body" a
    // part of it, "Body/Arm" a part of this tree, "." its top.
    SceneObject* FindObject(const Data& path);
    // The first component on that object that will do; "Body#2" is the second one, "Body:Tarmora.Runner.Star" the
    // first of that class.
    Component* FindComponent(const Data& path, std::string_view wanted, bool (*willDo)(Component&));
    // Another file, or a record that stands right here, of the class that it names or else of the one expected.
    Asset* FindAsset(const Data& data, const AssetType& expected, bool (*willDo)(Asset&));

private:
    const SceneObject* _top = nullptr;
    DataStyle _style = DataStyle::Assets;
};

} // namespace Engine

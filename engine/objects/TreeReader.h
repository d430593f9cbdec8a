#pragma once

#include "engine/objects/Data.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Reading.h"
#include "engine/objects/SceneObject.h"

#include <string>
#include <utility>
#include <vector>

namespace Engine
{

// Builds the objects that a file describes. All of them exist before the first field is set, so that references find
// their targets.
//
//     {
//         "tag": "Plate", "layer": "Foreground", "active": false,
//         "position": [0, 1, 0], "rotation": [0, 90, 0], "scale": 2,
//         "components": [{"type": "Tarmora.Runner.Star", "enabled": false, "_collider": "Body"}],
//         "children": [
//             {"name": "Body"},
//             {"name": "Red", "template": "/Props/Suitcase", "changes": {
//                 "Lid": {"rotation": [-90, 0, 0]},            // an object inside, changed like any other
//                 "Lid:MeshRenderer": {"_sortingOrder": 2},    // fields of a component
//                 "Wheel": {"template": "/Props/Ball"},        // something else in its place
//                 "Handle": null                               // taken away; works for components too
//             }}
//         ]
//     }
//
// "layerOfAll" sets the layer of an object and everything below it, also inside templates, but for what the same file
// gives a "layerOfAll" of its own.
class TreeReader
{
public:
    // Paths in the data count from the top.
    explicit TreeReader(const SceneObject& top) : _top(top), _reading(top) {}

    // Without a "template" in the data an empty object, else a copy of that one; its own name if none is given.
    static SceneObject& Make(SceneObject& parent, const Data& data, std::string name);

    // What the data says of the object itself, and its components.
    void ReadSelf(SceneObject& object, const Data& data);
    // Its children, and the changes inside of it.
    void ReadBelow(SceneObject& object, const Data& data);
    void ReadChildren(SceneObject& parent, const Data& children);
    // Once everything exists. A needed reference that is left out is reported, unless a template has null for it: then
    // whoever uses the template sets it.
    void ReadFields();

private:
    struct Setting
    {
        Ref<Component> Target;
        Data Fields;
    };

    void ReadComponents(SceneObject& object, const Data& components);
    // By a copy of another template.
    static SceneObject& Replace(SceneObject& object, const Data& data);
    void ReadChange(SceneObject& top, const Data& change);
    void ReadComponent(Component& component, const Data& data);
    // What came with templates and wasn't changed here.
    void CheckCopied(const SceneObject& object) const;
    Data PlaceOfCopy(const SceneObject& object) const;

    const SceneObject& _top;
    Reading _reading;
    std::vector<std::pair<Identity, Data>> _copies;
    // Of "layerOfAll", the outer ones first.
    std::vector<std::pair<Ref<SceneObject>, Layer>> _layers;
    std::vector<Setting> _settings;
};

} // namespace Engine

/*
 * Lets several tweens add to one property of an object while other code goes on setting it. Each
 * entry keeps a base, the sum of the tweens' parts and the value last shown, which is the base
 * with the sum added. Before the base is used for showing, the property is read again: if it
 * differs from what was shown, the value found becomes the new base. AreThereAny follows whether
 * entries exist.
 */
#include "engine/tweens/Additions.h"

#include "engine/objects/Angles.h"
#include "engine/objects/SceneObject.h"

#include <algorithm>
#include <vector>

namespace Engine::Additions
{

namespace
{

struct Addition
{
    Identity Object;
    Engine::Additions::Property Property;
    int Tweens = 0;
    Vector3 Sum{0};
    // Where the object really is, and where it was put.
    Quaternion Base{};
    Quaternion Shown{};
};

std::vector<Addition> additions;

Quaternion Read(const SceneObject& object, Property property)
{
    if (property == Property::Rotation)
        return object.LocalRotation();
    // Positions and scales travel in x, y and z, so that one type serves all three properties.
    return {0, property == Property::Position ? object.LocalPosition() : object.LocalScale()};
}

void Write(SceneObject& object, Property property, const Quaternion& value)
{
    if (property == Property::Rotation)
        object.SetLocalRotation(value);
    else if (property == Property::Position)
        object.SetLocalPosition({value.x, value.y, value.z});
    else
        object.SetLocalScale({value.x, value.y, value.z});
}

Quaternion Added(Property property, const Quaternion& base, const Vector3& part)
{
    return property == Property::Rotation ? base * FromAngles(part) : base + Quaternion(0, part);
}

// Somebody else may have put the object elsewhere.
void FindBase(Addition& addition, const SceneObject& object)
{
    const Quaternion now = Read(object, addition.Property);
    if (now != addition.Shown)
        addition.Base = now;
}

void Show(Addition& addition, SceneObject& object)
{
    Write(object, addition.Property, Added(addition.Property, addition.Base, addition.Sum));
    // Read back because FindBase compares exactly: a setter that alters the value slightly would
    // otherwise pass for somebody else's change.
    addition.Shown = Read(object, addition.Property);
}

std::vector<Addition>::iterator Find(Identity object, Property property)
{
    return std::ranges::find_if(additions, [&](const Addition& addition) {
        return addition.Object == object && addition.Property == property;
    });
}

void Remove(std::vector<Addition>::iterator addition)
{
    additions.erase(addition);
    AreThereAny = !additions.empty();
}

} // namespace

bool AreThereAny = false;

void Change(SceneObject& object, Property property, const Vector3& from, const Vector3& to)
{
    if (from == to)
        return;
    auto addition = Find(object.Id(), property);
    if (addition == additions.end()) {
        const Quaternion now = Read(object, property);
        addition = additions.insert(addition, {.Object = object.Id(), .Property = property, .Base = now, .Shown = now});
        AreThereAny = true;
    }
    FindBase(*addition, object);
    addition->Sum += to - from;
    // Counts the parts that aren't zero: going from 0 to 5 adds one, 5 to 8 changes nothing, 8 to
    // 0 takes one off. The caller's from has to be its previous to, or the sum drifts.
    addition->Tweens += (to != Vector3(0)) - (from != Vector3(0));
    if (addition->Tweens > 0)
        return Show(*addition, object);
    // Writes the base alone, so that rounding left over in the sum doesn't stay in the object.
    Write(object, property, addition->Base);
    Remove(addition);
}

void Keep(Identity object, Property property, const Vector3& part)
{
    if (part == Vector3(0))
        return;
    const auto addition = Find(object, property);
    if (addition == additions.end())
        return;
    addition->Sum -= part;
    // The part moves from the sum into the base, and the object isn't touched. With base 10 and
    // parts 3 and 2 a position shows 15; keeping the 3 gives base 13 and sum 2, still 15.
    addition->Base = Added(property, addition->Base, part);
    if (--addition->Tweens == 0)
        Remove(addition);
}

void Reset()
{
    additions.clear();
    AreThereAny = false;
}

void Lifted::Lift()
{
    for (Addition& addition : additions) {
        if (addition.Object == _object.Id()) {
            FindBase(addition, _object);
            Write(_object, addition.Property, addition.Base);
            // From here on the bare base counts as shown, so PutBack notices what was set in
            // between: a position set to 4 while lifted, with a sum of 3, ends up at 7.
            addition.Shown = addition.Base;
        }
    }
}

void Lifted::PutBack()
{
    for (Addition& addition : additions) {
        if (addition.Object == _object.Id()) {
            FindBase(addition, _object);
            Show(addition, _object);
        }
    }
}

} // namespace Engine::Additions

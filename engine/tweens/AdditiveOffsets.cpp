/*
 * Keeps what running tweens add to an object's position, rotation or scale apart from the object's
 * own value. Change takes one tween's step into a sum and writes base plus sum; Keep turns a part
 * into a lasting piece of the base; Lifted writes the bare base for a while and then adds the sum
 * again. Change and Lifted first compare what they read with what was last written, and take a
 * difference as the new base. All share one list, and AreThereAny says whether it holds anything.
 */
#include "engine/tweens/AdditiveOffsets.h"

#include "engine/objects/Angles.h"
#include "engine/objects/SceneObject.h"

#include <algorithm>
#include <vector>

namespace Engine::AdditiveOffsets
{

namespace
{

struct AdditiveOffset
{
    Identity Object;
    Engine::AdditiveOffsets::Property Property;
    // How many tweens have a part other than zero just now.
    int Tweens = 0;
    Vector3 Sum{0};
    // Where the object really is, and where it was put.
    Quaternion Base{};
    Quaternion Shown{};
};

std::vector<AdditiveOffset> offsets;

Quaternion Read(const SceneObject& object, Property property)
{
    if (property == Property::Rotation)
        return object.LocalRotation();
    // Position and scale travel in x, y and z with w at 0, so one type serves all three
    // properties.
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
void FindBase(AdditiveOffset& offset, const SceneObject& object)
{
    const Quaternion now = Read(object, offset.Property);
    if (now != offset.Shown)
        offset.Base = now;
}

void Show(AdditiveOffset& offset, SceneObject& object)
{
    Write(object, offset.Property, Added(offset.Property, offset.Base, offset.Sum));
    // Read back, not computed: FindBase compares exactly, and rounding in a setter would pass for
    // somebody else's change.
    offset.Shown = Read(object, offset.Property);
}

std::vector<AdditiveOffset>::iterator Find(Identity object, Property property)
{
    return std::ranges::find_if(
        offsets, [&](const AdditiveOffset& offset) { return offset.Object == object && offset.Property == property; });
}

void Remove(std::vector<AdditiveOffset>::iterator offset)
{
    offsets.erase(offset);
    AreThereAny = !offsets.empty();
}

} // namespace

bool AreThereAny = false;

void Change(SceneObject& object, Property property, const Vector3& from, const Vector3& to)
{
    if (from == to)
        return;
    auto offset = Find(object.Id(), property);
    if (offset == offsets.end()) {
        const Quaternion now = Read(object, property);
        offset = offsets.insert(offset, {.Object = object.Id(), .Property = property, .Base = now, .Shown = now});
        AreThereAny = true;
    }
    FindBase(*offset, object);
    offset->Sum += to - from;
    // From 0 to 2 counts one up, from 2 to 3 nothing, from 3 to 0 one down.
    offset->Tweens += (to != Vector3(0)) - (from != Vector3(0));
    if (offset->Tweens > 0)
        return Show(*offset, object);
    // The base itself, so that no rounding left in the sum stays on the object.
    Write(object, property, offset->Base);
    Remove(offset);
}

void Keep(Identity object, Property property, const Vector3& part)
{
    if (part == Vector3(0))
        return;
    const auto offset = Find(object, property);
    if (offset == offsets.end())
        return;
    // The part goes from the sum to the base and the object is not touched.
    offset->Sum -= part;
    offset->Base = Added(property, offset->Base, part);
    if (--offset->Tweens == 0)
        Remove(offset);
}

void Reset()
{
    offsets.clear();
    AreThereAny = false;
}

void Lifted::Lift()
{
    for (AdditiveOffset& offset : offsets) {
        if (offset.Object == _object.Id()) {
            FindBase(offset, _object);
            Write(_object, offset.Property, offset.Base);
            offset.Shown = offset.Base;
        }
    }
}

void Lifted::PutBack()
{
    for (AdditiveOffset& offset : offsets) {
        if (offset.Object == _object.Id()) {
            FindBase(offset, _object);
            Show(offset, _object);
        }
    }
}

} // namespace Engine::AdditiveOffsets

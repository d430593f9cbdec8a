/*
 * Gathers what described fields lead to: each Follow is handed this Reach and can add more to it.
 * Things enter the set before their fields are followed, so references in a circle come to an end.
 */
#include "engine/objects/Reach.h"

#include "engine/objects/Asset.h"
#include "engine/objects/Component.h"
#include "engine/objects/SceneObject.h"

namespace Engine
{

namespace
{

const SceneObject& TopOf(const SceneObject& object) { return object.Parent() ? TopOf(*object.Parent()) : object; }

} // namespace

void Reach::Add(const SceneObject* object)
{
    if (!object)
        return;
    const SceneObject& top = TopOf(*object);
    // Only the top goes into the set, so a second object of the same tree stops here.
    if (_reached.insert(&top).second)
        AddTree(top);
}

void Reach::Add(const Component* component)
{
    if (component)
        Add(&component->Object());
}

void Reach::Add(const Asset* asset)
{
    // The cast gives the address of the complete object, whichever base the pointer is of.
    if (asset && _reached.insert(asset).second)
        AddFields(dynamic_cast<const void*>(asset), asset->Type().Fields());
}

void Reach::AddFields(const void* whole, const Description& description)
{
    for (const Field& field : description.Fields)
        if (field.Type->Follow)
            field.Type->Follow(field.In(whole), *this);
}

void Reach::AddTree(const SceneObject& object)
{
    for (const Component* component : object.Components())
        AddFields(dynamic_cast<const void*>(component), component->Type().Fields());
    for (const SceneObject* child : object.Children())
        AddTree(*child);
}

// Asks for the top as well, since no other object is ever entered.
bool Reach::Has(const SceneObject& object) const { return _reached.contains(&TopOf(object)); }
bool Reach::Has(const Asset& asset) const { return _reached.contains(&asset); }

} // namespace Engine

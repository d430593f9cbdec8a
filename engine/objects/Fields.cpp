/*
 * Resolves the ways from an object to its described parts and looks fields and operations up by
 * name; a derived class gets copies of its base's entries, each with a longer way.
 */
#include "engine/objects/Fields.h"

#include <algorithm>

namespace Engine
{

namespace
{

void* Follow(const std::vector<StepToPart>& way, void* whole)
{
    for (const StepToPart part : way)
        whole = part(whole);
    return whole;
}

} // namespace

void* Field::In(void* whole) const { return Follow(Way, whole); }

void Operation::Run(void* whole, const void* argument) const { Call(Follow(Way, whole), argument); }

const Field* Description::Find(std::string_view field) const
{
    const auto found = std::ranges::find(Fields, field, &Field::Name);
    return found == Fields.end() ? nullptr : &*found;
}

const Operation* Description::FindOperation(std::string_view operation) const
{
    const auto found = std::ranges::find(Operations, operation, &Operation::Name);
    return found == Operations.end() ? nullptr : &*found;
}

void Description::AddField(std::string_view name, const ValueType& type, StepToPart member, bool isOptional)
{
    // Only a type that can tell whether it is empty makes a field needed; without IsEmpty the flag
    // stays false.
    Fields.push_back({name, &type, {member}, type.IsEmpty && !isOptional});
}

void Description::AddBase(const Description& base, StepToPart part)
{
    const auto handDown = [part](const auto& from, auto& to) {
        for (const auto& inherited : from) {
            std::vector<StepToPart>& way = to.emplace_back(inherited).Way;
            // The step to the base has to come first, because the steps after it expect a pointer
            // to the base: {member} becomes {part, member}.
            way.insert(way.begin(), part);
        }
    };
    handDown(base.Fields, Fields);
    handDown(base.Operations, Operations);
}

} // namespace Engine

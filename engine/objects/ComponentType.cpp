#include "engine/objects/ComponentType.h"

#include <map>

namespace Engine
{

namespace
{

// Created on first use and never destroyed, so it can be used during static setup and shutdown.
// The keys are views: a type's name must live as long.
std::map<std::string_view, const ComponentType*>& Known()
{
    static auto& known = *new std::map<std::string_view, const ComponentType*>;
    return known;
}

} // namespace

void ComponentTypes::Add(const ComponentType& type) { Known()[type.Name()] = &type; }

const ComponentType* ComponentTypes::Find(std::string_view name)
{
    const auto found = Known().find(name);
    return found == Known().end() ? nullptr : found->second;
}

} // namespace Engine

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Fields.h"

#include <string_view>

namespace Engine
{

// What the engine knows of a class of components.
class ComponentType
{
public:
    // "Tarmora.Runner.Star"
    std::string_view Name() const { return _name; }
    const Description& Fields() const { return _fields(); }
    // Where the ways to its described fields begin.
    static void* Whole(Component& component) { return dynamic_cast<void*>(&component); }

private:
    friend class Lifecycle;
    friend class Steps;
    template<class T>
    friend const ComponentType& TypeOf();

    ComponentType(std::string_view name, Component* (*make)(), const Description& (*fields)())
        : _name(name), _make(make), _fields(fields)
    {}

    std::string_view _name;
    Component* (*_make)();
    const Description& (*_fields)();
    // The steps that the class leaves alone, found out when its first instance is asked for them.
    bool _skipsFixedUpdate = false;
    bool _skipsUpdate = false;
    bool _skipsLateUpdate = false;
};

template<class T>
const ComponentType& TypeOf()
{
    static const ComponentType type(TypeName<T>(), []() -> Component* { return new T; }, &DescriptionOf<T>);
    return type;
}

// The classes that data files may name, each room's in one list. Known before the first file is read.
class ComponentTypes
{
public:
    template<class... Types>
    static void Add()
    {
        (Add(TypeOf<Types>()), ...);
    }
    static void Add(const ComponentType& type);
    static const ComponentType* Find(std::string_view name);
};

} // namespace Engine

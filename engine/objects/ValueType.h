#pragma once

#include "engine/objects/Ref.h"
#include "engine/objects/TypeName.h"

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace Engine
{

class Component;
class Data;
class DataWriter;
class Reach;
class Reading;
class SceneObject;

// How values of one type are read from data, written as data and copied. One for each type that fields have.
struct ValueType
{
    std::string_view Name;
    // Problems are reported to the reading; the value then keeps what it had.
    void (*Read)(void* value, const Data& data, Reading& reading);
    void (*Write)(const void* value, DataWriter& out);
    void (*Copy)(void* value, const void* source);
    // A new value, as the type makes it.
    std::shared_ptr<void> (*Make)();
    // After a tree was copied: references into the source tree now point to the copy's own parts. Null: holds none.
    void (*Redirect)(void* value);
    // Tells the reach of all objects, components and assets that the value refers to. Null: holds no references.
    void (*Follow)(const void* value, Reach& reach);
    // A reference that refers to nothing. Null: the type is none.
    bool (*IsEmpty)(const void* value);
    // The component that the value refers to; null if it is empty, or no reference to one.
    Component* (*Target)(const void* value);

    // As data would spell it: "Red" in its quotes, [1, 2.5].
    std::string Show(const void* value) const;
};

// The operations for a type, specialised in Values.h for everything that fields may hold.
template<class T>
struct ValueTraits;

template<class T>
inline constexpr bool IsRef = false;
template<class T>
inline constexpr bool IsRef<Ref<T>> = true;

template<class T>
const ValueType& ValueTypeOf()
{
    using Traits = ValueTraits<T>;
    static const ValueType type{
        TypeName<T>(),
        [](void* value, const Data& data, Reading& reading) { Traits::Read(*static_cast<T*>(value), data, reading); },
        [](const void* value, DataWriter& out) { Traits::Write(*static_cast<const T*>(value), out); },
        [](void* value, const void* source) { *static_cast<T*>(value) = *static_cast<const T*>(source); },
        []() -> std::shared_ptr<void> { return std::make_shared<T>(); },
        [] {
            if constexpr (requires(T& value) { Traits::Redirect(value); })
                return +[](void* value) { Traits::Redirect(*static_cast<T*>(value)); };
            else
                return static_cast<void (*)(void*)>(nullptr);
        }(),
        [] {
            if constexpr (requires(const T& value, Reach& reach) { Traits::Follow(value, reach); })
                return +[](const void* value, Reach& reach) { Traits::Follow(*static_cast<const T*>(value), reach); };
            else
                return static_cast<void (*)(const void*, Reach&)>(nullptr);
        }(),
        [] {
            if constexpr (IsRef<T>)
                return +[](const void* value) { return !*static_cast<const T*>(value); };
            else
                return static_cast<bool (*)(const void*)>(nullptr);
        }(),
        []([[maybe_unused]] const void* value) -> Component* {
            if constexpr (requires(const T& reference) { Traits::Target(reference); })
                return Traits::Target(*static_cast<const T*>(value));
            else
                return nullptr;
        }};
    return type;
}

// "_collider" for &Star::_collider, "Explode" for &Star::Explode.
template<auto Member>
constexpr std::string_view MemberName()
{
    constexpr std::string_view text = __PRETTY_FUNCTION__;
    constexpr std::size_t begin = text.rfind(':') + 1;
    return text.substr(begin, text.rfind(']') - begin);
}

} // namespace Engine

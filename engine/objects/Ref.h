#pragma once

#include "engine/objects/Tracked.h"
#include "engine/objects/TypeName.h"

#include <concepts>
#include <stdexcept>
#include <string_view>
#include <type_traits>

namespace Engine
{

// A reference was used after its target had gone, or before it had one.
class EmptyReference : public std::runtime_error
{
public:
    // The message names the file and line that used the reference. Calls aren't merged, so that each keeps its line.
    [[noreturn, clang::nomerge]] static void Throw(std::string_view type);

private:
    EmptyReference(std::string_view type, std::string_view place);
};

// Points to a tracked thing, or to an interface of one, and reads as empty once that thing is destroyed.
// References to one thing are equal whatever their types, for ever: they can be keys. They own nothing.
template<class T>
class Ref
{
public:
    Ref() = default;
    Ref(std::nullptr_t) {}

    template<class U>
        requires std::convertible_to<U*, T*>
    Ref(U* target) : _target(target), _id(target ? IdOf(*target) : Identity{})
    {}

    template<class U>
        requires(std::convertible_to<U*, T*> && !std::is_pointer_v<U>)
    Ref(U& target) : _target(&target), _id(IdOf(target))
    {}

    template<class U>
        requires(std::convertible_to<U*, T*> && !std::same_as<U, T>)
    Ref(const Ref<U>& other) : _target(other.Get()), _id(other.Id())
    {}

    // For an interface, whose identity is its component's.
    Ref(T* target, Identity id) : _target(target), _id(id) {}

    explicit operator bool() const { return _id.IsAlive(); }
    // Its target has gone; one that never had any has lost nothing.
    bool IsLost() const { return _id != Identity() && !_id.IsAlive(); }

    // The target, or null.
    T* Get() const { return _id.IsAlive() ? _target : nullptr; }

    T& operator*() const
    {
        if (!_id.IsAlive())
            EmptyReference::Throw(TypeName<T>());
        return *_target;
    }
    T* operator->() const { return &**this; }

    Identity Id() const { return _id; }

    template<class U>
    bool operator==(const Ref<U>& other) const
    {
        return _id == other.Id();
    }
    bool operator==(std::nullptr_t) const { return !_id.IsAlive(); }

private:
    template<class U>
    static Identity IdOf(const U& target)
    {
        if constexpr (std::derived_from<U, Tracked>)
            return static_cast<const Tracked&>(target).Id(); // the class may have an Id of its own
        else
            return dynamic_cast<const Tracked&>(target).Id();
    }

    T* _target = nullptr;
    Identity _id;
};

} // namespace Engine

template<class T>
struct std::hash<Engine::Ref<T>>
{
    std::size_t operator()(const Engine::Ref<T>& ref) const noexcept { return std::hash<Engine::Identity>()(ref.Id()); }
};

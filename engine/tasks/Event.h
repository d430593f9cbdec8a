#pragma once

#include "engine/objects/Guard.h"
#include "engine/tasks/CallWithFirst.h"
#include "engine/tasks/EventHandlers.h"
#include "engine/tasks/Lifetime.h"

#include <type_traits>
#include <utility>

namespace Engine
{

// Tells its handlers, in the order in which they were added:
//
//     item.Out.Add<&GameController::OnOut>(*this);
//     item.Out.Remove<&GameController::OnOut>(*this);
//     Out(item);
//
// A handler ends with its owner, may leave out the last arguments, and may be a coroutine. It may add handlers, which
// wait for the next raise, remove some, which are not called any more, and destroy the event. An error in one is
// logged, and the next has its turn.
template<class... Args>
class Event
{
public:
    constexpr Event() = default;

    // What is added twice runs twice.
    template<auto Method, Owner T>
    void Add(T& owner)
    {
        _handlers.Add(&LifetimeOf(owner), Erased(CallMethod<Method>), {Target<Method>(owner), [](void*) {}});
    }

    // Takes one away.
    template<auto Method, Owner T>
    void Remove(T& owner)
    {
        _handlers.Remove(&LifetimeOf(owner), Erased(CallMethod<Method>), Target<Method>(owner));
    }

    template<Owner T, class Closure>
    void Add(T& owner, Closure closure)
    {
        _handlers.Add(&LifetimeOf(owner), Erased(CallClosure<Closure>),
                      {new Closure(std::move(closure)), [](void* target) { delete static_cast<Closure*>(target); }});
    }

    // For functions that belong to no object.
    template<auto Function>
    void Add()
    {
        _handlers.Add(nullptr, Erased(CallFunction<Function>), {nullptr, [](void*) {}});
    }

    template<auto Function>
    void Remove()
    {
        _handlers.Remove(nullptr, Erased(CallFunction<Function>), nullptr);
    }

    void Clear() { _handlers.Clear(); }

    void operator()(Args... args) { Raise(EventHandlers::Walk::Afterwards::Keep, args...); }

protected:
    void Raise(EventHandlers::Walk::Afterwards afterwards, Args&... args)
    {
        EventHandlers::Walk walk(_handlers, afterwards);
        while (walk.Next()) {
            Guard(walk.Owner, [&] { reinterpret_cast<Call>(walk.Function)(walk.Target, args...); });
            // What the arguments refer to may have gone with the event.
            if ((std::is_reference_v<Args> || ...) && walk.IsOrphaned())
                return;
        }
    }

private:
    // Handlers share the arguments: none may change a value under the next one's hands.
    template<class T>
    using Shared = std::conditional_t<std::is_reference_v<T>, T, const T&>;
    using Call = void (*)(void* target, Shared<Args>... args);

    template<class Class, class Signature>
    static Class ClassOf(Signature Class::*);

    template<auto Method, class T>
    static void* Target(T& owner)
    {
        return static_cast<decltype(ClassOf(Method))*>(&owner);
    }

    template<auto Method>
    static void CallMethod(void* target, Shared<Args>... args)
    {
        auto& object = *static_cast<decltype(ClassOf(Method))*>(target);
        CallWithFirst(Method, object, args...);
    }

    template<class Closure>
    static void CallClosure(void* target, Shared<Args>... args)
    {
        CallWithFirst(*static_cast<Closure*>(target), args...);
    }

    template<auto Function>
    static void CallFunction(void*, Shared<Args>... args)
    {
        CallWithFirst(Function, args...);
    }

    static EventHandlers::Function Erased(Call call) { return reinterpret_cast<EventHandlers::Function>(call); }

    EventHandlers _handlers;
};

// An event whose handlers are told once: they are removed after the raise, with those that were added during it.
template<class... Args>
class OnceEvent : public Event<Args...>
{
public:
    void operator()(Args... args) { this->Raise(EventHandlers::Walk::Afterwards::Clear, args...); }
};

} // namespace Engine

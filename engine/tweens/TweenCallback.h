#pragma once

#include "engine/objects/Ref.h"
#include "engine/tasks/CallWithFirst.h"
#include "engine/tasks/Lifetime.h"

#include <cstdint>
#include <functional>
#include <type_traits>
#include <utility>

namespace Engine
{

enum class TweenMoment : std::uint8_t
{
    Started,
    Updated,
    Completed,
    Ended
};

// Something to call at a moment of a tween. It belongs to an owner and ends with it:
//
//     (*this, [this] { Hide(); })
//     (*this, &Indicator::OnShown)
//
// or is a plain function that belongs to nobody. It may be a coroutine.
class TweenCallback
{
public:
    template<Owner T, class Call>
    TweenCallback(T& owner, Call call) : _owner(LifetimeOf(owner))
    {
        if constexpr (std::is_member_pointer_v<Call>)
            _call = [&owner, call] { CallWithFirst(call, owner); };
        else
            _call = [call = std::move(call)]() mutable { CallWithFirst(call); };
    }
    TweenCallback(void (*function)()) : _call(function) {}

    // Nothing once the owner is gone. An error is logged.
    void Run() const;

    // Null once it is gone, and for what belongs to nobody.
    const Tracked* Owner() const { return _owner.Get(); }
    bool HasLostOwner() const { return _owner.IsLost(); }

private:
    Ref<const Tracked> _owner;
    std::function<void()> _call;
};

} // namespace Engine

#pragma once

#include "engine/tasks/Lifetime.h"
#include "engine/tweens/Pace.h"
#include "engine/tweens/Tween.h"
#include "engine/tweens/TweenedValue.h"

#include <memory>

// Tweens of any number, vector or colour. They end with their target.
namespace Engine
{

Tween StartTween(const Tracked& target, std::unique_ptr<TweenedValue> value, Pace pace);

// Through a getter and a setter, methods of the target or functions that take it:
//
//     TweenValue(sprite, &Sprite::Size, &Sprite::SetSize, {4, 1}, 0.3f)
//     TweenValue(sprite, [](Sprite& s) { return s.Color().A; }, [](Sprite& s, float alpha) { ... }, 0, 0.3f)
template<Owner Target, class Getter, class Setter>
    requires std::invocable<Getter&, Target&>
Tween TweenValue(Target& target, Getter getter, Setter setter,
                 const typename Detail::ValueOf<Target, Getter, Setter>::Type& end, Pace pace)
{
    using Value = Detail::ValueOf<Target, Getter, Setter>;
    return StartTween(LifetimeOf(target), std::make_unique<Value>(target, std::move(getter), std::move(setter), end),
                      pace);
}

// A field of the target: `TweenValue(*this, &Wheel::_speed, 1, 2.3f)`.
template<Owner Target, class Class, class T>
    requires(!std::is_function_v<T>)
Tween TweenValue(Target& target, T Class::* field, const std::type_identity_t<T>& end, Pace pace)
{
    return TweenValue(target, field, [field](Target& owner, const T& value) { owner.*field = value; }, end, pace);
}

namespace Detail
{

template<class Class, class Result, class T>
std::remove_cvref_t<T> Taken(Result (Class::*)(T));
template<class Class, class Result, class T>
std::remove_cvref_t<T> Taken(Result (Class::*)(T) const);

template<class Setter>
struct TakenBy
{
    using Type = decltype(Taken(&Setter::operator()));
};
template<class Setter>
    requires std::is_member_function_pointer_v<Setter>
struct TakenBy<Setter>
{
    using Type = decltype(Taken(std::declval<Setter>()));
};

} // namespace Detail

// From one value to another, each step given to a method or a closure of the owner:
//
//     TweenFromTo(*this, 0, 1, 0.5f, [this](float share) { SetProgress(share); })
template<Owner Target, class Setter, class T = typename Detail::TakenBy<Setter>::Type>
Tween TweenFromTo(Target& owner, const std::type_identity_t<T>& from, const std::type_identity_t<T>& to, Pace pace,
                  Setter setter)
{
    return TweenValue(
        owner, [from](Target&) { return from; },
        [setter = std::move(setter)](Target& target, const T& value) mutable {
            if constexpr (std::is_member_function_pointer_v<Setter>)
                (target.*setter)(value);
            else
                setter(value);
        },
        to, pace);
}

} // namespace Engine

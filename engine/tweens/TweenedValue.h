#pragma once

#include "engine/objects/Vectors.h"

#include <cmath>
#include <concepts>
#include <functional>
#include <type_traits>
#include <utility>

namespace Engine
{

// How far a tween has come: from its start, 0, to its end, 1.
struct TweenProgress
{
    float Share;       // as the ease has it
    float Time;        // of the loop
    float LoopsBefore; // if they add up

    float WholeShare() const { return Share + LoopsBefore; }
};

// What a tween moves.
class TweenedValue
{
public:
    virtual ~TweenedValue() = default;
    virtual void ReadStart() = 0;
    // The way stays as long as it is, but leads from the present value.
    virtual void MoveStart() = 0;
    virtual float Distance() const = 0;
    virtual void Write(const TweenProgress& progress) = 0;
    // The tween is over, wherever it has come. The target may be gone.
    virtual void End() {}
};

namespace Detail
{

// What a value is reckoned with on its way.
template<class T>
auto ToReckon(const T& value)
{
    if constexpr (std::same_as<T, Color>)
        return Vector4(value.R, value.G, value.B, value.A);
    else if constexpr (std::integral<T>)
        return static_cast<double>(value);
    else
        return value;
}

template<class T, class Reckoned>
T FromReckoned(const Reckoned& value)
{
    if constexpr (std::same_as<T, Color>)
        return {value.x, value.y, value.z, value.w};
    else if constexpr (std::integral<T>)
        return static_cast<T>(std::llround(value));
    else
        return value;
}

template<class Target, class Getter, class Setter>
class ValueOf final : public TweenedValue
{
public:
    using Type = std::remove_cvref_t<std::invoke_result_t<Getter&, Target&>>;

    ValueOf(Target& target, Getter getter, Setter setter, const Type& end)
        : _target(target), _getter(std::move(getter)), _setter(std::move(setter)), _end(ToReckon(end))
    {}

    void ReadStart() override { _start = Read(); }

    void MoveStart() override
    {
        const Reckoned way = _end - _start;
        _start = Read();
        _end = _start + way;
    }

    float Distance() const override
    {
        if constexpr (std::is_arithmetic_v<Reckoned>)
            return static_cast<float>(std::abs(_end - _start));
        else
            return glm::length(_end - _start);
    }

    void Write(const TweenProgress& progress) override
    {
        const float share = progress.WholeShare();
        const Reckoned value = share == 1 ? _end : _start + (_end - _start) * share;
        static_cast<void>(std::invoke(_setter, _target, FromReckoned<Type>(value)));
    }

private:
    using Reckoned = decltype(ToReckon(std::declval<Type>()));

    Reckoned Read() { return ToReckon(Type(std::invoke(_getter, _target))); }

    Target& _target;
    Getter _getter;
    Setter _setter;
    Reckoned _start{};
    Reckoned _end;
};

} // namespace Detail

} // namespace Engine

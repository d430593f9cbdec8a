#pragma once

#include "engine/objects/Ref.h"
#include "engine/tweens/TweenValue.h"

#include <concepts>

namespace Engine
{

// A sprite, a label: whatever has a colour that can be read and set.
template<class T>
concept Colored = Owner<T> && requires(T& target, const Color& color) {
    {
        target.Color()
    } -> std::convertible_to<Color>;
    target.SetColor(color);
};

template<Colored T>
Tween ColorTo(T& target, const Color& color, Pace pace)
{
    return TweenValue(
        target, [](T& owner) { return Color(owner.Color()); },
        [](T& owner, const Color& value) { owner.SetColor(value); }, color, pace);
}
template<Colored T>
Tween ColorTo(const Ref<T>& target, const Color& color, Pace pace)
{
    return ColorTo(*target, color, pace);
}

// Its alpha alone; something else may change the colour meanwhile.
template<Colored T>
Tween Fade(T& target, float alpha, Pace pace)
{
    return TweenValue(
        target, [](T& owner) { return Color(owner.Color()).A; },
        [](T& owner, float value) {
            Color color = owner.Color();
            color.A = value;
            owner.SetColor(color);
        },
        alpha, pace);
}
template<Colored T>
Tween Fade(const Ref<T>& target, float alpha, Pace pace)
{
    return Fade(*target, alpha, pace);
}

} // namespace Engine

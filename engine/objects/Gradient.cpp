/*
 * Samples a gradient at a time, with colour and alpha each looked up in their own list of keys and
 * joined at the end.
 */
#include "engine/objects/Gradient.h"

#include "engine/objects/Values.h"

#include <algorithm>

namespace Engine
{

namespace
{

// The value at a time between keys: `mix` blends two neighbours.
template<class Key, class Value, class Mix>
Value ValueAt(const std::vector<Key>& keys, float time, Gradient::BlendMode mode, Value Key::* value, Value none,
              Mix mix)
{
    if (keys.empty())
        return none;
    // The first key at or after the time. The search relies on keys sorted by time; past the last
    // key, that key's value holds.
    const auto next = std::ranges::find_if(keys, [&](const Key& key) { return time <= key.Time; });
    if (next == keys.end())
        return keys.back().*value;
    if (next == keys.begin() || mode == Gradient::BlendMode::Fixed)
        return *next.*value;
    const Key& last = *std::prev(next);
    // The key before lies strictly earlier than the time, so the divisor is above zero. Alpha 1 at
    // 0 and 0 at 0.5 give, at 0.2, a share of 0.4 and alpha 0.6.
    return mix(last.*value, *next.*value, (time - last.Time) / (next->Time - last.Time));
}

float Mix(float from, float to, float share) { return from + (to - from) * share; }

} // namespace

Color Gradient::At(float time) const
{
    Engine::Color color =
        ValueAt(ColorKeys, time, Mode, &ColorKey::Color, Engine::Color{},
                [](const Engine::Color& a, const Engine::Color& b, float share) {
                    return Engine::Color{Mix(a.R, b.R, share), Mix(a.G, b.G, share), Mix(a.B, b.B, share)};
                });
    // Replaces the alpha in any case, so an alpha stored in a colour key has no effect.
    color.A = ValueAt(AlphaKeys, time, Mode, &AlphaKey::Alpha, 1.0f, Mix);
    return color;
}

void Gradient::ColorKey::Describe(Fields<ColorKey>& fields) { fields.Add<&ColorKey::Color, &ColorKey::Time>(); }
void Gradient::AlphaKey::Describe(Fields<AlphaKey>& fields) { fields.Add<&AlphaKey::Alpha, &AlphaKey::Time>(); }
void Gradient::Describe(Fields<Gradient>& fields)
{
    fields.Add<&Gradient::ColorKeys, &Gradient::AlphaKeys, &Gradient::Mode>();
}

} // namespace Engine

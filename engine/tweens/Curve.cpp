#include "engine/tweens/Curve.h"

#include "engine/objects/Values.h"

#include <algorithm>

namespace Engine
{

float Curve::At(float time) const
{
    const auto next = std::ranges::upper_bound(Keys, time, {}, &Key::Time);
    if (next == Keys.begin())
        return Keys.empty() ? 0 : Keys.front().Value;
    const Key& from = next[-1];
    if (next == Keys.end())
        return from.Value;

    const float length = next->Time - from.Time;
    const float t = (time - from.Time) / length;
    const float left = 1 - t;
    return left * left * ((1 + 2 * t) * from.Value + t * length * from.Out) +
           t * t * ((3 - 2 * t) * next->Value - left * length * next->In);
}

void Curve::Key::Describe(Fields<Key>& fields) { fields.Add<&Key::Time, &Key::Value, &Key::In, &Key::Out>(); }

void Curve::Describe(Fields<Curve>& fields) { fields.Add<&Curve::Keys>(); }

} // namespace Engine

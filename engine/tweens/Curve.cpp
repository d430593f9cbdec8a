/*
 * Finds a curve's value at a time: a binary search picks the keys around it and SmoothWay blends
 * between them.
 */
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

    // Never 0, as next lies after the time and from does not. Slopes are per unit of time: 2 over
    // a length of 0.5 leads 1 far.
    const float length = next->Time - from.Time;
    return SmoothWay(from.Value, length * from.Out, next->Value, length * next->In, (time - from.Time) / length);
}

void Curve::Key::Describe(Fields<Key>& fields) { fields.Add<&Key::Time, &Key::Value, &Key::In, &Key::Out>(); }

void Curve::Describe(Fields<Curve>& fields) { fields.Add<&Curve::Keys>(); }

} // namespace Engine

/*
 * Reads a range from one number or a pair, and writes it back in the shorter form that fits.
 */
#include "engine/graphics/FloatRange.h"

#include "engine/objects/Values.h"

namespace Engine
{

void ValueTraits<FloatRange>::Read(FloatRange& value, const Data& data, Reading&)
{
    Vector2 ends(value.Min, value.Max);
    if (data.Is(DataKind::Number))
        ends = Vector2(data.AsFloat());
    else
        Values::Read(ends, data);
    value = {ends.x, ends.y};
}

void ValueTraits<FloatRange>::Write(const FloatRange& value, DataWriter& out)
{
    // Read spreads a single number over both ends, so 1 comes back as {1, 1}.
    if (value.Min == value.Max)
        out.Number(value.Min);
    else
        Values::Write(Vector2(value.Min, value.Max), out);
}

} // namespace Engine

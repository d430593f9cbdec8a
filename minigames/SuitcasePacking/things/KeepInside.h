#pragma once

#include <algorithm>

namespace Tarmora::SuitcasePacking
{

// At least the margin away from both ends; in the middle if there isn't that much room.
inline float KeepInside(float value, float low, float high, float margin)
{
    return high - low > 2 * margin ? std::clamp(value, low + margin, high - margin) : (low + high) / 2;
}

} // namespace Tarmora::SuitcasePacking

#pragma once

#include <algorithm>
#include <cmath>
#include <limits>

namespace Ambrell::UI
{

// Whether two numbers differ by no more than calculating with them brings about.
inline bool Approximately(float a, float b)
{
    const float largest = std::max(std::abs(a), std::abs(b));
    return std::abs(a - b) < std::max(1e-6f * largest, 8 * std::numeric_limits<float>::denorm_min());
}

} // namespace Ambrell::UI

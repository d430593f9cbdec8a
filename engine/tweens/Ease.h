#pragma once

#include <cstdint>

namespace Engine
{

// How a motion spreads its way over its time.
enum class Ease : std::uint8_t
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    OutExpo,
    InCirc,
    OutCirc,
    InBack,
    OutBack,
    OutElastic,
    OutPulse,   // one rise, soft at both ends
    InOutPulse, // there and back again
};

// The share of the way at a share of the time, both from 0 to 1. Some eases leave that range on their way.
float Eased(Ease ease, float time);

} // namespace Engine

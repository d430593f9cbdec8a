#pragma once

#include <cstdint>

namespace Engine
{

// The loop's one turn. Everything that happens by itself happens in here, in an order that the game relies on.
class Frame
{
public:
    // Seconds since the last one; at most 4/60 count.
    static void Run(double seconds = 1.0 / 60);

    static std::int64_t Number();
};

} // namespace Engine

#pragma once

namespace Engine::Clock
{

// While there is one, game time stands still, as on a phone where something else has taken over the screen. Frames,
// unscaled time and real time go on.
class Hold
{
public:
    Hold();
    ~Hold();
    Hold(const Hold&) = delete;
    Hold& operator=(const Hold&) = delete;
};

} // namespace Engine::Clock

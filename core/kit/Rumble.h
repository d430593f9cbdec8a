#pragma once

namespace Tarmora
{

// The light pulses of something that runs, such as a belt. Unlike a HapticLimit it counts only the game time in which
// it is run, and begins with a wait.
class Rumble
{
public:
    // In every frame in which the thing runs.
    void Run();

private:
    float _vibrationInterval = 0;
};

} // namespace Tarmora

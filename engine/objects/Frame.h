#pragma once

namespace Engine
{

// The loop's one turn. Everything that happens by itself happens in here, in an order that the game relies on.
class Frame
{
public:
    static void Run();
};

} // namespace Engine

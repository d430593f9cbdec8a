#pragma once

#include "engine/objects/Static.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Task.h"

#include <functional>
#include <string>

namespace Tarmora
{

// Sends a swarm of effects from one point to another, above all popups.
class FlightFx
{
public:
    // One effect for every four stars. Each arrival is told; the task ends with the last.
    static Engine::Task<> Flight(std::string fxType, Engine::Vector3 from, Engine::Vector3 to, int starsCount,
                                 std::function<void()> completeStar = {});

    // A flight has ended since the last one began.
    static bool AnimationCompleted() { return _animationCompleted; }

private:
    static inline bool& _animationCompleted = Engine::Static(false);
};

} // namespace Tarmora

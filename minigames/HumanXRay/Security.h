#pragma once

#include "core/kit/SecurityGuard.h"

namespace Tarmora::HumanXRay
{

// The guard at the scanner, who is quick.
class Security final : public SecurityGuard
{
public:
    Security() : SecurityGuard({.MoveDuration = 0.5f, .GoAwayDuration = 2}) {}

    // He comes from where he waits, wherever he is now.
    Engine::Tween MoveToPoint(const Engine::Vector3& movePosition)
    {
        PutBack();
        return Approach(movePosition);
    }

    void PauseGamePlay() { PauseOrResumeGamePlay(true); }
    void ResumeGamePlay() { PauseOrResumeGamePlay(false); }
};

} // namespace Tarmora::HumanXRay

#pragma once

#include "core/kit/SecurityGuard.h"

namespace Tarmora::HumanXRay
{

// The guard at the scanner, who is quick.
class Security final : public SecurityGuard
{
public:
    // The widest picture shows him up to there.
    Security() : SecurityGuard({.MoveDuration = 0.5f, .GoAwayDuration = 2, .OutOfViewX = 2.1f}) {}

    Engine::Task<> MoveToPoint(Engine::Vector3 movePosition) { return Approach(movePosition); }

    void PauseGamePlay() { PauseOrResumeGamePlay(true); }
    void ResumeGamePlay() { PauseOrResumeGamePlay(false); }
};

} // namespace Tarmora::HumanXRay

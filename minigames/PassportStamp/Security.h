#pragma once

#include "core/kit/SecurityGuard.h"

namespace Tarmora::PassportStamp
{

// The guard at the desk, who takes his time.
class Security final : public SecurityGuard
{
public:
    Security() : SecurityGuard({.MoveDuration = 2.6f, .GoAwayDuration = 4, .TimeScale = 1.5f}) {}

    // Walks there from where he is, and strikes to the left.
    void ApproachToCharacter(const Engine::Vector3& movePosition);
};

} // namespace Tarmora::PassportStamp

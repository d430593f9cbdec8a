#pragma once

#include "core/kit/SecurityGuard.h"

namespace Tarmora::PassportStamp
{

// The guard at the desk, who takes his time.
class Security final : public SecurityGuard
{
public:
    Security() : SecurityGuard({.MoveDuration = 2.6f, .GoAwayDuration = 4, .OutOfViewX = 1.5f, .TimeScale = 1.5f}) {}

    // Walks there and strikes.
    Engine::Task<> ApproachToCharacter(Engine::Vector3 movePosition)
    {
        co_await Approach(movePosition);
        PlayAttack();
    }
};

} // namespace Tarmora::PassportStamp

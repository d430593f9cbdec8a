#pragma once

#include "core/kit/SecurityGuard.h"
#include "engine/objects/SceneObject.h"

#include <cmath>

namespace Tarmora::HumanXRay
{

// The guard at the scanner, who is quick.
class Security final : public SecurityGuard
{
public:
    Security() : SecurityGuard({.MoveDuration = 0.5f, .GoAwayDuration = 2}) {}

    // The walk starts at his waiting place, wherever he is now.
    Engine::Tween MoveToPoint(const Engine::Vector3& movePosition)
    {
        PutBack();
        return Approach(movePosition);
    }

    // Until then the widest picture shows him.
    bool IsOutOfView() const { return std::abs(Object().LocalPosition().x) > 2.1f; }

    void PauseGamePlay() { PauseOrResumeGamePlay(true); }
    void ResumeGamePlay() { PauseOrResumeGamePlay(false); }
};

} // namespace Tarmora::HumanXRay

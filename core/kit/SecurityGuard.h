#pragma once

#include "core/kit/Walker.h"

namespace Tarmora
{

// The guard, who waits out of view until a passenger is rejected. Positions are in the world.
class SecurityGuard : public Walker
{
public:
    // Remembers where he stands as the place where he waits.
    void Init();
    void PlayAttack();
    // Follows the passenger out, and is then back where he waits.
    void GoBehindScenes(const Engine::Vector3& movePosition);

protected:
    // How long his two walks take, before the time scale shortens them.
    struct Pace
    {
        float MoveDuration;
        float GoAwayDuration;
        float TimeScale = 1;
    };
    explicit SecurityGuard(const Pace& pace) : _pace(pace) {}

    Engine::Tween Approach(const Engine::Vector3& position) { return WalkTo(position, _pace.MoveDuration); }
    void PutBack();

private:
    Engine::Tween WalkTo(const Engine::Vector3& position, float seconds);

    Pace _pace;
    Engine::Vector3 _startPosition{0, 0, 0};
};

} // namespace Tarmora

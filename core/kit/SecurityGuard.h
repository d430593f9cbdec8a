#pragma once

#include "core/kit/Walker.h"
#include "engine/tasks/Task.h"

namespace Tarmora
{

// The guard, who waits out of view until a passenger is rejected. He never turns. Positions are in the world.
class SecurityGuard : public Walker
{
public:
    // Remembers where he stands as the place where he waits.
    void Init();
    void PlayAttack();
    // Follows the passenger out, and is then back where he waits.
    void GoBehindScenes(const Engine::Vector3& movePosition);

protected:
    struct Pace
    {
        // How long his two walks take, before the time scale shortens them.
        float MoveDuration;
        float GoAwayDuration;
        // Nobody sees him so far to the side, in his parent.
        float OutOfViewX;
        float TimeScale = 1;
    };
    explicit SecurityGuard(const Pace& pace) : _pace(pace) {}

    // Comes from where he waits. If he is still seeing the last passenger out, he first leaves the view.
    Engine::Task<> Approach(Engine::Vector3 position);

private:
    bool IsInView() const;
    void PutBack();
    Engine::Tween WalkTo(const Engine::Vector3& position, float seconds);

    Pace _pace;
    Engine::Vector3 _startPosition{0, 0, 0};
};

} // namespace Tarmora

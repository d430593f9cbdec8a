#pragma once

#include "minigames/PassportStamp/Walker.h"

namespace Tarmora::PassportStamp
{

// The guard, who waits out of view until a passenger is rejected. He never turns.
class Security final : public Walker
{
public:
    // Remembers where he stands as the place to return to.
    void Init();
    // Walks there and strikes.
    void ApproachToCharacter(const Engine::Vector3& movePosition);
    // Follows the passenger out, and is then back where he waits.
    void GoBehindScenes(const Engine::Vector3& movePosition);

private:
    Engine::Tween WalkTo(const Engine::Vector3& position, float seconds);

    Engine::Vector3 _startPosition{0, 0, 0};
};

} // namespace Tarmora::PassportStamp

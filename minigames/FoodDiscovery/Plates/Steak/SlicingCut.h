#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::FoodDiscovery
{

// One slice of the steak.
class SlicingCut final : public Engine::Component
{
public:
    // To a point in its parent.
    Engine::Tween Move(const Engine::Vector3& position, float time);
    // To angles in the world.
    void Turn(const Engine::Vector3& rotation, float time);
    // It hops, and leans a little further.
    void JumpUp();

private:
    Engine::Tween _moveTweener;
    Engine::Tween _turnerTween;
};

} // namespace Tarmora::FoodDiscovery

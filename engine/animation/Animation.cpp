/*
 * Registers the animation components and moves them on, animators first, so that timelines run
 * after the animators' poses have been put.
 */
#include "engine/animation/Animation.h"

#include "engine/animation/Animator.h"
#include "engine/animation/PositionConstraint.h"
#include "engine/animation/Timeline.h"
#include "engine/objects/ComponentType.h"

namespace Engine
{

void Animation::Register() { ComponentTypes::Add<Animator, PositionConstraint, Timeline>(); }

void Animation::Step(float deltaTime)
{
    Animator::StepAll(deltaTime);
    Timeline::StepAll(deltaTime);
}

} // namespace Engine

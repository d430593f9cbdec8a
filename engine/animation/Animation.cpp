#include "engine/animation/Animation.h"

#include "engine/animation/Animator.h"
#include "engine/objects/ComponentType.h"

namespace Engine
{

void Animation::Register() { ComponentTypes::Add<Animator>(); }

void Animation::Step(float deltaTime) { Animator::StepAll(deltaTime); }

} // namespace Engine

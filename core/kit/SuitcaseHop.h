#pragma once

#include "engine/objects/Ref.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class SceneObject;

} // namespace Engine

namespace Tarmora
{

// How a finished suitcase ends its level: it jumps, turns and bounces, in 0.8 s. Place and rotation at the end are
// fixed, so a scene that uses it is built round them.
Engine::Tween SuitcaseHop(const Engine::Ref<Engine::SceneObject>& suitcase);

} // namespace Tarmora

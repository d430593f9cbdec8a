#pragma once

#include "engine/objects/Ref.h"

namespace Engine
{

class SceneObject;

// All tweens that run. The frame steps them, pools and tests clear them; a game has the functions that make tweens.
namespace Tweens
{

// Moves everything on. What begins meanwhile has its first turn in the next step.
void Step(float deltaTime, float realDeltaTime);
inline void Step(float deltaTime) { Step(deltaTime, deltaTime); }

// Kills what moves this one thing: an object, a sprite, whatever was the target. A member of a sequence rests from now
// on, and the sequence goes on.
void Kill(const Tracked& target);
// The same for an object, all below it, and their components.
void KillAll(const SceneObject& root);

// How many run or are paused; a sequence counts as one.
int Count();

// Drops them all without a word.
void Reset();

} // namespace Tweens

} // namespace Engine

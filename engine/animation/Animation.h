#pragma once

namespace Engine::Animation
{

// The components of this room.
void Register();

// Moves everything on that clips move.
void Step(float deltaTime);

} // namespace Engine::Animation

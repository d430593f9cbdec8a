#pragma once

#include <string>

namespace Engine
{

class SceneObject;

} // namespace Engine

// What every pool does with the things that it lends.
namespace Ambrell::Loan
{

// Holds what nobody uses: far outside the picture, and beyond the end of every scene.
Engine::SceneObject& MakeRoot(const std::string& name);

// When everything around it ends, the thing hears of it last: whoever borrowed it can still give it back.
void Begin(Engine::SceneObject& thing);
// Nothing goes on that was begun on the thing or below it: no coroutine, no tween.
void End(Engine::SceneObject& thing);

} // namespace Ambrell::Loan

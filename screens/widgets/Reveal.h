#pragma once

#include "engine/objects/Ref.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class ParticleSystem;
class SceneObject;

} // namespace Engine

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora
{

class PressButton;

// How things come into view on all results and offers. Each is hidden at the call; its tween brings it in.
namespace Reveal
{

inline constexpr float Duration = 0.4f;

// Fades in and swells, with whatever stands below its object.
Engine::Tween Heading(Ambrell::UI::Text& text, float duration = Duration);
// Grows, and then bounces amid the sparkles, if there are any.
Engine::Tween MainButton(PressButton& button, const Engine::Ref<Engine::ParticleSystem>& sparkles,
                         float duration = Duration);
// A prize or a smiley swells to that scale.
Engine::Tween Item(Engine::SceneObject& item, const Engine::Vector3& scale, float duration = Duration);
// The rays behind it follow a moment later.
Engine::Tween Shine(Engine::SceneObject& rays, const Engine::Vector3& scale = Engine::Vector3(1),
                    float duration = Duration);

// A button that nobody can tap any more shrinks out of view.
Engine::Tween Dismiss(Engine::SceneObject& button);

// What is in view never stands still: rays turn, and a smiley rocks its head. Both go on without end.
Engine::Tween Turn(Engine::SceneObject& rays);
Engine::Tween Rock(Engine::SceneObject& smiley);

} // namespace Reveal

} // namespace Tarmora

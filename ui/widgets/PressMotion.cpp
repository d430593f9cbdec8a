/*
 * Shrinks the body while it is pressed and lets it grow back afterwards. Each press or release
 * kills the running tween first, so that two never pull at the same scale.
 */
#include "ui/widgets/PressMotion.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"

#include <utility>

namespace Ambrell::UI
{

namespace
{

constexpr float PressedScale = 0.94f;
constexpr float Duration = 0.08f;

} // namespace

void PressMotion::Describe(Engine::Fields<PressMotion>& fields) { fields.Add<&PressMotion::_body>(); }

void PressMotion::OnDown(const InputPoint&)
{
    // The end of the last press may have been silent.
    const bool wasDown = std::exchange(_isDown, true);
    // Read only at rest: a scale caught halfway back would make the body smaller with each quick
    // tap.
    if (!_motion && !wasDown)
        _scale = _body->LocalScale();
    _motion.Kill();
    _motion = Engine::ScaleTo(_body, _scale * PressedScale, Duration);
}

void PressMotion::OnUp(const InputPoint&)
{
    _isDown = false;
    _motion.Kill();
    _motion = Engine::ScaleTo(_body, _scale, Duration);
}

} // namespace Ambrell::UI

/*
 * Lets a reached face cheer once: a light vibration, particles and a wiggle, after which further
 * calls do nothing until the indicator is released.
 */
#include "core/kit/SmileIndicator.h"

#include "core/VibrationManager.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"

#include <utility>

namespace Tarmora
{

void SmileIndicator::CompleteAnimation()
{
    if (std::exchange(_isComplete, true))
        return;
    VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    Fx->Play();
    Rest();

    Engine::SceneObject& icon = Icon->Object();
    const Engine::Vector3 tilt{0, 0, 30};
    // The three turns take 0.535 s in a row; the growth to 1.5 ends at 0.316 s and the shrinking
    // at 0.533 s, so both motions finish almost together.
    Sequence = Engine::Sequence()
                   .Append(RotateLocal(icon, InitIconRotation - tilt, 0.15f))
                   .Append(RotateLocal(icon, InitIconRotation + tilt, 0.2f))
                   .Append(RotateLocal(icon, InitIconRotation, 0.185f))
                   .Insert(0, ScaleTo(icon, 1.5f, 0.316f))
                   .Insert(0, Engine::Fade(Fade, 0, 0.16f))
                   .Insert(0.316f, ScaleTo(icon, 1, 0.217f));
}

void SmileIndicator::OnReleased()
{
    BaseProgressIndicator::OnReleased();
    _isComplete = false;
}

} // namespace Tarmora

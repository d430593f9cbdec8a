/*
 * Runs a figure's movement as a single tween, which Begin replaces, and holds it together with the
 * animator while play is paused.
 */
#include "core/kit/Walker.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using namespace Engine;

Engine::Animator& Walker::Animator()
{
    if (!_animator)
        _animator = Object().Get<Engine::Animator>();
    return *_animator;
}

void Walker::PauseOrResumeGamePlay(bool isPause)
{
    _moveSequence.SetPaused(isPause);
    // Not through Animator(), which would look the component up and so hold a figure that hasn't
    // used it yet.
    if (_animator)
        _animator->SetPaused(isPause);
}

Tween Walker::Begin(Tween movement, float timeScale)
{
    _moveSequence.Kill();
    _moveSequence = movement.TimeScale(timeScale);
    return _moveSequence;
}

Tween Walker::StraightTo(const Vector3& position, float seconds)
{
    return MoveTo(Object(), position, seconds).Ease(Ease::Linear);
}

} // namespace Tarmora

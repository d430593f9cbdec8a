#include "core/kit/Walker.h"

#include "engine/objects/SceneObject.h"
#include "engine/tweens/Motions.h"

namespace Tarmora
{

using namespace Engine;

void Walker::OnCreated() { _animator = Object().Get<Animator>(); }

void Walker::PauseOrResumeGamePlay(bool isPause)
{
    _moveSequence.SetPaused(isPause);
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

/*
 * Walks the guard to a place and puts him back at the spot that Init stored. Init has to run
 * first, or he would be put at the world's origin.
 */
#include "core/kit/SecurityGuard.h"

#include "engine/objects/SceneObject.h"
#include "engine/tasks/After.h"

namespace Tarmora
{

using namespace Engine;
using namespace std::chrono_literals;

void SecurityGuard::Init() { _startPosition = Object().Position(); }

void SecurityGuard::PutBack() { Object().SetPosition(_startPosition); }

void SecurityGuard::PlayAttack()
{
    Trigger("Attack");
    // Timed from the trigger, whatever the length of the attack's animation.
    After(500ms, *this, [this] { Trigger("Idle"); });
}

void SecurityGuard::GoBehindScenes(const Vector3& movePosition)
{
    WalkTo(movePosition, _pace.GoAwayDuration).OnCompleted(*this, [this] { PutBack(); });
}

Tween SecurityGuard::WalkTo(const Vector3& position, float seconds)
{
    SetWalking(true);
    return Begin(StraightTo(position, seconds), _pace.TimeScale).OnCompleted(*this, [this] { SetWalking(false); });
}

} // namespace Tarmora

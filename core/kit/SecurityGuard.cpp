#include "core/kit/SecurityGuard.h"

#include "core/kit/WaitOutPause.h"
#include "engine/objects/SceneObject.h"
#include "engine/tasks/After.h"
#include "engine/tasks/Waits.h"

#include <cmath>

namespace Tarmora
{

using namespace Engine;
using namespace std::chrono_literals;

void SecurityGuard::Init() { _startPosition = Object().Position(); }

void SecurityGuard::PutBack() { Object().SetPosition(_startPosition); }

bool SecurityGuard::IsInView() const { return std::abs(Object().LocalPosition().x) <= _pace.OutOfViewX; }

Task<> SecurityGuard::Approach(Vector3 position)
{
    while (IsInView())
        co_await NextFrame();
    co_await WaitOutPause();
    PutBack();
    co_await WalkTo(position, _pace.MoveDuration);
}

void SecurityGuard::PlayAttack()
{
    Trigger("Attack");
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

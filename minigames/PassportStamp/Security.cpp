#include "minigames/PassportStamp/Security.h"

#include "engine/objects/SceneObject.h"
#include "engine/tasks/After.h"

namespace Tarmora::PassportStamp
{

using namespace Engine;
using namespace std::chrono_literals;

namespace
{

constexpr float MoveDuration = 2.6f, GoAwayDuration = 4, TimeScaleAnimation = 1.5f;

} // namespace

void Security::Init() { _startPosition = Object().Position(); }

void Security::ApproachToCharacter(const Vector3& movePosition)
{
    WalkTo(movePosition, MoveDuration).OnCompleted(*this, [this] {
        Trigger("Attack");
        After(500ms, *this, [this] { Trigger("Idle"); });
    });
}

void Security::GoBehindScenes(const Vector3& movePosition)
{
    WalkTo(movePosition, GoAwayDuration).OnCompleted(*this, [this] { Object().SetPosition(_startPosition); });
}

Tween Security::WalkTo(const Vector3& position, float seconds)
{
    SetWalking(true);
    return Begin(StraightTo(position, seconds), TimeScaleAnimation).OnCompleted(*this, [this] { SetWalking(false); });
}

} // namespace Tarmora::PassportStamp

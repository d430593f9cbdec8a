/*
 * Moves the officer's root after the rider, while the figure follows that root in its own way.
 * OnLoaded starts the chase and a routine that picks a new speed every second; Move or
 * StopFollowToTarget ends both.
 */
#include "minigames/Runner/Security.h"

#include "core/modes/BaseGameMode.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Random.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::Runner
{

using namespace Engine;
using namespace std::chrono_literals;

void Security::Describe(Fields<Security>& fields) { fields.Add<&Security::_figure>(); }

void Security::Init(SceneObject& characterTransform, const SceneObject& pack, const std::vector<Ref<Star>>& stars)
{
    _characterTransform = characterTransform;
    _figure->Init(pack, stars);
}

void Security::OnLoaded()
{
    _isFollowCharacter = true;
    _figure->StartChase(Object());
    _speedRoutine = StartRoutine(*this, GetRandomSpeed());
}

Task<> Security::GetRandomSpeed()
{
    for (;;) {
        // The rider does 7.2. Closer than 3 units the officer averages 6.75 and tends to fall
        // back; farther off he does at least 7.5 and gains.
        const bool isClose = _characterTransform->Position().z - Object().Position().z < 3;
        _speed = isClose ? Random::Real(6, 7.5f) : Random::Real(7.5f, 8);
        co_await Delay(1s);
    }
}

void Security::OnUpdate()
{
    if (!_isFollowCharacter || BaseGameMode::Pause)
        return;
    const Vector3 rider = _characterTransform->Position();
    Object().SetPosition(MoveTowards(Object().Position(), rider, static_cast<float>(Clock::FrameTime()) * _speed));
    // At the same point there is no direction to face.
    if (Object().Position() != rider)
        Object().SetRotation(Facing(rider - Object().Position()));
}

void Security::StopFollowToTarget()
{
    _isFollowCharacter = false;
    _speedRoutine.Stop();
}

void Security::Move(const Vector3& characterPosition)
{
    constexpr float MoveDuration = 0.5f;
    constexpr Vector3 Offset{0, 0, 0.5f};
    // The chase must end first, or OnUpdate would move him against the tween.
    StopFollowToTarget();
    _policeMoveSequence = MoveTo(Object(), characterPosition + Offset, MoveDuration).Ease(Ease::InSine);
    _figure->Catch();
}

void Security::PauseGamePlay()
{
    // Only the dash needs stopping here; OnUpdate checks the pause itself.
    _policeMoveSequence.Pause();
    _figure->SetPaused(true);
}

void Security::ResumeGamePLay()
{
    _policeMoveSequence.Play();
    _figure->SetPaused(false);
}

} // namespace Tarmora::Runner

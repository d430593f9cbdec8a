/*
 * Seats a figure and plays its reactions by switching animator flags on for a while. Init must
 * come before the other calls, as it finds the animator they use. It also swaps in the passenger's
 * own controller, and OnDestroyed puts the old one back.
 */
#include "minigames/MovingAroundSalon/Passenger.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Random.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

using namespace std::chrono_literals;

void Passenger::Init(SceneObject& parent, std::shared_ptr<const AnimatorController> animatorController)
{
    _animator = Object().PutInto(parent).Get<Animator>();
    // Read before the swap below, or the original would be lost.
    _startAnimatorController = _animator->Controller();
    _animator->SetController(std::move(animatorController));
    _animator->SetBool(Sitting, true);
    // At one speed all heads would turn together.
    _animator->SetSpeed(Random::Real(1, 1.2f));
}

void Passenger::PlayDefeatAnimation() { TurnOnFor(Defeat, 2s); }

void Passenger::PlayRightThrownAnimation() { TurnOnFor(RightThrown, 3s); }

void Passenger::TurnOnFor(std::string_view parameter, Seconds time)
{
    _animator->SetBool(parameter, true);
    // The name is used again after the delay, so its text must live that long.
    Ambrell::DelayedCall::Run(time, *this, [this, parameter] { _animator->SetBool(parameter, false); });
}

void Passenger::SetPaused(bool isPaused) { _animator->SetPaused(isPaused); }

void Passenger::OnDestroyed()
{
    // Without Init there is nothing to put back.
    if (!_animator)
        return;
    _animator->SetController(_startAnimatorController);
    _animator->SetSpeed(1);
}

} // namespace Tarmora::MovingAroundSalon

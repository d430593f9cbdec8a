/*
 * Opens the tea box by its lid and hands over to the tea bag. Idle lets the lid sway and be
 * pulled; OnPulled turns it with the finger, and OnLetGo either finishes the opening or shuts it
 * again. Once it is open, the bags jiggle, and then the chosen bag rises by itself. When that bag
 * reports that it has been picked, ShownCup is raised and the box jumps aside.
 */
#include "minigames/FoodDiscovery/Drinks/TeaBoxController.h"

#include "core/VibrationManager.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/FoodDiscovery/Drinks/TeaBag.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float Duration = 0.5f;
constexpr float InverseCoefficient = -220;
constexpr Vector3 TargetIdleRotation{-20, 0, 0};
// Shares of the pull at which the lid is open: while it is held, and when it is let go.
constexpr float CompleteRotationValue = 0.99f;
constexpr float BoldPull = 0.3f;

// The jiggle of the bags.
constexpr Vector3 TeaBagOffset{0, 0.0363f, 0};
constexpr float IdleTeaBagDuration = 0.08f;
constexpr float ShowTeaBagDuration = 0.2f;

Tween IdleTeaBagAnimation(SceneObject& teaBag, float duration)
{
    return MoveLocalBy(teaBag, TeaBagOffset, duration).Ease(Ease::InOutQuad).Loops(2, Loop::BackAndForth);
}

} // namespace

void TeaBoxController::Describe(Fields<TeaBoxController>& fields)
{
    using T = TeaBoxController;
    fields.Base<Handle>().Add<&T::_capContainer, &T::_targetRotation, &T::_teaBag, &T::_teaBags>();
}

void TeaBoxController::Init()
{
    Handle::Init();
    _teaBag->Init();
    _teaBag->TeaBoxThrown.Add<&TeaBoxController::ThrownTeaBox>(*this);
}

Tween TeaBoxController::RotationAnimation(float duration, Ease ease)
{
    return RotateLocal(Object(), _targetRotation, duration).Ease(ease);
}

void TeaBoxController::Idle()
{
    SetStateCollider(true);
    OwnMotion =
        RotateLocal(_capContainer, TargetIdleRotation, Duration).Ease(Ease::Linear).Loops(Endless, Loop::BackAndForth);
}

void TeaBoxController::OnPulled(float share)
{
    // The lid follows the share directly: half a pull gives -110 degrees, a whole one -220.
    _capContainer->SetLocalRotation(Vector3(share * InverseCoefficient, 0, 0));
    if (share < CompleteRotationValue)
        return;
    OpenComplete();
    ShowTeaBag();
}

void TeaBoxController::OnLetGo(float share)
{
    if (share > BoldPull) {
        OpenComplete();
        // Turns by what is left of the pull. Let go at 0.4, the lid stands at -88 and turns
        // another -132, which makes -220.
        OwnMotion = TurnBy(_capContainer, {InverseCoefficient * (1 - share), 0, 0}, Duration)
                        .OnCompleted(*this, &TeaBoxController::ShowTeaBag);
    } else {
        OwnMotion = RotateLocal(_capContainer, {0, 0, 0}, 0.25f);
    }
}

void TeaBoxController::OpenComplete()
{
    // The lid is open for good, so no further pull may start.
    SetStateCollider(false);
    VibrationManager::Vibrate(Ambrell::HapticType::HeavyImpact);
}

void TeaBoxController::ShowTeaBag()
{
    const TweenSequence jiggle = Sequence();
    // All of them are inserted at 0.08 seconds, so they hop together. Up and down take 0.2 seconds
    // each, which ends the jiggle at 0.48.
    for (const Ref<SceneObject>& teaBag : _teaBags)
        jiggle.Insert(IdleTeaBagDuration, IdleTeaBagAnimation(*teaBag, ShowTeaBagDuration));
    OwnMotion = jiggle.OnCompleted(*_teaBag, &TeaBag::ShowTeaBag);
}

void TeaBoxController::ThrownTeaBox()
{
    ShownCup();
    OwnMotion = JumpTo(Object(), {-1, 0, 0}, 0.15f, 1, 0.7f);
}

} // namespace Tarmora::FoodDiscovery

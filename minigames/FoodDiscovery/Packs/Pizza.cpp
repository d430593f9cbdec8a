/*
 * Brings the pizza box before the player, lets its cap be opened, then sends the food back. Init
 * wires the cap's events: a press stops the box's own motion, and the end of the drag starts the
 * return.
 */
#include "minigames/FoodDiscovery/Packs/Pizza.h"

#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Packs/Cap.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Before the player's eyes.
constexpr Vector3 TargetMovePosition{0.001f, 0.053f, 0.052f};
constexpr Vector3 TargetRotation{-56.545f, 178.075f, 2.355f};

} // namespace

void Pizza::Describe(Fields<Pizza>& fields) { fields.Base<Food>().Add<&Pizza::_cap>(); }

void Pizza::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes>)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    _cap->Init();
    _cap->Press.Add<&Pizza::KillSequences>(*this);
    _cap->DragEnded.Add<&Pizza::OnOpened>(*this);
}

Task<> Pizza::MoveAnimation()
{
    // Joined steps run beside the move, and each appended one waits for what stands before it, so
    // the box squashes on the way and settles once it is there.
    MoveSequence = Rise(0.12f)
                       .Append(MoveLocal(Object(), TargetMovePosition, Duration))
                       .Join(RotateLocal(Object(), TargetRotation, 0.35f))
                       .Join(ScaleTo(Object(), {1.06f, 0.94f, 1.06f}, BounceDuration).Ease(Ease::OutSine))
                       .Append(ScaleTo(Object(), {0.97f, 1.03f, 0.97f}, BounceDuration).Ease(Ease::InOutSine))
                       .Append(ScaleTo(Object(), 1, 0.17f).Ease(Ease::InOutSine));
    co_await MoveSequence;
    PlayAnimationSelectedFood();
    _cap->StartOpen();
}

void Pizza::KillSequences()
{
    MoveSequence.Kill();
    KillBounce();
}

void Pizza::OnOpened()
{
    // Nothing waits for the return, so the collider is switched on without waiting for the food to
    // arrive.
    ReturnFood(0.5f).Forget();
    SetStateCollider(true);
}

} // namespace Tarmora::FoodDiscovery

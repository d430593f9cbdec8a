/*
 * Takes a can of soda from the opened view to the poured glass. Init ties the ring to the can: a
 * press on it stops the can's shaking through KillAnimations, and the end of its drag starts
 * ReturnSoda. That builds one sequence in which the glass appears, the can moves over it, pours,
 * is tossed and is reported as removed. The fizz runs from the opening until the pouring starts,
 * when the stream takes over.
 */
#include "minigames/FoodDiscovery/Drinks/Soda.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Drinks/Ring.h"
#include "minigames/FoodDiscovery/Toss.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr Vector3 TargetPunchRotation{0, 30, 0};

// In the cup's space: how it hangs over the glass, and how far it tips.
constexpr Vector3 PositionInCup{0, -0.14f, 0.5f};
constexpr float RotationYCoefficient = 180;
constexpr float ScaleInCup = 4;
constexpr Vector3 TargetSplashesRotation{45, 180, 0};
constexpr float PouringDuration = 2;

} // namespace

void Soda::Describe(Fields<Soda>& fields)
{
    fields.Base<Food>().Add<&Soda::_sodaColor, &Soda::_fxSplashes, &Soda::_fxInfusions>();
}

void Soda::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes> dishes)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    _cup = dishes;
    SetIsOpenSoda(false);
    SetIsInfusionsSoda(false);
    SetFxColor();
    _ring = Object().Find<Ring>();
    _ring->Init();
    _ring->Press.Add<&Soda::KillAnimations>(*this);
    _ring->DragEnded.Add<&Soda::ReturnSoda>(*this);
}

void Soda::SetIsOpenSoda(bool isOn) { _fxSplashes->IsEmissionOn = isOn; }

void Soda::SetIsInfusionsSoda(bool isOn) { _fxInfusions->IsEmissionOn = isOn; }

void Soda::SetFxColor() { _fxInfusions->StartColors = _fxSplashes->StartColors = {_sodaColor}; }

void Soda::PauseOrResumeGamePlay(bool isPause)
{
    Food::PauseOrResumeGamePlay(isPause);
    // Fizz and stream are switched by IsEmissionOn and not by stopping the systems, so both can be
    // played again here whichever of them is on.
    for (const Ref<ParticleSystem>& fx : {_fxSplashes, _fxInfusions})
        isPause ? fx->Pause() : fx->Play();
}

void Soda::PlayAnimationSelectedFood()
{
    _ring->IdleAnimation();
    _ring->SetStateCollider(true);
    // Stored before the shaking starts, because KillAnimations turns the can back to this rotation
    // when the ring is pressed.
    RotationInOpenFood = Object().EulerAngles();
    BounceFoodSequence = Sequence()
                             .Append(PunchRotation(Object(), TargetPunchRotation, 0.75f, {.Vibrato = 8}))
                             .AppendInterval(0.25f)
                             .Loops(Endless);
}

void Soda::ReturnSoda()
{
    SetIsOpenSoda(true);
    HideBackground();
    SetParametersGraspingHand(_cup->GrabbingHandParent());
    // The press on the ring left a settling tween in MoveSequence, which would pull against the
    // new one over rotation and scale.
    MoveSequence.Kill();
    MoveSequence = Sequence()
                       .Append(_cup->Show(Dishes::DishesMoveDuration))
                       .AppendCallback(*this, [this] { Object().PutUnder(_cup->Object()); })
                       .Append(MoveLocal(Object(), PositionInCup, Duration).Ease(Ease::InQuad))
                       .Join(ScaleTo(Object(), ScaleInCup, Duration).Ease(Ease::InQuad))
                       .Join(RotateLocal(Object(), {0, RotationYCoefficient, 0}, Duration).Ease(Ease::InQuad))
                       .AppendCallback(*this, &Soda::StartPouring)
                       .Append(RotateLocal(Object(), TargetSplashesRotation, PouringDuration).Ease(Ease::InSine))
                       .AppendCallback(*this, [this] { SetIsInfusionsSoda(false); })
                       .Append(Toss(Object(), 0.4f))
                       .OnCompleted(*this, &Soda::RemoveFood);
}

void Soda::StartPouring()
{
    SetIsOpenSoda(false);
    SetIsInfusionsSoda(true);
    // Listeners get the same 2 seconds that the can takes to tip, and the stream stops when that
    // tip ends.
    FilledGlass(PouringDuration);
}

} // namespace Tarmora::FoodDiscovery

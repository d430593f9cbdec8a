/*
 * Leads a steak to the board, through its carving and back. MoveAnimation lifts and opens it, and
 * PlayAnimationSelectedFood then starts a MeatSlicerTimeline. OnUpdate passes each frame with a
 * held finger to that state, which plays the timeline; the timeline's markers can pause it and
 * call SelectNextState. The state then hides the knife and calls Complete, and the knife's
 * ReturnedMeat brings on ReturnMeat, which finishes the food.
 */
#include "minigames/FoodDiscovery/Plates/Steak/Meat.h"

#include "core/VibrationManager.h"
#include "core/modes/BaseGameMode.h"
#include "engine/animation/Timeline.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/Motions.h"
#include "minigames/FoodDiscovery/Plates/Steak/MeatSlicerTimeline.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

constexpr int GamePlayItemLayer = 10;
constexpr float OffsetFinalY = 0.075f;
constexpr float HidePositionY = 1;
constexpr float TablePositionY = -0.1342f;
constexpr float PutDownDuration = 0.35f;

} // namespace

void Meat::Describe(Fields<Meat>& fields)
{
    fields.Base<Food>();
    fields.Add<&Meat::_localPosition, &Meat::_localRotation, &Meat::_timeline, &Meat::Knife, &Meat::SlicingObject,
               &Meat::MeatColorChanger, &Meat::Bottle>();
    fields.AddOperations<&Meat::PauseTimeline, &Meat::SelectNextState, &Meat::Complete, &Meat::Hide>();
    // PutDown gives back a task, which a marker has no way to await, so it is started and left to
    // run by itself.
    fields.AddOperation<[](Meat& meat) { meat.PutDown().Forget(); }>("PutDown");
}

void Meat::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes> dishes)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, dishes);
    // The steak waits for the knife to shrink away, not just for the end of the carving, before it
    // goes back.
    Knife->ReturnedMeat.Add<&Meat::ReturnMeat>(*this);
}

Task<> Meat::MoveAnimation()
{
    if (_isCompleted)
        co_return;
    Object().SetLayer(GamePlayItemLayer);
    Bounce();
    // Kept in MoveSequence so that PutDown and ReturnMeat can kill it before they start their own.
    MoveSequence = Rise(OffsetFinalY).Append(Settle(_localPosition, _localRotation));
    co_await MoveSequence;
    PlayAnimationSelectedFood();
}

void Meat::PlayAnimationSelectedFood()
{
    SetStateCollider(false);
    // Choosing the steak again while a state is running keeps that state and its progress;
    // SelectNextState clears the flag.
    if (!std::exchange(_isAnimating, true))
        SetAnimationState(std::make_shared<MeatSlicerTimeline>(*this));
    _canAnimate = true;
    PointTheWay();
}

// A state may replace itself, so here and below it is held while it is called.
void Meat::SetAnimationState(std::shared_ptr<AnimationState<Meat>> state)
{
    _currentAnimationState = state;
    state->Start();
}

void Meat::OnUpdate()
{
    if (BaseGameMode::Pause || !_canAnimate || !Pointer::IsHeld())
        return;
    if (const auto state = _currentAnimationState)
        state->Update();
}

void Meat::SelectNextState()
{
    _isAnimating = false;
    if (const auto state = _currentAnimationState)
        state->SelectNextState();
}

void Meat::PauseTimeline() { _timeline->Pause(); }

void Meat::Complete()
{
    // From here on held frames no longer reach the state, and MoveAnimation returns at once, so a
    // carved steak can't be opened again.
    _canAnimate = false;
    _isCompleted = true;
    Completed();
}

void Meat::Hide() { Object().SetLocalPositionY(HidePositionY); }

Task<> Meat::PutDown()
{
    VibrationManager::Vibrate(HapticType::Success);
    MoveSequence.Kill();
    MoveSequence = Sequence()
                       .Append(MoveLocalY(Object(), TablePositionY, PutDownDuration).Ease(Ease::Linear))
                       .Join(ScaleTo(Object(), 1, PutDownDuration).Ease(Ease::Linear))
                       .Join(RotateLocal(Object(), {0, 0, 0}, PutDownDuration).Ease(Ease::Linear))
                       .OnCompleted(*this, &Meat::HopSlices);
    co_await MoveSequence;
    RemoveFood();
}

void Meat::ReturnMeat()
{
    VibrationManager::Vibrate(HapticType::Success);
    HideBackground();
    // Comes before the tweens are made, so that their local angles and scale count in
    // DefaultParent.
    Object().PutUnder(DefaultParent);
    MoveSequence.Kill();
    // DefaultParent's position is read now, before the half second's wait, and not on landing. If
    // the game is paused at this moment, the sequence starts paused too.
    MoveSequence = Sequence()
                       .AppendInterval(0.5f)
                       .Append(JumpTo(Object(), DefaultParent->Position(), 0.1f, 1, Duration).Ease(Ease::InQuad))
                       .Join(RotateLocal(Object(), {0, 0, 0}, Duration))
                       .Join(ScaleTo(Object(), 1, Duration))
                       .OnCompleted(*this,
                                    [this] {
                                        // Undoes the GamePlayItemLayer that MoveAnimation set,
                                        // once the steak has landed.
                                        Object().SetLayer(0);
                                        HopSlices();
                                        SetStateCollider(false);
                                        RemoveFood();
                                    })
                       .SetPaused(BaseGameMode::Pause);
}

void Meat::HopSlices()
{
    for (const Ref<SlicingCut>& slice : SlicingObject->Segments())
        slice->JumpUp();
}

} // namespace Tarmora::FoodDiscovery

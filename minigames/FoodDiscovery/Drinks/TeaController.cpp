/*
 * Leads the tea from the opened box to the finished mug. The box's ShownCup brings in the mug, and
 * the bag's reported height then pauses or resumes _runningTween, which carries the water from its
 * clear colour to amber. Each step of that tween goes through SetCurrentColor, which also sets the
 * glow and may send out rings. When the tween completes, ReturnTea sinks the bag, moves everything
 * to the table and reports the food as removed.
 */
#include "minigames/FoodDiscovery/Drinks/TeaController.h"

#include "base/FxManager/FxManager.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Drinks/TeaBag.h"
#include "minigames/FoodDiscovery/Drinks/TeaBoxController.h"
#include "screens/Effects.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr Color DefaultColor{0.27f, 0.51f, 0.8f, 0.45f};
constexpr Color TargetInsideMugColor{0.33f, 0.05f, 0, 0.75f};

// The water glows as if daylight fell through it: on its way from clear to amber by way of yellow, or it would look
// grey.
constexpr Vector3 DefaultGlow{0.1f, 0.45f, 0.6f};
constexpr Vector3 YellowGlow{1.2f, 0.95f, 0};
constexpr Vector3 TargetGlow{0.72f, 0.4f, 0};

constexpr float ChangeColorDuration = 2;
// Below this height of its range the bag colours the water.
constexpr float ChangeColorTargetValue = 0.3f;

} // namespace

void TeaController::Describe(Fields<TeaController>& fields)
{
    using T = TeaController;
    fields.Base<Food>()
        .Add<&T::_teaBoxController, &T::_teaBag, &T::_cup, &T::_cupRotation, &T::_cupPositionInTable,
             &T::_insideMugMeshRenderer, &T::_parentFx, &T::_streamFx>();
}

void TeaController::Init(SceneObject& parentOnCart, SceneObject& targetMove, SceneObject& parentOnTable, Ref<Dishes>)
{
    Food::Init(parentOnCart, targetMove, parentOnTable, {});
    SetCurrentColor(DefaultColor);
    _cup->InitStartPosition();
    // Taken off the tea so that it doesn't travel along with it; ShowCup puts it back under the
    // tea.
    _cup->Object().RemoveParent();
    _streamFx->Play();
    _teaBoxController->Init();
    _teaBoxController->ShownCup.Add<&TeaController::ShowCup>(*this);
    // Built once and left paused, so its progress adds up over the dips. Two dips of 0.8 seconds
    // leave 0.4 of the 2 seconds to go.
    _runningTween = TweenValue(*this, &TeaController::_currentColor, &TeaController::SetCurrentColor,
                               TargetInsideMugColor, ChangeColorDuration)
                        .OnCompleted(*this, &TeaController::ReturnTea)
                        .Pause();
    _teaBag->ChangedColorInsideMug.Add<&TeaController::StartSwitchColorInsideMug>(*this);
}

void TeaController::PauseOrResumeGamePlay(bool isPause)
{
    Food::PauseOrResumeGamePlay(isPause);
    _teaBag->PauseOrResumeGamePlay(isPause);
    // Remembers whether the water was colouring. If the bag was lifted when the game paused, the
    // tween stays paused on resuming and waits for the next dip.
    if (isPause)
        _isStoppedByPause = _runningTween.IsPlaying();
    if (_isStoppedByPause)
        _runningTween.SetPaused(isPause);
}

Task<> TeaController::MoveAnimation()
{
    MoveSequence = Rise(0.075f)
                       .Append(MoveLocal(Object(), {0, 0, 0}, Duration))
                       .Join(RotateLocal(Object(), {0, 0, 0}, Duration))
                       .Join(_teaBoxController->RotationAnimation(Duration, Ease::OutQuad))
                       .Join(ScaleTo(Object(), DefaultScale, 0.35f))
                       .Append(EndMoveBounce());
    co_await MoveSequence;
    // Takes the place of the base's PlayAnimationSelectedFood: the lid starts to sway only when
    // the move is over, so it can't be pulled on the way.
    _teaBoxController->Idle();
}

void TeaController::ShowCup()
{
    SceneObject& mug = _cup->Object().PutUnder(Object());
    SetParametersGraspingHand(_cup->GrabbingHandParent());
    MoveSequence = Sequence()
                       .Append(_cup->Show(Duration))
                       .Join(RotateLocal(mug, _cupRotation, Duration).Ease(Ease::OutCubic))
                       .Join(ScaleTo(mug, 1, Duration).Ease(Ease::OutCubic));
}

void TeaController::StartSwitchColorInsideMug(float value)
{
    const bool isLifted = value >= ChangeColorTargetValue;
    // At 0.3 or higher the colouring stands still; at 0.29 it runs.
    _runningTween.SetPaused(isLifted);
    // Lifting the bag arms the rings, and they stay armed until the next colour step, which comes
    // when the bag is low again.
    _isEnableWaveFx |= isLifted;
}

void TeaController::SetCurrentColor(const Color& color)
{
    static const Property emission("_EmissionColor");
    ShowFx(color);
    _currentColor = color;
    _insideMugMeshRenderer->SetColor(Property::Color, color);
    // Alpha serves as the measure of progress, as it rises from 0.45 to 0.75; an alpha of 0.6
    // gives a strength of 0.5.
    const float strength = InverseLerp(DefaultColor.A, TargetInsideMugColor.A, color.A);
    const Vector3 glow =
        glm::mix(glm::mix(DefaultGlow, YellowGlow, strength), glm::mix(YellowGlow, TargetGlow, strength), strength);
    _insideMugMeshRenderer->SetColor(emission, {glow.x, glow.y, glow.z, 1});
}

void TeaController::ShowFx(const Color& colorWave)
{
    // Spends the flag, so the many colour steps of one dip bring rings once. It is spent even if
    // the pool then has none to give.
    if (!std::exchange(_isEnableWaveFx, false))
        return;
    const Ref<Ambrell::PoolableFx> rings = Ambrell::FxManager::Get(Effects::FxList::WaveFx_Mask, _parentFx);
    if (!rings)
        return;
    rings->Object().PutInto(_parentFx);
    rings->Play().ReleaseAfter(Seconds(0.78));
    // Takes the water's colour but full alpha, as the water's own would make the rings faint.
    for (const Ref<ParticleSystem>& system : rings->ParticleSystems())
        system->StartColors = {{colorWave.R, colorWave.G, colorWave.B, 1}};
}

void TeaController::ReturnTea()
{
    HideBackground();
    // From here the bag travels with the mug, which is itself under the tea.
    _teaBag->Object().PutUnder(_cup->Object());
    Object().PutUnder(DefaultParent);
    MoveSequence = Sequence()
                       .AppendInterval(0.5f)
                       .Append(_teaBag->ChangeColorComplete(0.25f, Ease::OutQuad))
                       .Append(MoveLocal(_cup->Object(), _cupPositionInTable, Duration))
                       .Join(ScaleTo(_cup->Object(), 0.65f, Duration))
                       .Join(MoveLocal(Object(), {0, 0, 0}, Duration))
                       .OnCompleted(*this, [this] {
                           // The bag and its tag have reached their places by now, so the string
                           // can be drawn a last time and left.
                           RemoveFood();
                           _teaBag->DisableDrawLine();
                       });
}

} // namespace Tarmora::FoodDiscovery

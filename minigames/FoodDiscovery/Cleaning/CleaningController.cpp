/*
 * Leads the player through two steps, spraying and then wiping, and adds both up in one progress
 * bar. Init wires up the events and Loaded brings in the tools; from then on OnUpdate passes
 * presses to the tool of the current step. The purifier's events fill the first half of the bar,
 * and its completion hands over to the sponge. After that the mud and the puddle fill the rest
 * through UpdateProgress, which starts Complete once no dirt is left.
 */
#include "minigames/FoodDiscovery/Cleaning/CleaningController.h"

#include "core/VibrationManager.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/modes/BaseGameMode.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/FoodDiscovery/Cleaning/FoamWiper.h"
#include "minigames/FoodDiscovery/Cleaning/Mud.h"
#include "minigames/FoodDiscovery/Cleaning/Puddles.h"
#include "minigames/FoodDiscovery/Cleaning/Purifier.h"
#include "minigames/FoodDiscovery/Cleaning/Sponge.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

// The bar is divided by this, so a finished spraying stands at 0.5; all the mud (0.3) and the
// puddle (0.2) bring it to 1.
constexpr int CountStep = 2;
// Shares of the bar; the spraying has the first half.
constexpr float MaxFillProgressInRemoteMud = 0.3f;
constexpr float MaxFillProgressInClearPuddle = 0.2f;
constexpr float FillDuration = 0.5f;

} // namespace

void CleaningController::Describe(Fields<CleaningController>& fields)
{
    using C = CleaningController;
    fields.Add<&C::_purifier, &C::_sponge, &C::_sprayingTime, &C::_minFoamValue, &C::_maxFoamValue, &C::_moveLayers,
               &C::_foamWiper, &C::_sill, &C::_firstBigFoamFx, &C::_secondBigFoamFx, &C::_moveBounds, &C::_topAnchor,
               &C::_puddles, &C::_muds>();
}

void CleaningController::Init()
{
    _purifier->Init(_moveBounds, _sprayingTime, _moveLayers);
    _purifier->Changed.Add<&CleaningController::PurifierOnChanged>(*this);
    _purifier->Completed.Add<&CleaningController::PurifierOnCompleted>(*this);
    _sponge->Init(_moveLayers);
    // No bubble may show until PurifierOnChanged raises these limits.
    _firstBigFoamFx->MaxParticles = _secondBigFoamFx->MaxParticles = 0;
    // Switched on now, it would take away foam near it while the player is still spraying.
    _foamWiper->Object().SetActive(false);

    _smilesProgressBar = SmilesProgressBar::HangOn(*_topAnchor);
    _smilesProgressBar->Init(CountStep, false);

    // Three blobs give 0.1 each. Without any the step stays 0, and nothing is divided by zero.
    if (!_muds.empty())
        _stepMudsProgress = MaxFillProgressInRemoteMud / static_cast<float>(_muds.size());
    Mud::Complete.Add<&CleaningController::RemoveMuds>(*this);
    _puddles->Init();
    _puddles->Changed.Add<&CleaningController::RemovePuddles>(*this);
}

Task<> CleaningController::Loaded()
{
    for (const Ref<Mud>& mud : _muds)
        mud->Loaded(MudLayer);
    _puddles->Loaded(MudLayer);
    _smilesProgressBar->Show(true);
    _purifier->Ready();
    co_await _sponge->Ready();
    // Set last, so that OnUpdate passes on no press before the sponge's Ready is over.
    _isStartCleaning = true;
}

CleaningTool& CleaningController::CurrentTool() const
{
    if (_currentStep == Step::Sponge)
        return *_sponge;
    return *_purifier;
}

void CleaningController::OnUpdate()
{
    if (BaseGameMode::Pause || !_isStartCleaning)
        return;
    if (Pointer::WentDown())
        CurrentTool().BeginDrag();
    if (Pointer::WentUp())
        CurrentTool().EndDrag();
}

// --- Spraying ---

void CleaningController::PurifierOnChanged(float value, int layer)
{
    // With a spraying time of 3, a value of 1.5 is a share of 0.5 and fills a quarter of the bar.
    const float share = value / _sprayingTime;
    _fillProgressBar = share / CountStep;
    _smilesProgressBar->SetValue(_fillProgressBar);

    ParticleSystem& foam = layer == FirstFxLayer ? *_firstBigFoamFx : *_secondBigFoamFx;
    if (!foam.IsPlaying())
        foam.Play();
    foam.MaxParticles = static_cast<int>(share * static_cast<float>(_maxFoamValue - _minFoamValue));

    // One haptic waits at a time, so reports in every frame don't each start another.
    if (!_purifierTween)
        _purifierTween =
            CallAfter(0.1f, *this, [] { VibrationManager::Vibrate(HapticType::LightImpact); }).InRealTime();
}

void CleaningController::PurifierOnCompleted()
{
    VibrationManager::Vibrate(HapticType::Success);
    _firstBigFoamFx->Stop();
    _secondBigFoamFx->Stop();
    _sponge->Enabled();
    // From here on CurrentTool gives the sponge, and presses go to that.
    _currentStep = Step::Sponge;
    _foamWiper->Object().SetActive(true);
    _sill->SetActive(true);
}

// --- Wiping ---

void CleaningController::RemoveMuds(Mud& mud)
{
    // Mud::Complete is shared by all blobs, so one that isn't in this list, or has already been
    // taken out of it, changes nothing.
    if (std::erase(_muds, Ref<Mud>(mud)) == 0)
        return;
    VibrationManager::Vibrate(HapticType::LightImpact);
    _fillProgressBar += _stepMudsProgress;
    UpdateProgress();
}

void CleaningController::RemovePuddles(float progressValue)
{
    // A puddle that is soaked up entirely reports 1 twice, the second time as completed. That
    // repeat has to get through, or UpdateProgress would not see the end.
    const float share = progressValue * MaxFillProgressInClearPuddle;
    // A sponge that rests on the puddle reports the same again and again.
    if (share == _previousPuddlesValue && !_puddles->IsCompleted())
        return;
    // Only the growth is added, because the mud counts towards the same total: from 0.5 soaked to
    // 0.6, the share goes from 0.1 to 0.12 and the bar gains 0.02.
    _fillProgressBar += share - _previousPuddlesValue;
    _previousPuddlesValue = share;
    UpdateProgress();
}

void CleaningController::UpdateProgress()
{
    _smilesProgressBar->SetAnimationValue(_fillProgressBar, FillDuration, Ease::Linear);
    // Mud and puddle can be finished in either order, so both are checked after each gain.
    if (_muds.empty() && _puddles->IsCompleted())
        Complete().Forget();
}

Task<> CleaningController::Complete()
{
    // Sets the flag and reads its old value in one go, so Completed is raised once however often
    // this is called.
    if (std::exchange(_isComplete, true))
        co_return;
    VibrationManager::Vibrate(HapticType::Success);
    // The gains need not add up to 1: on a tray without mud they end at 0.7.
    _smilesProgressBar->SetAnimationValue(1, FillDuration, Ease::Linear);
    _foamWiper->Spread(FillDuration);
    _puddles->Dry(FillDuration);
    Completed();
    // The object holds the tools, so it must stay on until the sponge has left.
    co_await _sponge->Complete();
    _puddles->Object().SetActive(false);
    _smilesProgressBar->Hide(true);
    Object().SetActive(false);
}

} // namespace Tarmora::FoodDiscovery

/*
 * Runs a level as a loop over its passengers. Init wires the scanner and the two buttons but keeps
 * both out of use; OnLoaded opens play, and from then on OnUpdate moves the window and times how
 * long it covers a hidden thing. A click starts ButtonOnClick, which locks the window, plays the
 * verdict out and hands over to RunNextStep for the next passenger or the end. The scanner's lock
 * keeps the frame loop still between a verdict and the next arrival.
 */
#include "minigames/HumanXRay/GameController.h"

#include "core/VibrationManager.h"
#include "core/kit/WaitOutPause.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"
#include "engine/platform/Log.h"
#include "engine/tweens/Motions.h"

namespace Tarmora::HumanXRay
{

using namespace Engine;
using Ambrell::HapticType;

void GameController::Describe(Fields<GameController>& fields)
{
    using Self = GameController;
    fields.Add<&Self::_cameraManager, &Self::_checkpoint, &Self::_scanner, &Self::_rejectButton, &Self::_approveButton,
               &Self::_weapon, &Self::_hand, &Self::_screenBounds, &Self::_rejectButtonColor,
               &Self::_approveButtonColor>();
}

void GameController::Init(const Option& option)
{
    if (option.CharactersData.empty())
        Log::Error("The option " + option.Name() + " has no passengers");
    _scanTime = option.ScanTime;
    // Kept now, because the hint moves the hand later and has to start from this point.
    _initHandPosition = _hand->Object().Position();
    _cameraManager->Init();
    _weapon->Init();

    _scanner->Init(_screenBounds);
    _scanner->Down.Add<&WeightSuitcases::TutorialHand::HideHand>(*_hand);
    _scanner->CompletedScanning.Add<&GameController::ScannerOnCompletedScanning>(*this);

    _approveButton->Click.Add(*this, [this] { ButtonOnClick(true).Forget(); });
    _rejectButton->Click.Add(*this, [this] { ButtonOnClick(false).Forget(); });
    _approveButton->SetColor(_approveButtonColor);
    _rejectButton->SetColor(_rejectButtonColor);
    EnableButton(false);

    _checkpoint->Init(option.CharactersData);
    _checkpoint->MoveAll(false);
}

void GameController::OnLoaded()
{
    // Without passengers there is no current one to scan, so the level ends before anything is
    // unlocked.
    if (_checkpoint->IsEmpty())
        return Complete().Forget();
    EnableButton(true);
    _scanner->InitMove();
    _isCanPlay = true;
    // ShowWayToFirstObject takes the front of this list, so it must not be empty.
    if (!_checkpoint->CurrentCharacter()->Hidden().empty())
        ShowWayToFirstObject().Forget();
}

void GameController::PauseGame()
{
    _hand->PauseAnimation();
    _checkpoint->PauseGamePlay();
    // RunNextStep awaits this same walk, so pausing it also holds back the buttons and the window.
    _moveSequence.Pause();
}

void GameController::ResumeGame()
{
    _hand->ResumeAnimation();
    _checkpoint->ResumeGamePlay();
    _moveSequence.Play();
}

Task<> GameController::ShowWayToFirstObject()
{
    co_await WaitOutPause();
    const HiddenObject& first = *_checkpoint->CurrentCharacter()->Hidden().front();
    ShowHand(_initHandPosition, first.Position() + first.HadOffset(), 1.3f);
}

void GameController::ShowHand(const Vector3& from, const Vector3& to, float time)
{
    _hand->PlayHandMoveAnimation(from, to, time);
}

void GameController::EnableButton(bool value)
{
    _rejectButton->Enable = value;
    _approveButton->Enable = value;
}

void GameController::OnUpdate()
{
    // The lock lasts from a verdict until InitMove, while the current passenger is being dealt
    // with or the next one is still walking.
    if (!_isCanPlay || _isCompleteGame || BaseGameMode::Pause || _scanner->Locked())
        return;
    _scanner->Move();
    // After a completed scan the window still slides, but nothing is checked, so fear is not reset
    // here again before the verdict.
    if (!_scanner->IsCompleted())
        CheckHiddenObjects();
}

void GameController::CheckHiddenObjects()
{
    CharacterXRay& passenger = *_checkpoint->CurrentCharacter();
    if (const Ref<HiddenObject> covered = passenger.CheckObjects()) {
        _currentHiddenObject = covered;
        if (covered->IsForbidden())
            passenger.PlayFearAnimation();
        RunScannerProcess();
    } else {
        if (passenger.CurrentState() == CharacterXRay::AnimationState::Fear)
            passenger.ResetState();
        StopScannerProcess();
    }
}

void GameController::RunScannerProcess()
{
    // Time adds up only on the same thing. With a scan time of 2 s and frames of 0.02 s, the first
    // frame on a new thing gives 0 and the next one 0.02 / 2 = 0.01.
    const bool isSame = _lastHiddenObject && _lastHiddenObject->ID() == _currentHiddenObject->ID();
    _currentScanTimer = isSame ? _currentScanTimer + static_cast<float>(Clock::FrameTime()) : 0;
    // A scan time of zero fills the bar at once instead of dividing by it. A full bar raises
    // CompletedScanning inside this call, so _currentHiddenObject must already be set.
    _scanner->SetProgress(_scanTime > 0 ? _currentScanTimer / _scanTime : 1);
    _lastHiddenObject = _currentHiddenObject;
    VibrationManager::Vibrate(HapticType::LightImpact);
}

void GameController::StopScannerProcess()
{
    _currentScanTimer = 0;
    _scanner->HideProgressBar();
}

void GameController::ScannerOnCompletedScanning()
{
    if (!_currentHiddenObject)
        return;
    VibrationManager::Vibrate(HapticType::Success);
    _scanner->HideProgressBar();
    _currentHiddenObject->MarkScanned();
}

void GameController::ResetHiddenInfo()
{
    _currentHiddenObject = {};
    _currentScanTimer = 0;
}

Task<> GameController::ButtonOnClick(bool isApproved)
{
    const Ref<CharacterXRay> passenger = _checkpoint->CurrentCharacter();
    _hand->HideHand();
    // Off before the first wait, so that a second click can't start another verdict during the
    // animations.
    EnableButton(false);
    passenger->ResetState();
    // Both ways lock the window. It leaves the view for an arrest or a blast, and RunNextStep
    // brings it back if another passenger comes.
    if (!isApproved || passenger->ThereIsBomb())
        _scanner->Hide();
    else
        _scanner->SetInitState();
    ResetHiddenInfo();
    // Right is an approval with nothing prohibited (true != false) or a rejection with something
    // prohibited (false != true).
    Judge(isApproved != passenger->ThereAreProhibitedItems());

    if (isApproved) {
        if (passenger->ThereIsBomb())
            co_await _checkpoint->ShowExplosionAnimation();
        co_await _checkpoint->PlayVictoryAnimation();
    } else {
        _weapon->Show();
        co_await _checkpoint->ShowAnimationArrest();
    }
    // Must come before RunNextStep, whose IsEmpty check would otherwise still count this
    // passenger.
    _checkpoint->ReleaseCurrentCharacter();
    _weapon->Hide(true);
    co_await RunNextStep();
}

void GameController::Judge(bool isRight)
{
    VibrationManager::Vibrate(isRight ? HapticType::Success : HapticType::Failure);
    if (!isRight)
        ShakeRotation(Camera::Main()->Object(), 1.5f, 0.35f, {.Vibrato = 20});
}

Task<> GameController::RunNextStep()
{
    if (_checkpoint->IsEmpty()) {
        co_await Complete();
        co_return;
    }
    _moveSequence = _checkpoint->MoveAll(true);
    co_await _moveSequence;
    EnableButton(true);
    // SetInitState locks the window, so InitMove has to come after it.
    _scanner->SetInitState();
    _scanner->InitMove();
}

Task<> GameController::Complete()
{
    // Set before the wait, so that OnUpdate stops at once even if the end is announced only after
    // a pause.
    _isCompleteGame = true;
    co_await WaitOutPause();
    Completed();
}

} // namespace Tarmora::HumanXRay

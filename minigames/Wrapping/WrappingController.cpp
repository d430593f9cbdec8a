/*
 * Runs a wrapping level as a chain of stages: an item drops in, a film is chosen and its roll
 * mounted, a held press turns the item while film winds on, and then the film is cut and the item
 * leaves. SetStage makes each change of stage and ends the press along with it. Input handlers set
 * the turning speed, and OnUpdate turns it into rotation, film and progress. After the last item
 * CompleteAnimation ends the level; otherwise the chain starts over. Skipping sets the stage to
 * Over, at which the steps that begin a new phase return early.
 */
#include "minigames/Wrapping/WrappingController.h"

#include "core/VibrationManager.h"
#include "core/config/GameData.h"
#include "core/kit/DoneButton.h"
#include "core/kit/SimpleInputManager.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/kit/WaitOutPause.h"
#include "core/progress/LevelController.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/tasks/All.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/Wrapping/CameraController.h"
#include "minigames/Wrapping/ItemData.h"
#include "minigames/Wrapping/Knife.h"
#include "minigames/Wrapping/WrappingDebug.h"
#include "minigames/Wrapping/spool/DirectDrag.h"
#include "minigames/Wrapping/spool/SpoolController.h"
#include "minigames/Wrapping/table/SelectionController.h"
#include "screens/AdsManager.h"
#include "ui/input/CameraAnchor.h"

namespace Tarmora::Wrapping
{

using namespace Engine;
using Ambrell::HapticType;

namespace
{

void TrackOffer() { AnalyticsController::TrackRewardedOffer("wrapping"); }

} // namespace

void WrappingController::Describe(Fields<WrappingController>& fields)
{
    using Self = WrappingController;
    fields.Base<BaseGameMode>()
        .Add<&Self::_directDrag, &Self::_cameraController, &Self::_doneButton, &Self::_inputManager, &Self::_camera,
             &Self::_reviewPoint, &Self::_spoolController, &Self::_knife, &Self::_rotatingContainer,
             &Self::_selectionController, &Self::_bloodPuddleRenderer, &Self::_filmIcons, &Self::_optionConfig,
             &Self::_topAnchor, &Self::BarPositionForTopTask, &Self::BarPositionForMiddleTask,
             &Self::ShowProgressBarPosition>();
}

// --- The level ---

void WrappingController::Load(int optionIndex)
{
    SetShadowDistance(7);
    _gameConfig = RequireConfig<ModeConfig>();
    // A negative index keeps the option that is set on the component.
    if (optionIndex >= 0)
        _optionConfig = RequireOption<ModeConfig>(optionIndex);

    // Comes before InitItem, which already clears and sets up the bar.
    PlaceProgressBar();
    InitItem();
    _selectionController->Init(*_gameConfig, _optionConfig.WrappingItems());
    _doneButton->Init();
    _cameraController->Init();
    _spoolController->WarmUp();
    if (_bloodPuddleRenderer)
        _bloodPuddleRenderer->Object().SetActive(false);
    // The panel gets a clone, so its edits reach the level by way of ApplyConfig.
    _debug->Config = _optionConfig.Clone();
    ListenToPieces();
    // Runs on by itself and waits there for OnLoaded, so Load can return first.
    StartPlay(true).Forget();
}

void WrappingController::PlaceProgressBar()
{
    _topAnchor->SetOffsetXY(TaskViewType() == TaskViewType::Middle ? BarPositionForMiddleTask : BarPositionForTopTask);
    _smilesProgressBar = SmilesProgressBar::HangOn(_topAnchor->Object(), ShowProgressBarPosition);
}

void WrappingController::ListenToPieces()
{
    _selectionController->Selected.Add<&WrappingController::FilmOnSelected>(*this);
    // Shares the bar's handler, because a busy table locks the done button too.
    _selectionController->BusyChanged.Add<&WrappingController::SmilesProgressBarOnChanged>(*this);
    _inputManager->Down.Add<&WrappingController::InputManagerOnDown>(*this);
    _inputManager->Drag.Add<&WrappingController::InputManagerOnDrag>(*this);
    _inputManager->Up.Add<&WrappingController::InputManagerOnUp>(*this);
    _doneButton->Click.Add<&WrappingController::DoneButtonClick>(*this);
}

void WrappingController::OnLoaded()
{
    TrackOffer();
    // Lets the first StartPlay go on to the choice of a film.
    _levelIsLoaded = true;
    _selectionController->StartAnimationRotationPremiumFilm();
}

void WrappingController::PauseGamePlay()
{
    BaseGameMode::PauseGamePlay();
    _inputManager->SetBlocked(true);
    // Ends the press by hand, so that a drag or release that still comes in is ignored until the
    // next press.
    _isHeld = false;
    UpdateLocks();
    // A turntable at rest doesn't start.
    if (_stage == Stage::Wrapping && _rotationSpeedMul > 0)
        RampSpeed(1, 0);
}

void WrappingController::ResumeGamePlay()
{
    BaseGameMode::ResumeGamePlay();
    _inputManager->SetBlocked(false);
}

Task<> WrappingController::SkipLevel()
{
    SetStage(Stage::Over);
    _spoolController->HideHand();
    return BaseGameMode::SkipLevel();
}

void WrappingController::OnDestroyed()
{
    // There is no bar if the level was never loaded.
    if (_smilesProgressBar)
        _smilesProgressBar->Changed.Remove<&WrappingController::SmilesProgressBarOnChanged>(*this);
}

void WrappingController::SetStage(Stage stage)
{
    _stage = stage;
    _isHeld = false;
    // A ramp left over from the last stage would go on changing the speed.
    _speedChanger.Kill();
    _inputManager->SetEnabled(stage == Stage::Wrapping);
    // SmilesProgressBarOnChanged unlocks it again once its conditions hold.
    _doneButton->Locked = true;
    UpdateLocks();
}

void WrappingController::UpdateLocks()
{
    // A film can be picked during the choice, and also between two presses while wrapping, to
    // change the roll. In the other stages, or under a press, the roll is in use.
    if (_stage == Stage::Choosing || (_stage == Stage::Wrapping && !_isHeld))
        _selectionController->UnlockSelection();
    else
        _selectionController->LockSelection();
}

// --- An item comes, and gets its film ---

const OptionConfig::ItemConfig& WrappingController::CurrentItemConfig() const
{
    // at() throws if the index is past the last item.
    return _optionConfig.WrappingItems().at(_currentItemIndex);
}

void WrappingController::InitItem()
{
    const OptionConfig::ItemConfig& config = CurrentItemConfig();
    _item = Copy(config.Template(), _rotatingContainer);
    _spoolController->ForgetItem();
    _currentWrappingTime = 0;
    // Moved out of the turntable so that the masks stand still. HideItem puts them back.
    if (const Ref<SceneObject> masks = _item->ExternalMasks())
        masks->PutUnder(Object());
    // The item waits above the turntable until ShowItem lowers it to 0.
    _item->Object().SetLocalPositionY(5);

    _smilesProgressBar->Clear();
    // Three films give 2 here, and a single one gives 0.
    _smilesProgressBar->Init(static_cast<int>(config.FilmData.size()) - 1,
                             std::ranges::any_of(config.FilmData, &OptionConfig::FilmInfo::IsPremium));
}

Tween WrappingController::ShowItem() { return MoveLocalY(_item->Object(), 0, 0.5f).Ease(Ease::OutQuart); }

Task<> WrappingController::StartPlay(bool isFirst)
{
    SetStage(Stage::Arriving);
    co_await ShowItem();
    // Passes at once for later items, as the level stays loaded.
    co_await Until([this] { return _levelIsLoaded; });
    SetStage(Stage::Choosing);
    if (isFirst)
        ShowFilmFirstTutorial();
}

void WrappingController::ShowFilmFirstTutorial()
{
    if (LevelController::LevelLoop() == 0)
        _selectionController->SelectFirstFilm();
}

Task<> WrappingController::FilmOnSelected(FilmTypes filmType)
{
    if (_stage == Stage::Over)
        co_return;
    // The film has to be in the current set, since the result is used unchecked.
    const Ref<FilmSelector> roll = *_selectionController->CurrentRollSet().Find(filmType);
    // Keeps input off and the selection locked until BeginWrapping.
    SetStage(Stage::Mounting);
    if (roll->IsPremium())
        _smilesProgressBar->ChangeMaxValue(1);
    // A roll that is still mounted leaves first, and reports its return to the table.
    if (_spoolController->RollModel())
        co_await _spoolController->PlayOutro([this] { _selectionController->ReturningComplete(); });

    _spoolController->Object().SetActive(true);
    _spoolController->Set(*roll, filmType, *_item, *_gameConfig);
    _spoolController->PlayIntro();
    if (_item->BloodPuddleMaterial() && _bloodPuddleRenderer) {
        // The floor shares the item's own material, so UpdateBloodProgress shows there as well.
        _bloodPuddleRenderer->SetSharedMaterial(_item->BloodPuddleMaterial());
        _bloodPuddleRenderer->Object().SetActive(true);
    }
}

// --- Wrapping ---

void WrappingController::BeginWrapping()
{
    if (_stage == Stage::Over)
        return;
    SetStage(Stage::Wrapping);
    // The turntable rests until the first press.
    _rotationSpeedMul = 0;
    ShowProgressBar();
    // After a change of roll the bar may be full already, and then has nothing more to tell.
    SmilesProgressBarOnChanged();
    _spoolController->ShowDragTutor();
}

void WrappingController::InputManagerOnDown(const Vector3& position)
{
    _isHeld = true;
    UpdateLocks();
    _lastMousePos = _camera->ToWorld(position);
    RampSpeed(0, 1);
}

void WrappingController::InputManagerOnDrag(const Vector3& position)
{
    // A pause or a new roll has ended the press.
    if (!_isHeld)
        return;
    const Vector3 point = _camera->ToWorld(position);
    // Passes on the step since the last event and keeps the new point: from x 1.0 to 1.2 the spool
    // moves by 0.2.
    _spoolController->Move(point - std::exchange(_lastMousePos, point));
}

void WrappingController::InputManagerOnUp()
{
    // Without this, a release after a pause would ramp down from 1 and set a resting turntable
    // turning.
    if (!std::exchange(_isHeld, false))
        return;
    UpdateLocks();
    RampSpeed(1, 0);
}

void WrappingController::RampSpeed(float from, float to)
{
    // Two ramps at once would both write the speed.
    _speedChanger.Kill();
    _speedChanger = TweenFromTo(*this, from, to, 0.5f, [this](float factor) { _rotationSpeedMul = factor; });
}

void WrappingController::OnUpdate()
{
    if (_stage != Stage::Wrapping || _rotationSpeedMul <= 0)
        return;
    // Seconds at full speed: a frame of 0.02 at half speed counts as 0.01, which turns an item of
    // 300 degrees a second by 3.
    const float turning = static_cast<float>(Clock::FrameTime()) * _rotationSpeedMul;
    const Quaternion turn = FromAngles({0, _item->RotationSpeed() * turning, 0});
    // Normalizing keeps rounding errors from building up over many frames.
    _rotatingContainer->SetLocalRotation(glm::normalize(_rotatingContainer->LocalRotation() * turn));
    _spoolController->UpdateFrame();
    UpdateProgressSimple(turning);
    VibrationUpdate();
}

void WrappingController::UpdateProgressSimple(float turning)
{
    // Once the bar is full the time stands still, and the jam stops spreading with it.
    if (_smilesProgressBar->Value() >= _smilesProgressBar->MaxValue())
        return;
    _currentWrappingTime += turning;
    _smilesProgressBar->SetValue(_currentWrappingTime * ProgressSpeed);
    // After 3 of 4 target seconds the jam has spread to 0.75; beyond the target it stays at 1.
    _item->UpdateBloodProgress(std::min(_currentWrappingTime / _item->TargetProgressSeconds(), 1.0f));
}

void WrappingController::VibrationUpdate()
{
    if (Clock::RealTime() < _vibrationTimer)
        return;
    // The pulses come 0.1 seconds apart at full speed and 0.15 at half speed.
    _vibrationTimer = Clock::RealTime() + 0.1 + (1 - _rotationSpeedMul) * 0.1;
    const bool isEnough = _smilesProgressBar->Value() >= _smilesProgressBar->MinValue();
    VibrationManager::Vibrate(isEnough ? HapticType::MediumImpact : HapticType::LightImpact);
}

void WrappingController::ShowProgressBar()
{
    // Each change of roll leads here again, and the handler must not be added twice.
    if (std::exchange(_isShowProgressBar, true))
        return;
    _smilesProgressBar->Changed.Add<&WrappingController::SmilesProgressBarOnChanged>(*this);
    _smilesProgressBar->Show(true);
}

void WrappingController::HideProgress()
{
    _smilesProgressBar->Changed.Remove<&WrappingController::SmilesProgressBarOnChanged>(*this);
    // Lets the next item's ShowProgressBar subscribe and show the bar anew.
    _isShowProgressBar = false;
    _smilesProgressBar->Hide(true);
}

void WrappingController::SmilesProgressBarOnChanged()
{
    const bool isEnough = _smilesProgressBar->Value() >= _smilesProgressBar->MinValue();
    _doneButton->Locked = _stage != Stage::Wrapping || !isEnough || _selectionController->IsBusy();
    // The button comes in the first time it is unlocked; later changes only touch its lock.
    if (!_doneButton->Locked && !_doneButton->IsShown())
        _doneButton->ShowButton();
}

// --- The film is cut, and the item goes ---

void WrappingController::DoneButtonClick()
{
    // Unless both flags are set, the knife is left out and the stage is completed directly.
    if (!IsItemSelected || !_directDrag->IsCaught) {
        CompleteStage().Forget();
        return;
    }
    EndWrapping();
    // The item goes on its way only when the cut is done.
    _knife->Activate([this] { ItemOnCompleted().Forget(); });
    _cameraController->Move(false);
}

void WrappingController::EndWrapping()
{
    SetStage(Stage::Cutting);
    _doneButton->HideButton();
    HideProgress();
    if (_spoolController->RollModel())
        _spoolController->PrepareOutro();
    // Kept so that Interrupt can wait for the clearing to end.
    _tableCleared = ClearTable();
}

Task<> WrappingController::ClearTable()
{
    // The rolls are changed after the table's move, not during it.
    co_await _selectionController->MoveTable(false);
    _selectionController->ChangeRolls();
}

Task<> WrappingController::ItemOnCompleted()
{
    // The level may have been skipped during the cut.
    if (_stage == Stage::Over)
        co_return;
    // With two items, index 1 is the last: 1 + 1 >= 2.
    if (_currentItemIndex + 1 >= _optionConfig.WrappingItems().size()) {
        CompleteAnimation();
        co_return;
    }
    SetStage(Stage::Leaving);
    _selectionController->MoveTable(true).OnCompleted(&TrackOffer);
    _cameraController->Move(true);
    // Waits for both the ad and the item's exit, since HideItem still uses _item, which InitItem
    // is about to replace.
    co_await All(ShowInterstitial(0.3f), HideItem());
    ++_currentItemIndex;
    InitItem();
    co_await StartPlay(false);
}

Task<> WrappingController::ShowInterstitial(float delay)
{
    co_await Delay(Seconds(delay));
    co_await AdsManager::ShowInterstitial("next_wrapping_item");
}

Task<> WrappingController::HideItem()
{
    // Back under the item, so that they are destroyed with it.
    if (const Ref<SceneObject> masks = _item->ExternalMasks())
        masks->PutUnder(_item->Object()).SetActive(false);
    // Isn't waited for; the puddle fades while the item leaves.
    DryPuddle();
    if (IsItemSelected)
        co_await All(_spoolController->PlayOutro(), RotateLocal(_rotatingContainer, Vector3(0), 0.5f));
    co_await MoveLocalY(_item->Object(), 3, 0.3f).Ease(Ease::InQuart);
    Destroy(_item->Object());
}

void WrappingController::DryPuddle()
{
    if (const std::shared_ptr<Material> puddle = _item->BloodPuddleMaterial(); puddle && _bloodPuddleRenderer) {
        const Color jam = puddle->ColorOf(Property::Color);
        // The lambda holds the material itself, because the fade takes 0.5 seconds and the item
        // may be destroyed before it ends.
        TweenFromTo(*this, jam.A, 0, 0.5f, [puddle, jam](float alpha) {
            puddle->SetColor(Property::Color, {jam.R, jam.G, jam.B, alpha});
        }).OnCompleted(*this, [this] { _bloodPuddleRenderer->Object().SetActive(false); });
    }
}

void WrappingController::CompleteAnimation()
{
    RemoveDebugButtons();
    SetStage(Stage::Over);
    // Below 0 OnUpdate turns nothing, which leaves the container to the tween below.
    _rotationSpeedMul = -1;
    // The camera's way and the item's turns go on behind the victory.
    const auto finishSoon = [this] { CallAfter(0.2f, *this, &WrappingController::Finish).InRealTime(); };
    // Finish starts 0.2 seconds after the roll has left, while the item still makes three full
    // turns, 1080 degrees, that end 0.6 + 1.2 = 1.8 seconds after it.
    Sequence()
        .Append(_spoolController->PlayOutro())
        .AppendCallback(*this, finishSoon)
        .Append(MoveTo(_camera->Object(), _reviewPoint->Position(), 0.8f))
        .Join(RotateTo(_camera->Object(), _reviewPoint->EulerAngles(), 0.8f))
        .Join(RotateTo(_rotatingContainer, {0, 1080, 0}, 1.2f, Way::Full).Ease(Ease::OutQuart).Delay(0.6f));
}

Task<> WrappingController::Finish()
{
    _smilesProgressBar->Clear();
    co_await WaitOutPause();
    Complete();
}

// --- The debug panel ---

void WrappingController::AddDebugButtons()
{
    _debug = std::make_shared<WrappingDebug>([this] { CompleteStage().Forget(); },
                                             [this](const OptionConfig& config) { ApplyConfig(config).Forget(); });
    SetDebugButtons(_debug);
}

Task<bool> WrappingController::Interrupt()
{
    // Arrivals, mountings and exits are played to their end, as breaking in would leave pieces
    // halfway.
    co_await Until([this] {
        const bool isMoving = _stage == Stage::Arriving || _stage == Stage::Mounting || _stage == Stage::Leaving;
        return !isMoving && !_selectionController->IsBusy();
    });
    // Checked after the wait, during which the level may have ended.
    if (_stage == Stage::Over)
        co_return false;
    // In Cutting this has been done already, and the table would be cleared twice.
    if (_stage != Stage::Cutting)
        EndWrapping();
    // Leaving also holds back a second Interrupt until the next item has arrived.
    SetStage(Stage::Leaving);
    // A stopped knife doesn't call back, so ItemOnCompleted isn't started by the cut as well.
    _knife->Stop();
    // The rolls have to be changed before the caller brings the table back.
    co_await _tableCleared;
    co_return true;
}

Task<> WrappingController::CompleteStage()
{
    if (co_await Interrupt())
        co_await ItemOnCompleted();
}

// Takes the config by value, because it is used after a wait, when the caller's may have changed.
Task<> WrappingController::ApplyConfig(OptionConfig newConfig)
{
    if (!co_await Interrupt())
        co_return;
    _optionConfig = std::move(newConfig);
    _spoolController->OnRestart();
    _cameraController->Move(true);
    // The old item has to be gone before InitItem puts a new one in its place.
    co_await HideItem();
    _selectionController->Init(*_gameConfig, _optionConfig.WrappingItems());
    _selectionController->StartAnimationRotationPremiumFilm();
    _selectionController->MoveTable(true);
    // Reset before InitItem, as the new list may be shorter than the old index.
    _currentItemIndex = 0;
    InitItem();
    co_await StartPlay(false);
}

} // namespace Tarmora::Wrapping

/*
 * Lets the player push a crowd into a queue of vehicles while a finger is held down. Init builds
 * the crowd and either two choice buttons or the queue itself; with buttons, StartGame runs twice,
 * first to open the choice and again from OnClickAuto to start the queue. Each vehicle then
 * reports back through events: arrival gives the waiting passengers their path and opens input,
 * boarding takes them off the waiting list, leaving calls the next vehicle, and bursting ends the
 * level. The level is won when a vehicle leaves and nobody is waiting any longer.
 */
#include "minigames/FillBus/GameController.h"

#include "base/Text/Text.h"
#include "core/VibrationManager.h"
#include "core/kit/AnyOf.h"
#include "core/modes/BaseGameMode.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/platform/Preferences.h"
#include "engine/tasks/After.h"
#include "engine/tweens/ColorTweens.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::FillBus
{

using namespace Engine;

namespace
{

constexpr const char* IsUseLim = "IsUseLim";
constexpr const char* NameAuto = "premium_auto";
constexpr float VibrationDelay = 0.15f;

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    using G = GameController;
    fields.Add<&G::_uiPanel, &G::_topAnchor, &G::_barPositionForTopTask, &G::_barPositionForMiddleTask, &G::_selectText,
               &G::_tutorialHand, &G::_busSpawner, &G::_arrivalPoint, &G::_leavePoint, &G::_startPosOffset,
               &G::_firstAuto, &G::_secondAuto, &G::_gridController, &G::_passengerParent, &G::_randomFactor>();
}

// --- Building the level ---

void GameController::Init(const Option& option)
{
    // Read before the buttons are made, since each is told in its Init whether the premium vehicle
    // is free.
    SetIsUseLimousine(Preferences::GetWhole(IsUseLim) != 0);
    _tutorialHand->Init();
    _busColor = option.PremiumBusColor();
    CreateCrowd(option);

    _isContainsPremiumAuto = static_cast<bool>(option.PremiumBus());
    _selectText->Object().SetActive(_isContainsPremiumAuto);
    _smilesProgressBar = SmilesProgressBar::HangOn(_topAnchor->Object());
    _smilesProgressBar->Init(1, _isContainsPremiumAuto);

    if (_isContainsPremiumAuto) {
        CreateButton(option.DefaultBus(), *_firstAuto);
        CreateButton(*option.PremiumBus(), *_secondAuto);
        ListenToButtons(true);
        if (!_isUseLimousine)
            AnalyticsController::TrackRewardedOffer(NameAuto);
    } else {
        QueueVehicles(option.DefaultBus().Auto(), false);
    }
    _uiPanel->Init(CountAuto, 0.74f);
}

void GameController::CreateCrowd(const Option& option)
{
    const auto& looks = option.Passengers();
    _gridController->InstantiateGrid();
    for (const Vector3& position : _gridController->GetPositionsInGrid(_randomFactor)) {
        Passenger& passenger = Copy(*AnyOf(looks), _passengerParent);
        passenger.Object().SetPosition(position).SetRotation(Vector3(0));
        passenger.Init();
        _passengers.emplace_back(passenger);
    }
    // The copy keeps the whole crowd, while _passengers shrinks as they board; the progress is the
    // difference of the two.
    _allPassengers = _passengers;
}

void GameController::CreateButton(const AutoButton& source, const SceneObject& place)
{
    AutoButton& button = Copy(source, _busSpawner);
    button.Init(_busSpawner, place.Position(), _arrivalPoint, _leavePoint, _isUseLimousine, _busColor);
    _autoButtons.emplace_back(button);
}

void GameController::QueueVehicles(const Bus& source, bool isPremium)
{
    for (int i = 0; i < CountAuto; ++i) {
        Bus& bus = Copy(source, _busSpawner);
        // The first vehicle stands at the spawner itself and each further one an offset on: with
        // an offset of (-5, 0, 0) a third would wait 10 to the left.
        const Vector3 place = _busSpawner->Position() + _startPosOffset * static_cast<float>(i);
        bus.Init(_busSpawner, place, _arrivalPoint, _leavePoint, _busColor, isPremium);
        _queueAuto.emplace_back(bus);
    }
}

void GameController::SetTopAnchorOffset(TaskViewType taskViewType)
{
    _topAnchor->SetOffsetXY(taskViewType == TaskViewType::Middle ? _barPositionForMiddleTask : _barPositionForTopTask);
}

void GameController::StartGame()
{
    // This branch only opens the choice; OnClickAuto clears the flag and comes back for the part
    // below.
    if (_isContainsPremiumAuto) {
        for (const Ref<AutoButton>& button : _autoButtons)
            button->StartGame();
        return;
    }

    for (const Ref<Bus>& bus : _queueAuto) {
        bus->Defeat.Add<&GameController::Defeat>(*this);
        bus->Arrived.Add<&GameController::HandleAutoArrival>(*this);
        bus->Leaved.Add<&GameController::HandleAutoLeave>(*this);
        bus->Removed.Add<&GameController::RemovePassenger>(*this);
    }
    CallNextVehicle();
    _smilesProgressBar->Show(true);
    _uiPanel->Show();
    After(Seconds(1), *this, [this] {
        _isStartGame = _isActiveTutorialHand = true;
        _tutorialHand->PlayHandTapAnimation();
    });
}

// --- The choice ---

Task<> GameController::SelectAuto(Ref<AutoButton> button)
{
    if (BaseGameMode::Pause)
        co_return;
    if (_isUseLimousine) {
        OnClickAuto(*button);
        co_return;
    }

    const std::string autoType = NameOf(button->Auto().Type());
    if (button->IsPremium()) {
        // The choice isn't final until the video is paid for, so a second tap must not start
        // another payment meanwhile; a refusal brings the listeners back.
        ListenToButtons(false);
        if (!co_await button->PayByVideo(NameAuto, {0, -15, -10}, 8)) {
            ListenToButtons(true);
            co_return;
        }
        // Remembered for Defeat, which saves it so that the premium vehicle is free on the next
        // try.
        _isShowReward = true;
        AnalyticsController::SelectPremiumAutoTrackItem(autoType, AnalyticsController::SourceKind::Ads);
    } else {
        AnalyticsController::PremiumAutoItemLoss(autoType, AnalyticsController::SourceKind::Ads);
    }
    OnClickAuto(*button);
}

void GameController::ListenToButtons(bool isListening)
{
    for (const Ref<AutoButton>& button : _autoButtons) {
        if (isListening)
            button->SelectedAuto.Add<&GameController::SelectAuto>(*this);
        else
            button->SelectedAuto.Remove<&GameController::SelectAuto>(*this);
    }
}

void GameController::OnClickAuto(AutoButton& selected)
{
    if (selected.IsPremium())
        _smilesProgressBar->ChangeMaxValue(1);
    // An ordinary vehicle halves the progress: with the whole crowd aboard the value is 0.5
    // instead of 1.
    _inverseCoefficient = selected.IsPremium() ? 1 : 2;
    Fade(_selectText, 0, 0.25f);

    const TweenSequence driveOff = Sequence();
    for (const Ref<AutoButton>& button : _autoButtons)
        driveOff.Insert(0.15f, button->Hide());

    QueueVehicles(selected.Auto(), selected.IsPremium());
    _isContainsPremiumAuto = false;
    StartGame();
}

void GameController::SetIsUseLimousine(bool value)
{
    if (std::exchange(_isUseLimousine, value) != value)
        Preferences::SetWhole(IsUseLim, value ? 1 : 0);
}

void GameController::DestroySaveUsd() { Preferences::Delete(IsUseLim); }

// --- The finger and the crowd ---

void GameController::OnUpdate()
{
    if (!_isStartGame || BaseGameMode::Pause || _isGameEnd)
        return;

    ShowProgress();
    _timeSicneLastVibration += static_cast<float>(Clock::FrameTime());
    if (!_canHandleInput)
        return;
    if (Pointer::IsHeld())
        PushCrowd();
    else if (Pointer::WentUp())
        ReleaseCrowd();
}

void GameController::ShowProgress()
{
    // Vehicles that are no longer needed are ticked off, one in each frame.
    if (_passengers.empty())
        _uiPanel->UpdateInfo(true);
    // With 30 in the crowd and 12 still waiting, 18 / 30 = 0.6 is shown for a premium vehicle and
    // 0.3 for an ordinary one.
    const auto boarded = static_cast<float>(_allPassengers.size() - _passengers.size());
    _smilesProgressBar->SetValue(boarded / static_cast<float>(_allPassengers.size()) / _inverseCoefficient);
}

void GameController::PushCrowd()
{
    if (_timeSicneLastVibration > VibrationDelay) {
        _timeSicneLastVibration = 0;
        VibrationManager::Vibrate(Ambrell::HapticType::LightImpact);
    }
    if (std::exchange(_isActiveTutorialHand, false))
        _tutorialHand->Object().SetActive(false);
    for (const Ref<Passenger>& passenger : _allPassengers)
        passenger->SetMovementPossibility(true);
}

void GameController::ReleaseCrowd()
{
    StopCrowd();
    // An empty vehicle goes on waiting, so the crowd needs no such motion then. The sequence is
    // stored before FillComplete runs, because that may end in Defeat, which stops it.
    if (_currentBus->CurrentCapacity() > 0) {
        const TweenSequence stepBack = Sequence();
        for (const Ref<Passenger>& passenger : _passengers)
            stepBack.Join(passenger->MoveTween());
        _movePassengerSequence = stepBack;
    }
    _currentBus->FillComplete();
}

void GameController::StopCrowd()
{
    for (const Ref<Passenger>& passenger : _allPassengers)
        passenger->SetMovementPossibility(false);
}

void GameController::FreezeCrowd()
{
    for (const Ref<Passenger>& passenger : _allPassengers) {
        passenger->DisablePhysicsInfluence();
        passenger->ResetVelocity();
    }
}

void GameController::PauseGamePlay()
{
    if (_isGameEnd)
        return;
    _tutorialHand->PauseGamePlay();
    // OnUpdate does nothing during a pause, so a crowd that is being pushed has to be stopped
    // here. ResumeGamePLay doesn't set it going again; the next frame with a held finger does.
    StopCrowd();
    for (const Ref<AutoButton>& button : _autoButtons)
        button->PauseGamePlay();
}

void GameController::ResumeGamePLay()
{
    if (_isGameEnd)
        return;
    _tutorialHand->ResumeGamePLay();
    for (const Ref<AutoButton>& button : _autoButtons)
        button->ResumeGamePLay();
}

// --- The vehicles ---

void GameController::CallNextVehicle()
{
    // With nobody waiting the level is won even if vehicles are left in the queue; an empty queue
    // with someone still waiting loses it.
    if (!_queueAuto.empty() && !_passengers.empty()) {
        _currentBus = _queueAuto.front();
        _queueAuto.pop_front();
        _currentBus->PlayArrivalAnimation();
        return;
    }

    _uiPanel->Hide();
    _smilesProgressBar->Hide(true);
    if (_passengers.empty())
        Complete();
    else
        Defeat();
}

void GameController::HandleAutoArrival()
{
    for (const Ref<Passenger>& passenger : _passengers) {
        passenger->EnablePhysicsInfluence();
        // The path leads through the door, first to the point outside and then to the one inside;
        // the vehicle's trigger may add a seat after them.
        passenger->AddPathSegment({_currentBus->EntryPointOutside().Position()});
        passenger->AddPathSegment({_currentBus->EntryPointInside().Position()});
    }
    _canHandleInput = true;
}

void GameController::RemovePassenger(Passenger& passenger) { std::erase(_passengers, Ref<Passenger>(passenger)); }

void GameController::HandleAutoLeave()
{
    _canHandleInput = false;
    // The way to the old vehicle's door must be forgotten, or it would stay ahead of the points
    // that the next arrival adds.
    for (const Ref<Passenger>& passenger : _allPassengers)
        passenger->ResetPath();
    _uiPanel->UpdateInfo(true);
    // Has to come before CallNextVehicle, which replaces _currentBus.
    _currentBus->PlayLeaveAnimation();
    CallNextVehicle();
}

void GameController::Complete()
{
    _isGameEnd = true;
    // A win ends the offer of the free premium vehicle, which lasts through defeats.
    DestroySaveUsd();
    OnCompleted();
}

void GameController::Defeat()
{
    SetIsUseLimousine(_isUseLimousine || _isShowReward);
    _uiPanel->Hide();
    _canHandleInput = false;
    _isGameEnd = true;
    // Full means that the vehicle burst. If the queue ran out instead, the last one left partly
    // filled and the crowd stays on its feet.
    if (_currentBus->IsBusFull()) {
        _movePassengerSequence.Kill();
        for (const Ref<Passenger>& passenger : _allPassengers)
            passenger->Tumble();
    }
    // The second gives the tumbling time to be seen before the crowd is frozen; OnDefeat doesn't
    // wait for it.
    After(Seconds(1), *this, [this] { FreezeCrowd(); });
    OnDefeat();
}

} // namespace Tarmora::FillBus

#pragma once

#include "core/config/GameData.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/kit/UIPanel.h"
#include "engine/tasks/Task.h"
#include "minigames/FillBus/GameModeConfig.h"
#include "minigames/FillBus/TutorialHand.h"
#include "ui/input/CameraAnchor.h"

#include <deque>

namespace Ambrell::UI
{

class Text;

} // namespace Ambrell::UI

namespace Tarmora::FillBus
{

// Runs the level: the choice of a vehicle, if there is one, and then three vehicles one after the other.
class GameController final : public Engine::Component
{
public:
    static constexpr int CountAuto = 3;

    Engine::Event<> OnCompleted, OnDefeat;

    void Init(const Option& option);
    void SetTopAnchorOffset(TaskViewType taskViewType);
    // Opens the choice, or calls the first vehicle.
    void StartGame();
    void PauseGamePlay();
    void ResumeGamePLay();

    // The premium vehicle was paid for in an attempt that was lost, and is free in the next ones.
    bool IsUseLimousine() const { return _isUseLimousine; }
    void SetIsUseLimousine(bool value);
    // The premium vehicle costs a video again.
    static void DestroySaveUsd();

    // The vehicle that stands at the stop and can be boarded, or none.
    Engine::Ref<Bus> WaitingBus() const { return _isStartGame && _canHandleInput ? _currentBus : Engine::Ref<Bus>(); }
    // Those who are not aboard yet.
    const std::vector<Engine::Ref<Passenger>>& Passengers() const { return _passengers; }

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;

    void CreateCrowd(const Option& option);
    void CreateButton(const AutoButton& source, const Engine::SceneObject& place);
    void QueueVehicles(const Bus& source, bool isPremium);

    Engine::Task<> SelectAuto(Engine::Ref<AutoButton> button);
    void ListenToButtons(bool isListening);
    void OnClickAuto(AutoButton& selected);

    void ShowProgress();
    void PushCrowd();
    void ReleaseCrowd();
    void StopCrowd();
    void FreezeCrowd();

    void CallNextVehicle();
    void HandleAutoArrival();
    void RemovePassenger(Passenger& passenger);
    void HandleAutoLeave();
    void Complete();
    void Defeat();

    Engine::Ref<BaggageSorting::UIPanel> _uiPanel;
    Engine::Ref<Ambrell::UI::CameraAnchor> _topAnchor;
    Engine::Vector2 _barPositionForTopTask{0, -320}, _barPositionForMiddleTask{0, -270};
    Engine::Ref<Ambrell::UI::Text> _selectText;
    Engine::Ref<TutorialHand> _tutorialHand;
    Engine::Ref<Engine::SceneObject> _busSpawner, _arrivalPoint, _leavePoint;
    // From one vehicle in the line to the next.
    Engine::Vector3 _startPosOffset{0};
    // The places of the ordinary choice and the premium one.
    Engine::Ref<Engine::SceneObject> _firstAuto, _secondAuto;
    Engine::Ref<GridController> _gridController;
    Engine::Ref<Engine::SceneObject> _passengerParent;
    // How far a passenger may stand from the middle of his cell.
    float _randomFactor = 0;

    std::vector<Engine::Ref<AutoButton>> _autoButtons;
    std::deque<Engine::Ref<Bus>> _queueAuto;
    Engine::Ref<Bus> _currentBus;
    Engine::Color _busColor;
    std::vector<Engine::Ref<Passenger>> _passengers, _allPassengers;
    Engine::Tween _movePassengerSequence;
    Engine::Ref<SmilesProgressBar> _smilesProgressBar;
    // 2 if the premium vehicle was declined: the whole crowd then fills half the bar.
    float _inverseCoefficient = 1;
    float _timeSicneLastVibration = 0;
    bool _isContainsPremiumAuto = false; // the choice is still to be made
    bool _isUseLimousine = false;
    bool _isShowReward = false; // the video was watched in this attempt
    bool _isStartGame = false;
    bool _isActiveTutorialHand = false;
    bool _canHandleInput = false;
    bool _isGameEnd = false;
};

} // namespace Tarmora::FillBus

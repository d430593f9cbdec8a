/*
 * Runs a seating level from a queue of passengers. Init copies the level, maps its seats by
 * number, seats the presets and lines up the rest; RunNextStep then makes the front one current
 * and listens to him. When his line arrives he leaves the queue and the next is called while he
 * still walks, unless he gets an upgrade offer, which holds the queue until it is answered. The
 * level completes once, after someone sits down with the queue empty. _isGameCompleted and
 * _isPause are shared by all these tasks and decide whether they go on.
 */
#include "minigames/SeatingPeople/GameController.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/progress/PlayerData.h"
#include "core/services/ObjectPools.h"
#include "engine/animation/Animator.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/tasks/Flag.h"
#include "minigames/SeatingPeople/DebugLevelInstance.h"
#include "screens/AdsManager.h"
#include "screens/offers/AirplaneSeatUpgradePopup.h"

#include <algorithm>
#include <stdexcept>

namespace Tarmora::SeatingPeople
{

using namespace Engine;

using namespace std::chrono_literals;
using Ambrell::ObjectPool::Characters;
using Ambrell::UI::ViewParam;

namespace
{

// Shared by the passenger who steps to the front and those who close up behind him.
constexpr float StepForwardSeconds = 0.35f;

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_charactersTransform, &GameController::_passengerController,
               &GameController::_stewardess, &GameController::_hand, &GameController::_instagramPanel,
               &GameController::_stewardessTransform, &GameController::_topWalls, &GameController::_environment>();
}

// --- Building the level ---

void GameController::Init(const SceneObject& optionTemplate)
{
    _instagramPanel->Init();
    _camera = Camera::Main();
    _initHandPosition = _hand->Object().Position();
    // The level is a child of this object, at its origin.
    _levelInstance = Copy(optionTemplate, Object()).SetLocalPosition(Vector3(0)).Get<LevelInstance>();

    for (const Ref<PassengerSeat>& seat : _levelInstance->Seats)
        if (_seats.try_emplace(seat->Number(), seat).second)
            seat->SetInfo(_levelInstance->MeshChair);
    // The order matters: both calls look seats up in the map filled above, and the first step
    // takes the front of the queue.
    SeatPresetCharacters();
    FillQueue();
    RunNextStep(true).Forget();

    if (const Ref<DebugLevelInstance> look = _levelInstance->Object().Get<DebugLevelInstance>())
        ApplyLook(*look);
}

void GameController::SeatPresetCharacters()
{
    for (const LevelInstance::CharacterData& data : _levelInstance->PresetData) {
        PassengerSeat& seat = SeatOf(data.PlaceNumber);
        AirplaneCharacter& passenger = CreateCharacter(data.Type, Vector3(0));
        passenger.InitForPreset();
        seat.SetCharacter(passenger.Object(), false);
    }
}

void GameController::FillQueue()
{
    // The first step would otherwise leave no current logic, which OnUpdate and ShowHand use
    // unchecked.
    if (_levelInstance->CharactersData.empty())
        throw std::runtime_error("The level has nobody to seat.");
    Vector3 place(0);
    for (const LevelInstance::CharacterData& data : _levelInstance->CharactersData) {
        PassengerSeat& seat = SeatOf(data.PlaceNumber);
        AirplaneCharacter& passenger = CreateCharacter(data.Type, place);
        passenger.Init(data.PlaceNumber, data.Type);
        // The queue keeps the address of this element, so the container must not move its elements
        // as it grows.
        CharacterLogic& logic = _logics.emplace_back(passenger, seat, _camera);
        logic.TargetFound.Add<&GameController::CharacterOnTargetFound>(*this);
        _logicsQueue.push_back(&logic);
        // The queue runs back along z: the first stands at 0, the third at twice the distance
        // behind him.
        place.z -= CharacterDistance;
    }
}

AirplaneCharacter& GameController::CreateCharacter(CharacterType type, const Vector3& localPosition)
{
    SceneObject& figure = Characters::Get<Character>(type)->Object();
    auto& passenger = figure.PutInto(_charactersTransform, localPosition).Add<AirplaneCharacter>();
    passenger.SetAnimatorController(_passengerController);
    // Every figure taken from the pool is noted here, preset or queued, for OnDestroyed to return.
    _poolCharacters.emplace_back(passenger);
    return passenger;
}

PassengerSeat& GameController::SeatOf(PlaceNumber number) const
{
    // Throws on an unknown number, so a level that names a missing seat fails while it is built.
    const auto found = _seats.find(number);
    if (found == _seats.end())
        throw std::runtime_error("The level has no seat " + NameOf(number) + ".");
    return *found->second;
}

void GameController::ApplyLook(DebugLevelInstance& look)
{
    // Turns the upgrade offer off, since GetsOffer needs this flag.
    _isShowBusinessClassSeat = false;
    look.Init();
    for (const Ref<MeshRenderer>& wall : _environment) {
        wall->SetColor(Property::Color, look.EnvironmentMaterialColor);
        wall->SetTexture(Property::MainTex, look.EnvironmentTexture);
    }
    _camera->SetBackgroundColor(look.CameraBackgroundColor);
    for (const Ref<MeshRenderer>& wall : _topWalls)
        wall->SetEnabled(false);
    _stewardessTransform->SetLocalPosition(look.StewardessPosition).SetLocalRotation(look.StewardessRotation);
}

void GameController::OnDestroyed()
{
    for (const Ref<AirplaneCharacter>& passenger : _poolCharacters) {
        // A passenger may be gone before the controller is.
        if (!passenger)
            continue;
        // The pool tells only the figure's own Character.
        passenger->OnReleased();
        Characters::Release(*passenger);
    }
    for (CharacterLogic* logic : _logicsQueue)
        logic->Clear();
}

// --- Play ---

void GameController::OnLoaded()
{
    _isCanPlay = true;
    ShowHand();
}

void GameController::OnUpdate()
{
    // Only the current passenger's line is followed. Those already on their way move by
    // themselves.
    if (_isCanPlay && !_isGameCompleted)
        _currentCharacterLogic->Update();
}

void GameController::PauseGame()
{
    if (_hand->IsPlaying())
        _hand->PauseAnimation();
    _isPause = true;
}

void GameController::ResumeGame()
{
    if (_hand->IsPlaying())
        _hand->ResumeAnimation();
    _isPause = false;
}

void GameController::SkipLevel()
{
    // With this set, Complete no longer raises Completed.
    _isGameCompleted = true;
    OwnScene()->EndTasks();
}

int GameController::CountEmptySeats() const
{
    return static_cast<int>(std::ranges::count_if(_seats, [](const auto& entry) { return entry.second->IsEmpty(); }));
}

void GameController::ShowHand()
{
    const PassengerSeat& seat = _currentCharacterLogic->Seat();
    // Aims at half the seat's height: a seat 1.2 high gives a point 0.6 above its position.
    _hand->PlayHandMoveAnimation(_initHandPosition, seat.Position() + Vector3(0, seat.Size3D().y / 2, 0), 0.7f);
}

void GameController::HideHand() { _hand->HideHand(); }

Task<> GameController::RunNextStep(bool isFirstStep)
{
    // The current logic is left as it was, so after the last passenger it still points to him and
    // OnUpdate has something to call.
    if (_logicsQueue.empty())
        co_return;
    _currentCharacterLogic = _logicsQueue.front();
    const Ref<AirplaneCharacter> passenger = _currentCharacterLogic->AirplaneCharacter();
    _stewardess->SetInfo(NameOf(passenger->PlaceNumber()));
    // The first passenger already stands at the front, so there is nothing to wait for.
    if (!isFirstStep) {
        co_await passenger->Move(Vector3(0), StepForwardSeconds, 1);
        co_await _stewardess->ShowAnimated();
        // Not waited for: the one in front can be touched while the others close up.
        MoveAllCharacters();
    }
    // Attached only now, so a touch during the step forward or the announcement starts no line.
    passenger->Selected.Add<&GameController::CharacterOnSelected>(*this);
    passenger->Completed.Add<&GameController::CharacterOnCompleted>(*this);
}

void GameController::MoveAllCharacters()
{
    // Starts at 1, because the front one has already walked to the origin. The next goes from two
    // distances behind to one.
    for (std::size_t i = 1; i < _logicsQueue.size(); ++i) {
        AirplaneCharacter& passenger = _logicsQueue[i]->AirplaneCharacter();
        passenger.Move(passenger.LocalPosition() + Vector3(0, 0, CharacterDistance), StepForwardSeconds, 1);
    }
}

void GameController::CharacterOnSelected()
{
    if (!_isCanPlay)
        return;
    _currentCharacterLogic->Selected();
    HideHand();
}

void GameController::CharacterOnTargetFound()
{
    AirplaneCharacter& passenger = _currentCharacterLogic->AirplaneCharacter();
    // He has set off, so further touches on him must not count.
    passenger.Selected.Remove<&GameController::CharacterOnSelected>(*this);
    _stewardess->Hide();
    // After a skip nobody else is called. With an offer the queue waits until he has answered it.
    if (_isGameCompleted || GetsOffer(passenger.Type()))
        return;
    // Leaves the queue while still walking. The next call therefore may come before he sits, and
    // the current logic may then be another passenger's.
    _logicsQueue.pop_front();
    Ambrell::DelayedCall::Run(0.7s, *this, [this] { RunNextStep(false).Forget(); });
}

Task<> GameController::CharacterOnCompleted(CharacterType characterType)
{
    // A skip leaves him walking.
    if (_isGameCompleted)
        co_return;
    if (GetsOffer(characterType)) {
        // The queue was held, so the current logic is still his and the upgrade reaches the right
        // seat.
        co_await OfferUpgrade();
        _logicsQueue.pop_front();
        // If he was the last, this returns at once and the code below goes on to complete the
        // level.
        RunNextStep(false).Forget();
    }
    if (!_logicsQueue.empty())
        co_return;
    co_await Delay(350ms);
    co_await Complete();
}

Task<> GameController::Complete()
{
    // The end of the level is held back until the game is resumed.
    if (_isPause)
        co_await Until([this] { return !_isPause; });
    // Several passengers may have been on their way when the queue ran out.
    if (!std::exchange(_isGameCompleted, true))
        Completed();
}

// --- Business class ---

bool GameController::GetsOffer(CharacterType characterType) const
{
    // Only the passenger who looks like the player's own character gets the offer.
    return _isShowBusinessClassSeat && characterType == PlayerData::CharacterType();
}

Task<> GameController::OfferUpgrade()
{
    _instagramPanel->SetData(_levelInstance->InstagramDatas);
    AdsManager::HideBanner();
    const bool isUpgraded = co_await ShowUpgradePopup();
    // Upgraded before the panel opens, so the seat has already changed when it closes.
    if (isUpgraded)
        _currentCharacterLogic->UpdateSeat();
    if (isUpgraded && _levelInstance->ShowInstagram)
        co_await ShowInstagram();
    else
        _instagramPanel->Park();
    AdsManager::ShowBanner();
}

Task<bool> GameController::ShowUpgradePopup()
{
    // The handler holds a copy, which must share its state with this one for the answer to arrive.
    const Flag upgraded;
    const auto param = std::make_shared<ViewParam>();
    param->Add(AirplaneSeatUpgradePopup::UpgradeButtonKey, [upgraded] { upgraded.Raise(); });
    param->Add(AirplaneSeatUpgradePopup::SeatKey, _levelInstance->MeshChair);
    co_await Ambrell::UI::PopupManager::Open<AirplaneSeatUpgradePopup>(param, true);
    // Closing the popup without the upgrade button leaves the flag down and gives false.
    co_return upgraded.IsRaised();
}

Task<> GameController::ShowInstagram()
{
    // The level may have been skipped while the popup was open.
    if (_isGameCompleted)
        co_return;
    // Complete waits while this pause lasts, so the level cannot end behind the open panel.
    PauseGame();
    co_await Frames(2);

    const auto param = std::make_shared<ViewParam>();
    _instagramPanel->Show(param).Forget();
    // The wait is for the closing, not for Show, which was started and let go.
    co_await param->WhenClosed();
    ResumeGame();
    // Comes after the panel has closed, and relies on the queue being held, so that the current
    // seat is still the upgraded one.
    _currentCharacterLogic->Seat().EnableHeartFx(true);
}

} // namespace Tarmora::SeatingPeople

/*
 * Runs the level from the choice of a trolley to the end of the runway. Init puts up the first
 * segment or two; play starts from OnLoaded, or from OnClickBasket when there is a choice. After
 * that OnUpdate moves the claw with the finger: the trolley's progress adds segments ahead, the
 * claw's progress removes them behind. Knocked articles go through ThingFalling to the strip,
 * whose events end the stages and finally swap the newest segment for the runway. _countPlatforms
 * gives each new piece its place, _currentIndex its stage.
 */
#include "minigames/DutyFree/GameController.h"

#include "core/kit/AnyOf.h"
#include "core/kit/TweenHelpers.h"
#include "core/modes/BaseGameMode.h"
#include "core/progress/PlayerData.h"
#include "core/publisher/AnalyticsController.h"
#include "engine/objects/Values.h"
#include "engine/physics/Pointer.h"
#include "engine/tasks/Routine.h"
#include "engine/tasks/Waits.h"
#include "engine/tweens/TweenSequence.h"

namespace Tarmora::DutyFree
{

using namespace Engine;

namespace
{

// How far the trolley lurches at a press.
constexpr float Offset = 0.1f;
constexpr const char* NameBasket = "premium_basket_duty_free";
constexpr Vector3 CameraRotationOffset{12, 0, 0};

float XOf(const Component& component) { return component.Object().Position().x; }

// So that no file is read while the claw moves.
void LoadTemplates(const Option& option)
{
    for (const ListData& stage : option.Data)
        stage.Shelf.Get();
    for (const Template& garbage : option.Garbage)
        garbage.Get();
    option.StarController.Get();
}

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    fields
        .Add<&GameController::_firstBasketParent, &GameController::_secondBasketParent,
             &GameController::_defaultBasketTransform, &GameController::_moveElementsContainer, &GameController::_hand,
             &GameController::_moveCollider, &GameController::_cameraTransform, &GameController::_selectShoppingBagText,
             &GameController::_progress, &GameController::_comboCounter, &GameController::_wallMeshRenderer>();
}

void GameController::Init(const Option& option)
{
    _option = option;
    LoadTemplates(option);
    // The drag surface stays off until StartGame has shown the claw.
    _moveCollider->SetEnabled(false);
    _wallMeshRenderer->SetColor(Property::Color, option.WallColor);

    _hand->Init(option.HandSpeed);
    _hand->Object().SetLocalScale(0);
    // The first target is the origin of the second segment, 2.06. When the claw gets there, the
    // first segment can go.
    _hand->SwitchTargetMove(LengthPlatform);
    _hand->CreatedNextPlatform.Add<&GameController::NextPlatform>(*this);

    _comboCounter->Init(option);
    _progress->Init(option, 1.5f);
    _progress->TargetFilled.Add<&GameController::TurnPale>(*this);
    // ShowGreat, which SwitchPlatform calls, strikes off the kind that was stored here.
    _progress->TargetFilled.Add<&ComboCounter::SetCurrentTarget>(*_comboCounter);
    _progress->SwitchedPlatform.Add<&GameController::SwitchPlatform>(*this);

    if (option.PremiumBasket)
        InitSelectBasket();
    else
        InitStandardBasket();
    // Both branches above have put up at least one segment by now.
    _currentShelf = _shelves.front();
}

void GameController::OnLoaded()
{
    _progress->Show();
    for (const Ref<BasketButton>& button : _basketButtons)
        button->OnLoaded();
    // With trolleys on offer, OnClickBasket starts the game instead.
    if (_basketButtons.empty())
        StartGame().Forget();
}

void GameController::PauseGamePlay()
{
    // A finger that is still down after the pause counts as a new press. Hand::Press then takes
    // its present height, so whatever it moved meanwhile doesn't make the claw jump.
    _isDragging = false;
    if (_currentBasket)
        _currentBasket->PauseGamePlay();
    if (_starController)
        _starController->PauseGamePlay();
    // The entry of the segment that gave way to the runway is empty, hence the check.
    for (const Ref<Shelf>& shelf : _shelves)
        if (shelf)
            shelf->PauseGamePlay();
    for (const Ref<BasketButton>& button : _basketButtons)
        button->PauseGamePlay();
}

void GameController::ResumeGamePLay()
{
    if (_starController)
        _starController->ResumeGamePLay();
    for (const Ref<Shelf>& shelf : _shelves)
        if (shelf)
            shelf->ResumeGamePLay();
    for (const Ref<BasketButton>& button : _basketButtons)
        button->ResumeGamePLay();
}

// --- The trolley ---

void GameController::InitStandardBasket()
{
    // Only the trolley is wanted here. The button is copied to get it, and destroyed once the
    // trolley has been handed to the container.
    BasketButton& button = Copy(*_option.Basket.Get()->Get<BasketButton>());
    button.Object().SetPosition(_defaultBasketTransform->Position());
    _currentBasket = button.Basket();
    _currentBasket->InitFirstBasket(_moveElementsContainer);
    _currentBasket->Object().SetLocalScale(Basket::RunScale);
    _currentBasket->StartUse();
    Destroy(button.Object());
    // The trolley is known by now, so both segments, at 0 and 2.06, get it in their Init.
    CreatePlatform();
    CreatePlatform();
}

void GameController::InitSelectBasket()
{
    // Kept before the tilt, so that OnClickBasket can turn the camera back.
    _cameraRotation = _cameraTransform->LocalEulerAngles();
    _cameraTransform->SetLocalRotation(_cameraRotation + CameraRotationOffset);
    _selectShoppingBagText->Object().SetActive(true);
    AnalyticsController::TrackRewardedOffer(NameBasket);
    // There is no current trolley yet, so this segment is set up without one; OnClickBasket hands
    // it over with SetBasket. The second segment follows after the choice.
    CreatePlatform();

    const auto offer = [this](const Template& source, const Ref<SceneObject>& parent) {
        BasketButton& button = Copy(*source.Get()->Get<BasketButton>());
        button.Object().PutInto(parent);
        button.Init();
        _basketButtons.emplace_back(button);
    };
    offer(_option.Basket, _firstBasketParent);
    offer(_option.PremiumBasket, _secondBasketParent);
    ListenToButtons(true);
}

void GameController::ListenToButtons(bool isListening)
{
    for (const Ref<BasketButton>& button : _basketButtons) {
        if (isListening)
            button->SelectedBasket.Add<&GameController::SelectedBasket>(*this);
        else
            button->SelectedBasket.Remove<&GameController::SelectedBasket>(*this);
    }
}

Task<> GameController::SelectedBasket(Ref<BasketButton> basketButton)
{
    if (BaseGameMode::Pause)
        co_return;
    // Deaf from here on, so that a second press can't start another choice while the video is
    // awaited. If the payment fails, the buttons listen again and both trolleys stay on offer.
    ListenToButtons(false);
    const Ref<Basket> basket = basketButton->Basket();
    const std::string name = NameOf(basket->BasketType());
    if (basket->IsPremiumBasket()) {
        if (!co_await basketButton->PayByVideo(NameBasket, {0, -18, 0}, 1)) {
            ListenToButtons(true);
            co_return;
        }
        basket->StartUse();
        AnalyticsController::SelectPremiumBasketTrackItem(name, AnalyticsController::SourceKind::Ads);
    } else {
        AnalyticsController::PremiumBasketItemLoss(name, AnalyticsController::SourceKind::Ads);
    }
    OnClickBasket(basketButton).Forget();
}

Task<> GameController::OnClickBasket(Ref<BasketButton> selectedBasket)
{
    _currentBasket = selectedBasket->Basket();
    _comboCounter->SetTypeBasket(_currentBasket->BasketType());

    // Everything is joined, so it runs side by side, and the await below lasts as long as the
    // longest part.
    const TweenSequence closing = Sequence();
    closing.Join(
        _currentShelf->SetBasket(*_currentBasket, _moveElementsContainer, _defaultBasketTransform->Position()));
    closing.Join(TweenHelpers::TweenFade(*_selectShoppingBagText, 0, 0.5f));
    closing.Join(RotateLocal(_cameraTransform, _cameraRotation, 0.5f));
    for (const Ref<BasketButton>& button : _basketButtons) {
        // Both stands stop waiting and ignore presses; the one that wasn't chosen also slides out.
        button->SelectComplete();
        if (button != selectedBasket)
            closing.Join(button->HideAnimation(0.5f, Ease::OutQuad));
    }
    co_await Tween(closing);

    CreatePlatform();
    if (_currentBasket->IsMagnet())
        _hand->UpdateCollider();
    // The trolley has to have arrived first: lurches return to the place that is stored here.
    _currentBasket->SetStartLocalPosition();
    StartGame().Forget();
}

// --- Play ---

Task<> GameController::StartGame()
{
    // Tutorial bobs the claw with the same sequence member that ShowHand uses, so the pop-in must
    // be over. _isStart comes last because it lets OnUpdate in.
    co_await _hand->ShowHand();
    _hand->Tutorial();
    _moveCollider->SetEnabled(true);
    _isStart = true;
}

void GameController::OnUpdate()
{
    if (!_isStart)
        return;
    if (_isFinalShelf)
        WatchRunway();
    else
        StreamShelves();
    // Asked again because WatchRunway may just have completed the run. A pause holds back only the
    // finger; the checks above go on.
    if (_isStart && !BaseGameMode::Pause)
        FollowFinger();
}

void GameController::FollowFinger()
{
    if (Pointer::IsHeld()) {
        // A finger that was down before play began or went on presses now.
        if (!_isDragging) {
            _currentBasket->Move(Offset);
            _hand->Press();
        }
        // The claw goes first, and the container then takes its new x. That is how the trolley
        // keeps up with it.
        _hand->Move();
        _moveElementsContainer->SetPositionX(XOf(*_hand));
    }
    _isDragging = Pointer::IsHeld();
    if (Pointer::WentUp() && !_comboCounter->IsShowGreat())
        _comboCounter->HideAnimation();
}

void GameController::ThingFalling(Thing& thing)
{
    _comboCounter->UpdateInfo(thing.ThingType(), false);
    _progress->UpdateProgressBar(thing.ThingType());
}

void GameController::TurnPale(ThingType filledKind)
{
    // Remembered for segments that are yet to come: CreatePlatform turns these kinds pale on each
    // new one.
    _filledKinds.push_back(filledKind);
    for (const Ref<Shelf>& shelf : _shelves)
        shelf->TurnPale(filledKind);
}

void GameController::SwitchPlatform()
{
    // Segments that already stand keep their stage; the new index counts for the next one. With
    // three stages the indices are 0 to 2, and reaching 3 brings the runway.
    ++_currentIndex;
    _comboCounter->ShowGreat();
    if (_currentIndex == _option.Data.size())
        CreateFinalShelves();
}

// --- The shelves ---

void GameController::StreamShelves()
{
    // The flag lets one successor be added per segment; without it a new one would come in every
    // frame after the end point. The trolley must pass that point before the claw reaches its
    // target, as NextPlatform reckons with the successor.
    if (_isDestroyPlatform || XOf(*_currentBasket) < _currentShelf->EndBasketPoint().Position().x)
        return;
    NextBasket();
    CreatePlatform();
}

void GameController::CreatePlatform()
{
    Shelf& shelf = Copy(*_option.Data.at(_currentIndex).Shelf.Get()->Get<Shelf>());
    if (_currentBasket)
        shelf.Init(Object(), NextPlace(), *_currentBasket, _option.ShelfColor, AnyGarbage());
    else
        shelf.Init(Object(), NextPlace(), _option.ShelfColor, AnyGarbage());
    for (const ThingType kind : _filledKinds)
        shelf.TurnPale(kind);
    shelf.ThingDropped.Add<&GameController::ThingFalling>(*this);
    ++_countPlatforms;
    _shelves.emplace_back(shelf);
}

Ref<Thing> GameController::AnyGarbage() const
{
    if (_option.Garbage.empty())
        return {};
    return AnyOf(_option.Garbage).Get()->Get<Thing>();
}

void GameController::NextBasket()
{
    if (_shelves.size() > 1 && _shelves[1] && _shelves[1]->Basket())
        _isDestroyPlatform = true;
}

void GameController::NextPlatform()
{
    if (_isFinalShelf)
        return;
    // With segments at 0, 2.06 and 4.12, the claw arrives at 2.06 and the first one goes.
    // NextPlace is 6.18 by then, so the next target is 6.18 - 2.06 = 4.12, the origin of the
    // newest segment. Without a new target the claw would raise the event in every frame.
    std::erase(_shelves, _currentShelf);
    Destroy(_currentShelf->Object());
    _currentShelf = _shelves.at(0);
    _isDestroyPlatform = false;
    _hand->SwitchTargetMove(NextPlace().x - LengthPlatform);
}

// --- The runway ---

void GameController::CreateFinalShelves()
{
    _progress->HidePanel();
    // The runway takes the place of the newest segment. With three up the count falls to 2, so
    // NextPlace gives 4.12 again, and the count rises once the runway stands. The list keeps the
    // destroyed one's entry, and SwitchBasket counts it.
    Destroy(_shelves.back()->Object());
    --_countPlatforms;
    _hand->IncreaseSpeed(6);
    // From here on StreamShelves isn't called and NextPlatform returns at once. No further segment
    // is asked for, which matters because _currentIndex is now past the last stage.
    _isFinalShelf = true;

    _starController = Copy(*_option.StarController.Get()->Get<StarController>());
    _starController->StarDestroyed.Add(*this, [this] { _comboCounter->UpdateInfo({}, true); });
    _starController->Init(Object(), NextPlace(), *_currentBasket, _option.ShelfColor);
    _hand->SwitchTargetMove(NextPlace().x);
    ++_countPlatforms;
    StartRoutine(*this, SwitchBasket());
}

// When the trolley has passed the last segment before the runway, the one behind that leaves the list.
Task<> GameController::SwitchBasket()
{
    // Three entries are the current segment, the last one before the runway and the empty one.
    // With two, the current segment is itself the last.
    const std::size_t index = _shelves.size() == 3 ? 1 : 0;
    const float end = _shelves[index]->EndBasketPoint().Position().x;
    while (end >= XOf(*_currentBasket))
        co_await NextFrame();
    if (index == 1)
        std::erase(_shelves, _currentShelf);
    NextBasket();
}

void GameController::WatchRunway()
{
    // The end is tested first. Between the runway's start and its end, ResetData is called in
    // every frame, not just once.
    if (_starController->FinalPoint().Position().x <= XOf(*_hand))
        Complete();
    else if (_starController->StartPlatform().Position().x <= XOf(*_hand))
        _currentBasket->ResetData();
}

void GameController::Complete()
{
    _comboCounter->HideAnimation();
    // Stops OnUpdate, so that Completed is raised once.
    _isStart = false;
    // The balance has them already.
    if (const int stars = _starController->CountStarsCollected(); stars > 0)
        AnalyticsController::TrackSoftIncome(stars, PlayerData::Stars() - stars, "DutyFree");
    MoveBy(_cameraTransform, {0.6f, 0, 0}, 1);
    Completed();
}

} // namespace Tarmora::DutyFree

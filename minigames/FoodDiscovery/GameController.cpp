/*
 * Drives the lunch through callbacks: Init wires up the widgets and fills the trolley with copies
 * of the option's foods, and events do the rest. The end of the dragging, or of the cleaning if
 * there is garbage, sends the trolley; foods that land go to AddFood, and the third one or the
 * done button leads to StartGame. During the meal the foods' own events lock and free the others,
 * until FoodOpen empties _foods and raises Completed. _instanceFood keeps what the trolley
 * brought, while _foods holds the chosen foods that are still unfinished.
 */
#include "minigames/FoodDiscovery/GameController.h"

#include "base/DelayedCalls/DelayedCall.h"
#include "core/config/GameConfig.h"
#include "core/kit/DoneButton.h"
#include "core/kit/SmilesProgressBar.h"
#include "core/modes/BaseGameMode.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenValue.h"
#include "minigames/FoodDiscovery/Cart.h"
#include "minigames/FoodDiscovery/Cleaning/CleaningController.h"
#include "minigames/FoodDiscovery/Dishes.h"
#include "minigames/FoodDiscovery/Drinks/ChampagneController.h"
#include "minigames/FoodDiscovery/Drinks/Glass.h"
#include "minigames/FoodDiscovery/Drinks/Soda.h"
#include "minigames/FoodDiscovery/Food.h"
#include "minigames/FoodDiscovery/Insects/Cockroach.h"
#include "minigames/FoodDiscovery/Insects/Scolopendra.h"
#include "minigames/FoodDiscovery/Table.h"
#include "minigames/FoodDiscovery/Widgets/Panel.h"
#include "minigames/FoodDiscovery/Widgets/TutorialHand.h"
#include "ui/input/CameraAnchor.h"

#include <algorithm>
#include <stdexcept>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Of the camera's and the trolley's moves.
constexpr float Duration = 0.75f;
// So many chosen foods start the meal; with one less the player may.
constexpr std::size_t CountFood = 3;
constexpr float DurationChangeValueProgressBar = 0.3f;

constexpr Vector2 BarPositionForTopTask{0, -320};
constexpr Vector2 BarPositionForMiddleTask{0, -270};
// Init writes this over the position of _targetCameraPosition; the angles of that object are used
// as they are.
constexpr Vector3 CameraPositionWithBanner{0, 0.326947f, -0.49f};

// The pointing hand, over the folded tray and over the first food.
constexpr Vector3 HandOffset{0, 0.162f, -0.062f};
constexpr Vector3 ClickHandInTableRotation{-140, -90, 180};
constexpr Vector3 HandRotation{0, 135, 0};

// The result is added to the position of the first food while that stands on the tray. Kinds
// without a case of their own get 0.05 upwards.
Vector3 HandOffsetOver(FoodType type)
{
    switch (type) {
    case FoodType::Container:
    case FoodType::Fruit:
        return {0, 0.09f, 0};
    case FoodType::Champagne:
        return {0, 0.05f, -0.02f};
    case FoodType::Corn:
        return {0, 0.07f, 0};
    default:
        return {0, 0.05f, 0};
    }
}

} // namespace

// Lists the fields that the code here reads but doesn't assign. Running state such as _foods or
// _moveSequence is left out.
void GameController::Describe(Fields<GameController>& fields)
{
    using C = GameController;
    fields.Add<&C::_containerParentOnTable, &C::_sodaParentOnTable, &C::_teaParentOnTable, &C::_packetParentOnTable,
               &C::_grapesParentOnTable, &C::_icecreamParentOnTable, &C::_champagneParentOnTable,
               &C::_cornParentOnTable, &C::_meatParentOnTable, &C::_fruitParentOnTable>();
    fields.Add<&C::_foodTarget, &C::_icecreamTarget, &C::_parentsOnCart, &C::_cup, &C::_glass, &C::_plate>();
    fields.Add<&C::_table, &C::_cart, &C::_cartTargetPosition, &C::_targetCameraPosition, &C::_targetFieldOfView,
               &C::_seatMeshRenderers, &C::_tutorialHand, &C::_graspingHand, &C::_bottleGraspingHand, &C::_doneButton,
               &C::_background, &C::_topAnchor, &C::_topGarbage, &C::_bottomGarbage, &C::_cleaningController>();
}

// --- Setting up ---

void GameController::Init(const Option& option, std::map<InsectType, InsectData> insectData)
{
    // Has to come before InitInsects, which looks up the option's insects in this map.
    _insectData = std::move(insectData);
    _targetCameraPosition->SetPosition(CameraPositionWithBanner);
    const Camera& camera = *Camera::Main();
    // The view to which StartGame brings the camera back, so it is noted before MoveCamera can
    // change it.
    _startCameraPosition = camera.Object().Position();
    _startCameraAngles = camera.Object().EulerAngles();
    _startFieldOfView = camera.FieldOfView();

    InitWidgets();
    InitGarbage(option.IsGarbage);
    for (const Ref<MeshRenderer>& seat : _seatMeshRenderers)
        seat->SetTexture(Property::MainTex, option.SeatTexture());
    InitInsects(option.InsectTypes());

    // The order of these calls decides the slots. A food that the option lacks leaves no gap:
    // without a drink, the third kind moves up from slot 2 to slot 1.
    InstanceFood(option.ContainerOrPizza());
    InstanceFood(option.SodaOrTea());
    InstanceFood(option.PacketOrGrapes());
    InitPremiumFood(option);
}

void GameController::InitWidgets()
{
    _table->Init();
    _table->DraggingComplete.Add<&GameController::AnimationTransitionCart>(*this);
    _table->Press.Add<&GameController::HideTutorialHand>(*this);
    _cart->Init(*_cartTargetPosition);
    _tutorialHand->Init();
    _background->Init();
    _cup->Init();
    _glass->Init();
    _plate->Init();
    _doneButton->Init();
    _doneButton->ClickOnce.Add<&GameController::StartGame>(*this);

    _smilesProgressBar = SmilesProgressBar::HangOn(_topAnchor->Object());
    _smilesProgressBar->Init(2, true);
}

void GameController::InitGarbage(bool isGarbage)
{
    _isGarbage = isGarbage;
    _topGarbage->SetActive(isGarbage);
    _bottomGarbage->SetActive(isGarbage);
    _cleaningController->Object().SetActive(isGarbage);
    if (!isGarbage)
        return;
    _cleaningController->Init();
    // The flag is cleared first, so that this second call of AnimationTransitionCart sends the
    // trolley instead of starting the cleaning again.
    _cleaningController->Completed.Add(*this, [this] {
        _isGarbage = false;
        AnimationTransitionCart();
    });
}

void GameController::InitInsects(const std::vector<InsectType>& types)
{
    // Cockroaches are counted, so two entries give two of them; several entries of a scolopendra
    // still give one.
    _countCockroach = static_cast<int>(std::ranges::count(types, InsectType::Cockroach));
    _hasScolopendra = std::ranges::count(types, InsectType::Scolopendra) > 0;
    // Their files are read now, and not while the trolley rolls.
    for (const InsectType type : types)
        _insectData.at(type).Insect.Get();
}

Ref<Food> GameController::InstanceFood(const Option::FoodTemplate& source)
{
    if (!source)
        return {};
    Food& food = *Copy(*source.Get()).Get<Food>();
    const FoodType type = food.FoodType();
    SceneObject& target = type == FoodType::IceCream ? *_icecreamTarget : *_foodTarget;
    // The number of foods made so far is the index of the next slot, so the food may join
    // _instanceFood only after this. With more foods than slots, at() throws.
    food.Init(*_parentsOnCart.at(_instanceFood.size()), target, PlaceOnTable(type), DishesFor(type));
    ConnectDrink(food);
    food.OnClickFood.Add<&GameController::AddFood>(*this);
    return _instanceFood.emplace_back(food);
}

// Without a premium template _premiumFood stays null, and the code that uses it later tests for
// that.
void GameController::InitPremiumFood(const Option& option)
{
    const auto source = option.PremiumFood().Get();
    if (!source || !source->Get<Food>()->IsPremium())
        return;
    _premiumFood = InstanceFood(option.PremiumFood());
    _premiumFood->IsLockedDoneButton.Add<&GameController::OnPremiumFoodPending>(*this);
}

SceneObject& GameController::PlaceOnTable(FoodType type) const
{
    switch (type) {
    case FoodType::Container:
    case FoodType::Pizza:
        return *_containerParentOnTable;
    case FoodType::Soda:
        return *_sodaParentOnTable;
    case FoodType::Tea:
        return *_teaParentOnTable;
    case FoodType::Packet:
        return *_packetParentOnTable;
    case FoodType::Grapes:
        return *_grapesParentOnTable;
    case FoodType::IceCream:
        return *_icecreamParentOnTable;
    case FoodType::Champagne:
        return *_champagneParentOnTable;
    case FoodType::Corn:
        return *_cornParentOnTable;
    case FoodType::Steak:
        return *_meatParentOnTable;
    case FoodType::Fruit:
        return *_fruitParentOnTable;
    }
    // Reached only by a value that has no case above. As the switch has no default, a compiler can
    // warn when a new kind is added.
    throw std::out_of_range("There is no such kind of food");
}

Ref<Dishes> GameController::DishesFor(FoodType type) const
{
    if (type == FoodType::Soda)
        return _cup;
    return type == FoodType::Packet ? _plate : Ref<Dishes>();
}

void GameController::ConnectDrink(Food& food)
{
    // The colour and these events belong to the derived classes, hence the casts. Glass and hand
    // are the controller's, so the drink is linked to them here.
    if (auto* const soda = dynamic_cast<Soda*>(&food)) {
        _glass->SetMaterialColor(soda->SodaColor());
        soda->FilledGlass.Add<&Glass::StartFilling>(*_glass);
    } else if (auto* const champagne = dynamic_cast<ChampagneController*>(&food)) {
        champagne->ShakingFinished.Add<&GameController::SetParametersGraspingHandForBottle>(*this);
    }
}

void GameController::SetTopAnchorOffset(TaskViewType taskViewType)
{
    _topAnchor->SetOffsetXY(taskViewType == TaskViewType::Middle ? BarPositionForMiddleTask : BarPositionForTopTask);
}

void GameController::OnLoaded()
{
    _table->OnLoaded();
    // This hint stays until the tray is pressed, which calls HideTutorialHand.
    _tutorialHand->PlayHandTapAndMoveAnimation(_table->Object().Position() + HandOffset, ClickHandInTableRotation);
}

void GameController::PauseOrResumeGamePlay(bool isPause)
{
    for (const Tween& motion : {_moveSequence, _graspingHandSequence, _bottleGraspingHandSequence})
        motion.SetPaused(isPause);
    _background->PauseOrResumeGamePlay(isPause);
    _tutorialHand->PauseOrResumeGamePlay(isPause);
    _table->PauseOrResumeGamePlay(isPause);
    _glass->PauseOrResumeGamePlay(isPause);
    // The premium food may still be outside _foods, on the trolley or during its video, so it is
    // told separately. The loop below skips it, or it would get the call twice once it is chosen.
    if (_premiumFood)
        _premiumFood->PauseOrResumeGamePlay(isPause);
    for (const Ref<Food>& food : _foods)
        if (food != _premiumFood)
            food->PauseOrResumeGamePlay(isPause);
    for (const Ref<Insect>& insect : _insects)
        insect->PauseOrResumeGamePlay(isPause);
}

// --- The trolley comes ---

void GameController::HideTutorialHand() { _tutorialHand->HideHand(); }

// Position, angles and field of view change side by side, so the whole lasts 0.75 seconds, and a
// trolley move joined to it ends together with the camera.
TweenSequence GameController::MoveCamera(const Vector3& position, const Vector3& angles, float fieldOfView)
{
    SceneObject& camera = Camera::Main()->Object();
    const TweenSequence move =
        Sequence().Append(MoveTo(camera, position, Duration)).Join(RotateTo(camera, angles, Duration));
    // A second one, under it, shows the same view without the dimming.
    for (const Ref<Camera>& lens : camera.FindAll<Camera>())
        move.Join(TweenValue(*lens, &Camera::FieldOfView, &Camera::SetFieldOfView, fieldOfView, Duration));
    return move;
}

void GameController::AnimationTransitionCart()
{
    // With garbage the first call, when the dragging is complete, ends here and only starts the
    // cleaning.
    if (_isGarbage) {
        _cleaningController->Loaded().Forget();
        return;
    }
    const SceneObject& view = *_targetCameraPosition;
    // The trolley stands after 0.3 + 0.75 = 1.05 seconds, and OnCartArrived follows.
    _moveSequence = Sequence()
                        .AppendInterval(0.3f)
                        .Append(MoveCamera(view.Position(), view.EulerAngles(), _targetFieldOfView))
                        .Join(_cart->MoveToTable(Duration))
                        .OnCompleted(*this, &GameController::OnCartArrived);
}

void GameController::OnCartArrived()
{
    _smilesProgressBar->Show(true);
    if (_premiumFood)
        _premiumFood->ShowPremiumItem();
    SpawnInsects();
    // A quick player has taken a food from the rolling trolley.
    if (!_foods.empty()) {
        // AddFood has done both already, but before the bar was shown and while _insects was still
        // empty. That earlier StartInsects moved nothing, so no insect is set off twice.
        ShowProgress();
        StartInsects();
    }
}

void GameController::SpawnInsects()
{
    // Settled before the loop, because the cockroaches are told of the scolopendra before it is
    // made.
    const bool hasScolopendra = _hasScolopendra || IsScolopendraActive;
    // A count from the debug panel replaces the option's and isn't added to it: 5 against an
    // option of 2 gives 5. The exchange sets it back to 0, so the next lunch follows its option
    // again.
    const int cockroaches = CountCockroach != 0 ? std::exchange(CountCockroach, 0) : _countCockroach;
    for (int i = 0; i < cockroaches; ++i) {
        auto& cockroach = dynamic_cast<Cockroach&>(CopyInsect(InsectType::Cockroach));
        cockroach.IsExistScolopendra = hasScolopendra;
        cockroach.Init(_table->Collider());
    }
    if (hasScolopendra)
        CopyInsect(InsectType::Scolopendra).Init(_table->Collider());
}

Insect& GameController::CopyInsect(InsectType type)
{
    // Joins the list at once, so that StartInsects and a pause reach it. The result refers to the
    // insect and not to the list entry, so it outlasts a growing vector.
    return *_insects.emplace_back(Copy(*_insectData.at(type).Insect.Get()).Get<Insect>());
}

void GameController::StartInsects()
{
    for (const Ref<Insect>& insect : _insects)
        insect->MoveByPath();
    // If the first food was taken before the trolley stood, the list is still empty; the wish from
    // the debug panel is then kept for SpawnInsects, which has yet to read it.
    if (!_insects.empty())
        IsScolopendraActive = false;
}

// --- Choosing ---

void GameController::AddFood(Food& food)
{
    _foods.emplace_back(food);
    if (_foods.size() == CountFood - 1)
        _smilesProgressBar->ChangeMaxValue(1);
    ShowProgress();
    // The first food sets off the insects, the second brings the done button, the third starts the
    // meal. A fourth, for which StartGame may be waiting, lands here too, and its call ends at the
    // guard there.
    if (_foods.size() == 1)
        StartInsects();
    else if (_foods.size() == CountFood - 1)
        _doneButton->ShowButton();
    else
        StartGame().Forget();
}

void GameController::ShowProgress()
{
    // The cast keeps the fraction: one food gives 1/3 and two give 2/3, where whole numbers would
    // give 0. A fourth food gives 4/3.
    _smilesProgressBar->SetAnimationValue(static_cast<float>(_foods.size()) / CountFood,
                                          DurationChangeValueProgressBar);
}

void GameController::OnPremiumFoodPending(bool isPending)
{
    _isPremiumFoodPending = isPending;
    // Once the meal has begun, the end of the video must not free the button again, hence the
    // second condition.
    _doneButton->Locked = isPending || _isStart;
}

Task<> GameController::StartGame()
{
    // The button and the third food can both lead here. The flag is set within the test itself, so
    // later calls return without doing anything.
    if (std::exchange(_isStart, true))
        co_return;
    _doneButton->Locked = true;
    // Whoever watches a video gets the food, even as a fourth one.
    if (_isPremiumFoodPending)
        co_await Until([this] { return !_isPremiumFoodPending; });
    // Covers the foods left on the trolley too, as those must stay there when it rolls away. It
    // follows the wait, because the awaited premium food still has to make its jump.
    for (const Ref<Food>& food : _instanceFood)
        food->IsStartGame = true;

    // A pause may have held the arrival up until now, and may go on.
    _moveSequence.Kill();
    // A new sequence knows nothing of a pause that is already on, so it takes over the present
    // state; PauseOrResumeGamePlay lets it go on later.
    _moveSequence = MoveCamera(_startCameraPosition, _startCameraAngles, _startFieldOfView)
                        .Join(_cart->MoveAwayFromTable(Duration))
                        .Join(_doneButton->HideButton())
                        .SetPaused(BaseGameMode::Pause);
    co_await _moveSequence;
    Ambrell::DelayedCall::RunAfterFrames(2, *this, [this] { _smilesProgressBar->Hide(true); });
    InviteToFirstFood();
    InitFoods();
}

void GameController::InviteToFirstFood()
{
    // Relies on a chosen food being there: StartGame is called by AddFood, or by the button that
    // AddFood shows at two foods. The others become ready when this one is finished.
    Food& food = *_foods.front();
    food.BounceLoop();
    food.IsReady = true;
    _tutorialHand->PlayHandTapAnimation(food.Object().Position() + HandOffsetOver(food.FoodType()), HandRotation);
}

void GameController::InitFoods()
{
    // Runs once in a lunch, thanks to the guard in StartGame; a second run would add these
    // handlers again.
    for (const Ref<Food>& food : _foods) {
        food->FoodSelected.Add<&GameController::SelectFood>(*this);
        food->FoodReturned.Add<&GameController::HideBackground>(*this);
        food->FoodRemoved.Add<&GameController::FoodOpen>(*this);
        food->ShownGrappingHand.Add<&GameController::SetParametersGraspingHand>(*this);
    }
}

// --- The meal ---

void GameController::SelectFood()
{
    HideTutorialHand();
    _background->ShowBackground();
    // The opened food is still in _foods, so it stops being ready as well, along with those that
    // wait.
    SetStateFood(false);
    SetStateScolopendra(false);
}

void GameController::HideBackground()
{
    // The other foods stay locked while this one hops back; FoodOpen frees them.
    _background->HideBackground();
    SetStateScolopendra(true);
}

void GameController::FoodOpen(Food& food)
{
    // Zero means that this food was finished before. Leaving here keeps Completed from being
    // raised a second time.
    if (std::erase(_foods, Ref<Food>(food)) == 0)
        return;
    // Comes after the erase, so that the finished food isn't made ready again.
    SetStateFood(true);
    if (_foods.empty())
        Completed();
}

void GameController::SetStateFood(bool isEnabled)
{
    // Pulse and readiness change together, so the foods that invite a press are those that react
    // to it.
    for (const Ref<Food>& food : _foods) {
        food->IsReady = isEnabled;
        if (isEnabled)
            food->BounceLoop();
        else
            food->KillBounce();
    }
}

void GameController::SetStateScolopendra(bool isReady)
{
    // Cockroaches are passed over and keep their state while a food is open.
    for (const Ref<Insect>& insect : _insects)
        if (dynamic_cast<Scolopendra*>(insect.Get()))
            insect->IsReady = isReady;
}

void GameController::SetParametersGraspingHand(SceneObject& parent)
{
    const Ref<SceneObject> hand = _graspingHand;
    // Noted before PutInto changes the parent, so that the hand can go back under it.
    const Ref<SceneObject> home = hand->Parent();
    hand->SetLayer(parent.Layer()).PutInto(parent);
    // Scale and position are read while the sequence is built, with the hand just put into the
    // anchor. The hand rides along with the dish, is released to its old parent, and then returns
    // to where the anchor was at the start. After the ride this takes 0.25 + 0.75 + 0.1 = 1.1
    // seconds.
    _graspingHandSequence = Sequence()
                                .AppendInterval(Dishes::DishesMoveDuration)
                                .AppendCallback(*this, [hand, home] { hand->PutUnder(home); })
                                .Append(ScaleTo(hand, hand->WorldScale() * 1.1f, 0.25f).Ease(Ease::InCubic))
                                .Append(MoveTo(hand, hand->Position(), 0.75f).Ease(Ease::OutCubic))
                                .Append(ScaleTo(hand, 0, 0.1f))
                                .OnCompleted(*this, [hand] { hand->SetLayer(0); });
}

void GameController::SetParametersGraspingHandForBottle(SceneObject& parent)
{
    // Starts half a unit beside the anchor and a tenth too large, slides onto it in 0.3 seconds,
    // then shrinks to 1 as if closing its grip. It remains a child of the anchor, and so follows
    // the bottle.
    _bottleGraspingHand->SetLayer(parent.Layer()).PutInto(parent, {-0.5f, 0, 0}).SetLocalScale(1.1f);
    _bottleGraspingHandSequence = Sequence()
                                      .Append(MoveLocal(_bottleGraspingHand, {0, 0, 0}, 0.3f))
                                      .Append(ScaleTo(_bottleGraspingHand, 1, 0.25f).Ease(Ease::InQuad));
}

} // namespace Tarmora::FoodDiscovery

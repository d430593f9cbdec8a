/*
 * Runs a level as a chain of orders. Init fills three queues, of seats, products and the logic of
 * each order, and SetCurrentPassengerSeat takes one from the front of each. OnUpdate rolls the
 * trolley until the seat is in reach, then stands and runs the order's logic until Product::Thrown
 * leads through ThrownComplete to the next order. With no order left the trolley rolls on to its
 * end point, and the cart's Completed ends the level. Init must come before OnLoaded, which starts
 * the movement.
 */
#include "minigames/MovingAroundSalon/GameController.h"

#include "core/kit/Character.h"
#include "core/modes/BaseGameMode.h"
#include "core/services/ObjectPools.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenValue.h"
#include "ui/input/CameraManager.h"

#include <algorithm>
#include <stdexcept>

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

namespace
{

// Moves the element out, so it also works for the unique_ptr queue. The queue must not be empty.
template<class T>
T TakeFirst(std::deque<T>& queue)
{
    T first = std::move(queue.front());
    queue.pop_front();
    return first;
}

} // namespace

void GameController::Describe(Fields<GameController>& fields)
{
    fields.Add<&GameController::_speedCharacterMove, &GameController::_finalMovePoint, &GameController::_cart,
               &GameController::_cameras, &GameController::_passengerSeats>();
}

Ref<Engine::Camera> GameController::Camera() const
{
    // Looked up at the first call and kept, which is why the field is mutable.
    if (!_camera)
        _camera = Ambrell::UI::CameraManager::GetCamera(Object());
    return _camera;
}

Ref<PassengerSeat> GameController::WaitingSeat() const
{
    // _isThrown is tested first: until the first order begins there is no logic to ask.
    return _isThrown && _currentProductLogic->IsWaiting() ? _currentPassengerSeat : Ref<PassengerSeat>();
}

Ref<PassengerSeat> GameController::FindPassengerSeat(SeatNumber seatNumber) const
{
    const auto found = std::ranges::find(_passengerSeats, seatNumber,
                                         [](const Ref<PassengerSeat>& seat) { return seat->SeatNumber(); });
    return found == _passengerSeats.end() ? Ref<PassengerSeat>() : *found;
}

// --- Building the level ---

void GameController::Init(const Option& option, const GameModeConfig& gameModeConfig)
{
    const Option played = WithOverrides(option);
    // Fills the tray positions that CreateProducts reads below.
    _cart->Init(_cameras, _finalMovePoint->Position());
    _cart->Completed.Add<&GameController::Complete>(*this);
    Product::Thrown.Add<&GameController::ThrownComplete>(*this);
    _drawData = std::make_shared<DrawData>(gameModeConfig.DrawData());

    const ProductTable products = gameModeConfig.GetAllProductData();
    // Counts the orders, so it must run before CreateProducts compares that count with the tray.
    InitPassengerSeats(played, products);
    CreatePassengers(played, gameModeConfig.GetAllPassengerData());
    CreateProducts(played, products);
}

Option GameController::WithOverrides(const Option& option)
{
    std::vector<OptionData> entries = option.OptionData();
    for (OptionData& entry : entries) {
        // Entries without an order use up no override: with orders A, None, B and one override X,
        // the result is X, None, B.
        if (entry.ProductType == ProductType::None || ProductTypes.empty())
            continue;
        entry.ProductType = ProductTypes.front();
        ProductTypes.pop();
    }
    return Option(std::move(entries));
}

void GameController::InitPassengerSeats(const Option& option, const ProductTable& products)
{
    // Queued in the order of _passengerSeats, while products and logics follow the option. The
    // queues are later emptied in step, so both orders must agree, or a product would be paired
    // with another's seat.
    for (const Ref<PassengerSeat>& seat : _passengerSeats) {
        seat->Init();
        for (const OptionData& entry : option.OptionData()) {
            if (entry.SeatNumber != seat->SeatNumber() || entry.ProductType == ProductType::None)
                continue;
            seat->SetActivePassengerSeat(*products.at(entry.ProductType).Bubble.Get());
            _queuePassengerSeats.push_back(seat);
        }
    }
    _countOrders = _queuePassengerSeats.size();
}

// The figures are not given back to their pool: they end with the scene.
void GameController::CreatePassengers(const Option& option, const PassengerTable& passengers) const
{
    for (const OptionData& entry : option.OptionData()) {
        if (entry.CharacterType == CharacterType::None)
            continue;
        const CharacterData& data = passengers.at(entry.CharacterType);
        PassengerSeat& seat = *FindPassengerSeat(entry.SeatNumber);
        SceneObject& figure = Ambrell::ObjectPool::Characters::Get<Character>(entry.CharacterType)->Object();
        seat.SetCharacter(figure.Add<Passenger>(), data);
    }
}

void GameController::CreateProducts(const Option& option, const ProductTable& products)
{
    if (_countOrders > _cart->ProductPosition.size())
        throw std::runtime_error("The level has more orders than the tray holds.");
    for (const OptionData& entry : option.OptionData()) {
        if (entry.ProductType == ProductType::None)
            continue;
        const ProductData& data = products.at(entry.ProductType);
        PassengerSeat& seat = *FindPassengerSeat(entry.SeatNumber);
        Product& product = *Copy(*data.ProductTemplate.Get(), Object()).Get<Product>();
        // The number of products made so far is the next free cell, so entries without an order
        // leave no gap on the tray.
        product.Init(_cart->ProductsContainer(), _cart->ProductPosition[_products.size()], data.Rotation, data.Scale);
        _logicsQueue.push_back(std::make_unique<ProductLogic>(product, seat, Camera(), TargetProductLayer));
        _products.emplace_back(product);
    }
}

void GameController::OnDestroyed()
{
    for (const std::unique_ptr<ProductLogic>& logic : _logicsQueue)
        logic->Clear();
    // The queue is static and would otherwise carry its overrides into the next level.
    ProductTypes = {};
}

// --- Play ---

void GameController::OnLoaded()
{
    _isStartGame = true;
    SetCurrentPassengerSeat();
}

void GameController::SetCurrentPassengerSeat()
{
    // Counts from 1, and one past the end when all are served: with 2 orders the third call makes
    // it 3, IsOrderOpen turns false and the queues are left alone.
    ++_currentOrders;
    if (!IsOrderOpen())
        return;
    _currentPassengerSeat = TakeFirst(_queuePassengerSeats);
    _currentPassengerSeat->ShowBubble();
    _currentProductLogic = TakeFirst(_logicsQueue);
    _currentProduct = TakeFirst(_products);
    _currentProduct->Selected.Add<&GameController::OnProductSelected>(*this);
    _currentProduct->MoveToThrownPosition(_cart->FoodTransform());
    _isThrown = false;
    // Remembered for OnUpdate: if the trolley already stands near enough for this order, it must
    // not roll on first.
    _isNextTargetNearby = IsSeatInReach();
}

bool GameController::IsSeatInReach() const
{
    // For a seat at z 10 this turns true once the trolley is past 7.5.
    return _cart->Object().Position().z - _currentPassengerSeat->Position().z > TargetDistance;
}

void GameController::OnUpdate()
{
    // In a pause or on the roll the logic gets KeepLine instead of Update, never both in one
    // frame.
    if (_currentProductLogic && (BaseGameMode::Pause || !_isThrown))
        _currentProductLogic->KeepLine();
    if (BaseGameMode::Pause || !_isStartGame || _isCompleteMove)
        return;
    if (_isThrown) {
        _currentProductLogic->Update();
        return;
    }
    if (!IsOrderOpen() || !_isNextTargetNearby)
        _cart->Move(_speedCharacterMove);
    // Asked again after the move, so the trolley stands from the very frame in which it comes
    // within reach.
    if (IsOrderOpen() && IsSeatInReach())
        ThrowProduct();
}

void GameController::ThrowProduct()
{
    // Nothing flies yet: this only opens the order, so that OnUpdate stops rolling and runs its
    // logic.
    _isThrown = true;
    _currentProduct->PlayLoopBounceAnimation();
}

void GameController::OnProductSelected() { _currentProductLogic->Selected(_drawData); }

void GameController::ThrownComplete()
{
    // After the last order the speed goes up by half, say from 1 to 1.5. _isThrown is cleared here
    // because SetCurrentPassengerSeat returns early when no order is left; otherwise OnUpdate
    // would never roll the trolley to the end.
    if (_currentOrders == _countOrders) {
        TweenValue(*this, &GameController::_speedCharacterMove, _speedCharacterMove * 1.5f, 1.0f);
        _isThrown = false;
    }
    // The handler and the logic are dropped first, because the next call replaces the current
    // product and logic.
    _currentProduct->Selected.Remove<&GameController::OnProductSelected>(*this);
    _currentProductLogic->Clear();
    SetCurrentPassengerSeat();
}

void GameController::Complete()
{
    // Stops OnUpdate from moving the cart, which would raise its Completed again in each further
    // frame.
    _isCompleteMove = true;
    Completed();
}

void GameController::SetPaused(bool isPaused) const
{
    for (const Ref<PassengerSeat>& seat : _passengerSeats)
        seat->SetPaused(isPaused);
    for (const Ref<Product>& product : _products)
        product->SetPaused(isPaused);
    // The current product has already left _products, so it needs its own call. There is none
    // before the first order.
    if (_currentProduct)
        _currentProduct->SetPaused(isPaused);
}

} // namespace Tarmora::MovingAroundSalon

#pragma once

#include "engine/objects/Static.h"
#include "minigames/MovingAroundSalon/Cart.h"
#include "minigames/MovingAroundSalon/GameModeConfig.h"
#include "minigames/MovingAroundSalon/ProductLogic.h"

#include <deque>
#include <memory>
#include <queue>
#include <vector>

namespace Tarmora::MovingAroundSalon
{

// Seats the passengers, loads the trolley, and leads it from one order to the next and on to the galley.
class GameController final : public Engine::Component
{
public:
    // The trolley stops when its z minus the seat's is greater than this.
    static constexpr float TargetDistance = -2.5f;
    // Of the product on the plate and its line, from the first touch to the take-off.
    static constexpr int TargetProductLayer = 12;

    // For the debug options: these replace the first orders of the next level; None takes an order away. The end of a
    // level empties it.
    static inline auto& ProductTypes = Engine::Static<std::queue<ProductType>>();

    Engine::Event<> Completed;

    // Throws if the option names a seat, a passenger or a product that there isn't, or more than the tray holds.
    void Init(const Option& option, const GameModeConfig& gameModeConfig);
    void OnLoaded();
    void PauseGamePlay() { SetPaused(true); }
    void ResumeGamePLay() { SetPaused(false); }

    Engine::Ref<Engine::Camera> Camera() const;
    // The one whose order lies on the plate while nobody draws its line, or none.
    Engine::Ref<PassengerSeat> WaitingSeat() const;
    const Engine::SceneObject& Plate() const { return _cart->FoodTransform(); }
    // Or none.
    Engine::Ref<PassengerSeat> FindPassengerSeat(SeatNumber seatNumber) const;

    static void Describe(Engine::Fields<GameController>& fields);

private:
    void OnUpdate() override;
    void OnDestroyed() override;

    static Option WithOverrides(const Option& option);
    void InitPassengerSeats(const Option& option, const ProductTable& products);
    void CreatePassengers(const Option& option, const PassengerTable& passengers) const;
    void CreateProducts(const Option& option, const ProductTable& products);

    void SetCurrentPassengerSeat();
    bool IsOrderOpen() const { return _currentOrders <= _countOrders; }
    bool IsSeatInReach() const;
    void ThrowProduct();
    void OnProductSelected();
    void ThrownComplete();
    void Complete();
    void SetPaused(bool isPaused) const;

    // Units a second.
    float _speedCharacterMove = 1;
    Engine::Ref<Engine::SceneObject> _finalMovePoint;
    Engine::Ref<Cart> _cart;
    Engine::Ref<Engine::SceneObject> _cameras;
    // In the order in which the trolley meets them.
    std::vector<Engine::Ref<PassengerSeat>> _passengerSeats;

    // The orders that are still to come.
    std::deque<Engine::Ref<Product>> _products;
    std::deque<std::unique_ptr<ProductLogic>> _logicsQueue;
    std::deque<Engine::Ref<PassengerSeat>> _queuePassengerSeats;

    Engine::Ref<PassengerSeat> _currentPassengerSeat;
    Engine::Ref<Product> _currentProduct;
    std::unique_ptr<ProductLogic> _currentProductLogic;

    std::shared_ptr<const DrawData> _drawData;
    mutable Engine::Ref<Engine::Camera> _camera;
    std::size_t _countOrders = 0;
    // The number of the order that is being served, from 1.
    std::size_t _currentOrders = 0;
    bool _isStartGame = false;
    // The trolley stands before the seat, and the line may be drawn.
    bool _isThrown = false;
    bool _isCompleteMove = false;
    // The seat was within reach when its order began.
    bool _isNextTargetNearby = false;
};

} // namespace Tarmora::MovingAroundSalon

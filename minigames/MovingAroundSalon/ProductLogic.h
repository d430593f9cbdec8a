#pragma once

#include "core/kit/SeatLineLogic.h"
#include "engine/tasks/Lifetime.h"
#include "minigames/MovingAroundSalon/PassengerSeat.h"
#include "minigames/MovingAroundSalon/Product.h"

#include <memory>

namespace Tarmora::MovingAroundSalon
{

// One order's line: it follows the finger from the product, and throws the product when it reaches the right seat.
class ProductLogic final : public SeatLineLogic
{
public:
    // Product and line are put on the layer when the line begins.
    ProductLogic(Product& product, PassengerSeat& seat, Engine::Ref<Engine::Camera> camera, int layer);

    void Selected(std::shared_ptr<const DrawData> drawData);
    // In every frame in which the trolley stands before the seat.
    void Update();
    // Nobody draws the line, and the product lies still.
    bool IsWaiting() const { return !DrawnLine() && !_product->IsMoving(); }

private:
    bool IsArrival(const Hits& hits) const override;
    void OnLineFades(Tarmora::DrawLine& line) override { line.Object().SetLayer(_defaultLayer); }

    void BeginLine();
    void Move();

    Engine::Ref<Product> _product;
    Engine::Ref<PassengerSeat> _seat;
    int _defaultLayer;
    int _targetLayer;

    std::shared_ptr<const DrawData> _drawData;
    Engine::Vector3 _lineStart{0};

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::MovingAroundSalon

#pragma once

#include "core/kit/DrawLine.h"
#include "engine/tasks/Lifetime.h"
#include "minigames/MovingAroundSalon/PassengerSeat.h"
#include "minigames/MovingAroundSalon/Product.h"

#include <memory>

namespace Tarmora::MovingAroundSalon
{

// One order's line: it follows the finger from the product, and throws the product when it reaches the right seat.
class ProductLogic
{
public:
    // A step of this length ends the line.
    static constexpr float MaxLineDrawingDistance = 2;
    // Some point of the line must lie so far out in the aisle.
    static constexpr float SeatOffsetX = 0.1f;

    // Product and line are put on the layer when the line begins.
    ProductLogic(Product& product, PassengerSeat& seat, Engine::Ref<Engine::Camera> camera, int layer);

    void Selected(std::shared_ptr<const DrawData> drawData);
    // In every frame in which the trolley stands before the seat.
    void Update();
    // Ends the line, with a warning pulse even if there is none.
    void Clear();

private:
    RayCastHits<BaseRayCastTarget> RayCast() const;
    void BeginLine();
    void DrawLine();
    void StopLine();
    void ReleaseLine();
    bool ComesFromAisle() const;
    void Move();
    void OnTargetFound();

    Engine::Ref<Product> _product;
    Engine::Ref<PassengerSeat> _seat;
    Engine::Ref<Engine::Camera> _camera;
    int _defaultLayer;
    int _targetLayer;

    std::shared_ptr<const DrawData> _drawData;
    Engine::Ref<Tarmora::DrawLine> _line;
    Engine::Vector3 _lineStart{0};
    Engine::Vector3 _lastPoint;
    bool _isDrawingLine = false;
    // The finger is over the right seat.
    bool _isSeatFound = false;
    bool _isSeatAchieved = false;
    // The throw has begun.
    bool _isMoving = false;

public:
    Engine::Lifetime Lifetime;
};

} // namespace Tarmora::MovingAroundSalon

/*
 * Rolls the trolley by one frame's way whenever its owner calls Move, then sets the cameras' z
 * from a marker. Init must come first: it supplies the cameras and the end point, and builds the
 * grid before the cell positions are read from it.
 */
#include "minigames/MovingAroundSalon/Cart.h"

#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

namespace Tarmora::MovingAroundSalon
{

using namespace Engine;

void Cart::Describe(Fields<Cart>& fields)
{
    fields
        .Add<&Cart::_gridController, &Cart::_productsContainer, &Cart::_targetCameraPosition, &Cart::_foodTransform>();
}

void Cart::Init(Ref<SceneObject> cameraTransform, const Vector3& finalMovePoint)
{
    _cameraTransform = cameraTransform;
    _finalMovePoint = finalMovePoint;
    _gridController->InstantiateGrid();
    GetPosition();
}

void Cart::GetPosition()
{
    // Row by row: with 3 columns, row 1 and column 2 land at index 5.
    for (int row = 0; row < _gridController->X(); ++row)
        for (int column = 0; column < _gridController->Y(); ++column)
            ProductPosition.push_back(_gridController->GetPosition(row, column));
}

void Cart::Move(float speed)
{
    Object().SetPositionZ(Object().Position().z + static_cast<float>(Clock::FrameTime()) * speed);
    _cameraTransform->SetPositionZ(_targetCameraPosition->Position().z);
    if (Object().Position().z > _finalMovePoint.z)
        Completed();
}

} // namespace Tarmora::MovingAroundSalon

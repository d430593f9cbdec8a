#pragma once

#include "core/kit/GridController.h"
#include "engine/tasks/Event.h"

#include <vector>

namespace Tarmora::MovingAroundSalon
{

// The trolley. It carries what is ordered, rolls along the world's z and takes the cameras with it.
class Cart final : public Engine::Component
{
public:
    // In every move that ends beyond the end of the aisle.
    Engine::Event<> Completed;
    // The middles of the tray's cells, row by row: where they were in the world at Init.
    std::vector<Engine::Vector3> ProductPosition;

    void Init(Engine::Ref<Engine::SceneObject> cameraTransform, const Engine::Vector3& finalMovePoint);
    // For one frame, in units a second.
    void Move(float speed);

    Engine::SceneObject& ProductsContainer() const { return *_productsContainer; }
    // The plate from which a product is served.
    Engine::SceneObject& FoodTransform() const { return *_foodTransform; }

    static void Describe(Engine::Fields<Cart>& fields);

private:
    void GetPosition();

    Engine::Ref<GridController> _gridController;
    Engine::Ref<Engine::SceneObject> _productsContainer;
    // The cameras take its z.
    Engine::Ref<Engine::SceneObject> _targetCameraPosition;
    Engine::Ref<Engine::SceneObject> _foodTransform;

    Engine::Ref<Engine::SceneObject> _cameraTransform;
    Engine::Vector3 _finalMovePoint{0};
};

} // namespace Tarmora::MovingAroundSalon

#pragma once

#include "minigames/FoodDiscovery/Food.h"
#include "minigames/FoodDiscovery/Plates/Grapes/Grape.h"
#include "minigames/FoodDiscovery/Plates/Grapes/PlateForGrapes.h"

namespace Tarmora::FoodDiscovery
{

// A bunch over a deep plate. Every grape that the finger touches drops into it; then the stalk is thrown away, and the
// plate goes to the tray.
class GrapeController final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;

    // Those still on the bunch.
    const std::vector<Engine::Ref<Grape>>& Grapes() const { return _grapes; }
    bool IsOpen() const { return _isStartThrow; }

    static void Describe(Engine::Fields<GrapeController>& fields);

private:
    Engine::Task<> MoveAnimation() override;
    void OnUpdate() override;

    void Pluck();
    void AddedGrapes();
    void ReturnGrape();
    void ReleasePlate();

    // These two are on one object.
    Engine::Ref<Dishes> _dishes;
    Engine::Ref<PlateForGrapes> _plate;
    Engine::Ref<Engine::Collider> _bounds;
    Engine::Ref<Engine::SceneObject> _grapeTransform; // the bunch; the grapes are below it
    Engine::Color _grapeColor;
    // While it is open, each in its parent: the food, the bunch, the plate.
    Engine::Vector3 _targetMovePosition{-0.001f, -0.038f, -0.057f};
    Engine::Vector3 _grapesTargetMovePosition{0.0017f, 0.07f, 0.1212f};
    Engine::Vector3 _plateTargetRotation{-43.596f, 1.215f, -0.451f};

    std::vector<Engine::Ref<Grape>> _grapes;
    std::vector<Engine::Ref<Grape>> _grapesBuffer; // all of them
    double _secondsBare = 0;
    bool _isStartThrow = false;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "core/kit/HapticLimit.h"
#include "minigames/FoodDiscovery/Food.h"
#include "minigames/FoodDiscovery/Plates/IceCream/InputManager.h"
#include "minigames/FoodDiscovery/Plates/IceCream/Plate.h"
#include "minigames/FoodDiscovery/Plates/IceCream/Spoon.h"

namespace Tarmora::FoodDiscovery
{

// A tub of ice cream. While the finger is held a spoon ploughs a groove into it and rolls up a ball; then the tub
// leaves, and the ball is dropped into a dish on the tray.
class IceCreamController final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;

    Dishes& PlateDishes() const { return *_plateDishes; }
    // The ball is complete, and on its way to the dish or in it.
    bool IsScooped() const { return _isFinish; }

    static void Describe(Engine::Fields<IceCreamController>& fields);

private:
    void OnCreated() override;
    Engine::Task<> MoveAnimation() override;

    void BeginSpoonTracking();
    // Begins a groove at the spoon's x.
    void SetupTrack();
    void PlaceCover(float x);
    void BeginSpoonDragging();
    void OnSpoonDragging() { _haptic.Vibrate(); }
    // The first lift beside the old groove begins a new one.
    void OnTrackingUp();
    void UpdateDraggingProgress(float progress);
    Engine::Task<> OnDraggingComplete();
    void OnCycleCompleted();

    Engine::Ref<Engine::SceneObject> _spoonFinalTargetTransform;
    Engine::Ref<Engine::SceneObject> _finalMovePoint;
    Engine::Ref<InputManager> _inputManager;
    // When the scooping begins, the second takes the place of the first.
    Engine::Ref<Engine::SceneObject> _imaginaryIceCream;
    Engine::Ref<Engine::SceneObject> _hideObjects;
    Engine::Ref<Spoon> _spoon;
    Engine::Ref<Plate> _plate;
    Engine::Ref<Dishes> _plateDishes;
    Engine::Ref<Track> _trackTemplate;
    Engine::Ref<Engine::SceneObject> _tracksContainer;
    Engine::Ref<Engine::Deformable> _iceCreamDeformable;
    // A patch along the present groove, which only the groove before it bends.
    Engine::Ref<Engine::Deformable> _iceCreamCoverDeformable;
    Engine::Ref<Engine::MeshRenderer> _iceCreamCoverRenderer;

    Engine::Ref<Track> _currentTrack;
    HapticLimit _haptic{0.07};
    bool _isFinish = false;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "core/kit/HapticLimit.h"
#include "minigames/FoodDiscovery/DragRay.h"
#include "minigames/FoodDiscovery/Food.h"

namespace Tarmora::FoodDiscovery
{

class Champagne;
class ChampagneGlass;

// Champagne, a premium food: the bottle is shaken until its cork pops, and then fills the glasses on a turning tray.
class ChampagneController final : public Food
{
public:
    // The cork is about to pop; a hand is to hold the bottle at this anchor.
    Engine::Event<Engine::SceneObject&> ShakingFinished;

    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;
    void PauseOrResumeGamePlay(bool isPause) override;

    static void Describe(Engine::Fields<ChampagneController>& fields);

private:
    // Of the opened champagne, and of the glasses.
    static constexpr int GamePlayItemLayer = 10;

    Engine::Tween PremiumFoodRotate() override;
    Engine::Task<> MoveAnimation() override;

    // --- Shaking ---
    void OnPointerPressed() override;
    void OnPointerReleased() override { _isDragging = false; }
    void OnUpdate() override;
    void MoveAlongTrack(float rise);
    Engine::Task<> PopCork();

    // --- The end ---
    void OnGlassFilled();
    void ReturnChampagne();

    Engine::Ref<Champagne> _bottleController;
    Engine::Ref<Engine::SceneObject> _startParent; // holds the bottle while it wiggles on the trolley
    Engine::Ref<Engine::SceneObject> _bottleGraspingHandContainer;
    Engine::Ref<Dishes> _tray;
    std::vector<Engine::Ref<ChampagneGlass>> _glasses;
    // The ends of the track on which it is shaken, in the world's x and y, and its tilt at each.
    Engine::Vector2 _minPos{0, 0};
    Engine::Vector2 _maxPos{0, 0};
    Engine::Vector3 _leftBoundAngle{0, 0, 0};
    Engine::Vector3 _rightBoundAngle{0, 0, 0};

    DragRay _ray{GamePlayItemLayer};
    HapticLimit _haptics;
    Engine::Quaternion _targetRotation{1, 0, 0, 0};
    float _shakeDistance = 0; // up and down, over all strokes
    Engine::Tween _rotationTrayTween;
    std::size_t _numberFilledGlasses = 0;
    int _defaultLayer = 0;
    bool _isSelect = true; // it takes presses like any food, until it has risen
    bool _isDragging = false;
};

} // namespace Tarmora::FoodDiscovery

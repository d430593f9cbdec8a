#pragma once

#include "minigames/FoodDiscovery/Food.h"

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

class TeaBag;
class TeaBoxController;

// Tea: a box is opened, a bag is picked, and it is dunked in a mug until the water has its colour.
class TeaController final : public Food
{
public:
    void Init(Engine::SceneObject& parentOnCart, Engine::SceneObject& targetMove, Engine::SceneObject& parentOnTable,
              Engine::Ref<Dishes> dishes) override;
    void PauseOrResumeGamePlay(bool isPause) override;

    // Of the water.
    const Engine::Color& CurrentColor() const { return _currentColor; }

    static void Describe(Engine::Fields<TeaController>& fields);

private:
    Engine::Task<> MoveAnimation() override;
    void ShowCup();
    // The bag is at this height of its range.
    void StartSwitchColorInsideMug(float value);
    void SetCurrentColor(const Engine::Color& color);
    // Rings on the water, once for each dip.
    void ShowFx(const Engine::Color& colorWave);
    void ReturnTea();

    Engine::Ref<TeaBoxController> _teaBoxController;
    Engine::Ref<TeaBag> _teaBag;
    Engine::Ref<Dishes> _cup;
    // Both in the tea's own space: when the mug comes in, and at the end.
    Engine::Vector3 _cupRotation{0, 0, 0};
    Engine::Vector3 _cupPositionInTable{0, 0, 0};
    Engine::Ref<Engine::MeshRenderer> _insideMugMeshRenderer;
    Engine::Ref<Engine::SceneObject> _parentFx;    // lies flat on the water, and is as wide
    Engine::Ref<Engine::ParticleSystem> _streamFx; // the steam

    Engine::Color _currentColor;
    Engine::Tween _runningTween; // the colouring; it plays while the bag is low
    bool _isStoppedByPause = false;
    bool _isEnableWaveFx = false;
};

} // namespace Tarmora::FoodDiscovery

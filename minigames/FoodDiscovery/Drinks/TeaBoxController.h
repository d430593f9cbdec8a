#pragma once

#include "core/kit/HapticLimit.h"
#include "minigames/FoodDiscovery/Handle.h"

#include <vector>

namespace Tarmora::FoodDiscovery
{

class TeaBag;

// The box of tea bags. Its lid is pushed up and over; when the bag has been picked, the box is thrown aside.
class TeaBoxController final : public Handle
{
public:
    // The bag has been picked.
    Engine::Event<> ShownCup;

    TeaBoxController() : Handle({0, 1}, 11) {}

    void Init() override;
    // Turns its lid to the player.
    Engine::Tween RotationAnimation(float duration, Engine::Ease ease);
    // The lid sways, and can be pulled.
    void Idle();

    static void Describe(Engine::Fields<TeaBoxController>& fields);

private:
    void OnPulled(float share) override;
    void OnLetGo(float share) override;
    void Vibrate() override { _haptics.Vibrate(); }

    void OpenComplete();
    void ShowTeaBag();
    void ThrownTeaBox();

    Engine::Ref<Engine::SceneObject> _capContainer; // the lid, which tilts about its x
    Engine::Vector3 _targetRotation{0, 0, 0};
    Engine::Ref<TeaBag> _teaBag;
    std::vector<Engine::Ref<Engine::SceneObject>> _teaBags; // those that jiggle

    HapticLimit _haptics;
};

} // namespace Tarmora::FoodDiscovery

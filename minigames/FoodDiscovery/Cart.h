#pragma once

#include "engine/objects/Component.h"
#include "engine/tweens/Tween.h"

namespace Tarmora::FoodDiscovery
{

// The trolley. It rolls along x: in from where the scene has put it, and out as far on the other side.
class Cart final : public Engine::Component
{
public:
    // It will stop at that object's x.
    void Init(const Engine::SceneObject& targetMove);
    Engine::Tween MoveToTable(float duration);
    Engine::Tween MoveAwayFromTable(float duration);

private:
    float _finalPosX = 0;
    float _targetPosX = 0;
};

} // namespace Tarmora::FoodDiscovery

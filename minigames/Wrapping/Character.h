#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class Animator;

} // namespace Engine

namespace Tarmora::Wrapping
{

class ItemData;

// The customer. In the game they stand by and make room for the cutter, but they can also take an item and walk off
// with it.
class Character final : public Engine::Component
{
public:
    // The figure, in place of any that there was. Its animator has the states "Stand", "Carrying" and
    // "Walking (2)".
    void CreateSkin(Engine::Ref<Engine::SceneObject> skinTemplate);
    // With two steps, or back with as many.
    void StepAside(bool isAside);
    Engine::Tween DoTakeItem(ItemData& item);
    Engine::Tween DoGoAway();

    Engine::Ref<Engine::SceneObject> ItemContainer() const { return _itemContainer; }

    static void Describe(Engine::Fields<Character>& fields);

private:
    void OnCreated() override;

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::SceneObject> _itemContainer;
    Engine::Ref<Engine::SceneObject> _awayPosition;
    Engine::Vector3 _wayAside{0};
    Engine::Vector3 _startPosition{0}, _startRotation{0};
    Engine::Tween _walk;
    bool _isAside = false;
};

} // namespace Tarmora::Wrapping

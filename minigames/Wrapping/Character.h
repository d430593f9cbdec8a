#pragma once

#include "engine/objects/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine
{

class Animator;

} // namespace Engine

namespace Tarmora::Wrapping
{

class ItemData;

// A customer who can take an item and walk off with it.
class Character final : public Engine::Component
{
public:
    // The figure, in place of any that there was. Its animator has the states "Carrying" and "Walking (2)".
    void CreateSkin(Engine::Ref<Engine::SceneObject> skinTemplate);
    Engine::Tween DoTakeItem(ItemData& item);
    Engine::Tween DoGoAway();

    Engine::Ref<Engine::SceneObject> ItemContainer() const { return _itemContainer; }

    static void Describe(Engine::Fields<Character>& fields);

private:
    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::SceneObject> _itemContainer;
    Engine::Ref<Engine::SceneObject> _awayPosition;
};

} // namespace Tarmora::Wrapping

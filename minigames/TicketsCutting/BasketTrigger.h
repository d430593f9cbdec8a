#pragma once

#include "engine/physics/BoxCollider.h"

#include <deque>

namespace Tarmora::TicketsCutting
{

// Strips come to rest where they touch it, and it rises with the pile, which belongs to its parent.
class BasketTrigger final : public Engine::Component
{
public:
    // From so many strips on the pile is no longer solid, and the oldest one goes for each that comes.
    static constexpr std::size_t MaxObjectsInBasket = 40;

    static void Describe(Engine::Fields<BasketTrigger>& fields);

private:
    void OnCreated() override;
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;

    void LimitPile();
    void Rise();

    Engine::Ref<Engine::SceneObject> _foot; // what the lowest strip lies on
    Engine::Ref<Engine::BoxCollider> _collider;
    std::deque<Engine::Ref<Engine::SceneObject>> _objects; // the oldest first
};

} // namespace Tarmora::TicketsCutting

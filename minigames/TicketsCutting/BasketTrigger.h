#pragma once

#include "engine/physics/BoxCollider.h"

#include <deque>

namespace Tarmora::TicketsCutting
{

// The floor of the basket, which rises with the pile: strips come to rest where they touch it. The pile belongs to its
// parent.
class BasketTrigger final : public Engine::Component
{
public:
    // From so many strips on the pile is no longer solid, and the oldest one goes for each that comes.
    static constexpr std::size_t MaxObjectsInBasket = 40;

private:
    void OnCreated() override;
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;

    void LimitPile();
    void Settle();
    void Rise();

    Engine::Ref<Engine::BoxCollider> _collider;
    std::deque<Engine::Ref<Engine::SceneObject>> _objects; // the oldest first
};

} // namespace Tarmora::TicketsCutting

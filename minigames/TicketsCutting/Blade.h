#pragma once

#include "minigames/TicketsCutting/Tickets.h"

namespace Tarmora::TicketsCutting
{

// The guillotine's blade; its origin is its edge. Its trigger cuts every sheet that it meets.
class Blade final : public Engine::Component
{
public:
    // The sheets of a stack.
    static constexpr int TicketsPlanesCount = 20;

    Engine::Ref<Tickets> CurrentPack;

private:
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;

    // Sheets cut since the last report. What a drop misses is made up by the next one.
    int _triggeredAmount = 0;
};

} // namespace Tarmora::TicketsCutting

#pragma once

#include "engine/objects/Component.h"

namespace Tarmora::TicketsCutting
{

// The arm that is seen for the blade, whose child it is. It stands open while the blade is up, so that it hides no
// ticket, and swings level early in the blade's way down.
class Knife final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Knife>& fields);

private:
    void OnLateUpdate() override;

    float _openAngle = 0; // degrees about z
};

} // namespace Tarmora::TicketsCutting

#pragma once

#include "engine/objects/Component.h"

namespace Tarmora
{

// Carries a cloud or a plane along its parent's x axis, and starts it again at the other end of its way.
class Drift final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Drift>& fields);

private:
    void OnUpdate() override;

    // Units a second; below 0 it goes to the left.
    float _speed = 0;
    // The way goes this far to either side.
    float _reach = 1;
};

} // namespace Tarmora

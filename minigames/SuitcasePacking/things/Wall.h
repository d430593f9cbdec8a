#pragma once

#include "engine/physics/Collider.h"
#include "minigames/SuitcasePacking/Entity.h"

namespace Tarmora::SuitcasePacking
{

// Keeps the heap on the table. It can be neither seen nor touched.
class Wall final : public Entity
{
public:
    const Engine::Bounds& Bounds() const { return _collider->WorldBounds(); }

    static void Describe(Engine::Fields<Wall>& fields);

private:
    Engine::Ref<Engine::Collider> _collider;
};

} // namespace Tarmora::SuitcasePacking

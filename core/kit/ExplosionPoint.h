#pragma once

#include "engine/objects/Component.h"
#include "engine/physics/Body.h"

namespace Tarmora
{

// Blows the bodies around it apart, once.
class ExplosionPoint final : public Engine::Component
{
public:
    // Frees every body that has a collider within the radius, kinematic ones too, and pushes it away from the force
    // point. Only its turn about y stays frozen.
    void Explode();

    static void Describe(Engine::Fields<ExplosionPoint>& fields);

private:
    Engine::Ref<Engine::Body> _forcePoint;
    float _forceAmount = 0;
    float _explosionRadius = 0;

    bool _hasExploded = false;
};

} // namespace Tarmora

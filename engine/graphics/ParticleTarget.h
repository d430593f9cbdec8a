#pragma once

namespace Engine
{

class ParticleSystem;

// What a component implements to hear of particles that end at a collider of its object.
class IParticleTarget
{
public:
    virtual ~IParticleTarget() = default;

    // Once for each system and frame, however many of its particles have hit.
    virtual void OnParticleCollision(ParticleSystem& system) = 0;
};

} // namespace Engine

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Engine
{

class Animator;
class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A toy pest on the tray. A tap squashes it, which counts for nothing.
class Insect : public Engine::Component
{
public:
    bool IsDead = false;
    // It can be squashed.
    bool IsReady = false;

    // Puts it where it waits, hidden.
    virtual void Init(Engine::Collider& tableCollider);
    // Sets it going.
    virtual void MoveByPath() = 0;
    virtual void PauseOrResumeGamePlay(bool isPause);

    static void Describe(Engine::Fields<Insect>& fields);

protected:
    bool CanBeSquashed() const;
    void InsectDead();

    Engine::Ref<Engine::Animator> _animator;
    Engine::Ref<Engine::Collider> _collider;
    Engine::Ref<Engine::ParticleSystem> _puddleFx; // the splash

private:
    Engine::Vector3 _startPosition{0, 0, 0}; // in the world
    Engine::Vector3 _startRotation{0, 0, 0};
};

} // namespace Tarmora::FoodDiscovery

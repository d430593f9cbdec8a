#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/graphics/TrailRenderer.h"
#include "engine/physics/Collider.h"
#include "engine/tasks/Event.h"
#include "engine/tweens/Tween.h"
#include "minigames/Runner/Character.h"

namespace Tarmora::Runner
{

// A star on the track. It spins until something enters its trigger.
class Star final : public Engine::Component
{
public:
    Engine::Event<Star&> StarDeleted;

    void Init();
    // Magnetises it: it flies to the rider when he comes near.
    void SetCharacter(Character& character) { _premiumCharacter = character; }
    // Shrinks away untaken, unless it flies to the rider.
    void Vanish();
    void SetStateAnimation(bool isPause) { _rotationSequence.SetPaused(isPause); }

    static void Describe(Engine::Fields<Star>& fields);

private:
    void OnUpdate() override;
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;
    void HideStar();

    Engine::Ref<Engine::MeshRenderer> _meshRenderer;
    Engine::Ref<Engine::Collider> _collider;
    // Shows its flight.
    Engine::Ref<Engine::TrailRenderer> _trail;

    Engine::Ref<Character> _premiumCharacter;
    Engine::Tween _rotationSequence;
    bool _isFlying = false;
};

} // namespace Tarmora::Runner

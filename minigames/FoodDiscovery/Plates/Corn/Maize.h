#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

namespace Tarmora::FoodDiscovery
{

// One kernel, with a collider and a body. It pops off the cob and falls until it meets the plate.
class Maize final : public Engine::Component
{
public:
    // It has landed.
    Engine::Event<> SubstitutionMade;

    void Init() { SetStateCollider(false); }
    void SetStateCollider(bool isEnabled);
    // Once it is off the cob it belongs to that parent.
    void ThrowDown(Engine::SceneObject& parent);
    // It stays where it is, landed or not.
    void ResetData();

    static void Describe(Engine::Fields<Maize>& fields);

private:
    void OnTriggerEnter(Engine::Collider& own, Engine::Collider& other) override;
    void SetKinematic(bool isKinematic);

    Engine::Vector3 _moveOffset{0, 0, -0.012f}; // of its pop, in the world

    bool _isMoved = false;
    bool _inPlate = false;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

#include <vector>

namespace Tarmora::DutyRace
{

// An item of goods. It waits on the road as a trigger, and becomes solid in the basket and over the belt.
class Thing final : public Engine::Component
{
public:
    bool IsFound() const { return _isFound; }
    // It leaves the road in a puff of bills, and is switched off until a bag or the basket takes it.
    void OnFound();
    // Shows or hides it.
    void Enable(bool value);
    void MakeSolid(float friction);
    // Hands it to physics with a random spin.
    void Drop();

    // As it stood on the road.
    const Engine::Vector3& Size() const { return _size; }
    Engine::Collider& Collider() const { return *_collider; }
    Engine::Body& Rigidbody() const { return *_rigidbody; }

    static void Describe(Engine::Fields<Thing>& fields);

private:
    void OnCreated() override;
    void ShowTookItemFx();

    std::vector<Engine::Ref<Engine::MeshRenderer>> _meshRenderers;

    Engine::Ref<Engine::Collider> _collider;
    Engine::Ref<Engine::Body> _rigidbody;
    Engine::Vector3 _size{0, 0, 0};
    bool _isFound = false;
};

} // namespace Tarmora::DutyRace

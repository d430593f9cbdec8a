#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// A blob of spilt food, which spins away when the sponge touches it.
class Mud final : public Engine::Component
{
public:
    // Any blob was wiped: once for each.
    static inline Engine::Event<Mud&> Complete;

    // From now on it can be wiped, and is found on that layer.
    void Loaded(int layer);
    // It flies off to the side on which it lies of the sponge.
    void Clear(float spongePosX);

    const Engine::Color& MaterialColor() const { return _materialColor; }
    bool IsComplete() const { return _isComplete; }

    static void Describe(Engine::Fields<Mud>& fields);

private:
    Engine::Color _materialColor;
    Engine::Ref<Engine::MeshRenderer> _meshRenderer;
    Engine::Ref<Engine::Collider> _collider;

    bool _isComplete = false;
    bool _isReady = false;
};

} // namespace Tarmora::FoodDiscovery

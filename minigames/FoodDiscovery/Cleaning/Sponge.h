#pragma once

#include "engine/tasks/Task.h"
#include "minigames/FoodDiscovery/Cleaning/CleaningTool.h"

namespace Engine
{

class ParticleSystem;
class SphereCollider;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// Wipes mud away and soaks the puddle up. Its own z points away from the surface that it lies on.
class Sponge final : public CleaningTool
{
public:
    Sponge() : CleaningTool({-90, 0, 0}, {-180, 90, -89}) {}

    void Init(Engine::LayerMask moveLayers);
    // Drops in. It can't be dragged before Enabled.
    Engine::Task<> Ready();
    void Enabled();
    // Hops away.
    Engine::Task<> Complete();

    static void Describe(Engine::Fields<Sponge>& fields);

private:
    Engine::Tween PickUp(std::optional<int> layer) override;
    void Work() override;
    void TurnFor(int layer);
    void Clean();
    void FaceSurface();

    Engine::Ref<Engine::ParticleSystem> _mudFx;
    // It wipes within a quarter of this one's radius.
    Engine::Ref<Engine::SphereCollider> _spongeCollider;
    float _radius = 0; // within which it soaks, in the units of the puddle's mesh

    Engine::Vector3 _previousRotate{0, 0, 0};
    std::vector<Engine::Ref<Engine::Collider>> _dirt; // what it touches
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Tarmora::FoodDiscovery
{

// A surface that shows, for a moment, where something has hit it.
class ParticleInteractiveSurface final : public Engine::Component
{
public:
    // A mark at that pose in the world.
    void ShowCollision(const Engine::Vector3& position, const Engine::Quaternion& rotation);

    static void Describe(Engine::Fields<ParticleInteractiveSurface>& fields);

private:
    Engine::Ref<Engine::SceneObject> _mark; // its template
    float _duration = 1;
};

} // namespace Tarmora::FoodDiscovery

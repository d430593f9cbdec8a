#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Tarmora
{

// Scenery that goes the same way, or makes the same turn, again and again: clouds, parcels, a beacon.
class Drift final : public Engine::Component
{
public:
    static void Describe(Engine::Fields<Drift>& fields);

private:
    void OnCreated() override;
    void OnUpdate() override;

    // In its parent, from where the scene puts it.
    Engine::Vector3 _way{0};
    Engine::Vector3 _turn{0};
    float _seconds = 1;
    // How much of it is done.
    float _share = 0;

    Engine::Vector3 _startPosition{0}, _startAngles{0};
};

} // namespace Tarmora

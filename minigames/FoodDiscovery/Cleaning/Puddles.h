#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

#include <vector>

namespace Engine
{

class MeshRenderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// The spilt drink: a low mound whose vertices sink into the tray wherever the sponge comes.
class Puddles final : public Engine::Component
{
public:
    // The share that is soaked up, 0 to 1; the last time with 1.
    Engine::Event<float> Changed;

    // Takes a copy of the mesh for itself.
    void Init();
    // From now on it can be soaked up, and is found on that layer.
    void Loaded(int layer);
    // Soaks up around a point in the world. The radius is in the mesh's units.
    void MoveVertices(const Engine::Vector3& hitPoint, float radius);
    // What is left of it sinks away within so many seconds.
    void Dry(float seconds);

    bool IsCompleted() const { return _isCompleted; }

    static void Describe(Engine::Fields<Puddles>& fields);

private:
    // Whether any vertex was within reach.
    bool PushDown(const Engine::Vector3& center, float radius);
    float SoakedShare() const;

    Engine::Ref<Engine::MeshRenderer> _meshFilter;
    float _percentageWin = 0.9f;

    std::vector<Engine::Vector3> _currentVertices;
    std::vector<Engine::Vector3> _originalVertices;
    float _minPositionY = 0;
    bool _isReady = false;
    bool _isCompleted = false;
};

} // namespace Tarmora::FoodDiscovery

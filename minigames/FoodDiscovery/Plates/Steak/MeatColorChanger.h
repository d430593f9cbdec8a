#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"
#include "engine/tasks/Event.h"

namespace Engine
{

class Renderer;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// Browns the steak drop by drop, while a pool of oil grows under it.
class MeatColorChanger final : public Engine::Component
{
public:
    // Once, when it is fully fried.
    Engine::Event<> Complete;

    // A drop has reached it. It counts for as long as this frame took.
    void ParticleTrigger();

    static void Describe(Engine::Fields<MeatColorChanger>& fields);

private:
    void OnCreated() override;
    void OnDestroyed() override;
    void Show(float share);

    Engine::Ref<Engine::Renderer> _material; // all slices share this one's
    Engine::Ref<Engine::SceneObject> _oil;
    float _fryDuration = 2;
    float _speedFactor = 2;

    Engine::Vector3 _oilOriginScale{1, 1, 1};
    float _currentState = 0;
    bool _isCompleted = false;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "engine/objects/Component.h"

namespace Engine
{

class ParticleSystem;

} // namespace Engine

namespace Tarmora::FoodDiscovery
{

// The oil bottle over a steak that is fried.
class Bottle final : public Engine::Component
{
public:
    // It pours.
    void OnGameStarted();
    // It pours no more.
    void Hide();

    static void Describe(Engine::Fields<Bottle>& fields);

private:
    Engine::Ref<Engine::ParticleSystem> _stream;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "minigames/FoodDiscovery/Handle.h"

namespace Tarmora::FoodDiscovery
{

// The lid of a pizza box, which is pushed up until it stands.
class Cap final : public Handle
{
public:
    Cap() : Handle({0, 1}, 6) {}

    // It sways, and can be pulled.
    void StartOpen();

    static void Describe(Engine::Fields<Cap>& fields);

private:
    void OnPulled(float share) override;
    void OnLetGo(float share) override;
    void OpenComplete();

    Engine::Ref<Engine::SceneObject> _capTransform; // tilts about its x
};

} // namespace Tarmora::FoodDiscovery

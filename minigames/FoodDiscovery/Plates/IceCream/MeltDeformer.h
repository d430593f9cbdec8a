#pragma once

#include "engine/graphics/Deformer.h"

namespace Tarmora::FoodDiscovery
{

// A floor at its y 0, on which things go soft: what comes near it or would sink in spreads around its y axis instead.
class MeltDeformer final : public Engine::Deformer
{
public:
    void Deform(std::span<Engine::Vector3> points) const override;

    static void Describe(Engine::Fields<MeltDeformer>& fields);

private:
    float _height = 0.1f; // above it nothing changes
    float _spread = 0.5f; // how much wider a thing gets where it meets the floor
};

} // namespace Tarmora::FoodDiscovery

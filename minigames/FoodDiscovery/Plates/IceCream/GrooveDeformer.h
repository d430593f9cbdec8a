#pragma once

#include "engine/graphics/Deformer.h"

namespace Tarmora::FoodDiscovery
{

// A round trough with raised edges in a surface that lies at its y 0. It runs from its origin along -z.
class GrooveDeformer final : public Engine::Deformer
{
public:
    // How much of its length is dug, from 0 to 1. Over the first fifth it also sinks to its depth.
    void SetReach(float reach);

    void Deform(std::span<Engine::Vector3> points) const override;

    static void Describe(Engine::Fields<GrooveDeformer>& fields);

private:
    float _length = 1;
    float _radius = 0.2f;
    float _depth = 0.1f;
    float _edgeHeight = 0;
    float _reach = 1;
};

} // namespace Tarmora::FoodDiscovery

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Layers.h"

#include <vector>

namespace Engine
{

class Collider;

struct LayerPair
{
    Layer One, Other;

    static void Describe(Fields<LayerPair>& fields);
};

// Stands in a scene and names the layers whose colliders never meet there: they pass through each other, and nobody
// hears of it.
class SeparateLayers final : public Component
{
public:
    void SetPairs(std::vector<LayerPair> pairs) { _pairs = std::move(pairs); }

    static bool MayMeet(const Collider& one, const Collider& other);

    static void Describe(Fields<SeparateLayers>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;
    bool Keeps(const Collider& one, const Collider& other) const;

    std::vector<LayerPair> _pairs;
};

} // namespace Engine

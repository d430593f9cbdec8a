/*
 * Squeezes whatever lies below _height into the layer between it and the floor, and widens it more
 * the deeper it would sink.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/MeltDeformer.h"

#include "engine/objects/Values.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void MeltDeformer::Describe(Fields<MeltDeformer>& fields)
{
    fields.Base<Deformer>().Add<&MeltDeformer::_height, &MeltDeformer::_spread>();
}

void MeltDeformer::Deform(std::span<Vector3> points) const
{
    for (Vector3& point : points) {
        if (point.y >= _height)
            continue;
        // 1 at the floor.
        const float sunk = (_height - point.y) / _height;
        // With the defaults, y 0 becomes about 0.037 and 1.5 times as wide; at y -0.1 the cap of 2
        // makes it twice as wide.
        const float width = 1 + _spread * std::min(sunk * sunk, 2.0f);
        point = {point.x * width, _height * std::exp(-sunk), point.z * width};
    }
}

} // namespace Tarmora::FoodDiscovery

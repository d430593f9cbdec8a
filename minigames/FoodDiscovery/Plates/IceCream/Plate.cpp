/*
 * Answers where on a round surface a groove may begin and how long it is there, reckoned along x
 * only.
 */
#include "minigames/FoodDiscovery/Plates/IceCream/Plate.h"

#include "engine/objects/Values.h"

#include <algorithm>
#include <cmath>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Plate::Describe(Fields<Plate>& fields)
{
    fields.Add<&Plate::_radius, &Plate::_center, &Plate::_tracksInterval, &Plate::_innerBoundX, &Plate::_meltDeformer,
               &Plate::_readyBallPositions>();
}

bool Plate::IsTrackValid(float globalX) const
{
    const auto isTooNear = [&](const Ref<Track>& track) {
        return std::abs(globalX - track->Object().Position().x) < _tracksInterval;
    };
    return std::abs(globalX - Center().x) <= _innerBoundX && std::ranges::none_of(_createdTracks, isTooNear);
}

float Plate::GetScaleAtPos(float globalX) const
{
    const float aside = (globalX - Center().x) / _radius;
    // Half the chord at that x, in radii: 0.6 aside gives 0.8. Beyond the rim the max keeps the
    // root from a negative number.
    return std::sqrt(std::max(1 - aside * aside, 0.0f));
}

} // namespace Tarmora::FoodDiscovery

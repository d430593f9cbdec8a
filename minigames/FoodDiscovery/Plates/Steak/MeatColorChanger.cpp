/*
 * Turns the time of falling drops into a share from 0 to 1, which Show writes to the shared
 * material's blend and to the size of the oil.
 */
#include "minigames/FoodDiscovery/Plates/Steak/MeatColorChanger.h"

#include "engine/graphics/Renderer.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void MeatColorChanger::Describe(Fields<MeatColorChanger>& fields)
{
    using M = MeatColorChanger;
    fields.Add<&M::_material, &M::_oil, &M::_fryDuration, &M::_speedFactor>();
}

void MeatColorChanger::OnCreated()
{
    // Read before Show(0) sets that scale to zero.
    _oilOriginScale = _oil->LocalScale();
    Show(0);
}

// The material outlives the steak.
void MeatColorChanger::OnDestroyed() { Show(0); }

void MeatColorChanger::ParticleTrigger()
{
    // With the defaults of 2 and 2, single drops in frames that add up to one second fry it fully;
    // two drops in a frame count that frame twice.
    _currentState += static_cast<float>(Clock::FrameTime()) * _speedFactor;
    const float share = std::min(_currentState / _fryDuration, 1.0f);
    Show(share);
    if (share >= 1 && !std::exchange(_isCompleted, true))
        Complete();
}

void MeatColorChanger::Show(float share)
{
    static const Property blend("_Blend");
    _material->SharedMaterial()->SetFloat(blend, share);
    _oil->SetLocalScale(_oilOriginScale * share);
}

} // namespace Tarmora::FoodDiscovery

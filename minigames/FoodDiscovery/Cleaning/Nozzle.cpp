/*
 * Turns the mist on while the bottle is dragged and the game isn't paused, and sends a ray from
 * the nozzle along its up axis to find where the foam is to come up.
 */
#include "minigames/FoodDiscovery/Cleaning/Nozzle.h"

#include "core/modes/BaseGameMode.h"
#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "minigames/FoodDiscovery/Cleaning/Purifier.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Gives the closest point at which the ray meets a surface, or nothing if it misses them all. With
// hits at distances 3 and 2 the second replaces the first; at equal distances the earlier one
// stays.
std::optional<SurfacePoint> Nearest(const std::vector<Ref<Collider>>& surfaces, const Ray& ray)
{
    std::optional<SurfacePoint> nearest;
    for (const Ref<Collider>& surface : surfaces)
        if (const auto point = surface->Meet(ray); point && (!nearest || point->Distance < nearest->Distance))
            nearest = point;
    return nearest;
}

} // namespace

void Nozzle::Describe(Fields<Nozzle>& fields)
{
    fields.Add<&Nozzle::_purifier, &Nozzle::_mist, &Nozzle::_foams, &Nozzle::_surfaces, &Nozzle::_foamHeight>();
}

void Nozzle::OnUpdate()
{
    const bool isSpraying = _purifier->IsDragging() && !BaseGameMode::Pause;
    _mist->IsEmissionOn = isSpraying;
    const auto spot = isSpraying ? Nearest(_surfaces, {Object().Position(), Object().Up()}) : std::nullopt;
    for (const Ref<ParticleSystem>& foam : _foams) {
        // If the ray misses, the mist goes on but no new foam comes up, and the emitters stay
        // where they last were.
        foam->IsEmissionOn = spot.has_value();
        if (spot)
            foam->Object().SetPosition(spot->Point + spot->Normal * _foamHeight).SetRotation(Facing(spot->Normal));
    }
}

} // namespace Tarmora::FoodDiscovery

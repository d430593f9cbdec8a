#include "minigames/FoodDiscovery/Cleaning/FoamWiper.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"
#include "engine/tweens/TweenValue.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

// Farther than any foam is from a sponge that has left the picture.
constexpr float Everywhere = 1;

} // namespace

void FoamWiper::Describe(Fields<FoamWiper>& fields) { fields.Add<&FoamWiper::_foams, &FoamWiper::_radius>(); }

void FoamWiper::Spread(float seconds)
{
    TweenValue(*this, &FoamWiper::_radius, Everywhere, seconds).Ease(Ease::Linear);
}

void FoamWiper::OnUpdate()
{
    for (const Ref<ParticleSystem>& foam : _foams)
        foam->RemoveWithin(Object().Position(), _radius);
}

} // namespace Tarmora::FoodDiscovery

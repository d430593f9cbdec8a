/*
 * Plays its effect when particles hit it, whichever system they come from.
 */
#include "minigames/FoodDiscovery/Cleaning/Puddle.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Puddle::Describe(Fields<Puddle>& fields) { fields.Add<&Puddle::_puddleFx>(); }

void Puddle::OnParticleCollision(ParticleSystem&) { _puddleFx->Play(); }

} // namespace Tarmora::FoodDiscovery

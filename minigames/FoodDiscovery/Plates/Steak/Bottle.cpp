/*
 * Turns the oil's particle system on and off; the bottle itself is scaled by MeatFrier, which
 * calls both methods.
 */
#include "minigames/FoodDiscovery/Plates/Steak/Bottle.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Bottle::Describe(Fields<Bottle>& fields) { fields.Add<&Bottle::_stream>(); }

void Bottle::OnGameStarted() { _stream->Play(); }

void Bottle::Hide() { _stream->Stop(); }

} // namespace Tarmora::FoodDiscovery

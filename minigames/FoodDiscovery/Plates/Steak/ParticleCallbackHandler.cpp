/*
 * Listens to the particle system on its own object and passes the drops on to MeatColorChanger.
 */
#include "minigames/FoodDiscovery/Plates/Steak/ParticleCallbackHandler.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void ParticleCallbackHandler::Describe(Fields<ParticleCallbackHandler>& fields)
{
    fields.Add<&ParticleCallbackHandler::MeatColorChanger>();
}

void ParticleCallbackHandler::OnCreated()
{
    Object().Get<ParticleSystem>()->EnteredTrigger.Add<&ParticleCallbackHandler::OnParticleTrigger>(*this);
}

void ParticleCallbackHandler::OnParticleTrigger(int count)
{
    // Three drops in one frame make three calls, so they brown the steak by three times that
    // frame's time.
    for (int drop = 0; drop < count; ++drop)
        MeatColorChanger->ParticleTrigger();
}

} // namespace Tarmora::FoodDiscovery

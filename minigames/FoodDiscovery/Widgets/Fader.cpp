/*
 * Offers fading in, fading out and holding the fade as operations for calls wired outside the
 * code.
 */
#include "minigames/FoodDiscovery/Widgets/Fader.h"

#include "engine/objects/Values.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void Fader::Describe(Fields<Fader>& fields)
{
    fields.AddOperations<&Fader::FadeIn, &Fader::FadeOut, &Fader::SetAnimationState>();
}

} // namespace Tarmora::FoodDiscovery

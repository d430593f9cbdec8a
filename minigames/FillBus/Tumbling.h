#pragma once

#include "engine/physics/Body.h"

namespace Tarmora::FillBus
{

// Sets a body that was thrown upwards spinning about a level axis: the faster it rises, the faster it spins.
void StartTumbling(Engine::Body& body);

} // namespace Tarmora::FillBus

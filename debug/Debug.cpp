/*
 * Adds KitSample to the component types that the engine knows.
 */
#include "debug/Debug.h"

#include "debug/samples/KitSample.h"
#include "engine/objects/ComponentType.h"

namespace Tarmora
{

void RegisterDebug() { Engine::ComponentTypes::Add<KitSample>(); }

} // namespace Tarmora

/*
 * Ends the coroutines that a lifetime owns as it is destroyed.
 */
#include "engine/tasks/Lifetime.h"

#include "engine/tasks/Tasks.h"

namespace Engine
{

Lifetime::~Lifetime() { Tasks::OwnerEnded(Id()); }

} // namespace Engine

#include "core/services/Memory.h"

#include "core/services/ObjectPools.h"
#include "engine/graphics/GpuMemory.h"
#include "engine/graphics/Model.h"
#include "engine/objects/Assets.h"

namespace Tarmora
{

void ReleaseUnusedMemory()
{
    // Each of these holds on to things of the next.
    Ambrell::ObjectPool::ReleaseUnusedOfPools();
    Engine::Assets::ReleaseUnused();
    Engine::Model::ReleaseUnused();
    Engine::GpuMemory::ReleasePassing();
}

} // namespace Tarmora

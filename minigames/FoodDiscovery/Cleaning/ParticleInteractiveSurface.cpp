/*
 * Sets a copy of the mark at each hit's pose and destroys it after _duration seconds.
 */
#include "minigames/FoodDiscovery/Cleaning/ParticleInteractiveSurface.h"

#include "engine/objects/Values.h"
#include "engine/tasks/After.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

void ParticleInteractiveSurface::Describe(Fields<ParticleInteractiveSurface>& fields)
{
    fields.Add<&ParticleInteractiveSurface::_mark, &ParticleInteractiveSurface::_duration>();
}

void ParticleInteractiveSurface::ShowCollision(const Vector3& position, const Quaternion& rotation)
{
    const Ref<SceneObject> mark = Copy(*_mark, Object()).SetPosition(position).SetRotation(rotation);
    // The callback keeps its own reference to this mark, so hits in quick succession each lose
    // theirs in their own time.
    After(Seconds(_duration), *this, [mark] { Destroy(mark); });
}

} // namespace Tarmora::FoodDiscovery

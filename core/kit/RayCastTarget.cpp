/*
 * Looks up the object's solid collider on first use and keeps it afterwards.
 */
#include "core/kit/RayCastTarget.h"

#include "core/kit/SolidCollider.h"

namespace Tarmora
{

Engine::Collider& RayCastTarget::Collider() const
{
    if (!_collider3D)
        _collider3D = SolidColliderOf(Object());
    return *_collider3D;
}

} // namespace Tarmora

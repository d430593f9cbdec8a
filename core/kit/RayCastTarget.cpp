#include "core/kit/RayCastTarget.h"

namespace Tarmora
{

using namespace Engine;

Engine::Collider& RayCastTarget::Collider() const
{
    if (!_collider3D)
        for (Component* component : Object().Components())
            if (auto* collider = dynamic_cast<Engine::Collider*>(component);
                collider && collider->Kind() == ColliderKind::Solid)
                return *(_collider3D = collider);
    return *_collider3D;
}

} // namespace Tarmora

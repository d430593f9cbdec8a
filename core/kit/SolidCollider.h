#pragma once

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider.h"

namespace Tarmora
{

// The object's first collider that isn't flat, or none.
inline Engine::Collider* SolidColliderOf(const Engine::SceneObject& object)
{
    for (Engine::Component* component : object.Components())
        if (auto* collider = dynamic_cast<Engine::Collider*>(component);
            collider && collider->Kind() == Engine::ColliderKind::Solid)
            return collider;
    return nullptr;
}

} // namespace Tarmora

/*
 * Gives physics tests an empty scene and helpers to fill it and to read query answers as names.
 * The constructor resets the platform before a test's own members are made; the destructor unloads
 * the scenes and resets Pointer after they are gone.
 */
#pragma once

#include "engine/Frame.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Mesh.h"
#include "engine/objects/Scene.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/CapsuleCollider.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/MeshCollider.h"
#include "engine/physics/Physics.h"
#include "engine/physics/Pointer.h"
#include "engine/physics/SphereCollider.h"
#include "engine/platform/Platform.h"
#include "tests/Near.h"

#include <glm/geometric.hpp>
#include <gmock/gmock.h>
#include <string>
#include <vector>

namespace Engine
{

// An empty world, and short ways to put things into it.
struct SmallWorld : testing::Test
{
    SmallWorld()
    {
        Platform::Reset();
        Physics::Step(); // the solver forgets the last test's bodies
    }
    ~SmallWorld() override
    {
        Scene::UnloadAll();
        Pointer::Reset();
    }

    // Without a parent the object is made at the root. The reference returned is to the new
    // component, and its object is reached through Object().
    template<class T>
    static T& Make(const char* name, const Vector3& position = Vector3(0), Ref<SceneObject> parent = {})
    {
        return SceneObject::Create(name, parent).SetLocalPosition(position).template Add<T>();
    }

    template<class Found>
    static std::vector<std::string> Names(const Found& found)
    {
        std::vector<std::string> names;
        // Ray hits carry their collider in a member, overlap answers are colliders themselves. The
        // branch that doesn't fit the type is never compiled, so one function serves both.
        for (const auto& item : found)
            if constexpr (requires { item.Collider; })
                names.push_back(item.Collider->Object().Name());
            else
                names.push_back(item->Object().Name());
        return names;
    }
};

} // namespace Engine

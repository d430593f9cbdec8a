#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Engine
{

// Keeps its object where another one is, after the animators have moved that. Rotation and size stay the object's own.
// Without a source it does nothing.
class PositionConstraint final : public Component
{
public:
    Ref<SceneObject> Source;
    // From the source, along the axes of the world.
    Vector3 Offset{0, 0, 0};

    static void Describe(Fields<PositionConstraint>& fields);

private:
    void OnLateUpdate() override;
};

} // namespace Engine

#pragma once

namespace Engine
{

class SceneObject;

// How many objects stand above it.
int DepthOf(const SceneObject& object);

// Whether one object comes before another on a walk through all scenes: parents first, children by index.
bool ComesBefore(const SceneObject& one, const SceneObject& other);

} // namespace Engine

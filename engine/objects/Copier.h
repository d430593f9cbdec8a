#pragma once

#include "engine/objects/Tracked.h"

namespace Engine
{

class SceneObject;

// Copies a tree of objects. While it does, values that refer into the source tree can ask for their counterpart.
class Copier
{
public:
    // The copy is a template itself until it is put into a scene or under a living object.
    static SceneObject& Copy(const SceneObject& source);

    // The copy of a scene object or component of the tree that is being copied, or null.
    static Tracked* Counterpart(Identity source);

private:
    static SceneObject& CopyTree(const SceneObject& source);
    static void CopyFields(const SceneObject& source, SceneObject& copy);
};

} // namespace Engine

#pragma once

#include "engine/objects/Ref.h"

#include <string>

namespace Engine
{
class Mesh;
class MeshRenderer;
class SceneObject;
} // namespace Engine

namespace Ambrell::UI
{

class Text;

// An object under a label that shows one mesh. It belongs to the label: copies are made without it.
class MeshObject
{
public:
    MeshObject(Text& label, std::string name);

    // Either may have been destroyed by others.
    const Engine::Ref<Engine::SceneObject>& SceneObject() const { return _sceneObject; }
    const Engine::Ref<Engine::MeshRenderer>& MeshRenderer() const { return _meshRenderer; }

private:
    Engine::Ref<Engine::SceneObject> _sceneObject;
    Engine::Ref<Engine::MeshRenderer> _meshRenderer;
};

} // namespace Ambrell::UI

#pragma once

#include "engine/graphics/Renderer.h"
#include "engine/objects/Ref.h"

namespace Engine
{

class Mesh;
class SceneObject;

// Shows a mesh, each of its parts with the material of that slot; parts beyond the last material are drawn with it.
class MeshRenderer final : public Renderer
{
public:
    const std::shared_ptr<Engine::Mesh>& Mesh() const { return _mesh; }
    void SetMesh(std::shared_ptr<Engine::Mesh> mesh) { _mesh = std::move(mesh); }
    // The objects that the vertices follow, by the joint number in their surface. None: they all follow this object.
    void SetJoints(std::vector<Ref<SceneObject>> joints) { _joints = std::move(joints); }

    Bounds WorldBounds() const override;

    static void Describe(Fields<MeshRenderer>& fields);

private:
    void Draw(DrawList& list) override;

    std::shared_ptr<Engine::Mesh> _mesh;
    std::vector<Ref<SceneObject>> _joints;
};

} // namespace Engine

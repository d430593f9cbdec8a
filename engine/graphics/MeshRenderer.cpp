/*
 * Puts a draw item into the list for each mesh part that has a material, all with the same bounds
 * and joint matrices. With joints, the bounds join those of each joint's own vertices, moved by
 * that joint's object; without, the mesh's bounds are moved by this object. Without a mesh nothing
 * is drawn.
 */
#include "engine/graphics/MeshRenderer.h"

#include "engine/graphics/Mesh.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>

namespace Engine
{

void MeshRenderer::Describe(Fields<MeshRenderer>& fields)
{
    fields.Base<Renderer>();
    fields.Add<&MeshRenderer::_mesh, &MeshRenderer::_joints>();
}

Bounds MeshRenderer::WorldBounds() const
{
    if (!_mesh)
        return {};
    if (_joints.empty())
        return _mesh->LocalBounds().Transformed(Object().WorldMatrix());
    Bounds bounds;
    for (std::size_t joint = 0; joint < _joints.size(); ++joint)
        if (const SceneObject* object = _joints[joint].Get())
            bounds.Add(_mesh->JointBounds(joint).Transformed(object->WorldMatrix()));
    return bounds;
}

void MeshRenderer::Draw(DrawList& list)
{
    if (!_mesh)
        return;
    std::span<Matrix> joints;
    if (!_joints.empty()) {
        joints = list.Matrices(_joints.size());
        // A joint without an object takes this object's matrix, so the joint numbers in the
        // vertices still fit the list.
        std::ranges::transform(_joints, joints.begin(), [this](const Ref<SceneObject>& joint) {
            return (joint ? *joint : Object()).WorldMatrix();
        });
    }
    const Bounds bounds = WorldBounds();
    for (int part = 0; part < static_cast<int>(_mesh->Parts().size()); ++part) {
        // With 4 parts and 2 slots, the parts use slots 0, 1, 1 and 1.
        DrawItem item = MakeItem(std::min(part, SlotCount() - 1));
        item.Mesh = _mesh.get();
        item.Part = part;
        item.Joints = joints;
        item.Bounds = bounds;
        if (item.Material)
            list.Add(item);
    }
}

} // namespace Engine

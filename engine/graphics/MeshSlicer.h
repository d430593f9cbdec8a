#pragma once

#include "engine/objects/Vectors.h"

#include <memory>

namespace Engine
{

class Mesh;
class SceneObject;

// The two sides of a cut. Where nothing of the mesh lies on a side, that one is null.
struct SlicedMesh
{
    std::shared_ptr<Mesh> Upper; // where the plane's normal points
    std::shared_ptr<Mesh> Lower;
};

// Cuts meshes in two by a plane. The pieces keep the source's origin, parts and streams, and are open at the cut.
namespace MeshSlicer
{

// The plane is in the mesh's own space.
SlicedMesh Slice(const Mesh& mesh, const Vector3& point, const Vector3& normal);
// The mesh that an object shows, by a plane in the world.
SlicedMesh Slice(const SceneObject& object, const Vector3& point, const Vector3& normal);

// A new object that shows a piece where the source stands: with its parent, layer and materials.
SceneObject& CreatePiece(const SceneObject& source, std::shared_ptr<Mesh> piece);

} // namespace MeshSlicer

} // namespace Engine

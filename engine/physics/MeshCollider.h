#pragma once

#include "engine/physics/Collider.h"

#include <memory>

namespace Engine
{

class Mesh;

// The triangles of a mesh: the one that its object shows, unless another is set. A ray meets those that face it and
// learns the texture coordinates there.
class MeshCollider final : public Collider
{
public:
    ColliderShape Shape() const override { return ColliderShape::Mesh; }

    // Set it again after changing its vertices. Without a mesh there is nothing to touch.
    void SetMesh(std::shared_ptr<const Mesh> mesh);
    std::shared_ptr<const Mesh> OwnMesh() const;

    std::optional<SurfacePoint> Meet(const Ray& ray) const override;
    std::size_t PieceCount() const override;
    Hull Piece(std::size_t index) const override;

    static void Describe(Fields<MeshCollider>& fields);

private:
    void OnCreated() override;
    Bounds FindBounds() const override;

    std::shared_ptr<const Mesh> _mesh;
};

} // namespace Engine

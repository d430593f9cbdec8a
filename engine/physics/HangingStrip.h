#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"
#include "engine/physics/CapsuleCollider.h"

#include <vector>

namespace Engine
{

// One strip of a curtain: a chain of points that hangs from its object and is pushed aside by capsules. Its width lies
// along the object's x, and it swings only across that, so that neighbours never tangle. Sizes are those of the world.
class HangingStrip final : public Renderer
{
public:
    // What pushes it from now on, while switched on.
    void SetCapsules(std::vector<Ref<CapsuleCollider>> capsules) { _capsules = std::move(capsules); }
    // In the world, from the top down.
    std::span<const Vector3> Points() const { return _points; }

    Bounds WorldBounds() const override;

    static void Describe(Fields<HangingStrip>& fields);

private:
    static constexpr std::size_t Links = 14;

    void OnCreated() override;
    void OnLateUpdate() override;
    void Draw(DrawList& list) override;

    void Fall();
    void KeepLinks();
    void PushOutOf(const Hull& capsule);
    void PaintMesh();
    void ShapeMesh();

    float _length = 1, _width = 0.1f;
    // The lowest link has the second.
    Color _color, _tipColor;

    std::vector<Ref<CapsuleCollider>> _capsules;
    std::vector<Vector3> _points, _pointsBefore;
    // Game time that no step has covered yet.
    double _uncovered = 0;
    Mesh _mesh;
};

} // namespace Engine

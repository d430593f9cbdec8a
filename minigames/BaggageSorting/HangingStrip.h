#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"
#include "engine/physics/CapsuleCollider.h"

#include <vector>

namespace Tarmora::BaggageSorting
{

// One strip of a curtain: a chain of points that hangs from its object and is pushed aside by capsules. Its width lies
// along the object's x, and it swings only across that, so that neighbours never tangle. Sizes are those of the world.
class HangingStrip final : public Engine::Renderer
{
public:
    // What pushes it from now on, while switched on.
    void SetCapsules(std::vector<Engine::Ref<Engine::CapsuleCollider>> capsules) { _capsules = std::move(capsules); }
    // In the world, from the top down.
    std::span<const Engine::Vector3> Points() const { return _points; }

    Engine::Bounds WorldBounds() const override;

    static void Describe(Engine::Fields<HangingStrip>& fields);

private:
    static constexpr std::size_t Links = 14;

    void OnCreated() override;
    void OnLateUpdate() override;
    void Draw(Engine::DrawList& list) override;

    void Fall();
    void KeepLinks();
    void PushOutOf(const Engine::Hull& capsule);
    void PaintMesh();
    void ShapeMesh();

    float _length = 1, _width = 0.1f;
    // The lowest link has the second.
    Engine::Color _color, _tipColor;

    std::vector<Engine::Ref<Engine::CapsuleCollider>> _capsules;
    std::vector<Engine::Vector3> _points, _pointsBefore;
    // Game time that no step has covered yet.
    double _uncovered = 0;
    Engine::Mesh _mesh;
};

} // namespace Tarmora::BaggageSorting

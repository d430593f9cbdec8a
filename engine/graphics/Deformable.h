#pragma once

#include "engine/graphics/Deformer.h"

#include <memory>
#include <vector>

namespace Engine
{

class Mesh;
class MeshRenderer;

// Lets deformers bend the mesh that its object shows, one after the other. It works on a copy of its own, and only in
// frames in which a deformer has changed, or has moved against it.
class Deformable final : public Component
{
public:
    void AddDeformer(Deformer& deformer) { _deformers.emplace_back(deformer); }
    // The one on its object.
    MeshRenderer& Renderer() const;

    static void Describe(Fields<Deformable>& fields);

private:
    // What a deformer was like when the mesh was last bent.
    struct Seen
    {
        bool IsActive = false;
        std::uint32_t ShapeVersion = 0;
        Matrix ToDeformer{1};
    };

    void OnLateUpdate() override;
    void OnCopied(const Component& source) override;

    // True if any of them has changed.
    bool LookAtDeformers();
    void Bend();

    std::vector<Ref<Deformer>> _deformers;

    std::vector<Seen> _seen;
    std::shared_ptr<const Mesh> _rest;
    std::shared_ptr<Mesh> _bent;
    std::vector<Vector3> _points;
};

} // namespace Engine

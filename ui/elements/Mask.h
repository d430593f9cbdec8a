#pragma once

#include "ui/elements/Element.h"
#include "ui/input/Anchor.h"

#include <memory>

namespace Engine
{

class Mesh;

} // namespace Engine

namespace Ambrell::UI
{

// A rectangle that hides what is drawn behind it afterwards, and keeps touches from it. What is to be seen there all
// the same, such as the panel under a list, needs a lower sorting order. Its object needs a MeshRenderer.
class Mask final : public Element
{
public:
    // Which point of the rectangle lies on the object. A change of it or the depth shows after Build.
    Ambrell::Anchor Anchor = Ambrell::Anchor::MiddleCenter;
    // How far in front of the object the rectangle stands.
    float Depth = 1;

    Engine::Vector2 MeshSize() const { return _meshSize; }
    void SetMeshSize(Engine::Vector2 size);
    void Build();

    // Moves the lower left corner and the upper right one, each by its own way in the object's space.
    void ReshapeBounds(const Engine::Vector3& lower, const Engine::Vector3& upper);

    // The collider over the rectangle, or none.
    Engine::Ref<Engine::Collider2D> BlockingCollider() const;

    static void Describe(Engine::Fields<Mask>& fields);

private:
    void OnCreated() override { Build(); }
    void BuildMesh();
    void BuildCollider();

    bool _useBoxCollider = true;
    Engine::Vector2 _meshSize{1, 1};

    std::shared_ptr<Engine::Mesh> _mesh;
    mutable Engine::Ref<Engine::Collider2D> _blockingCollider;
};

} // namespace Ambrell::UI

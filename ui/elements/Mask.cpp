/*
 * Builds a flat rectangle in front of an object, draws it with the depth mask material and lays a
 * 2D collider over it on a child object. A new size goes through Build, which makes the mesh
 * first, as the stored world box and the collider are both taken from it.
 */
#include "ui/elements/Mask.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/Values.h"

#include <array>
#include <glm/common.hpp>

namespace Ambrell::UI
{

void Mask::Describe(Engine::Fields<Mask>& fields)
{
    fields.Base<Element>();
    fields.Add<&Mask::_useBoxCollider, &Mask::_meshSize, &Mask::Anchor, &Mask::Depth>();
}

void Mask::SetMeshSize(Engine::Vector2 size)
{
    _meshSize = size;
    Build();
}

void Mask::Build()
{
    BuildMesh();
    RecalculateBounds();
    if (_useBoxCollider)
        BuildCollider();
    else if (const Engine::Ref<Engine::Collider2D> collider = BlockingCollider())
        DestroyNow(collider->Object());
}

void Mask::BuildMesh()
{
    if (!_mesh)
        _mesh = std::make_shared<Engine::Mesh>();
    // With an anchor share of 0.5 and a width of 4, the edges lie at -2 and 2.
    const Engine::Vector2 lower = -ShareOf(Anchor) * _meshSize;
    const Engine::Vector2 upper = lower + _meshSize;
    _mesh->SetPositions(std::array{Engine::Vector3(lower, -Depth), Engine::Vector3(upper.x, lower.y, -Depth),
                                   Engine::Vector3(lower.x, upper.y, -Depth), Engine::Vector3(upper, -Depth)});
    _mesh->SetUvs(std::array<Engine::Vector2, 4>{{{0, 0}, {1, 0}, {0, 1}, {1, 1}}});
    _mesh->SetTriangles(std::array<std::uint32_t, 6>{0, 3, 1, 2, 3, 0});
    // The box stays at depth 0 because the collider's own object is moved to -Depth.
    _mesh->SetBounds({Engine::Vector3(lower, 0), Engine::Vector3(upper, 0)});

    const Engine::Ref<Engine::MeshRenderer> renderer = Object().Get<Engine::MeshRenderer>();
    renderer->SetMesh(_mesh);
    renderer->SetSharedMaterial(Engine::Material::Load("Materials/DepthMask"));
}

void Mask::BuildCollider()
{
    if (!BlockingCollider()) {
        Engine::SceneObject& object = Engine::SceneObject::Create("Collider", Object()).SetOwnLayer(Object().Layer());
        object.SetOwnPart(true);
        _blockingCollider = object.Add<Engine::Collider2D>();
    }
    _blockingCollider->Object().SetLocalPosition(0, 0, -Depth);
    _blockingCollider->SetOffset(_mesh->LocalBounds().Center());
    _blockingCollider->SetSize(_mesh->LocalBounds().Size());
}

void Mask::ReshapeBounds(const Engine::Vector3& lower, const Engine::Vector3& upper)
{
    // With a share of 0.5, moving the right edge by 2 shifts the object by 1 and widens the mesh
    // by 2, so the left edge stays. The move comes before the rebuild, which stores the box in the
    // world.
    const Engine::Vector2 shift = glm::mix(Engine::Vector2(lower), Engine::Vector2(upper), ShareOf(Anchor));
    SetPosition(Object().ToWorld(Engine::Vector3(shift, 0)));
    SetMeshSize(_meshSize + Engine::Vector2(upper - lower));
}

Engine::Ref<Engine::Collider2D> Mask::BlockingCollider() const
{
    // A collider that already sits on the first child is taken over, so that BuildCollider makes
    // no second one.
    if (!_blockingCollider && Object().ChildCount() > 0)
        _blockingCollider = Object().Child(0).Get<Engine::Collider2D>();
    return _blockingCollider;
}

} // namespace Ambrell::UI

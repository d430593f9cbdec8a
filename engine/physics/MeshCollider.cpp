/*
 * Answers rays, piece queries and bounds from the triangles of one mesh, which OwnMesh settles
 * anew for each of them. Piece and FindBounds carry corners into world space. Meet goes the other
 * way and takes the ray into the mesh's space, so that no vertex has to be transformed; only the
 * hit is turned back.
 */
#include "engine/physics/MeshCollider.h"

#include "engine/graphics/Mesh.h"
#include "engine/graphics/MeshRenderer.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <optional>
#include <utility>

namespace Engine
{

namespace
{

struct TriangleHit
{
    float Distance;
    // Of the ways from the first corner to the two others.
    Vector2 Shares;
};

// Only from the front.
std::optional<TriangleHit> MeetTriangle(const Vector3& origin, const Vector3& direction, const Vector3& a,
                                        const Vector3& b, const Vector3& c)
{
    const Vector3 ab = b - a, ac = c - a;
    const Vector3 normal = glm::cross(ab, ac);
    // Positive only when the ray runs against the normal. Stopping at zero drops backs, edge-on
    // triangles and those without area, and keeps the divisions below from dividing by zero.
    const float approach = -glm::dot(normal, direction);
    if (approach <= 0)
        return {};
    const Vector3 offset = origin - a;
    const float distance = glm::dot(normal, offset) / approach;
    if (distance < 0)
        return {};
    const Vector3 turn = glm::cross(offset, direction);
    // With a=(0,0,0), b=(1,0,0), c=(0,1,0), a ray from (0.25,0.5,2) along (0,0,-1) has approach 1,
    // distance 2 and turn (-0.5,0.25,0), hence shares (0.25,0.5). Their sum of 0.75 lies inside.
    const Vector2 shares(glm::dot(ac, turn) / approach, -glm::dot(ab, turn) / approach);
    if (shares.x < 0 || shares.y < 0 || shares.x + shares.y > 1)
        return {};
    return TriangleHit{distance, shares};
}

} // namespace

void MeshCollider::SetMesh(std::shared_ptr<const Mesh> mesh)
{
    _mesh = std::move(mesh);
    Reshaped();
}

std::shared_ptr<const Mesh> MeshCollider::OwnMesh() const
{
    if (_mesh)
        return _mesh;
    const Ref<MeshRenderer> renderer = Object().Get<MeshRenderer>();
    return renderer ? renderer->Mesh() : nullptr;
}

// A mesh that the renderer has by now is kept, even if the renderer gets another later. Without
// one, OwnMesh goes on asking the renderer.
void MeshCollider::OnCreated() { SetMesh(OwnMesh()); }
void MeshCollider::Describe(Fields<MeshCollider>& fields) { fields.Base<Collider>().Add<&MeshCollider::_mesh>(); }

std::size_t MeshCollider::PieceCount() const
{
    const std::shared_ptr<const Mesh> mesh = OwnMesh();
    return mesh ? mesh->Triangles().size() / 3 : 0;
}

// The index must be below PieceCount. That also rules out a missing mesh, for which the count is
// 0.
Hull MeshCollider::Piece(std::size_t index) const
{
    Hull triangle;
    const std::shared_ptr<const Mesh> mesh = OwnMesh();
    for (const std::uint32_t corner : mesh->Triangles().subspan(index * 3, 3))
        triangle.Points.push_back(Object().ToWorld(mesh->Positions()[corner]));
    return triangle;
}

Bounds MeshCollider::FindBounds() const
{
    Bounds around;
    const std::shared_ptr<const Mesh> mesh = OwnMesh();
    if (!mesh)
        return around;
    const Matrix place = Object().WorldMatrix();
    for (const std::uint32_t corner : mesh->Triangles())
        around.Add(Vector3(place * Vector4(mesh->Positions()[corner], 1)));
    return around;
}

std::optional<SurfacePoint> MeshCollider::Meet(const Ray& ray) const
{
    const std::shared_ptr<const Mesh> mesh = OwnMesh();
    const Vector3 scale = Object().WorldScale();
    if (!mesh || scale.x * scale.y * scale.z == 0)
        return {};
    // Distances along the ray stay the same in the mesh's own space.
    const Quaternion back = glm::inverse(Object().Rotation());
    const Vector3 origin = back * (ray.Origin - Object().Position()) / scale;
    // Must not be normalized: at scale 2, a triangle 4 ahead is only 2 ahead here, but the
    // direction is half as long too, so the distance still comes out as 4.
    const Vector3 direction = back * ray.Direction / scale;

    const std::span<const Vector3> positions = mesh->Positions();
    const std::span<const std::uint32_t> corners = mesh->Triangles();
    std::optional<TriangleHit> nearest;
    std::size_t first = 0;
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3) {
        const std::optional<TriangleHit> here = MeetTriangle(origin, direction, positions[corners[i]],
                                                             positions[corners[i + 1]], positions[corners[i + 2]]);
        if (here && (!nearest || here->Distance < nearest->Distance)) {
            nearest = here;
            first = i;
        }
    }
    if (!nearest)
        return {};

    const auto [distance, shares] = *nearest;
    const std::uint32_t a = corners[first], b = corners[first + 1], c = corners[first + 2];
    // Normals go by the inverse of the scale: at scale (2,1,1) a slope with normal (1,1,0) gets
    // flatter, and its normal becomes (0.5,1,0) before it is normalized.
    const Vector3 normal = glm::cross(positions[b] - positions[a], positions[c] - positions[a]) / scale;
    SurfacePoint hit{ray.At(distance), Object().Rotation() * glm::normalize(normal), distance, {}};
    // Only a mesh with one pair of coordinates per vertex can be blended by the shares.
    if (const std::span<const Vector2> uvs = mesh->Uvs(); uvs.size() == positions.size())
        hit.Uv = uvs[a] + (uvs[b] - uvs[a]) * shares.x + (uvs[c] - uvs[a]) * shares.y;
    return hit;
}

} // namespace Engine

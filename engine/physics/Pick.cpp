/*
 * Finds the collider that a screen point means. Top goes through the cameras: one with PickRows
 * beside it decides row by row through Choose and Under, any other takes the nearest hit. A camera
 * that yields nothing passes the question on to the next.
 */
#include "engine/physics/Pick.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/SceneObject.h"

#include <array>

namespace Engine::Pick
{

namespace
{

// The nearest collider of either kind.
Ref<Collider> Nearest(const Camera& camera, Vector2 point)
{
    const LayerMask layers = camera.Layers() & Physics::UsualLayers;
    const Ray ray = camera.RayThrough(point);
    std::optional<RayHit> nearest;
    for (const ColliderKind kind : {ColliderKind::Solid, ColliderKind::Flat}) {
        const std::optional<RayHit> hit = Physics::Raycast(ray, camera.Far() - camera.Near(), layers, kind);
        // At equal distance the solid one stays, since it is asked first.
        if (hit && (!nearest || hit->Distance < nearest->Distance))
            nearest = hit;
    }
    return nearest ? nearest->Collider : Ref<Collider>();
}

// Only the front collider of each row is looked at. If row one yields a panel and row two a
// button, the button wins; without any control the panel is returned, which keeps cameras further
// down from being asked.
Ref<Collider> Choose(const Camera& camera, const PickRows& rows, Vector2 point)
{
    Ref<Collider> cover;
    for (const PickRow& row : rows.Rows()) {
        const ShortList<Ref<Collider>, 10> found = Under(camera, row, point);
        if (found.empty())
            continue;
        if (rows.IsControl(found[0]->Object()))
            return found[0];
        if (!cover)
            cover = found[0];
    }
    return cover;
}

} // namespace

ShortList<Ref<Collider>, 10> Under(const Camera& camera, const PickRow& row, Vector2 point)
{
    // A row that names layer 2 itself does reach it, provided that the camera has that layer too.
    const LayerMask layers =
        camera.Layers() & (row.Layers == LayerMask::Everything() ? Physics::UsualLayers : row.Layers);
    // Here the view runs along z, so x and y suffice and no ray is needed.
    if (row.Kind == ColliderKind::Flat && camera.IsOrthographic())
        return Physics::OverlapPoint(Vector2(camera.ToWorld(Vector3(point, 0))), layers);

    const float length = row.Kind == ColliderKind::Flat ? Physics::Unlimited : camera.Far() - camera.Near();
    ShortList<Ref<Collider>, 10> found;
    for (const RayHit& hit : Physics::RaycastAll(camera.RayThrough(point), length, layers, row.Kind, 10))
        found.push_back(hit.Collider);
    return found;
}

Ref<Collider> Top(Vector2 point)
{
    for (const Camera* camera : Camera::All()) {
        const Ref<PickRows> rows = camera->Object().Get<PickRows>();
        if (const Ref<Collider> found = rows ? Choose(*camera, *rows, point) : Nearest(*camera, point))
            return found;
    }
    return {};
}

} // namespace Engine::Pick

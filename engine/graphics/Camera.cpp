/*
 * Keeps the list of switched-on cameras, the topmost first, and converts between pixels, shares of
 * the picture and the world. OnEnabled and OnDisabled maintain that list, which All and Main read.
 * The measures build on each other: Resolution gives Aspect, that gives HalfView, and from it come
 * the extents, the point conversions, the rays and the projection, so a change to HalfView shifts
 * all of these together.
 */
#include "engine/graphics/Camera.h"

#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/platform/Screen.h"

#include <algorithm>
#include <cmath>
#include <glm/ext/matrix_clip_space.hpp>
#include <glm/ext/matrix_transform.hpp>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <glm/trigonometric.hpp>
#include <vector>

namespace Engine
{

namespace
{

constexpr double ComposedAspect = 9.0 / 16;

std::vector<Camera*>& Running()
{
    // Never destroyed, so cameras that are switched off while the program ends still find it.
    static auto& running = *new std::vector<Camera*>;
    return running;
}

} // namespace

void Camera::Describe(Fields<Camera>& fields)
{
    fields.Add<&Camera::_depth, &Camera::_layers, &Camera::_isMain, &Camera::_isOrthographic, &Camera::_size,
               &Camera::_fieldOfView, &Camera::_near, &Camera::_far, &Camera::_background, &Camera::_hasOwnLight>();
}

std::span<Camera* const> Camera::All() { return Running(); }

Ref<Camera> Camera::Main()
{
    const Scene* active = &Scene::Active();
    Ref<Camera> main;
    for (Camera* camera : Running()) {
        if (!camera->_isMain)
            continue;
        if (camera->Object().OwnScene() == active)
            return camera;
        if (!main)
            main = camera;
    }
    return main;
}

// Of equal depth, the one that was switched on last lies on top.
void Camera::OnEnabled()
{
    const auto below = [this](const Camera* other) { return other->_depth <= _depth; };
    // Goes before the first camera whose depth isn't greater: a new depth of 2 among 5, 2, 2 gives
    // 5, new, 2, 2.
    Running().insert(std::ranges::find_if(Running(), below), this);
}

void Camera::OnDisabled() { std::erase(Running(), this); }

void Camera::SetDepth(float depth)
{
    _depth = depth;
    // Nothing is erased for a camera that is switched off; OnEnabled places it later.
    if (std::erase(Running(), this))
        OnEnabled();
}

// --- Measures ---

Vector2 Camera::Resolution() const
{
    if (_resolution.x > 0 && _resolution.y > 0)
        return _resolution;
    return {std::max(1, Screen::Width()), std::max(1, Screen::Height())};
}

float Camera::Aspect() const
{
    const Vector2 resolution = Resolution();
    return resolution.x / resolution.y;
}

glm::dvec2 Camera::HalfView() const
{
    const double aspect = Aspect();
    const double composed = _isOrthographic ? _size : std::tan(glm::radians(_fieldOfView * 0.5));
    // On a screen narrower than 9:16 the height grows so that the width stays: at an aspect of
    // 0.45 a size of 19.2 becomes 24, and the half width is 10.8, just as at 0.5625.
    const double height = composed * std::max(1.0, ComposedAspect / aspect);
    return {height * aspect, height};
}

Rectangle Camera::Extents() const
{
    const Vector2 half = HalfView();
    return {-half.x, -half.y, 2 * half.x, 2 * half.y};
}

float Camera::UnitsPerPixel() const { return Extents().Height / Resolution().y; }

// --- From the screen and back ---

Vector3 Camera::ToWorld(const Vector3& screenPoint) const
{
    const glm::dvec2 share = glm::dvec2(screenPoint) / glm::dvec2(Resolution()) * 2.0 - 1.0;
    // A perspective view widens with distance, and HalfView holds for distance 1.
    const double spread = _isOrthographic ? 1 : screenPoint.z;
    return Object().Position() + Object().Rotation() * Vector3(share * HalfView() * spread, screenPoint.z);
}

Vector3 Camera::ToScreen(const Vector3& worldPoint) const { return ToViewport(worldPoint) * Vector3(Resolution(), 1); }

Vector3 Camera::ToViewport(const Vector3& worldPoint) const
{
    // Subtracting in doubles keeps small offsets exact far from the origin.
    const glm::dvec3 offset = glm::dvec3(worldPoint) - glm::dvec3(Object().Position());
    const glm::dvec3 seen = glm::inverse(glm::dquat(Object().Rotation())) * offset;
    double spread = _isOrthographic ? 1 : seen.z;
    // Beside the camera there is no right answer; a far one is better than none.
    if (spread == 0)
        spread = 1e-9;
    return {glm::dvec2(seen) / (HalfView() * spread) * 0.5 + 0.5, seen.z};
}

Ray Camera::RayThrough(Vector2 screenPoint) const
{
    const Vector3 origin = ToWorld(Vector3(screenPoint, _near));
    if (_isOrthographic)
        return {origin, Object().Forward()};
    return {origin, glm::normalize(ToWorld(Vector3(screenPoint, 1)) - Object().Position())};
}

Ray Camera::ViewportRay(Vector2 viewportPoint) const { return RayThrough(viewportPoint * Resolution()); }

Matrix Camera::WorldToCamera() const
{
    // The move applies before the turn; the object's scale plays no part.
    return glm::translate(glm::mat4_cast(glm::inverse(Object().Rotation())), -Object().Position());
}

Matrix Camera::Projection() const
{
    const Vector2 half = HalfView();
    if (_isOrthographic)
        return glm::orthoLH_NO(-half.x, half.x, -half.y, half.y, _near, _far);
    // The frustum wants its edges at the near plane, while HalfView gives them at distance 1.
    return glm::frustumLH_NO(-half.x * _near, half.x * _near, -half.y * _near, half.y * _near, _near, _far);
}

} // namespace Engine

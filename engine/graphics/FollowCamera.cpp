/*
 * Puts the main camera where the target's point appears at the wanted spot of the screen, then
 * adds two offsets: a lag that trails the point's movement, and a glide from the old place that
 * fades out. Both start anew when following begins.
 */
#include "engine/graphics/FollowCamera.h"

#include "engine/graphics/Camera.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

#include <cmath>
#include <glm/common.hpp>

namespace Engine
{

void FollowCamera::Describe(Fields<FollowCamera>& fields)
{
    using F = FollowCamera;
    fields.Add<&F::TargetOffset, &F::ScreenY, &F::Distance, &F::Damping, &F::GlideTime>().AddOptional<&F::_target>();
}

void FollowCamera::SetTarget(Ref<SceneObject> target)
{
    // The same target again doesn't restart the glide; the comparison needs the old target, so it
    // comes first.
    _isFollowing = _isFollowing && target == _target;
    _target = target;
}

void FollowCamera::OnLateUpdate()
{
    const Ref<Camera> camera = Camera::Main();
    if (!_target || !camera)
        return;
    const Vector3 point = _target->Position() + TargetOffset;
    const Vector3 place = point - WayToPoint(*camera);
    if (!_isFollowing) {
        _isFollowing = true;
        _lastPoint = point;
        _lag = Vector3(0);
        _glide = camera->Object().Position() - place;
        _timeFollowed = 0;
    }

    const auto seconds = static_cast<float>(Clock::FrameTime());
    Lag(point - _lastPoint, seconds);
    _lastPoint = point;
    _timeFollowed += seconds;
    // With a GlideTime of 2, half of the way is left after 1 second.
    const float glideLeft = GlideTime > 0 ? 1 - glm::smoothstep(0.0f, GlideTime, _timeFollowed) : 0;
    camera->Object().SetPosition(place + _lag + _glide * glideLeft);
}

// Exact for a point that moves evenly during the frame, so that frames of different lengths make nothing tremble.
void FollowCamera::Lag(const Vector3& move, float seconds)
{
    for (int axis = 0; axis < 3; ++axis) {
        if (Damping[axis] <= 0) {
            _lag[axis] = 0;
        } else if (seconds <= 0) {
            // No time has passed, so the camera stays put and the lag takes up the whole move.
            _lag[axis] -= move[axis];
        } else {
            // At 5 units a second and a damping of 0.2 the camera settles 1 unit behind.
            const float steadyLag = -move[axis] / seconds * Damping[axis];
            _lag[axis] = steadyLag + (_lag[axis] - steadyLag) * std::exp(-seconds / Damping[axis]);
        }
    }
}

// From the camera to where the point is to be seen.
Vector3 FollowCamera::WayToPoint(const Camera& camera) const
{
    const Vector2 pixel = camera.Resolution() * Vector2(0.5f, ScreenY);
    // Without the camera's own position, what is left depends on its rotation and view.
    return camera.ToWorld({pixel, Distance}) - camera.Object().Position();
}

} // namespace Engine

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

namespace Engine
{

class Camera;

// Moves the main camera after a target, in its late step, and leaves the camera's rotation alone. Switched off or
// without a target it does nothing, and the camera is the game's.
class FollowCamera final : public Component
{
public:
    // From the target to the point that is kept in view, along the axes of the world.
    Vector3 TargetOffset{0, 0, 0};
    // Where that point stands: as a share of the screen's height from the bottom, and how far before the camera.
    float ScreenY = 0.5f;
    float Distance = 10;
    // How many seconds the camera lags behind along each axis of the world; at 0 it follows exactly.
    Vector3 Damping{0, 0, 0};
    // How many seconds it takes from where it stands to a new target.
    float GlideTime = 0;

    Ref<SceneObject> Target() const { return _target; }
    void SetTarget(Ref<SceneObject> target);

    static void Describe(Fields<FollowCamera>& fields);

private:
    void OnDisabled() override { _isFollowing = false; }
    void OnLateUpdate() override;

    void Lag(const Vector3& move, float seconds);
    Vector3 WayToPoint(const Camera& camera) const;

    Ref<SceneObject> _target;

    bool _isFollowing = false;
    Vector3 _lastPoint{0, 0, 0};
    // From the point to where the camera takes it to be.
    Vector3 _lag{0, 0, 0};
    // From where the camera belonged to where it stood, when it began to follow.
    Vector3 _glide{0, 0, 0};
    float _timeFollowed = 0;
};

} // namespace Engine

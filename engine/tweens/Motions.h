#pragma once

#include "engine/objects/Ref.h"
#include "engine/objects/Vectors.h"
#include "engine/tweens/Pace.h"
#include "engine/tweens/Tween.h"

#include <vector>

// Tweens of an object's place, rotation and scale.
namespace Engine
{

class SceneObject;
class VertexPath;

// --- Position, in the world or in the parent. Motions along one axis leave the others alone. ---

Tween MoveTo(Ref<SceneObject> object, const Vector3& position, Pace pace);
Tween MoveX(Ref<SceneObject> object, float x, Pace pace);
Tween MoveY(Ref<SceneObject> object, float y, Pace pace);
Tween MoveZ(Ref<SceneObject> object, float z, Pace pace);
// From where it then stands. Axes with an offset of 0 are left alone.
Tween MoveBy(Ref<SceneObject> object, const Vector3& offset, Pace pace);

Tween MoveLocal(Ref<SceneObject> object, const Vector3& position, Pace pace);
Tween MoveLocalX(Ref<SceneObject> object, float x, Pace pace);
Tween MoveLocalY(Ref<SceneObject> object, float y, Pace pace);
Tween MoveLocalZ(Ref<SceneObject> object, float z, Pace pace);
Tween MoveLocalBy(Ref<SceneObject> object, const Vector3& offset, Pace pace);

// Hops of that height over the straight way; the ease is the way's.
Tween JumpTo(Ref<SceneObject> object, const Vector3& position, float height, int count, Pace pace);
Tween JumpLocal(Ref<SceneObject> object, const Vector3& position, float height, int count, Pace pace);

// Along a path in the world, at an offset from it.
Tween Follow(Ref<SceneObject> object, const VertexPath& path, Pace pace, const Vector3& offset = Vector3(0));
// Straight from point to point in the parent, from where it then stands.
Tween FollowLocal(Ref<SceneObject> object, std::vector<Vector3> points, Pace pace);

// --- Rotation, in degrees ---

enum class Way : std::uint8_t
{
    Short, // each angle turns by 180 degrees at the most; by exactly 180 it grows
    Full   // as the numbers say: to -360 or 1080 is whole turns
};

Tween RotateTo(Ref<SceneObject> object, const Vector3& angles, Pace pace, Way way = Way::Short);
Tween RotateLocal(Ref<SceneObject> object, const Vector3& angles, Pace pace, Way way = Way::Short);
// Adds a turn to the rotation that it then has, about its own axes or the world's.
Tween TurnBy(Ref<SceneObject> object, const Vector3& angles, Pace pace);
Tween TurnInWorldBy(Ref<SceneObject> object, const Vector3& angles, Pace pace);
// Its front turns to a point in the world.
Tween LookAt(Ref<SceneObject> object, const Vector3& point, Pace pace);

// --- Scale ---

Tween ScaleTo(Ref<SceneObject> object, const Vector3& scale, Pace pace);
Tween ScaleTo(Ref<SceneObject> object, float scale, Pace pace);
Tween ScaleX(Ref<SceneObject> object, float x, Pace pace);
Tween ScaleY(Ref<SceneObject> object, float y, Pace pace);
Tween ScaleXY(Ref<SceneObject> object, float scale, Pace pace);

// --- Punch and shake: added to whatever else moves the object, and nothing is left of them at their end. ---

struct Punch
{
    float Vibrato = 10;   // swings a second; there is always one
    float Elasticity = 1; // how far it swings back beyond the start, 0 to 1
};

Tween PunchPosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch = {});
Tween PunchRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch = {});
Tween PunchScale(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch = {});

struct Shake
{
    float Vibrato = 10;    // swings a second
    float Randomness = 90; // degrees, 0 to 180: how much a swing differs from the way straight back
    bool Fades = true;
};

Tween ShakePosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Shake shake = {});
Tween ShakePosition(Ref<SceneObject> object, float strength, float seconds, Shake shake = {});
Tween ShakeRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Shake shake = {});
Tween ShakeRotation(Ref<SceneObject> object, float strength, float seconds, Shake shake = {});

} // namespace Engine

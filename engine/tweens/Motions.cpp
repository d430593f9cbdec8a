#include "engine/tweens/Motions.h"

#include "engine/objects/SceneObject.h"
#include "engine/platform/Random.h"
#include "engine/tweens/TweenStore.h"
#include "engine/tweens/TweenValue.h"

#include <algorithm>
#include <cmath>
#include <glm/trigonometric.hpp>
#include <limits>
#include <utility>

namespace Engine
{

namespace
{

TweenNode& Add(Motion kind, const Tracked& target, Pace pace)
{
    TweenNode& node = TweenStore::The().Add(kind, &target);
    node.Speed = pace.Speed();
    // No time is less than 0, and 0 / 0 is none.
    node.Duration = pace.IsSpeed() ? std::numeric_limits<double>::infinity() : std::max(0.0f, pace.Seconds());
    return node;
}

TweenNode& Add(Motion kind, const Ref<SceneObject>& object, const Vector3& to, Pace pace, std::uint8_t axes = AllAxes)
{
    TweenNode& node = Add(kind, *object, pace);
    node.To = to;
    node.Axes = axes;
    return node;
}

Tween Start(Motion kind, const Ref<SceneObject>& object, const Vector3& to, Pace pace, std::uint8_t axes = AllAxes)
{
    return TweenStore::HandleOf(Add(kind, object, to, pace, axes));
}

Tween StartBy(Motion kind, const Ref<SceneObject>& object, const Vector3& offset, Pace pace)
{
    const int axes = (offset.x != 0 ? AxisX : 0) | (offset.y != 0 ? AxisY : 0) | (offset.z != 0 ? AxisZ : 0);
    TweenNode& node = Add(kind, object, offset, pace, static_cast<std::uint8_t>(axes));
    node.IsRelative = true;
    return TweenStore::HandleOf(node);
}

Tween StartJump(Motion kind, const Ref<SceneObject>& object, const Vector3& to, float height, int count, Pace pace)
{
    TweenNode& node = Add(kind, object, to, pace);
    node.Details().JumpHeight = height;
    node.Details().JumpCount = std::max(count, 1);
    return TweenStore::HandleOf(node);
}

Tween StartRotation(Motion kind, const Ref<SceneObject>& object, const Vector3& angles, Pace pace, Way way)
{
    TweenNode& node = Add(kind, object, angles, pace);
    node.TurnsShortWay = way == Way::Short;
    return TweenStore::HandleOf(node);
}

// To and fro. `reach` says how far each goes, told whether it leads to, and which share of the time is left.
template<class Reach>
Tween StartSwings(const Ref<SceneObject>& object, AdditiveOffsets::Property property, float vibrato, float seconds,
                  const Reach& reach)
{
    TweenNode& node = Add(Motion::Swing, *object, seconds);
    node.Details().SwingProperty = property;
    std::vector<Vector3>& swings = node.Details().Swings;
    swings.resize(static_cast<std::size_t>(std::max(std::lround(vibrato * seconds), 1l)));
    for (std::size_t i = 0; i < swings.size(); ++i)
        swings[i] = reach(i % 2 == 0, 1 - static_cast<float>(i) / static_cast<float>(swings.size()));
    return TweenStore::HandleOf(node);
}

Tween StartPunch(const Ref<SceneObject>& object, AdditiveOffsets::Property property, const Vector3& strength,
                 float seconds, Punch punch)
{
    return StartSwings(object, property, punch.Vibrato, seconds,
                       [&](bool isTo, float left) { return strength * left * (isTo ? 1 : -punch.Elasticity); });
}

Tween StartShake(const Ref<SceneObject>& object, AdditiveOffsets::Property property, const Vector3& strength,
                 float seconds, Shake shake)
{
    const auto part = [&] { return std::cos(glm::radians(Random::Real(-shake.Randomness, shake.Randomness))); };
    return StartSwings(object, property, shake.Vibrato, seconds, [&](bool isTo, float left) {
        const float size = shake.Fades ? left : 1;
        const float x = part();
        const float y = part();
        return strength * Vector3(x, y, part()) * (isTo ? size : -size);
    });
}

} // namespace

Tween StartTween(const Tracked& target, std::unique_ptr<TweenedValue> value, Pace pace)
{
    TweenNode& node = Add(Motion::Value, target, pace);
    node.Details().Value = std::move(value);
    return TweenStore::HandleOf(node);
}

Tween MoveTo(Ref<SceneObject> object, const Vector3& position, Pace pace)
{
    return Start(Motion::MoveInWorld, object, position, pace);
}
Tween MoveX(Ref<SceneObject> object, float x, Pace pace)
{
    return Start(Motion::MoveInWorld, object, Vector3(x), pace, AxisX);
}
Tween MoveY(Ref<SceneObject> object, float y, Pace pace)
{
    return Start(Motion::MoveInWorld, object, Vector3(y), pace, AxisY);
}
Tween MoveZ(Ref<SceneObject> object, float z, Pace pace)
{
    return Start(Motion::MoveInWorld, object, Vector3(z), pace, AxisZ);
}
Tween MoveBy(Ref<SceneObject> object, const Vector3& offset, Pace pace)
{
    return StartBy(Motion::MoveInWorld, object, offset, pace);
}

Tween MoveLocal(Ref<SceneObject> object, const Vector3& position, Pace pace)
{
    return Start(Motion::MoveInParent, object, position, pace);
}
Tween MoveLocalX(Ref<SceneObject> object, float x, Pace pace)
{
    return Start(Motion::MoveInParent, object, Vector3(x), pace, AxisX);
}
Tween MoveLocalY(Ref<SceneObject> object, float y, Pace pace)
{
    return Start(Motion::MoveInParent, object, Vector3(y), pace, AxisY);
}
Tween MoveLocalZ(Ref<SceneObject> object, float z, Pace pace)
{
    return Start(Motion::MoveInParent, object, Vector3(z), pace, AxisZ);
}
Tween MoveLocalBy(Ref<SceneObject> object, const Vector3& offset, Pace pace)
{
    return StartBy(Motion::MoveInParent, object, offset, pace);
}

Tween JumpTo(Ref<SceneObject> object, const Vector3& position, float height, int count, Pace pace)
{
    return StartJump(Motion::JumpInWorld, object, position, height, count, pace);
}
Tween JumpLocal(Ref<SceneObject> object, const Vector3& position, float height, int count, Pace pace)
{
    return StartJump(Motion::JumpInParent, object, position, height, count, pace);
}

Tween Follow(Ref<SceneObject> object, const VertexPath& path, Pace pace, const Vector3& offset)
{
    TweenNode& node = Add(Motion::FollowInWorld, *object, pace);
    node.Details().Path = path;
    node.From = offset;
    return TweenStore::HandleOf(node);
}
Tween FollowLocal(Ref<SceneObject> object, std::vector<Vector3> points, Pace pace)
{
    TweenNode& node = Add(Motion::FollowInParent, *object, pace);
    node.Details().Path = VertexPath(std::move(points));
    return TweenStore::HandleOf(node);
}

Tween RotateTo(Ref<SceneObject> object, const Vector3& angles, Pace pace, Way way)
{
    return StartRotation(Motion::RotateInWorld, object, angles, pace, way);
}
Tween RotateLocal(Ref<SceneObject> object, const Vector3& angles, Pace pace, Way way)
{
    return StartRotation(Motion::RotateInParent, object, angles, pace, way);
}
Tween TurnBy(Ref<SceneObject> object, const Vector3& angles, Pace pace)
{
    return Start(Motion::TurnAboutOwnAxes, object, angles, pace);
}
Tween TurnInWorldBy(Ref<SceneObject> object, const Vector3& angles, Pace pace)
{
    return Start(Motion::TurnAboutWorldAxes, object, angles, pace);
}
Tween LookAt(Ref<SceneObject> object, const Vector3& point, Pace pace)
{
    return Start(Motion::Look, object, point, pace);
}

Tween ScaleTo(Ref<SceneObject> object, const Vector3& scale, Pace pace)
{
    return Start(Motion::Scale, object, scale, pace);
}
Tween ScaleTo(Ref<SceneObject> object, float scale, Pace pace) { return ScaleTo(object, Vector3(scale), pace); }
Tween ScaleX(Ref<SceneObject> object, float x, Pace pace)
{
    return Start(Motion::Scale, object, Vector3(x), pace, AxisX);
}
Tween ScaleY(Ref<SceneObject> object, float y, Pace pace)
{
    return Start(Motion::Scale, object, Vector3(y), pace, AxisY);
}
Tween ScaleXY(Ref<SceneObject> object, float scale, Pace pace)
{
    return Start(Motion::Scale, object, Vector3(scale), pace, AxisX | AxisY);
}

Tween PunchPosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, AdditiveOffsets::Property::Position, strength, seconds, punch);
}
Tween PunchRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, AdditiveOffsets::Property::Rotation, strength, seconds, punch);
}
Tween PunchScale(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, AdditiveOffsets::Property::Scale, strength, seconds, punch);
}

Tween ShakePosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Shake shake)
{
    return StartShake(object, AdditiveOffsets::Property::Position, strength, seconds, shake);
}
Tween ShakePosition(Ref<SceneObject> object, float strength, float seconds, Shake shake)
{
    return ShakePosition(object, Vector3(strength), seconds, shake);
}
Tween ShakeRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Shake shake)
{
    return StartShake(object, AdditiveOffsets::Property::Rotation, strength, seconds, shake);
}
Tween ShakeRotation(Ref<SceneObject> object, float strength, float seconds, Shake shake)
{
    return ShakeRotation(object, Vector3(strength), seconds, shake);
}

} // namespace Engine

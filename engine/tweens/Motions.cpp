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

constexpr std::uint8_t X = 1;
constexpr std::uint8_t Y = 2;
constexpr std::uint8_t Z = 4;

TweenNode& Start(Motion kind, const Tracked& target, Pace pace)
{
    TweenNode& node = TweenStore::The().Add(kind, &target);
    node.Speed = pace.Speed();
    // No time is less than 0, and 0 / 0 is none.
    node.Duration = pace.IsSpeed() ? std::numeric_limits<double>::infinity() : std::max(0.0f, pace.Seconds());
    return node;
}

TweenNode& Start(Motion kind, const Ref<SceneObject>& object, const Vector3& to, Pace pace,
                 std::uint8_t axes = TweenNode::AllAxes)
{
    TweenNode& node = Start(kind, *object, pace);
    node.To = to;
    node.Axes = axes;
    return node;
}

Tween StartBy(Motion kind, const Ref<SceneObject>& object, const Vector3& offset, Pace pace)
{
    const int axes = (offset.x != 0 ? X : 0) | (offset.y != 0 ? Y : 0) | (offset.z != 0 ? Z : 0);
    TweenNode& node = Start(kind, object, offset, pace, static_cast<std::uint8_t>(axes));
    node.IsRelative = true;
    return TweenStore::HandleOf(node);
}

Tween StartJump(Motion kind, const Ref<SceneObject>& object, const Vector3& to, float height, int count, Pace pace)
{
    TweenNode& node = Start(kind, object, to, pace);
    node.Details().JumpHeight = height;
    node.Details().JumpCount = std::max(count, 1);
    return TweenStore::HandleOf(node);
}

Tween StartRotation(Motion kind, const Ref<SceneObject>& object, const Vector3& angles, Pace pace, Way way)
{
    TweenNode& node = Start(kind, object, angles, pace);
    node.TurnsShortWay = way == Way::Short;
    return TweenStore::HandleOf(node);
}

std::size_t SwingCount(float vibrato, float seconds)
{
    return static_cast<std::size_t>(std::max(std::lround(vibrato * seconds), 1l));
}

Tween StartSwings(const Ref<SceneObject>& object, Additions::Property property, std::vector<Vector3> swings,
                  float seconds)
{
    TweenNode& node = Start(Motion::Swing, *object, seconds);
    node.Details().SwingProperty = property;
    node.Details().Swings = std::move(swings);
    return TweenStore::HandleOf(node);
}

// To and fro, each swing weaker than the one before it.
Tween StartPunch(const Ref<SceneObject>& object, Additions::Property property, const Vector3& strength, float seconds,
                 Punch punch)
{
    std::vector<Vector3> swings(SwingCount(punch.Vibrato, seconds));
    for (std::size_t i = 0; i < swings.size(); ++i) {
        const float left = 1 - static_cast<float>(i) / static_cast<float>(swings.size());
        swings[i] = strength * left * (i % 2 == 0 ? 1 : -punch.Elasticity);
    }
    return StartSwings(object, property, std::move(swings), seconds);
}

Tween StartShake(const Ref<SceneObject>& object, Additions::Property property, const Vector3& strength, float seconds,
                 Shake shake)
{
    const auto part = [&] { return std::cos(glm::radians(Random::Real(-shake.Randomness, shake.Randomness))); };
    std::vector<Vector3> swings(SwingCount(shake.Vibrato, seconds));
    for (std::size_t i = 0; i < swings.size(); ++i) {
        const float left = shake.Fades ? 1 - static_cast<float>(i) / static_cast<float>(swings.size()) : 1;
        const float x = part();
        const float y = part();
        swings[i] = strength * Vector3(x, y, part()) * (i % 2 == 0 ? left : -left);
    }
    return StartSwings(object, property, std::move(swings), seconds);
}

} // namespace

Tween StartTween(const Tracked& target, std::unique_ptr<TweenedValue> value, Pace pace)
{
    TweenNode& node = Start(Motion::Value, target, pace);
    node.Details().Value = std::move(value);
    return TweenStore::HandleOf(node);
}

Tween MoveTo(Ref<SceneObject> object, const Vector3& position, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInWorld, object, position, pace));
}
Tween MoveX(Ref<SceneObject> object, float x, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInWorld, object, Vector3(x), pace, X));
}
Tween MoveY(Ref<SceneObject> object, float y, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInWorld, object, Vector3(y), pace, Y));
}
Tween MoveZ(Ref<SceneObject> object, float z, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInWorld, object, Vector3(z), pace, Z));
}
Tween MoveBy(Ref<SceneObject> object, const Vector3& offset, Pace pace)
{
    return StartBy(Motion::MoveInWorld, object, offset, pace);
}

Tween MoveLocal(Ref<SceneObject> object, const Vector3& position, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInParent, object, position, pace));
}
Tween MoveLocalX(Ref<SceneObject> object, float x, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInParent, object, Vector3(x), pace, X));
}
Tween MoveLocalY(Ref<SceneObject> object, float y, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInParent, object, Vector3(y), pace, Y));
}
Tween MoveLocalZ(Ref<SceneObject> object, float z, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::MoveInParent, object, Vector3(z), pace, Z));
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
    TweenNode& node = Start(Motion::FollowInWorld, *object, pace);
    node.Details().Path = path;
    node.From = offset;
    return TweenStore::HandleOf(node);
}
Tween FollowLocal(Ref<SceneObject> object, std::vector<Vector3> points, Pace pace)
{
    TweenNode& node = Start(Motion::FollowInParent, *object, pace);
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
    return TweenStore::HandleOf(Start(Motion::TurnAboutOwnAxes, object, angles, pace));
}
Tween TurnInWorldBy(Ref<SceneObject> object, const Vector3& angles, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::TurnAboutWorldAxes, object, angles, pace));
}
Tween LookAt(Ref<SceneObject> object, const Vector3& point, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::Look, object, point, pace));
}

Tween ScaleTo(Ref<SceneObject> object, const Vector3& scale, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::Scale, object, scale, pace));
}
Tween ScaleTo(Ref<SceneObject> object, float scale, Pace pace) { return ScaleTo(object, Vector3(scale), pace); }
Tween ScaleX(Ref<SceneObject> object, float x, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::Scale, object, Vector3(x), pace, X));
}
Tween ScaleY(Ref<SceneObject> object, float y, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::Scale, object, Vector3(y), pace, Y));
}
Tween ScaleZ(Ref<SceneObject> object, float z, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::Scale, object, Vector3(z), pace, Z));
}
Tween ScaleXY(Ref<SceneObject> object, float scale, Pace pace)
{
    return TweenStore::HandleOf(Start(Motion::Scale, object, Vector3(scale), pace, X | Y));
}

Tween PunchPosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, Additions::Property::Position, strength, seconds, punch);
}
Tween PunchRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, Additions::Property::Rotation, strength, seconds, punch);
}
Tween PunchScale(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, Additions::Property::Scale, strength, seconds, punch);
}

Tween ShakePosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Shake shake)
{
    return StartShake(object, Additions::Property::Position, strength, seconds, shake);
}
Tween ShakePosition(Ref<SceneObject> object, float strength, float seconds, Shake shake)
{
    return ShakePosition(object, Vector3(strength), seconds, shake);
}
Tween ShakeRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Shake shake)
{
    return StartShake(object, Additions::Property::Rotation, strength, seconds, shake);
}
Tween ShakeRotation(Ref<SceneObject> object, float strength, float seconds, Shake shake)
{
    return ShakeRotation(object, Vector3(strength), seconds, shake);
}

} // namespace Engine

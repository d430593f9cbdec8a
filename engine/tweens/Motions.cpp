/*
 * Builds the tweens that move, turn, scale, punch and shake scene objects. The public functions
 * pick a kind of TweenedValue and its end; Start creates it and StartTween puts it into a node of
 * the TweenStore. The value then works through its virtual methods: ReadStart notes where the
 * object stands, MoveStart takes up a new start, Distance measures the way and Write sets the
 * object for a given progress. Motions lift the additive offsets whenever they read or set the
 * object, while swings only change those offsets, so both can run on one object at once.
 */
#include "engine/tweens/Motions.h"

#include "engine/objects/Angles.h"
#include "engine/objects/SceneObject.h"
#include "engine/platform/Random.h"
#include "engine/tweens/AdditiveOffsets.h"
#include "engine/tweens/TweenStore.h"
#include "engine/tweens/TweenValue.h"
#include "engine/tweens/VertexPath.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/quaternion.hpp>
#include <glm/trigonometric.hpp>
#include <glm/vector_relational.hpp>
#include <limits>
#include <numbers>
#include <utility>

namespace Engine
{

// A pace given as speed has no duration here, because the length of the way depends on a start
// that is not read yet; infinity stands in its place. The order in std::max matters: it returns
// its first argument when the comparison fails, so a NaN becomes 0.
Tween StartTween(const Tracked& target, std::unique_ptr<TweenedValue> value, Pace pace)
{
    TweenNode& node = TweenStore::The().Add();
    node.Target = target;
    node.Value = std::move(value);
    node.Speed = pace.Speed();
    // No time is less than 0, and 0 / 0 is none.
    node.Duration = pace.IsSpeed() ? std::numeric_limits<double>::infinity() : std::max(0.0f, pace.Seconds());
    return TweenStore::HandleOf(node);
}

namespace
{

template<class Motion, class... Arguments>
Tween Start(const Ref<SceneObject>& object, Pace pace, Arguments&&... arguments)
{
    return StartTween(*object, std::make_unique<Motion>(*object, std::forward<Arguments>(arguments)...), pace);
}

using Axes = glm::bvec3;
constexpr Axes AllAxes{true, true, true};
constexpr Axes OnlyX{true, false, false};
constexpr Axes OnlyY{false, true, false};
constexpr Axes OnlyZ{false, false, true};

// Leads an object's place, angles or scale straight to an end. Like every motion it reads and sets the object without
// what punches and shakes add to it, which is lifted meanwhile.
template<const Vector3 (SceneObject::*Get)() const, SceneObject& (SceneObject::*Set)(const Vector3&)>
class Straight : public TweenedValue
{
public:
    // Axes that are not chosen are neither counted in the distance nor changed, so their numbers
    // in `to` do not matter.
    Straight(SceneObject& object, const Vector3& to, const Axes& axes = AllAxes) : To(to), _object(object), _axes(axes)
    {}

    void ReadStart() override { From = Read(); }

    void MoveStart() override
    {
        const Vector3 start = Read();
        // Moves both ends alike, so the way keeps its length and direction: from 2 to 5, with the
        // object now at 10, becomes from 10 to 13.
        To += start - std::exchange(From, start);
    }

    // Counts the chosen axes only. MoveX to 4 from (1, 5, 5) has the end (4, 4, 4), yet its
    // distance is 3.
    float Distance() const override { return glm::length(glm::mix(Vector3(0), To - From, _axes)); }
    void Write(const TweenProgress& progress) override { Put(At(progress.WholeShare())); }

protected:
    // From + (To - From) can miss the end by rounding, so a share of 1 gives it exactly. Shares
    // below 0 or above 1 lead on along the same line, as eases that swing beyond their ends need.
    Vector3 At(float share) const { return share == 1 ? To : From + (To - From) * share; }

    void Put(const Vector3& value)
    {
        // Has to cover the reading of the other axes too. Otherwise what a punch adds to them
        // would be read and set again as the object's own value.
        const AdditiveOffsets::Lifted lifted(_object);
        (_object.*Set)(glm::all(_axes) ? value : glm::mix((_object.*Get)(), value, _axes));
    }

    // Both ends are open to the derived motions, which adjust them in ReadStart once the object
    // has been read.
    Vector3 From{0};
    Vector3 To;

private:
    Vector3 Read()
    {
        const AdditiveOffsets::Lifted lifted(_object);
        // The result is made before `lifted` is destroyed, so it is the value without offsets.
        return (_object.*Get)();
    }

    SceneObject& _object;
    Axes _axes;
};

using Move = Straight<&SceneObject::Position, &SceneObject::SetPosition>;
using MoveInParent = Straight<&SceneObject::LocalPosition, &SceneObject::SetLocalPosition>;
using Scale = Straight<&SceneObject::LocalScale, &SceneObject::SetLocalScale>;

// Takes an offset for an end. Until ReadStart, To holds the offset alone; afterwards it is a real
// end, and the rest of Motion works unchanged.
template<class Motion>
class By final : public Motion
{
public:
    // The axes follow from the offset: (0, 3, 0) chooses y only, so something else may move x and
    // z meanwhile.
    By(SceneObject& object, const Vector3& offset) : Motion(object, offset, glm::notEqual(offset, Vector3(0))) {}

    void ReadStart() override
    {
        Motion::ReadStart();
        // From (1, 2, 5) the offset (0, 3, 0) becomes the end (1, 5, 5). A second call would add
        // the start again, so this may run only once.
        this->To += this->From;
    }
};

} // namespace

// --- Position ---

Tween MoveTo(Ref<SceneObject> object, const Vector3& position, Pace pace)
{
    return Start<Move>(object, pace, position);
}
// Vector3(x) fills all three axes, and OnlyX makes the other two count for nothing. The other
// single-axis motions do the same.
Tween MoveX(Ref<SceneObject> object, float x, Pace pace) { return Start<Move>(object, pace, Vector3(x), OnlyX); }
Tween MoveY(Ref<SceneObject> object, float y, Pace pace) { return Start<Move>(object, pace, Vector3(y), OnlyY); }
Tween MoveZ(Ref<SceneObject> object, float z, Pace pace) { return Start<Move>(object, pace, Vector3(z), OnlyZ); }
Tween MoveBy(Ref<SceneObject> object, const Vector3& offset, Pace pace)
{
    return Start<By<Move>>(object, pace, offset);
}

Tween MoveLocal(Ref<SceneObject> object, const Vector3& position, Pace pace)
{
    return Start<MoveInParent>(object, pace, position);
}
Tween MoveLocalX(Ref<SceneObject> object, float x, Pace pace)
{
    return Start<MoveInParent>(object, pace, Vector3(x), OnlyX);
}
Tween MoveLocalY(Ref<SceneObject> object, float y, Pace pace)
{
    return Start<MoveInParent>(object, pace, Vector3(y), OnlyY);
}
Tween MoveLocalZ(Ref<SceneObject> object, float z, Pace pace)
{
    return Start<MoveInParent>(object, pace, Vector3(z), OnlyZ);
}
Tween MoveLocalBy(Ref<SceneObject> object, const Vector3& offset, Pace pace)
{
    return Start<By<MoveInParent>>(object, pace, offset);
}

namespace
{

// Adds hops to a straight motion. Distance stays that of the straight way, so the height of the
// hops does not count in it.
template<class Motion>
class Jump final : public Motion
{
public:
    // A count below 1 still gives one hop.
    Jump(SceneObject& object, const Vector3& to, float height, int count)
        : Motion(object, to), _height(height), _count(static_cast<float>(std::max(count, 1)))
    {}

    void Write(const TweenProgress& progress) override
    {
        // The hops go by the time and not by the eased way, so they all last equally long whatever
        // the ease.
        const float hop = progress.Time * _count;
        const float share = hop - std::floor(hop);
        // The parabola is 0 at both ends of a hop and 1 in its middle. With two hops, a time of
        // 0.25 is the top of the first and 0.5 its landing; at 1 the hop is a whole number again,
        // so nothing is added at the end.
        this->Put(this->At(progress.WholeShare()) + Vector3(0, _height * (4 * share * (1 - share)), 0));
    }

private:
    float _height;
    float _count;
};

} // namespace

Tween JumpTo(Ref<SceneObject> object, const Vector3& position, float height, int count, Pace pace)
{
    return Start<Jump<Move>>(object, pace, position, height, count);
}
Tween JumpLocal(Ref<SceneObject> object, const Vector3& position, float height, int count, Pace pace)
{
    return Start<Jump<MoveInParent>>(object, pace, position, height, count);
}

namespace
{

// The path alone says where the object goes, so there is no start to read or move: the first Write
// puts the object onto the path wherever it stood. The path is copied, so the caller's need not
// outlive the tween.
class AlongPath final : public TweenedValue
{
public:
    AlongPath(SceneObject& object, const VertexPath& path, const Vector3& offset)
        : _object(object), _path(path), _offset(offset)
    {}

    void ReadStart() override {}
    void MoveStart() override {}
    float Distance() const override { return _path.Length(); }

    void Write(const TweenProgress& progress) override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        _object.SetPosition(_path.PointAtShare(progress.Share) + _offset);
    }

private:
    SceneObject& _object;
    VertexPath _path;
    Vector3 _offset;
};

// Works in the parent's space. The path exists only after ReadStart, as its first point is where
// the object then stands, so Distance and Write need that call first.
class FromPointToPoint final : public TweenedValue
{
public:
    FromPointToPoint(SceneObject& object, std::vector<Vector3> points) : _object(object), _points(std::move(points)) {}

    void ReadStart() override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        _points.insert(_points.begin(), _object.LocalPosition());
        // Gives the points away to the path, so the path can be built only once.
        _path = VertexPath(std::move(_points));
    }

    void MoveStart() override {}
    float Distance() const override { return _path.Length(); }

    void Write(const TweenProgress& progress) override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        _object.SetLocalPosition(_path.PointAtShare(progress.Share));
    }

private:
    SceneObject& _object;
    std::vector<Vector3> _points;
    VertexPath _path;
};

} // namespace

Tween Follow(Ref<SceneObject> object, const VertexPath& path, Pace pace, const Vector3& offset)
{
    return Start<AlongPath>(object, pace, path, offset);
}
Tween FollowLocal(Ref<SceneObject> object, std::vector<Vector3> points, Pace pace)
{
    return Start<FromPointToPoint>(object, pace, std::move(points));
}

// --- Rotation ---

namespace
{

using Rotate = Straight<&SceneObject::EulerAngles, &SceneObject::SetRotation>;
using RotateInParent = Straight<&SceneObject::LocalEulerAngles, &SceneObject::SetLocalRotation>;

// At most 180 degrees, and 180 itself upwards, also when an angle was read back a little off.
float ShortWay(float from, float to)
{
    // Takes off the nearest multiple of 360: from 350 to 10 is -340 and becomes 20. From 180 to 0
    // is -180, which becomes 180, so the turn goes up to 360.
    const float way = std::remainder(to - from, 360.0f);
    return way < -179.99f ? way + 360 : way;
}

Vector3 ShortWay(const Vector3& from, const Vector3& to)
{
    return {ShortWay(from.x, to.x), ShortWay(from.y, to.y), ShortWay(from.z, to.z)};
}

float Sum(const Vector3& way) { return std::abs(way.x) + std::abs(way.y) + std::abs(way.z); }

// Every rotation can be told in two ways. Takes the one that is nearer to where the turn leads.
Vector3 NearerAngles(const Vector3& angles, const Vector3& to)
{
    // A turn of 100 about x may be read as (80, 180, 180). Towards (120, 0, 0) that is 40 + 180 +
    // 180 degrees away, while the other telling, (100, 360, 360), is only 20 away and lets x turn
    // alone.
    const Vector3 other(180 - angles.x, angles.y + 180, angles.z + 180);
    // The margin keeps the angles as they were read when both are about equally near, so that
    // rounding does not decide.
    return Sum(ShortWay(other, to)) < Sum(ShortWay(angles, to)) - 0.1f ? other : angles;
}

// Changes both ends once the start is known, after which the plain straight motion turns the short
// way by itself.
template<class Motion>
class TheShortWay final : public Motion
{
public:
    using Motion::Motion;

    void ReadStart() override
    {
        Motion::ReadStart();
        // Has to come before the end is set, which is counted from these angles.
        this->From = NearerAngles(this->From, this->To);
        // The end may leave the range of 0 to 360: from 350 to 10 it becomes 370.
        this->To = this->From + ShortWay(this->From, this->To);
    }
};

template<class Motion>
Tween StartRotation(const Ref<SceneObject>& object, const Vector3& angles, Pace pace, Way way)
{
    // Without the short way the angles are blended just as given, so whole turns remain.
    return way == Way::Short ? Start<TheShortWay<Motion>>(object, pace, angles) : Start<Motion>(object, pace, angles);
}

} // namespace

Tween RotateTo(Ref<SceneObject> object, const Vector3& angles, Pace pace, Way way)
{
    return StartRotation<Rotate>(object, angles, pace, way);
}
Tween RotateLocal(Ref<SceneObject> object, const Vector3& angles, Pace pace, Way way)
{
    return StartRotation<RotateInParent>(object, angles, pace, way);
}

namespace
{

// Each Write applies the share of the turn to the rotation noted at the start, not to the current
// one, so rounding does not add up from step to step.
class Turn final : public TweenedValue
{
public:
    Turn(SceneObject& object, const Vector3& angles, bool isInWorld)
        : _object(object), _angles(angles), _isInWorld(isInWorld)
    {}

    void ReadStart() override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        _start = _isInWorld ? _object.Rotation() : _object.LocalRotation();
    }

    // The turn is relative, so a new start is all there is to move.
    void MoveStart() override { ReadStart(); }
    float Distance() const override { return glm::length(_angles); }

    void Write(const TweenProgress& progress) override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        // The angles are scaled before they become a quaternion: half of 720 degrees is 360, so
        // the object really goes round. A blend between two quaternions would lose whole turns.
        const Quaternion turn = FromAngles(_angles * progress.WholeShare());
        // The order decides the axes: the turn on the left goes about the world's, on the right
        // about the object's own.
        _isInWorld ? _object.SetRotation(turn * _start) : _object.SetLocalRotation(_start * turn);
    }

private:
    SceneObject& _object;
    Vector3 _angles;
    bool _isInWorld;
    Quaternion _start{1, 0, 0, 0};
};

// The facing is worked out once from where the object stands at the start; if the object moves
// during the tween, the end does not follow.
class Look final : public TweenedValue
{
public:
    Look(SceneObject& object, const Vector3& point) : _object(object), _point(point) {}

    void ReadStart() override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        const Vector3 way = _point - _object.Position();
        _from = _object.Rotation();
        // A point at the object's own place gives no direction, so it keeps its rotation.
        _to = way == Vector3(0) ? _from : Facing(way);
    }

    // Aims anew from the new place instead of shifting the old end, so the object still ends up
    // facing the point.
    void MoveStart() override { ReadStart(); }

    float Distance() const override
    {
        // The angle between two rotations in degrees: 90 apart, their dot product is about 0.707,
        // whose arc cosine is 45, doubled 90. A quaternion and its negative are the same rotation,
        // hence the absolute value; rounding may lift the product above 1, where acos gives NaN.
        return glm::degrees(2 * std::acos(std::min(std::abs(glm::dot(_from, _to)), 1.0f)));
    }

    void Write(const TweenProgress& progress) override
    {
        const AdditiveOffsets::Lifted lifted(_object);
        _object.SetRotation(glm::slerp(_from, _to, progress.Share));
    }

private:
    SceneObject& _object;
    Vector3 _point;
    Quaternion _from{1, 0, 0, 0};
    Quaternion _to{1, 0, 0, 0};
};

} // namespace

Tween TurnBy(Ref<SceneObject> object, const Vector3& angles, Pace pace)
{
    return Start<Turn>(object, pace, angles, false);
}
Tween TurnInWorldBy(Ref<SceneObject> object, const Vector3& angles, Pace pace)
{
    return Start<Turn>(object, pace, angles, true);
}
Tween LookAt(Ref<SceneObject> object, const Vector3& point, Pace pace) { return Start<Look>(object, pace, point); }

// --- Scale ---

Tween ScaleTo(Ref<SceneObject> object, const Vector3& scale, Pace pace) { return Start<Scale>(object, pace, scale); }
Tween ScaleTo(Ref<SceneObject> object, float scale, Pace pace) { return ScaleTo(object, Vector3(scale), pace); }
Tween ScaleX(Ref<SceneObject> object, float x, Pace pace) { return Start<Scale>(object, pace, Vector3(x), OnlyX); }
Tween ScaleY(Ref<SceneObject> object, float y, Pace pace) { return Start<Scale>(object, pace, Vector3(y), OnlyY); }
Tween ScaleXY(Ref<SceneObject> object, float scale, Pace pace)
{
    return Start<Scale>(object, pace, Vector3(scale), Axes(true, true, false));
}

// --- Punch and shake ---

namespace
{

// The swings follow one another, each out and back. At the ends nothing is left of them.
class Swing final : public TweenedValue
{
public:
    // The id is taken now because End may run when the object is gone.
    Swing(SceneObject& object, AdditiveOffsets::Property property, std::vector<Vector3> swings)
        : _object(object), _id(object.Id()), _property(property), _swings(std::move(swings))
    {}

    void ReadStart() override {}
    void MoveStart() override {}
    // Swings lead nowhere and so have no length; StartSwings gives them their time in seconds.
    float Distance() const override { return 0; }

    void Write(const TweenProgress& progress) override
    {
        const Vector3 swung = At(progress.Share);
        // Passes on the old part with the new one, so that the shared sum changes by this swing's
        // own step and other swings on the object keep theirs.
        AdditiveOffsets::Change(_object, _property, std::exchange(_swung, swung), swung);
    }

    // After a Write at the end the part is zero and Keep does nothing. Stopped midway, the object
    // stays where the swing has put it.
    void End() override { AdditiveOffsets::Keep(_id, _property, _swung); }

private:
    Vector3 At(float share) const
    {
        const float at = share * static_cast<float>(_swings.size());
        // Exactly zero, which sin(pi) in floats is not: Change counts a tween as over only by a
        // zero part. It also keeps the index below the number of swings. With four swings, a share
        // of 0.375 is 1.5, the second swing at its full reach.
        if (share <= 0 || share >= 1)
            return Vector3(0);
        return _swings[static_cast<std::size_t>(at)] * std::sin((at - std::floor(at)) * std::numbers::pi_v<float>);
    }

    SceneObject& _object;
    Identity _id;
    AdditiveOffsets::Property _property;
    // How far each goes, and where it is now.
    std::vector<Vector3> _swings;
    Vector3 _swung{0};
};

// To and fro. `reach` says how far each goes, told whether it leads to, and which share of the time is left.
template<class Reach>
Tween StartSwings(const Ref<SceneObject>& object, AdditiveOffsets::Property property, float vibrato, float seconds,
                  const Reach& reach)
{
    // Each swing gets an equal part of the time: 10 a second for 0.5 seconds make 5, whose shares
    // left are 1, 0.8, 0.6, 0.4 and 0.2.
    std::vector<Vector3> swings(static_cast<std::size_t>(std::max(std::lround(vibrato * seconds), 1l)));
    for (std::size_t i = 0; i < swings.size(); ++i)
        swings[i] = reach(i % 2 == 0, 1 - static_cast<float>(i) / static_cast<float>(swings.size()));
    return Start<Swing>(object, seconds, property, std::move(swings));
}

Tween StartPunch(const Ref<SceneObject>& object, AdditiveOffsets::Property property, const Vector3& strength,
                 float seconds, Punch punch)
{
    // With a strength of 1, full elasticity and 5 swings the reaches are 1, -0.8, 0.6, -0.4 and
    // 0.2. An elasticity of 0 makes every second swing a rest.
    return StartSwings(object, property, punch.Vibrato, seconds,
                       [&](bool isTo, float left) { return strength * left * (isTo ? 1 : -punch.Elasticity); });
}

Tween StartShake(const Ref<SceneObject>& object, AdditiveOffsets::Property property, const Vector3& strength,
                 float seconds, Shake shake)
{
    // A factor for one axis: always 1 at a randomness of 0, from 0 to 1 at 90, and from -1 to 1 at
    // 180, where a swing may even go the other way.
    const auto part = [&] { return std::cos(glm::radians(Random::Real(-shake.Randomness, shake.Randomness))); };
    return StartSwings(object, property, shake.Vibrato, seconds, [&](bool isTo, float left) {
        const float size = shake.Fades ? left : 1;
        // C++ leaves the order in which arguments are evaluated open, so x and y are drawn
        // beforehand; the same random numbers then always reach the same axes.
        const float x = part();
        const float y = part();
        return strength * Vector3(x, y, part()) * (isTo ? size : -size);
    });
}

} // namespace

Tween PunchPosition(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    return StartPunch(object, AdditiveOffsets::Property::Position, strength, seconds, punch);
}
Tween PunchRotation(Ref<SceneObject> object, const Vector3& strength, float seconds, Punch punch)
{
    // Swings of rotation add up as angles and are then applied to the base about the object's own
    // axes.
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
    // The strength is the same on all axes, but each still draws its own factor.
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

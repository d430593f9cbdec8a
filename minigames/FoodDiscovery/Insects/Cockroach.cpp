/*
 * Drives a cockroach by one tween at a time, kept in _moveSequence. Init sizes it and plans two
 * entry points, MoveByPath walks them by calling itself as each move completes, and then sets
 * IsReady. From then on OnUpdate starts a new random walk whenever none is running, until a press
 * kills the tween and turns the body over.
 */
#include "minigames/FoodDiscovery/Insects/Cockroach.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/FoodDiscovery/Food.h"

#include <algorithm>

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float DeadDuration = 0.3f;
constexpr float ScolopendraLane = 0.04f;

// GeneratePath casts a random whole number to this type, so the values must stay consecutive from
// 0.
enum class Edge : std::uint8_t
{
    Right,
    Front,
    Left
};

} // namespace

void Cockroach::Describe(Fields<Cockroach>& fields)
{
    fields.Base<Insect>().Add<&Cockroach::_speed, &Cockroach::_target>();
}

void Cockroach::Init(Collider& tableCollider)
{
    Insect::Init(tableCollider);
    _tableCollider = tableCollider;
    // Scaled before it is measured, because _halfSize comes from the world bounds and all later
    // distances rest on it.
    Object().SetLocalScale(Object().LocalScale() * Random::Real(0.7f, 1));
    _halfSize = _collider->WorldBounds().Size() / 2.0f;
    GeneratePath();
}

void Cockroach::GeneratePath()
{
    const Bounds table = _tableCollider->WorldBounds();
    const float height = 2 * _halfSize.y;
    // With a centipede about, it comes in from the right and not over the front edge, where the
    // centipede crawls.
    const Edge edge = IsExistScolopendra ? Edge::Right : static_cast<Edge>(Random::Whole(0, 3));
    const float z = Random::Real(table.Min.z, table.Max.z);
    const float x = Random::Real(table.Min.x, table.Max.x);

    Vector3 start(x, Object().Position().y, z);
    float inwards = 0;
    if (edge == Edge::Front) {
        start.z = table.Min.z - 0.005f;
    } else {
        // With table.Max.x at 0.3 and _halfSize.y at 0.01, height is 0.02: it starts at 0.34 and
        // climbs to 0.33, just above the table's top.
        start.x = edge == Edge::Right ? table.Max.x + 2 * height : table.Min.x - 2 * height;
        inwards = edge == Edge::Right ? -0.01f : 0.01f;
    }
    _startPath = {start, Vector3(start.x + inwards, table.Max.y + height, start.z)};
}

void Cockroach::MoveByPath()
{
    // Both entry points are behind it. No further move is started here; OnUpdate takes over.
    if (_nextPoint == _startPath.size()) {
        IsReady = true;
        return;
    }
    Move(_startPath[_nextPoint++], 0.1f).OnCompleted(*this, &Cockroach::MoveByPath);
}

void Cockroach::OnUpdate()
{
    if (CanBeSquashed() && !_moveSequence)
        Move(GetRandomPoint(), 0.3f);
}

Vector3 Cockroach::GetRandomPoint()
{
    // Were it to look for longer, it would never leave a nook between foods.
    Vector3 target = GetMovePosition();
    // Up to 40 points are checked. If all fail, the 41st is taken unchecked, so a walk always
    // follows.
    for (int tries = 0; tries < 40 && !IsWayFree(target); ++tries)
        target = GetMovePosition();
    return target;
}

Vector3 Cockroach::GetMovePosition() const
{
    // The margins of half its size keep the body within the tray and resting on its top. With
    // table.Min.z at -0.2, a centipede and a _halfSize.z of 0.02, the nearest z to the front is
    // -0.14.
    const Bounds table = _tableCollider->WorldBounds();
    const float front = table.Min.z + (IsExistScolopendra ? ScolopendraLane : 0);
    return {Random::Real(table.Min.x + _halfSize.x, table.Max.x - _halfSize.x), table.Max.y + _halfSize.y,
            Random::Real(front + _halfSize.z, table.Max.z - _halfSize.z)};
}

bool Cockroach::IsWayFree(const Vector3& target)
{
    const Vector3 place = Object().Position();
    // The ball is as wide as the body, which is longer than that. With half sizes of 0.03 in z and
    // 0.01 in x, the nose lies 0.02 past the target, so the ball reaches the full 0.03.
    const Vector3 nose = target + glm::normalize(target - place) * (_halfSize.z - _halfSize.x);
    const Hull body = Hull::Ball(place, _halfSize.x), end = Hull::Ball(nose, _halfSize.x);
    Hull way = body;
    way.Points.push_back(nose);
    // The two points make the hull a ball swept along the way. If it meets no food, the test below
    // holds for the empty list.
    Physics::Overlap(way, LayerMask::Of(Food::PlaceLayer), _taken);
    // It may walk from under a food that has come down on it.
    return std::ranges::all_of(_taken,
                               [&](const Ref<Collider>& food) { return food->Overlaps(body) && !food->Overlaps(end); });
}

Tween Cockroach::Move(const Vector3& target, float turningTime)
{
    // The time follows from the distance, so the speed is constant: 0.1 units at 0.05 a second
    // take 2 seconds. The turn runs alongside the walk.
    const Vector3 way = target - Object().Position();
    return _moveSequence = Sequence()
                               .Append(MoveTo(Object(), target, glm::length(way) / _speed).Ease(Ease::Linear))
                               .Join(RotateTo(Object(), ToAngles(Facing(way)), turningTime).Ease(Ease::Linear));
}

void Cockroach::OnPointerPressed()
{
    if (!CanBeSquashed())
        return;
    // Marked dead before the tween is killed, so that OnUpdate doesn't start another walk.
    InsectDead();
    _moveSequence.Kill();
    const Vector3 angles = _target->EulerAngles();
    RotateLocal(_target, {-180, angles.y, angles.z}, DeadDuration).Ease(Ease::InQuart);
    MoveLocalY(_target, -0.002f, DeadDuration).Ease(Ease::InQuart);
    _puddleFx->Play();
}

void Cockroach::PauseOrResumeGamePlay(bool isPause)
{
    Insect::PauseOrResumeGamePlay(isPause);
    _moveSequence.SetPaused(isPause);
}

} // namespace Tarmora::FoodDiscovery

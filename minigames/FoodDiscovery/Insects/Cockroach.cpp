#include "minigames/FoodDiscovery/Insects/Cockroach.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Random.h"
#include "engine/tweens/Motions.h"
#include "engine/tweens/TweenSequence.h"
#include "minigames/FoodDiscovery/Food.h"

namespace Tarmora::FoodDiscovery
{

using namespace Engine;

namespace
{

constexpr float DeadDuration = 0.3f;
constexpr float ScolopendraLane = 0.04f;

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
    Object().SetLocalScale(Object().LocalScale() * Random::Real(0.7f, 1));
    GeneratePath();
}

void Cockroach::GeneratePath()
{
    const Bounds table = _tableCollider->WorldBounds();
    const float height = _collider->WorldBounds().Size().y;
    const Edge edge = IsExistScolopendra ? Edge::Right : static_cast<Edge>(Random::Whole(0, 3));
    const float z = Random::Real(table.Min.z, table.Max.z);
    const float x = Random::Real(table.Min.x, table.Max.x);

    Vector3 start(x, Object().Position().y, z);
    float inwards = 0;
    if (edge == Edge::Front) {
        start.z = table.Min.z - 0.005f;
    } else {
        start.x = edge == Edge::Right ? table.Max.x + 2 * height : table.Min.x - 2 * height;
        inwards = edge == Edge::Right ? -0.01f : 0.01f;
    }
    _startPath = {start, {start.x + inwards, table.Max.y + height, start.z}};
}

void Cockroach::MoveByPath()
{
    if (_nextPoint == _startPath.size())
        IsReady = true;
    else
        Move(_startPath[_nextPoint++], 0.1f).OnCompleted(*this, &Cockroach::MoveByPath);
}

void Cockroach::OnUpdate()
{
    const Vector3 place = Object().Position();
    if (!CanBeSquashed() || (_moveSequence && IsWayFree(place, _corner)))
        return;
    _moveSequence.Kill();
    if (_corner != _goal && IsWayFree(place, _goal))
        Move(_corner = _goal, 0.3f);
    else
        ChooseWay();
}

void Cockroach::ChooseWay()
{
    const Vector3 place = Object().Position();
    // Where there is hardly any room, it looks again in the next frame.
    for (int i = 0; i < 10; ++i) {
        _goal = GetMovePosition();
        const Vector3 corners[] = {_goal, {place.x, _goal.y, _goal.z}, {_goal.x, _goal.y, place.z}};
        for (const Vector3& corner : corners)
            if (IsWayFree(place, corner) && IsWayFree(corner, _goal)) {
                Move(_corner = corner, 0.3f);
                return;
            }
    }
}

bool Cockroach::IsWayFree(const Vector3& from, const Vector3& to)
{
    Physics::Overlap(Hull::Ball(to, 0.001f), LayerMask::Of(Food::PlaceLayer), _taken);
    if (!_taken.empty())
        return false;
    const float length = glm::distance(from, to);
    // A ray doesn't meet what it begins in: its own body, and a food that has come down on it.
    const LayerMask obstacles = LayerMask::Of(Food::PlaceLayer) | LayerMask::Of(Object().Layer());
    return length == 0 || !Physics::Raycast({from, (to - from) / length}, length, obstacles);
}

Vector3 Cockroach::GetMovePosition() const
{
    const Bounds table = _tableCollider->WorldBounds();
    const Vector3 half = _collider->WorldBounds().Size() / 2.0f;
    const float front = table.Min.z + (IsExistScolopendra ? ScolopendraLane : 0);
    return {Random::Real(table.Min.x + half.x, table.Max.x - half.x), table.Max.y + half.y,
            Random::Real(front + half.z, table.Max.z - half.z)};
}

Tween Cockroach::Move(const Vector3& target, float turningTime)
{
    const Vector3 way = target - Object().Position();
    return _moveSequence = Sequence()
                               .Append(MoveTo(Object(), target, glm::length(way) / _speed).Ease(Ease::Linear))
                               .Join(RotateTo(Object(), ToAngles(Facing(way)), turningTime).Ease(Ease::Linear));
}

void Cockroach::OnPointerPressed()
{
    if (!CanBeSquashed())
        return;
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

#include "minigames/FoodDiscovery/Insects/Cockroach.h"

#include "engine/graphics/ParticleSystem.h"
#include "engine/objects/Angles.h"
#include "engine/objects/Scene.h"
#include "engine/objects/Values.h"
#include "engine/physics/Physics.h"
#include "engine/platform/Clock.h"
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
// It turns round before another one that is so near.
constexpr float Sight = 0.01f;
// It likes to be so far from the others.
constexpr float Spacing = 0.08f;
// So much counts of a way that ends before its goal.
constexpr float DeadEnd = 0.1f;
// So many times as fast it runs from under a food that comes down on it.
constexpr float Haste = 4;

// After so many seconds in a lane no wider than this it leaves the tray.
constexpr double Patience = 5;
constexpr float NarrowLane = 0.035f;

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
    _halfSize = _collider->WorldBounds().Size() / 2.0f;
    for (const Ref<Cockroach>& other : Object().OwnScene()->FindAll<Cockroach>())
        if (&*other != this) {
            _others.push_back(other);
            other->_others.emplace_back(*this);
        }
    ChooseEntry();
}

void Cockroach::ChooseEntry()
{
    // They all climb up at the same time, so each needs an edge or a stretch of its own.
    const auto isTaken = [this](const Ref<Cockroach>& other) {
        return glm::distance(other->_startPath.back(), _startPath.back()) < other->_halfSize.z + _halfSize.z;
    };
    for (int tries = 0; tries < 20; ++tries) {
        GeneratePath();
        if (IsEntryFree() && std::ranges::none_of(_others, isTaken))
            return;
    }
}

bool Cockroach::IsEntryFree()
{
    const Vector3& top = _startPath.back();
    return IsWayFree(top, Inside(top));
}

void Cockroach::GeneratePath()
{
    const Bounds table = _tableCollider->WorldBounds();
    const float height = 2 * _halfSize.y;
    const Edge edge = IsExistScolopendra ? Edge::Right : static_cast<Edge>(Random::Whole(0, 3));
    const float z = Random::Real(table.Min.z, table.Max.z);
    const float x = Random::Real(table.Min.x, table.Max.x);

    Vector3 start(x, StartPosition().y, z);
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
    if (_nextPoint == _startPath.size()) {
        IsReady = true;
        return;
    }
    // A food has come to stand where it would climb up.
    if (_nextPoint + 1 == _startPath.size() && !IsEntryFree())
        Retreat({});
    Move(_startPath[_nextPoint++], 0.1f).OnCompleted(*this, &Cockroach::MoveByPath);
}

void Cockroach::Retreat(std::vector<Vector3> way)
{
    ChooseEntry();
    const Vector3 middle = _tableCollider->WorldBounds().Center();
    way.emplace_back(middle.x, StartPosition().y, middle.z);
    _startPath.insert(_startPath.begin(), way.begin(), way.end());
    _nextPoint = 0;
}

void Cockroach::OnUpdate()
{
    if (!CanBeSquashed() || LeaveLane())
        return;
    if (!_moveSequence || !CanSetOut(_corner)) {
        _moveSequence.Kill();
        if (_corner != _goal && CanSetOut(_goal))
            Move(_corner = _goal, 0.3f);
        else
            ChooseWay();
    }
    Physics::Overlap(Hull::Ball(Object().Position(), _halfSize.x), LayerMask::Of(Food::PlaceLayer), _taken);
    _moveSequence.TimeScale(_taken.empty() ? 1 : Haste);
}

bool Cockroach::LeaveLane()
{
    const Vector3 place = Object().Position();
    _haunt.Add(place);
    _secondsInHaunt += Clock::FrameTime();
    if (_secondsInHaunt < Patience)
        return false;
    _secondsInHaunt = 0;
    if (std::exchange(_haunt, {}).Size().x > NarrowLane)
        return false;
    const Bounds table = _tableCollider->WorldBounds();
    const float beside = 4 * _halfSize.y;
    const Vector3 edge(place.x < table.Center().x ? table.Min.x - beside : table.Max.x + beside, place.y, place.z);
    if (!IsWayFree(place, edge))
        return false;
    IsReady = false;
    Retreat({edge, {edge.x, StartPosition().y, edge.z}});
    _moveSequence.Kill();
    MoveByPath();
    return true;
}

void Cockroach::ChooseWay()
{
    const Vector3 place = Object().Position();
    // It has climbed up beside the tray.
    if (const Vector3 inside = Inside(place); inside != place && CanSetOut(inside)) {
        Move(_corner = _goal = inside, 0.3f);
        return;
    }
    float best = 0;
    // It prefers a long way, which leads out of a nook, to where it has room. If it can't move at all, it looks again
    // in the next frame.
    for (int i = 0; i < 20 && best < Spacing; ++i) {
        const Vector3 goal = GetMovePosition();
        for (const Vector3& corner : {goal, Vector3(place.x, goal.y, goal.z), Vector3(goal.x, goal.y, place.z)}) {
            if (!CanSetOut(corner))
                continue;
            const bool isWhole = IsWayFree(corner, goal);
            const Vector3 end = isWhole ? goal : corner;
            const float length = glm::distance(place, corner) + glm::distance(corner, end);
            const float worth = std::min(length, RoomAt(end)) * (isWhole ? 1 : DeadEnd);
            if (worth > best) {
                best = worth;
                _corner = corner;
                _goal = end;
            }
        }
    }
    if (best > 0)
        Move(_corner, 0.3f);
}

bool Cockroach::CanSetOut(const Vector3& target)
{
    return !IsAnotherAhead(target) && IsWayFree(Object().Position(), target);
}

float Cockroach::RoomAt(const Vector3& point) const
{
    float room = Spacing;
    for (const Ref<Cockroach>& other : _others)
        if (other->IsReady)
            room = std::min(room, glm::distance(other->Object().Position(), point));
    return room;
}

bool Cockroach::IsWayFree(const Vector3& from, const Vector3& to)
{
    if (from == to)
        return true;
    const Vector3 nose = to + glm::normalize(to - from) * (_halfSize.z - _halfSize.x);
    Hull way = Hull::Ball(from, _halfSize.x);
    way.Points.push_back(nose);
    Physics::Overlap(way, LayerMask::Of(Food::PlaceLayer), _taken);
    // It may run from under a food that comes down on it.
    const Hull body = Hull::Ball(Object().Position(), _halfSize.x), end = Hull::Ball(nose, _halfSize.x);
    return std::ranges::all_of(_taken,
                               [&](const Ref<Collider>& food) { return food->Overlaps(body) && !food->Overlaps(end); });
}

bool Cockroach::IsAnotherAhead(const Vector3& target) const
{
    const Vector3 place = Object().Position();
    const float length = glm::distance(place, target);
    if (length == 0)
        return false;
    const Vector3 forward = (target - place) / length;
    return std::ranges::any_of(_others, [&](const Ref<Cockroach>& other) {
        const Vector3 apart = other->Object().Position() - place;
        const float ahead = glm::dot(apart, forward);
        return other->IsReady && ahead > 0 &&
               glm::distance(apart, forward * std::min({ahead, length, Sight})) < _halfSize.z + other->_halfSize.z;
    });
}

Bounds Cockroach::Floor() const
{
    const Bounds table = _tableCollider->WorldBounds();
    const float front = table.Min.z + (IsExistScolopendra ? ScolopendraLane : 0);
    const float height = table.Max.y + _halfSize.y;
    return {{table.Min.x + _halfSize.x, height, front + _halfSize.z},
            {table.Max.x - _halfSize.x, height, table.Max.z - _halfSize.z}};
}

Vector3 Cockroach::Inside(const Vector3& point) const
{
    const auto& [low, high] = Floor();
    return glm::clamp(point, low, high);
}

Vector3 Cockroach::GetMovePosition() const
{
    const auto& [low, high] = Floor();
    return {Random::Real(low.x, high.x), low.y, Random::Real(low.z, high.z)};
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

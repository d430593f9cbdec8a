/*
 * Keeps the lists of switched-on colliders, caches what follows from an object's place, and tests
 * for overlap. The tests go from whole bounds to the bounds of pieces and then to the hulls, so
 * the costly search runs only for pieces that are near.
 */
#include "engine/physics/Collider.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/physics/Body.h"

#include <array>
#include <vector>

namespace Engine
{

namespace
{

// The lists are never destroyed, so colliders that go at program exit still find theirs. The
// kind's value is the index.
std::vector<Collider*>& RunningList(ColliderKind kind)
{
    static auto& lists = *new std::array<std::vector<Collider*>, 2>;
    return lists[static_cast<std::size_t>(kind)];
}

} // namespace

void Collider::Describe(Fields<Collider>& fields)
{
    fields.Add<&Collider::_isTrigger, &Collider::_isTouchOnly, &Collider::_isFast, &Collider::_friction>();
}

// The span views the list itself, so switching a collider on or off during a walk can invalidate
// it.
std::span<Collider* const> Collider::Running(ColliderKind kind) { return RunningList(kind); }

void Collider::OnEnabled()
{
    RunningList(Kind()).push_back(this);
    // Contacts::Watch takes this back in its next step and treats the collider as new, even if it
    // was off only briefly.
    _trace.WasSwitchedOn = true;
}

void Collider::OnDisabled() { std::erase(RunningList(Kind()), this); }

const Bounds& Collider::WorldBounds() const
{
    const std::uint32_t place = Object().PlaceVersion();
    if (_placeOfBounds != place) {
        _bounds = FindBounds();
        _placeOfBounds = place;
    }
    return _bounds;
}

Body* Collider::OwnBody() const
{
    // A new parent shows as a new place.
    const std::uint32_t place = Object().PlaceVersion();
    // A null result is cached too, until either version changes.
    if (_placeOfBody != place || _bodiesVersion != Body::Version()) {
        _body = Object().FindAbove<Body>().Get();
        _placeOfBody = place;
        _bodiesVersion = Body::Version();
    }
    return _body;
}

bool Collider::Overlaps(const Hull& hull) const
{
    const Bounds around = hull.Around();
    if (!WorldBounds().Intersects(around))
        return false;
    for (std::size_t i = 0; i < PieceCount(); ++i) {
        const Hull piece = Piece(i);
        if (piece.Around().Intersects(around) && piece.Overlaps(hull))
            return true;
    }
    return false;
}

bool Collider::Overlaps(const Collider& other) const
{
    if (!WorldBounds().Intersects(other.WorldBounds()))
        return false;
    for (std::size_t i = 0; i < other.PieceCount(); ++i)
        if (Overlaps(other.Piece(i)))
            return true;
    return false;
}

} // namespace Engine

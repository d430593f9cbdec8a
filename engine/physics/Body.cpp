/*
 * Keeps the settings and the motion of bodies and a list of those that are switched on. Enabling
 * appends to the list and disabling takes out of it, while the version counts creation and
 * destruction alone. The setters keep kinematic bodies at rest.
 */
#include "engine/physics/Body.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <glm/geometric.hpp>
#include <vector>

namespace Engine
{

namespace
{

std::uint32_t version = 1;

std::vector<Body*>& RunningList()
{
    // Never destroyed, so a body that goes while the program ends still finds the list.
    static auto& running = *new std::vector<Body*>;
    return running;
}

} // namespace

void Freeze::Describe(Fields<Freeze>& fields)
{
    fields.Add<&Freeze::MoveX, &Freeze::MoveY, &Freeze::MoveZ, &Freeze::TurnX, &Freeze::TurnY, &Freeze::TurnZ>();
}

void Body::Describe(Fields<Body>& fields)
{
    fields
        .Add<&Body::_isKinematic, &Body::_usesGravity, &Body::_freeze, &Body::_mass, &Body::_drag, &Body::_spinDrag>();
}

Body::Body() { ++version; }
Body::~Body() { ++version; }
std::uint32_t Body::Version() { return version; }

std::span<Body* const> Body::Running() { return RunningList(); }
void Body::OnEnabled() { RunningList().push_back(this); }
void Body::OnDisabled()
{
    std::erase(RunningList(), this);
    _velocity = _spin = Vector3(0);
}

void Body::SetKinematic(bool isKinematic)
{
    _isKinematic = isKinematic;
    if (isKinematic)
        _velocity = _spin = Vector3(0);
}

void Body::SetDrag(float drag, float spinDrag)
{
    _drag = drag;
    _spinDrag = spinDrag;
}

void Body::SetVelocity(const Vector3& velocity)
{
    if (!_isKinematic)
        _velocity = velocity;
}

void Body::SetSpin(const Vector3& spin)
{
    if (!_isKinematic)
        _spin = spin;
}

void Body::Blast(const Vector3& from, float strength, float radius)
{
    const Vector3 offset = Object().Position() - from;
    const float distance = glm::length(offset);
    if (distance >= radius || _mass <= 0)
        return;
    // Right at the point itself there is no direction, so the push goes up.
    const Vector3 direction = distance > 0 ? offset / distance : Vector3(0, 1, 0);
    // With strength 10, radius 4, distance 1 and mass 2 the gain is 10 * 0.75 / 2 = 3.75.
    // SetVelocity ignores it for a kinematic body.
    SetVelocity(_velocity + direction * (strength * (1 - distance / radius) / _mass));
}

} // namespace Engine

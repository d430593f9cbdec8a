#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <span>

namespace Engine
{

// Ways in which a body can't go. Whatever is left out is free: `SetFreeze({.TurnY = true})`.
struct Freeze
{
    bool MoveX = false, MoveY = false, MoveZ = false;
    bool TurnX = false, TurnY = false, TurnZ = false;

    static constexpr Freeze Turns() { return {.TurnX = true, .TurnY = true, .TurnZ = true}; }

    bool operator==(const Freeze&) const = default;
    static void Describe(Fields<Freeze>& fields);
};

// Moves its object, with all colliders on it and below it, by velocity, gravity and collisions. A kinematic one only
// follows its object. Whatever moves the object or its parents takes the body along, and it keeps its velocity.
class Body final : public Component
{
public:
    Body();
    ~Body() override;

    bool IsKinematic() const { return _isKinematic; }
    // Becoming kinematic stops it.
    void SetKinematic(bool isKinematic);
    bool UsesGravity() const { return _usesGravity; }
    void SetGravity(bool usesGravity) { _usesGravity = usesGravity; }
    const Engine::Freeze& Freeze() const { return _freeze; }
    void SetFreeze(const Engine::Freeze& freeze) { _freeze = freeze; }
    float Mass() const { return _mass; }
    // The share of its speed that it loses in a second.
    void SetDrag(float drag, float spinDrag);
    float Drag() const { return _drag; }
    float SpinDrag() const { return _spinDrag; }

    // Units a second, and degrees a second about each axis of the world. Writing them to a kinematic body does nothing.
    const Vector3& Velocity() const { return _velocity; }
    void SetVelocity(const Vector3& velocity);
    const Vector3& Spin() const { return _spin; }
    void SetSpin(const Vector3& spin);

    // Pushes it away from a point, the less the farther it is, and not at all from the radius on. A mass of 1 close by
    // gets a speed of `strength`.
    void Blast(const Vector3& from, float strength, float radius);

    // Those that are switched on, in the order in which they were.
    static std::span<Body* const> Running();
    // Changes when bodies come and go.
    static std::uint32_t Version();

    static void Describe(Fields<Body>& fields);

private:
    void OnEnabled() override;
    void OnDisabled() override;

    bool _isKinematic = false;
    bool _usesGravity = true;
    Engine::Freeze _freeze;
    float _mass = 1;
    float _drag = 0;
    float _spinDrag = 0.05f;
    Vector3 _velocity{0, 0, 0};
    Vector3 _spin{0, 0, 0};
};

} // namespace Engine

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Layers.h"
#include "engine/objects/Ray.h"
#include "engine/objects/Vectors.h"
#include "engine/physics/Hull.h"

#include <cstdint>
#include <optional>
#include <span>

namespace Engine
{

class Body;

enum class ColliderShape : std::uint8_t
{
    Box,
    Sphere,
    Capsule,
    Mesh,
    Flat
};

// Solid colliders and flat ones are asked for apart: one lies behind or in front of the other, but they never touch.
enum class ColliderKind : std::uint8_t
{
    Solid,
    Flat
};

// Where a ray meets a collider.
struct SurfacePoint
{
    Vector3 Point{0, 0, 0};
    Vector3 Normal{0, 0, 0}; // its length is 1
    float Distance = 0;
    Vector2 Uv{0, 0}; // the mesh's texture coordinates; 0 on other shapes
};

// The part of an object that can be touched. It goes where its object goes, with its rotation, scale and mirroring,
// and whatever is asked about it is true at that moment.
class Collider : public Component
{
public:
    virtual ColliderShape Shape() const = 0;
    ColliderKind Kind() const { return Shape() == ColliderShape::Flat ? ColliderKind::Flat : ColliderKind::Solid; }

    // In the world; also of a collider that is switched off.
    const Bounds& WorldBounds() const;

    // The nearest body on its object or above it, or null: what moves the collider.
    Body* OwnBody() const;

    // A trigger notices what enters it and stops nothing.
    bool IsTrigger() const { return _isTrigger; }
    void SetTrigger(bool isTrigger) { _isTrigger = isTrigger; }
    // There for queries and presses only: it meets no other collider.
    bool IsTouchOnly() const { return _isTouchOnly; }
    void SetTouchOnly(bool isTouchOnly) { _isTouchOnly = isTouchOnly; }
    // Meets what lies between two steps, too; others may be put elsewhere without touching that.
    void SetFast(bool isFast) { _isFast = isFast; }

    // 0 slides like ice. A pair has the product of its two; a moving body has that of its first collider.
    float Friction() const { return _friction; }
    void SetFriction(float friction) { _friction = friction; }

    // Where a ray enters it. A ray that begins inside doesn't meet it.
    virtual std::optional<SurfacePoint> Meet(const Ray& ray) const = 0;
    // Touching counts.
    bool Overlaps(const Hull& hull) const;
    bool Overlaps(const Collider& other) const;
    // The convex pieces that it consists of, in the world: one, or the triangles of a mesh.
    virtual std::size_t PieceCount() const { return 1; }
    virtual Hull Piece(std::size_t index) const = 0;

    // Changes with its size or shape, but not when it moves.
    std::uint32_t ShapeVersion() const { return _shapeVersion; }

    // Those that are switched on, in the order in which they were.
    static std::span<Collider* const> Running(ColliderKind kind);

    static void Describe(Fields<Collider>& fields);

protected:
    // A change of size or shape, which shows from now on.
    void Reshaped()
    {
        ++_shapeVersion;
        _placeOfBounds = 0;
    }

private:
    friend class Contacts;

    // What the physics steps have seen of it.
    struct Trace
    {
        std::uint32_t Place = 0;
        std::uint32_t Shape = 0;
        Vector3 Center{0, 0, 0};
        bool WasSwitchedOn = false; // since the last step
        bool IsNew = false;         // it had been before this one
        bool IsChanged = false;
        bool HasMoved = false;
    };

    virtual Bounds FindBounds() const = 0;

    void OnEnabled() override;
    void OnDisabled() override;

    bool _isTrigger = false;
    bool _isTouchOnly = false;
    bool _isFast = false;
    float _friction = 0.77f;
    std::uint32_t _shapeVersion = 1;
    Trace _trace;
    // What was found when the object was last looked at, with what it depends on.
    mutable std::uint32_t _placeOfBounds = 0;
    mutable Bounds _bounds;
    mutable std::uint32_t _placeOfBody = 0;
    mutable std::uint32_t _bodiesVersion = 0;
    mutable Body* _body = nullptr;
};

} // namespace Engine

#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Vectors.h"

#include <cstdint>
#include <span>

namespace Engine
{

// Bends the meshes of the Deformables that list it. Its lengths are those of its own object.
class Deformer : public Component
{
public:
    // One that doesn't update leaves the meshes alone.
    bool Updates() const { return _updates; }
    void SetUpdates(bool updates) { _updates = updates; }

    // The points are in its own space.
    virtual void Deform(std::span<Vector3> points) const = 0;
    // Changes with its shape, but not when it moves.
    std::uint32_t ShapeVersion() const { return _shapeVersion; }

    static void Describe(Fields<Deformer>& fields);

protected:
    void Reshaped() { ++_shapeVersion; }

private:
    bool _updates = true;
    std::uint32_t _shapeVersion = 0;
};

} // namespace Engine

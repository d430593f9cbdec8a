#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"
#include "engine/objects/Gradient.h"

#include <vector>

namespace Engine
{

// A ribbon behind an object that moves. Its widths follow the object's size.
class TrailRenderer final : public Renderer
{
public:
    // How long a point of the way is to be seen.
    float Duration = 0.4f;
    float StartWidth = 0.5f;
    float EndWidth = 0;
    // Along the ribbon, from the object back.
    Gradient Colors;

    // Forgets the way so far.
    void ClearPoints() { _points.clear(); }

    Bounds WorldBounds() const override;

    static void Describe(Fields<TrailRenderer>& fields);

private:
    struct Point
    {
        Vector3 Position;
        float Age;
    };

    const char* UsualMaterial() const override { return "Materials/Particles"; }
    void OnShown() override;
    void OnHidden() override { ClearPoints(); }
    void OnLateUpdate() override;
    void Draw(DrawList& list) override;

    std::vector<Point> _points; // the oldest first
    Mesh _mesh;
    std::vector<Vector3> _positions;
    std::vector<Color32> _colors;
    std::vector<std::uint32_t> _triangles;
};

} // namespace Engine

#pragma once

#include "engine/graphics/Mesh.h"
#include "engine/graphics/Renderer.h"

#include <span>
#include <vector>

namespace Engine
{

// A ribbon through points in the world, lying flat on the ground or facing the camera. Along it, the texture's u runs
// from 0 to 1 over the whole length.
class LineRenderer final : public Renderer
{
public:
    std::span<const Vector3> Points() const { return _points; }
    // Fewer than two draw nothing.
    void SetPoints(std::span<const Vector3> points);
    // Up to so many points, SetPoints takes no memory.
    void Reserve(std::size_t count) { _points.reserve(count); }

    float StartWidth() const { return _startWidth; }
    float EndWidth() const { return _endWidth; }
    void SetWidth(float start, float end);
    const Color& StartColor() const { return _startColor; }
    void SetColors(const Color& start, const Color& end);

    void SetFacesCamera(bool facesCamera);

    Bounds WorldBounds() const override;

    static void Describe(Fields<LineRenderer>& fields);

private:
    const char* UsualMaterial() const override { return "Materials/Line"; }
    void Draw(DrawList& list) override;
    void Build() const;

    std::vector<Vector3> _points;
    float _startWidth = 1, _endWidth = 1;
    Color _startColor, _endColor;
    bool _isRound = false; // at both ends
    bool _facesCamera = false;

    mutable bool _isBuilt = false;
    // The mesh lies flat in a space of its own; this turns that into the world.
    mutable Matrix _place{1};
    mutable Mesh _mesh;
};

} // namespace Engine

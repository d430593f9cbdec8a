/*
 * Turns a row of points into a flat ribbon mesh with width, colour and texture coordinates that
 * change along the way. The setters only mark the mesh as out of date; WorldBounds() rebuilds it
 * when it is marked or when the plane it lies in has turned, and Draw() relies on that call.
 * Build() walks the points and feeds pairs of right and left vertices to a Ribbon, which joins
 * them into triangles. All of this happens in the ground plane; a line that faces the camera is
 * built there too and then turned by its matrix.
 */
#include "engine/graphics/LineRenderer.h"

#include "engine/graphics/Billboard.h"
#include "engine/objects/Numbers.h"
#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <glm/common.hpp>
#include <glm/geometric.hpp>
#include <numbers>

namespace Engine
{

namespace
{

// To the left of a direction, seen from above. Zero where there is no direction.
Vector3 LeftOf(const Vector3& from, const Vector3& to)
{
    // Height is ignored: a step along +z gives (-1, 0, 0), and a step straight up gives zero, just
    // as two equal points do.
    const Vector3 left(from.z - to.z, 0, to.x - from.x);
    const float length = glm::length(left);
    return length > 0 ? left / length : Vector3(0);
}

// Angles about the upright axis, from right to left.
float AngleBetween(const Vector3& from, const Vector3& to)
{
    // Neither direction needs unit length. From +x to +z is a positive quarter turn, the same
    // sense in which Turned() goes.
    return std::atan2(from.x * to.z - from.z * to.x, from.x * to.x + from.z * to.z);
}
Vector3 Turned(const Vector3& direction, float angle)
{
    const float cosine = std::cos(angle), sine = std::sin(angle);
    return {direction.x * cosine - direction.z * sine, 0, direction.x * sine + direction.z * cosine};
}

// Of what is round.
constexpr float LargestStep = 0.3f;

// A strip that grows by one pair of vertices after the other.
class Ribbon
{
public:
    float Share = 0; // of the way
    Color32 Color;

    // Keeps its memory.
    void Clear()
    {
        _positions.clear();
        _uvs.clear();
        _colors.clear();
        _triangles.clear();
        _isJoined = false;
    }

    void Add(const Vector3& right, const Vector3& left)
    {
        AddPair(right, left, 1);
        _isJoined = true;
    }

    // Where the direction to the left turns from `before` to `after`. The inner edge keeps its distance, but for bends
    // so sharp that it would run away; the outer one goes round.
    void AddBend(const Vector3& point, const Vector3& before, const Vector3& after, float reach)
    {
        const Vector3 sum = before + after;
        const float size = glm::dot(sum, sum);
        // For unit directions the first factor puts the corner where the two inner edges meet, and
        // the second limits its distance to twice the reach. A right angle has size 2, so the
        // factor is 1 and the corner lies 1.41 reaches away; the limit takes over beyond 120
        // degrees. Directions that cancel out leave the point itself.
        const Vector3 inner = size > 0 ? sum * (std::min(2 / size, 2 / std::sqrt(size)) * reach) : Vector3(0);
        const float bend = AngleBetween(before, after);
        // A right angle of 1.57 gives 5 + 1 = 6 steps of 15 degrees each. There is at least one
        // step, so the division below never meets zero.
        const int steps = static_cast<int>(std::abs(bend) / LargestStep) + 1;
        for (int step = 0; step <= steps; ++step) {
            const Vector3 outer = Turned(before, bend * static_cast<float>(step) / static_cast<float>(steps)) * reach;
            // A positive bend turns left, which makes the left edge the inner one.
            if (bend > 0)
                Add(point - outer, point + inner);
            else
                Add(point - inner, point + outer);
        }
    }

    // Half a disc, from one side to the other.
    void AddEnd(const Vector3& middle, const Vector3& side)
    {
        // The strip is broken before and after the half disc, so that no triangles run between it
        // and the ribbon. The turn goes to the left around the middle, which therefore takes the
        // left place in each pair and keeps the winding of the ribbon.
        _isJoined = false;
        constexpr int Steps = static_cast<int>(std::numbers::pi_v<float> / LargestStep) + 1;
        for (int step = 0; step <= Steps; ++step) {
            const float angle = std::numbers::pi_v<float> * static_cast<float>(step) / Steps;
            AddPair(middle + Turned(side, angle), middle, 0.5f);
            _isJoined = true;
        }
        _isJoined = false;
    }

    void PutInto(Mesh& mesh) const
    {
        // A line that is being drawn grows in every frame.
        mesh.Reserve(std::bit_ceil(_positions.size()), std::bit_ceil(_triangles.size()));
        mesh.SetPositions(_positions);
        mesh.SetUvs(_uvs);
        mesh.SetColors(_colors);
        mesh.SetTriangles(_triangles);
    }

private:
    void AddPair(const Vector3& right, const Vector3& left, float leftV)
    {
        const auto vertex = static_cast<std::uint32_t>(_positions.size());
        _positions.insert(_positions.end(), {right, left});
        _uvs.insert(_uvs.end(), {{Share, 0}, {Share, leftV}});
        _colors.insert(_colors.end(), 2, Color);
        // Right vertices have even numbers and left ones odd. The second pair starts at vertex 2
        // and adds the triangles 0, 1, 3 and 3, 2, 0; the first pair of a strip adds none.
        if (_isJoined)
            _triangles.insert(_triangles.end(), {vertex - 2, vertex - 1, vertex + 1, vertex + 1, vertex, vertex - 2});
    }

    std::vector<Vector3> _positions;
    std::vector<Vector2> _uvs;
    std::vector<Color32> _colors;
    std::vector<std::uint32_t> _triangles;
    bool _isJoined = false;
};

// Turns the ground so that it faces the camera of a layer.
Matrix GroundFacingCamera(int layer)
{
    const Billboard view = Billboard::Of(layer);
    // The columns are where x, y and z go: the ground's upward side ends up looking back at the
    // camera.
    return {Vector4(view.Right, 0), Vector4(-view.Forward, 0), Vector4(view.Up, 0), Vector4(0, 0, 0, 1)};
}

} // namespace

void LineRenderer::Describe(Fields<LineRenderer>& fields)
{
    fields.Base<Renderer>();
    fields.Add<&LineRenderer::_points, &LineRenderer::_startWidth, &LineRenderer::_endWidth, &LineRenderer::_startColor,
               &LineRenderer::_endColor, &LineRenderer::_isRound, &LineRenderer::_facesCamera>();
}

void LineRenderer::SetPoints(std::span<const Vector3> points)
{
    // Room grows to powers of two, 5 points taking 8 places, so a line that gains a point at a
    // time rarely has to allocate.
    if (points.size() > _points.capacity())
        _points.reserve(std::bit_ceil(points.size()));
    _points.assign(points.begin(), points.end());
    _isBuilt = false;
}

void LineRenderer::SetWidth(float start, float end)
{
    _startWidth = start;
    _endWidth = end;
    _isBuilt = false;
}

void LineRenderer::SetColors(const Color& start, const Color& end)
{
    _startColor = start;
    _endColor = end;
    _isBuilt = false;
}

void LineRenderer::SetFacesCamera(bool facesCamera)
{
    _facesCamera = facesCamera;
    _isBuilt = false;
}

void LineRenderer::Build() const
{
    _isBuilt = true;
    _mesh.Clear();
    if (_points.size() < 2)
        return;
    float length = 0;
    for (std::size_t i = 1; i < _points.size(); ++i)
        length += glm::distance(_points[i - 1], _points[i]);

    // Multiplying from the left applies the transposed matrix, which undoes a pure rotation. The
    // points thus go into the plane where the ribbon is built, and _place brings them back when it
    // is drawn.
    const auto pointAt = [&](std::size_t i) { return Vector3(Vector4(_points[i], 0) * _place); };
    // Shared by all lines to reuse its memory, so two builds must not run at the same time.
    static Ribbon ribbon;
    ribbon.Clear();
    float walked = 0;
    Vector3 left(0);
    for (std::size_t i = 0; i < _points.size(); ++i) {
        const Vector3 point = pointAt(i);
        const bool isFirst = i == 0, isLast = i + 1 == _points.size();
        const Vector3 before = isFirst ? Vector3(0) : LeftOf(pointAt(i - 1), point);
        const Vector3 after = isLast ? Vector3(0) : LeftOf(point, pointAt(i + 1));
        if (!isFirst)
            walked += glm::distance(_points[i - 1], _points[i]);
        // For points at 0, 1 and 4 the middle one has a share of 0.25; widths from 1 to 3 then
        // give it a width of 1.5 and a reach of 0.75. If all points coincide, the share stays 0.
        const float share = length > 0 ? walked / length : 0;
        const float reach = glm::mix(_startWidth, _endWidth, share) / 2;
        ribbon.Share = share;
        ribbon.Color = Color32(Mix(_startColor, _endColor, share));

        // Covers both ends, and points next to a step without direction, such as a repeated point.
        // At most one of the two directions is set here, so the sum picks it; if neither is, the
        // last known one stays.
        if (before == Vector3(0) || after == Vector3(0)) {
            if (const Vector3 side = before + after; side != Vector3(0))
                left = side;
            // The half disc breaks the strip, so it comes before the first pair here and after the
            // last pair below.
            if (_isRound && isFirst)
                ribbon.AddEnd(point, left * reach);
            ribbon.Add(point - left * reach, point + left * reach);
            if (_isRound && isLast)
                ribbon.AddEnd(point, left * -reach);
            continue;
        }
        ribbon.AddBend(point, before, after, reach);
        left = after;
    }
    ribbon.PutInto(_mesh);
}

Bounds LineRenderer::WorldBounds() const
{
    const Matrix place = _facesCamera ? GroundFacingCamera(Object().Layer()) : Matrix(1);
    // The exchange stands first so that _place is up to date whenever Build() reads it, even if
    // the mesh was out of date anyway.
    if (std::exchange(_place, place) != place || !_isBuilt)
        Build();
    return _mesh.LocalBounds().Transformed(_place);
}

void LineRenderer::Draw(DrawList& list)
{
    if (_points.size() < 2 || !SharedMaterial())
        return;
    DrawItem item = MakeItem();
    // Has to come before _place is read below, since it may change both that and the mesh.
    item.Bounds = WorldBounds();
    // The item points to this renderer's own mesh, which must therefore outlast the use of the
    // list.
    item.Mesh = &_mesh;
    item.Place = _place;
    list.Add(item);
}

} // namespace Engine

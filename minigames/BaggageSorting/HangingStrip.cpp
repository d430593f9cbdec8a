/*
 * Simulates a strip of curtain as a chain of points and draws it as a ribbon. OnLateUpdate cuts
 * game time into equal steps; each lets the points fall, pulls the links back to their length and
 * then pushes the points out of the capsules. No speed is stored: it is the difference between
 * _points and _pointsBefore. Draw rebuilds positions and normals from the points, while PaintMesh
 * lays down colours and triangles once.
 */
#include "minigames/BaggageSorting/HangingStrip.h"

#include "engine/objects/SceneObject.h"
#include "engine/objects/Values.h"
#include "engine/platform/Clock.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <glm/geometric.hpp>

namespace Tarmora::BaggageSorting
{

using namespace Engine;

namespace
{

// Steps of one length, whatever the frames take: uneven ones would make a strip tremble.
constexpr float Step = 1.0f / 180;
constexpr float Gravity = 14;
// The share of its speed that a point keeps in a step.
constexpr float Damping = 0.975f;
// Mending one link upsets its neighbours, so each step goes over the chain several times.
constexpr int LinkPasses = 4;

// Each link is a quad in front and one behind.
constexpr std::size_t VerticesOfLink = 8;

// The length here is squared, which makes the quotient a share of the segment. From z 0 to z 2, a
// point at z 3 gives 6 / 4 = 1.5, cut to 1, so the end is nearest. A segment without length gives
// its start.
Vector3 NearestOn(const Vector3& from, const Vector3& to, const Vector3& point)
{
    const Vector3 along = to - from;
    const float length = glm::dot(along, along);
    return length > 0 ? from + along * std::clamp(glm::dot(point - from, along) / length, 0.0f, 1.0f) : from;
}

} // namespace

void HangingStrip::Describe(Fields<HangingStrip>& fields)
{
    fields.Base<Renderer>()
        .Add<&HangingStrip::_length, &HangingStrip::_width, &HangingStrip::_color, &HangingStrip::_tipColor>();
}

void HangingStrip::OnCreated()
{
    for (std::size_t i = 0; i <= Links; ++i)
        _points.push_back(Object().Position() - Vector3(0, _length * static_cast<float>(i) / Links, 0));
    // Equal lists mean no speed: the strip starts at rest.
    _pointsBefore = _points;
    PaintMesh();
}

void HangingStrip::OnLateUpdate()
{
    const Vector3 reach(_length + _width);
    const Bounds withinReach{Object().Position() - reach, Object().Position() + reach};
    // A frame of 0.02 s makes 3 steps and leaves about 0.0033 s for the next. The small tolerance
    // lets a frame of 1/60 s make its 3 steps even when rounding leaves it a hair short.
    for (_uncovered += Clock::FrameTime(); _uncovered > Step - 1e-4; _uncovered -= Step) {
        Fall();
        for (int pass = 0; pass < LinkPasses; ++pass)
            KeepLinks();
        // The capsules come after the links, so that a step ends with the points outside them,
        // even if a link is stretched by it.
        for (const Ref<CapsuleCollider>& capsule : _capsules)
            if (capsule && capsule->IsRunning() && capsule->WorldBounds().Intersects(withinReach))
                PushOutOf(capsule->Piece(0));
    }
}

void HangingStrip::Fall()
{
    _points.front() = Object().Position();
    for (std::size_t i = 1; i <= Links; ++i) {
        // The last step's way, damped, plus the fall. As 0.975 to the power of 180 is about 0.01,
        // a push has all but died away after a second.
        const Vector3 way = (_points[i] - _pointsBefore[i]) * Damping - Vector3(0, Gravity * Step * Step, 0);
        _pointsBefore[i] = _points[i];
        _points[i] += way;
    }
}

void HangingStrip::KeepLinks()
{
    for (std::size_t i = 1; i <= Links; ++i) {
        const Vector3 link = _points[i] - _points[i - 1];
        const float length = glm::length(link);
        if (length == 0)
            continue;
        // What the link has beyond its rest length; negative if it is too short, which pushes the
        // ends apart. With a rest length of 0.1, a link of 0.12 has an excess of 0.02, and each
        // end moves by 0.01. The top point is pinned, so the first link moves only its lower end.
        const Vector3 excess = link * (1 - _length / Links / length);
        const float shareOfUpper = i == 1 ? 0 : 0.5f;
        _points[i - 1] += excess * shareOfUpper;
        _points[i] -= excess * (1 - shareOfUpper);
    }
}

void HangingStrip::PushOutOf(const Hull& capsule)
{
    const Vector3 across = Object().Right();
    for (std::size_t i = 1; i <= Links; ++i) {
        const Vector3 offset = _points[i] - NearestOn(capsule.Points[0], capsule.Points[1], _points[i]);
        const float aside = glm::dot(offset, across);
        // The strip's nearer edge cuts a circle out of the capsule, and stays outside of that.
        const float edge = std::max(std::abs(aside) - _width / 2, 0.0f);
        // With a skin of 0.5, a width of 0.1 and a point 0.35 aside, the edge is at 0.3 and the
        // radius is 0.4; a point 0.2 away is then moved out to 0.4. An edge beyond the skin gives
        // 0, and nothing moves.
        const float radius = std::sqrt(std::max(capsule.Skin * capsule.Skin - edge * edge, 0.0f));
        const Vector3 outwards = offset - across * aside;
        const float distance = glm::length(outwards);
        // A point right on the axis has no direction to go in and is left alone.
        if (distance > 0 && distance < radius)
            _points[i] += outwards * (radius / distance - 1);
    }
}

Bounds HangingStrip::WorldBounds() const
{
    const Vector3 half = Object().Right() * (_width / 2);
    Bounds bounds;
    for (const Vector3& point : _points) {
        bounds.Add(point - half);
        bounds.Add(point + half);
    }
    return bounds;
}

void HangingStrip::PaintMesh()
{
    std::vector<Color32> colors;
    std::vector<std::uint32_t> triangles;
    for (std::size_t link = 0; link < Links; ++link) {
        // The quad behind is wound the other way round, so that it faces backwards. The colours so
        // far count the vertices of earlier links, so they must be added after the indices.
        for (const std::uint32_t corner : {0u, 1u, 3u, 3u, 2u, 0u, 4u, 6u, 7u, 7u, 5u, 4u})
            triangles.push_back(static_cast<std::uint32_t>(colors.size()) + corner);
        colors.insert(colors.end(), VerticesOfLink, Color32(link + 1 < Links ? _color : _tipColor));
    }
    ShapeMesh();
    _mesh.SetColors(colors);
    _mesh.SetTriangles(triangles);
    _mesh.SetChangingOften(true);
}

void HangingStrip::ShapeMesh()
{
    const Vector3 across = Object().Right();
    std::array<Vector3, Links * VerticesOfLink> positions{}, normals{};
    for (std::size_t vertex = 0; vertex < positions.size(); ++vertex) {
        // The low three bits name the corner: vertex 11 is 8 + 3, so it is the right lower front
        // corner of link 1 and lies at point 2.
        const bool isRight = vertex & 1, isLower = vertex & 2, isBehind = vertex & 4;
        const std::size_t point = vertex / VerticesOfLink + (isLower ? 1 : 0);
        // Taken between the neighbours on both sides, so that links meeting at a point share its
        // normal there and the bend looks smooth.
        const Vector3 down = _points[std::min(point + 1, Links)] - _points[point == 0 ? 0 : point - 1];
        positions[vertex] = _points[point] + across * (isRight ? _width / 2 : -_width / 2);
        normals[vertex] = glm::normalize(glm::cross(across, down)) * (isBehind ? -1.0f : 1.0f);
    }
    _mesh.SetPositions(positions);
    _mesh.SetNormals(normals);
}

void HangingStrip::Draw(DrawList& list)
{
    ShapeMesh();
    DrawItem item = MakeItem();
    item.Bounds = WorldBounds();
    item.Mesh = &_mesh;
    item.Place = Matrix(1); // the points are places in the world already
    list.Add(item);
}

} // namespace Tarmora::BaggageSorting

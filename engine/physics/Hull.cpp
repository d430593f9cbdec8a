/*
 * Builds balls and boxes as points with a skin, and tests two hulls for overlap with the GJK
 * algorithm. Overlaps starts from one difference of points, lets Farthest supply the next one
 * towards the origin, and has Nearest reduce the simplex to the corners that matter. Skins stay
 * out of the search and only count against the distance found. The search runs in doubles, though
 * hulls store floats.
 */
#include "engine/physics/Hull.h"

#include <array>
#include <cmath>
#include <glm/geometric.hpp>
#include <glm/gtc/quaternion.hpp>
#include <initializer_list>
#include <utility>

// Two bodies overlap where the body of all differences between their points holds the origin. The search walks a
// simplex of at most four such differences towards it.
namespace Engine
{

namespace
{

using Point = glm::dvec3;

// Only the first Count corners are valid; those after them may be left over from earlier rounds.
struct Simplex
{
    std::array<Point, 4> Corners;
    int Count = 0;

    void Set(std::initializer_list<Point> corners)
    {
        Count = 0;
        for (const Point& corner : corners)
            Corners[Count++] = corner;
    }
};

// Each finds the point of a shape that is nearest to the origin, and leaves the corners that it lies between.

Point NearestOnLine(Simplex& simplex, const Point& a, const Point& b)
{
    const Point along = b - a;
    // The share is still multiplied by the squared length. For a = (-1, 1, 0) and b = (3, 1, 0) it
    // is 4 of 16, so the nearest point is a quarter along, at (0, 1, 0). If a equals b it is 0,
    // and a is returned before any division.
    const double share = -glm::dot(a, along);
    const double length = glm::dot(along, along);
    if (share <= 0) {
        simplex.Set({a});
        return a;
    }
    if (share >= length) {
        simplex.Set({b});
        return b;
    }
    simplex.Set({a, b});
    return a + along * (share / length);
}

Point NearestOnTriangle(Simplex& simplex, const Point& a, const Point& b, const Point& c)
{
    const Point normal = glm::cross(b - a, c - a);
    const double size = glm::dot(normal, normal);
    // The cross product points out of the triangle in its plane, so this holds when the origin
    // lies on the edge's line or outside it. Such cases go to the edges, which leaves fewer
    // corners.
    const auto isBeyond = [&](const Point& from, const Point& to) {
        return glm::dot(glm::cross(to - from, normal), from) <= 0;
    };
    // A size of 0 means that the corners lie on one line; then the edges alone give the answer.
    if (size > 0 && !isBeyond(a, b) && !isBeyond(b, c) && !isBeyond(c, a)) {
        simplex.Set({a, b, c});
        return normal * (glm::dot(a, normal) / size);
    }
    Point nearest = NearestOnLine(simplex, a, b);
    for (const auto& [from, to] : {std::pair(b, c), std::pair(c, a)}) {
        Simplex other;
        const Point candidate = NearestOnLine(other, from, to);
        if (glm::dot(candidate, candidate) < glm::dot(nearest, nearest)) {
            nearest = candidate;
            simplex = other;
        }
    }
    return nearest;
}

Point NearestInTetrahedron(Simplex& simplex)
{
    const auto [a, b, c, d] = simplex.Corners;
    // Each row is a face followed by the corner opposite to it.
    const std::array<std::array<Point, 4>, 4> faces = {{{a, b, c, d}, {a, b, d, c}, {a, c, d, b}, {b, c, d, a}}};
    bool isInside = true;
    Point nearest(0);
    for (const auto& [from, to, last, opposite] : faces) {
        const Point normal = glm::cross(to - from, last - from);
        // A face is skipped if the origin is on the same side of it as the opposite corner. In a
        // flat tetrahedron the product is 0, so its faces are still tried.
        if (glm::dot(normal, -from) * glm::dot(normal, opposite - from) > 0)
            continue;
        Simplex other;
        const Point candidate = NearestOnTriangle(other, from, to, last);
        // While isInside holds there is no candidate yet, so the first one is taken whatever its
        // distance. If no face gets here, the origin is inside and the result stays 0.
        if (isInside || glm::dot(candidate, candidate) < glm::dot(nearest, nearest)) {
            nearest = candidate;
            simplex = other;
        }
        isInside = false;
    }
    return nearest;
}

Point Nearest(Simplex& simplex)
{
    // These are copies, because the functions below overwrite the simplex while they still need
    // the old corners.
    const auto [a, b, c, d] = simplex.Corners;
    switch (simplex.Count) {
    case 1:
        return a;
    case 2:
        return NearestOnLine(simplex, a, b);
    case 3:
        return NearestOnTriangle(simplex, a, b, c);
    default:
        return NearestInTetrahedron(simplex);
    }
}

// The hull needs at least one point. The direction may have any length, since only comparisons
// depend on it.
Point Farthest(const Hull& hull, const Point& direction)
{
    Point farthest = hull.Points[0];
    double most = glm::dot(farthest, direction);
    for (const Vector3& point : hull.Points)
        if (const double reach = glm::dot(Point(point), direction); reach > most) {
            most = reach;
            farthest = point;
        }
    return farthest;
}

} // namespace

Hull Hull::Ball(const Vector3& center, float radius)
{
    Hull ball;
    ball.Points.push_back(center);
    ball.Skin = radius;
    return ball;
}

Hull Hull::Box(const Bounds& box) { return Box(box.Center(), Quaternion(1, 0, 0, 0), box.Size() * 0.5f); }

Hull Hull::Box(const Vector3& center, const Quaternion& rotation, const Vector3& halfSize)
{
    Hull box;
    for (const float x : {-1, 1})
        for (const float y : {-1, 1})
            for (const float z : {-1, 1})
                box.Points.push_back(center + rotation * (halfSize * Vector3(x, y, z)));
    return box;
}

Bounds Hull::Around() const
{
    Bounds around;
    for (const Vector3& point : Points)
        around.Add(point);
    around.Min -= Skin;
    around.Max += Skin;
    return around;
}

bool Hull::Overlaps(const Hull& other) const
{
    // Balls with radii 1 and 2 whose centers are 3 apart have a distance of 3 and a skin of 3, so
    // they touch.
    const double skin = double(Skin) + other.Skin;
    Simplex simplex;
    simplex.Set({Point(Points[0]) - Point(other.Points[0])});
    Point nearest = simplex.Corners[0];
    // It ends much earlier; the limit is for rounding that goes round in circles.
    for (int round = 0; round < 32; ++round) {
        const double distance = glm::length(nearest);
        if (distance <= skin)
            return true;
        const Point next = Farthest(*this, -nearest) - Farthest(other, nearest);
        const double least = glm::dot(next, nearest) / distance;
        // No point of the difference body is nearer than least, so a value above the skin proves a
        // gap. If least has all but reached the distance, the search can't get nearer, and that
        // distance was already more than the skin.
        if (least > skin || distance - least <= 1e-9 * distance)
            return false;
        // There is room for this corner: Nearest leaves at most three unless the origin is inside,
        // and then the distance of 0 ends the next round before this line.
        simplex.Corners[simplex.Count++] = next;
        nearest = Nearest(simplex);
    }
    return false;
}

} // namespace Engine

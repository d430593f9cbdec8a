/*
 * Checks a path through points that is asked by distance: where it is, which way it heads, and how
 * far along it the nearest spot lies. A smooth path and an object moved by a tween are held to the
 * same measure.
 */
#include "engine/tweens/VertexPath.h"

#include "tests/engine/tweens/TweenWorld.h"

namespace Engine
{

namespace
{

using VertexPathTest = TweenWorld;

TEST_F(VertexPathTest, IsMeasuredAlongItsLength)
{
    // The doubled point adds a stretch of no length: 1 + 0 + 3 = 4.
    const VertexPath path({{0, 0, 0}, {0, 0, 1}, {0, 0, 1}, {3, 0, 1}});
    EXPECT_EQ(path.Length(), 4);
    const struct
    {
        // Distances off either end, -1 and 99, give the ends. At 2.5, one unit goes along z and
        // 1.5 along x.
        float Distance;
        Vector3 Point, Direction, Normal;
    } cases[] = {{-1, {0, 0, 0}, {0, 0, 1}, {-1, 0, 0}},
                 {0.5f, {0, 0, 0.5f}, {0, 0, 1}, {-1, 0, 0}},
                 {2.5f, {1.5f, 0, 1}, {1, 0, 0}, {0, 0, 1}},
                 {99, {3, 0, 1}, {1, 0, 0}, {0, 0, 1}}};
    for (const auto& [distance, point, direction, normal] : cases) {
        ExpectNear(path.PointAt(distance), point);
        ExpectNear(path.DirectionAt(distance), direction);
        ExpectNear(path.NormalAt(distance), normal);
        ExpectNear(path.RotationAt(distance) * Vector3(0, 0, 1), direction);
        ExpectNear(path.RotationAt(distance) * Vector3(0, 1, 0), {0, 1, 0});
    }
    ExpectNear(path.PointAtShare(0.5f), {1, 0, 1});
    EXPECT_EQ(path.PointAtShare(1), Vector3(3, 0, 1));

    // The nearest point is (2, 0, 1), 1 + 2 along; the height doesn't matter.
    EXPECT_NEAR(path.ClosestDistance({2, 5, 0.9f}), 3, 1e-5f);
    EXPECT_EQ(path.ClosestDistance({0, 0, -9}), 0);
    EXPECT_EQ(path.ClosestDistance({4, 1, 1}), path.Length());

    EXPECT_EQ(VertexPath().PointAt(1), Vector3(0));
    EXPECT_EQ(VertexPath({{1, 2, 3}, {1, 2, 3}}).PointAt(1), Vector3(1, 2, 3));
}

TEST_F(VertexPathTest, ASmoothOneRunsThroughItsPoints)
{
    const std::vector<Vector3> points{{0, 0, 0}, {1, 0, 3}, {4, 1, 4}, {6, 0, 0}};
    const VertexPath path = VertexPath::Smooth(points);
    for (const Vector3& point : points)
        ExpectNear(path.PointAt(path.ClosestDistance(point)), point);
    // For unit directions, 0.9 allows a turn of about 25 degrees within a tenth of a unit.
    for (float distance = 0; distance < path.Length(); distance += 0.1f)
        EXPECT_GT(glm::dot(path.DirectionAt(distance), path.DirectionAt(distance + 0.1f)), 0.9f);
}

TEST_F(VertexPathTest, AnObjectFollowsItEvenly)
{
    Follow(object, VertexPath({{0, 0, 0}, {0, 0, 1}, {3, 0, 1}}), 1, {0, 1, 0}).Ease(Ease::Linear);
    // Half the time is 2 of 4 units, at (1, 0, 1), and the offset lifts it by 1.
    Run(30);
    ExpectNear(object.Position(), {1, 1, 1});
    Run(30);
    EXPECT_EQ(object.Position(), Vector3(3, 1, 1));
}

} // namespace

} // namespace Engine

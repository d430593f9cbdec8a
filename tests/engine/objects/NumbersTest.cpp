/*
 * Checks InverseLerp and MoveTowards at their edges: reversed, exceeded and empty ranges.
 */
#include "engine/objects/Numbers.h"

#include "tests/Near.h"

namespace Engine
{

TEST(NumbersTest, InverseLerpIsClampedAndZeroOverAnEmptyRange)
{
    // (5 - 6) / (2 - 6) = 0.25.
    EXPECT_EQ(InverseLerp(6, 2, 5), 0.25f);
    EXPECT_EQ(InverseLerp(2, 6, 9), 1);
    EXPECT_EQ(InverseLerp(2, 6, -9), 0);
    EXPECT_EQ(InverseLerp(2, 2, 9), 0);
}

TEST(NumbersTest, MoveTowardsNeverOvershoots)
{
    EXPECT_EQ(MoveTowards(5.0f, 1.0f, 3), 2);
    EXPECT_EQ(MoveTowards(5.0f, 1.0f, 30), 1);
    // The way is 10 long, so 5 is half of it.
    ExpectNear(MoveTowards(Vector3(0), Vector3(6, 0, 8), 5), {3, 0, 4});
    EXPECT_EQ(MoveTowards(Vector2(1), Vector2(1), 0), Vector2(1));
}

} // namespace Engine

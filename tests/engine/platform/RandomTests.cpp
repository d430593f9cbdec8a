/*
 * Checks the shared random generator for repeatable draws, for the ends of its ranges and for even
 * distribution. Each test seeds it first, so the counted samples come out the same on every run
 * and can be held against fixed tolerances.
 */
#include "engine/platform/Random.h"

#include <array>
#include <cmath>
#include <glm/geometric.hpp>
#include <gtest/gtest.h>
#include <map>
#include <set>

using namespace Engine;

TEST(RandomTests, SeedRepeatsEverything)
{
    const auto draw = [] {
        Random::Seed(7);
        return std::tuple(Random::Whole(0, 1000), Random::Real(0, 1), Random::Id());
    };
    EXPECT_EQ(draw(), draw());
}

TEST(RandomTests, RangesKeepTheirEnds)
{
    Random::Seed(1);
    std::set<int> drawn;
    for (int i = 0; i < 1000; ++i) {
        drawn.insert(Random::Whole(-2, 2));
        const float real = Random::Real(-1, 3);
        EXPECT_TRUE(real >= -1 && real <= 3) << real;
    }
    // A thousand draws hit every value that can occur, so the missing 2 shows that Whole leaves
    // out its upper end. Real may reach its own.
    EXPECT_EQ(drawn, (std::set{-2, -1, 0, 1}));
    // An empty range gives back its lower end.
    EXPECT_EQ(Random::Whole(5, 5), 5);
    // The width of this range does not fit into an int, so it must be computed in a wider or
    // unsigned type.
    EXPECT_LT(Random::Whole(INT32_MIN, INT32_MAX), INT32_MAX);
    EXPECT_EQ(Random::Real(0.1f, 0.1f), 0.1f);
}

TEST(RandomTests, PointsFillCircleAndSphereEvenly)
{
    Random::Seed(1);
    int inner = 0, lowerLeft = 0;
    for (int i = 0; i < 4000; ++i) {
        const glm::vec2 point = Random::InUnitCircle();
        const float distance = std::hypot(point.x, point.y);
        ASSERT_LE(distance, 1);
        // Half the radius covers 0.5 * 0.5 = 1/4 of the area, hence 1000 of 4000. Drawing the
        // distance itself evenly would crowd the centre and give about 2000.
        inner += distance < 0.5f;
        lowerLeft += point.x < 0 && point.y < 0;
    }
    // Each is a quarter of the circle.
    EXPECT_NEAR(inner, 1000, 120);
    EXPECT_NEAR(lowerLeft, 1000, 120);

    int core = 0;
    for (int i = 0; i < 4000; ++i) {
        const float distance = glm::length(Random::InUnitSphere());
        ASSERT_LE(distance, 1);
        core += distance < 0.5f;
    }
    EXPECT_NEAR(core, 500, 90) << "an eighth of the sphere";
}

TEST(RandomTests, EveryOrderIsEquallyLikely)
{
    Random::Seed(1);
    std::map<std::array<int, 3>, int> orders;
    for (int i = 0; i < 6000; ++i) {
        std::array<int, 3> list{1, 2, 3};
        Random::Shuffle(list);
        ++orders[list];
    }
    EXPECT_EQ(orders.size(), 6u);
    // Three items have 3! = 6 orders, so 6000 shuffles give about 1000 for each.
    for (const auto& [order, count] : orders)
        EXPECT_NEAR(count, 1000, 150);
}

/*
 * Checks averages over every n-th sample, with transparent colours and with no samples at all.
 */
#include "samples/SimpleAverageColor.h"

#include <gmock/gmock.h>
#include <vector>

namespace Tarmora
{

using Engine::Color;
using Engine::Color32;

TEST(SimpleAverageColorTest, CountsTheSamplesAndSurvivesHavingNone)
{
    using namespace SimpleAverageColor;
    const Color red{1, 0, 0, 1}, clearBlue{0, 0, 1, 0};
    const std::vector<Color32> pixels{Color32(red), Color32(red), Color32(clearBlue)};
    // A step of 2 takes the first and third pixel, with opacities 1 and 0, hence 0.5. A step of 8
    // takes only the first.
    EXPECT_FLOAT_EQ(GetAvgOpacity(pixels, 2), 0.5f);
    EXPECT_FLOAT_EQ(GetAvgRedColor(pixels, 1), 2.0f / 3);
    EXPECT_EQ(GetAvgOpacity(pixels, 8), 1);
    EXPECT_EQ(GetAvgOpacity({}, 8), 0);
    EXPECT_EQ(SimpleAlgorithm(std::vector{red, clearBlue}, 1), (Color{1, 0, 0, 0.5f}));
    EXPECT_EQ(SimpleAlgorithm(std::vector{clearBlue}, 1), (Color{0, 0, 0, 0}));
}

} // namespace Tarmora

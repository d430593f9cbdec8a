/*
 * Averages sampled pixels, either one byte channel scaled to 0 to 1 or whole colours weighted by
 * their alpha.
 */
#include "samples/SimpleAverageColor.h"

namespace Tarmora::SimpleAverageColor
{

using namespace Engine;

namespace
{

float Mean(std::span<const Color32> pixels, std::size_t step, std::uint8_t Color32::* channel)
{
    // A step of 0 skips the loop and ends with a count of 0, hence the test before dividing.
    // Twenty pixels at step 8 sample 0, 8 and 16.
    std::size_t sum = 0, count = 0;
    for (std::size_t i = 0; step > 0 && i < pixels.size(); i += step, ++count)
        sum += pixels[i].*channel;
    return count > 0 ? static_cast<float>(sum) / static_cast<float>(count) / 255 : 0;
}

} // namespace

float GetAvgOpacity(std::span<const Color32> pixels, std::size_t step) { return Mean(pixels, step, &Color32::A); }
float GetAvgRedColor(std::span<const Color32> pixels, std::size_t step) { return Mean(pixels, step, &Color32::R); }

Color SimpleAlgorithm(std::span<const Color> colors, std::size_t step)
{
    Vector4 sum(0);
    float count = 0;
    for (std::size_t i = 0; step > 0 && i < colors.size(); i += step, ++count)
        sum += Vector4(colors[i].R, colors[i].G, colors[i].B, 1) * colors[i].A;
    // Fully clear samples have no weight to divide by.
    if (sum.w == 0)
        return {0, 0, 0, 0};
    return {sum.x / sum.w, sum.y / sum.w, sum.z / sum.w, sum.w / count};
}

} // namespace Tarmora::SimpleAverageColor

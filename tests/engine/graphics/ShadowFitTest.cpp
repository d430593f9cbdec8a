/*
 * Checks that the shadow map's area holds each sampled receiver point the camera can see, without
 * wasting much of the map. Every case samples the view as a grid of rays, keeps the points that
 * lie in the receivers' box and in view, and maps them with the fit's matrix. An upper limit on
 * the pixels keeps a fit that is merely large from passing.
 */
#include "engine/graphics/ShadowFit.h"

#include <glm/ext/matrix_clip_space.hpp>
#include <glm/ext/matrix_transform.hpp>
#include <glm/matrix.hpp>
#include <gtest/gtest.h>

namespace Engine
{

namespace
{

TEST(ShadowFitTest, HoldsWhatTheCameraSeesOfTheReceiversAndLittleElse)
{
    const Matrix toCamera = glm::lookAtLH(Vector3(1, 6, -8), Vector3(0, 1, 0), Vector3(0, 1, 0));
    const Matrix projection = glm::perspectiveLH_NO(0.8f, 0.56f, 0.3f, 1000.0f);
    const Vector3 toSun(-0.5f, 1, -0.6f);
    struct
    {
        const char* What;
        Bounds Receivers;
        int MostPixels; // of 1000 x 1000 for everything
    } cases[] = {
        {"a wide floor without thickness", {{-50, 0, -50}, {50, 0, 50}}, 400'000},
        {"a thing in the middle", {{-1, 0, -1}, {1, 2, 1}}, 60'000},
        {"a thing that is half outside", {{1, 0, -2}, {9, 3, 2}}, 200'000},
        {"what has no end", {Vector3(-1e4f), Vector3(1e4f)}, 1'000'000},
    };
    for (const auto& [what, receivers, mostPixels] : cases) {
        SCOPED_TRACE(what);
        const ShadowFit fit = FitShadow(toCamera, projection, toSun, 20, 1000, receivers);
        EXPECT_LT(fit.Width * fit.Height, mostPixels);
        int count = 0;
        for (int x = -19; x < 20; x += 2) {
            for (int y = -19; y < 20; y += 2) {
                for (int distance = 1; distance < 20; ++distance) {
                    const Vector4 seen = glm::inverse(projection) * Vector4(x / 20.0f, y / 20.0f, 0.5f, 1);
                    // Dividing by z makes the depth along the ray 1 and cancels the missing
                    // division by w, so after scaling the point lies exactly at this distance.
                    const Vector3 ray = Vector3(seen) / seen.z * static_cast<float>(distance);
                    Vector3 point(glm::inverse(toCamera) * Vector4(ray, 1));
                    // Hardly a sample would hit a box without thickness, so the point is moved
                    // onto it. That changes where the camera sees it, hence the second projection
                    // below.
                    if (receivers.Min.y == receivers.Max.y)
                        point.y = receivers.Min.y;
                    const Vector3 back(toCamera * Vector4(point, 1));
                    const Vector4 onScreen = projection * Vector4(back, 1);
                    if (!receivers.Contains(point) || back.z < 0.3f || back.z > 20 ||
                        std::abs(onScreen.x) > onScreen.w || std::abs(onScreen.y) > onScreen.w)
                        continue;
                    const Vector3 place(fit.ToMap * Vector4(point, 1));
                    EXPECT_LT(std::max({std::abs(place.x), std::abs(place.y), std::abs(place.z)}), 1);
                    ++count;
                }
            }
        }
        // Without this a case whose samples were all skipped would pass.
        EXPECT_GT(count, 10);
    }
    // The camera stands at z = -8 and looks towards greater z, so this box is behind it.
    EXPECT_EQ(FitShadow(toCamera, projection, toSun, 20, 1000, {{0, 0, -30}, {1, 1, -29}}).Width, 0) << "out of view";
}

} // namespace

} // namespace Engine

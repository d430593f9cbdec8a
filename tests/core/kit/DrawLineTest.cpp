/*
 * Draws a line from made-up finger positions and checks its points and its renderer, then tries
 * the curve function on its own. A line comes from the Recycler, gets its start and a shared
 * DrawData in Begin, grows with Draw and fades away after Release. The Recycler hands the same
 * object out again, so whatever was changed on the renderer has to be undone by the end of the
 * fade.
 */
#include "core/kit/DrawLine.h"

#include "core/kit/Bezier.h"
#include "engine/graphics/LineRenderer.h"
#include "tests/core/kit/KitWorld.h"
#include "ui/recycler/Recycler.h"

#include <glm/geometric.hpp>

namespace Tarmora
{

namespace
{

using Ambrell::UI::Recycler;
using Engine::Vector3;
using SeatingPeople::Bezier;

struct DrawLineTest : KitWorld
{
    const Engine::Ref<DrawLine> Line = Recycler::Get<DrawLine>();
};

} // namespace

TEST_F(DrawLineTest, FollowsTheFingerAtItsHeight)
{
    const auto data = std::make_shared<DrawData>();
    Line->Begin({0, 0.4f, 0}, data);
    // What was drawn is taken back as long as it is short, and then stays.
    for (const auto& [x, end] : {std::pair(0.3f, 0.0f), {0.31f, 0.2f}}) {
        Line->Draw({x, 7, 0});
        Line->Draw({end, 7, 0});
        Engine::ExpectNear(Line->GetWorldSummaryPoints().back(), {end, 0.4f, 0});
    }

    // A leap leaves one key point behind, and the curve does the rest.
    Line->Draw({5, 7, 0});
    std::vector<Vector3> points = Line->GetWorldSummaryPoints();
    EXPECT_GT(points.size(), 8);
    EXPECT_LT(glm::distance(points.back(), Vector3(5, 0.4f, 0)), 0.6f);
    for (const Vector3& point : points)
        EXPECT_FLOAT_EQ(point.y, 0.4f);
    Line->Draw({0.4f, 7, 0});
    points = Line->GetWorldSummaryPoints();
    Engine::ExpectNear(points.back(), {0.4f, 0.4f, 0});

    // The line keeps the shared data and not a copy, so a height changed after Begin counts for
    // the next Draw.
    data->Height = 3;
    Line->Draw({5, 7, 2});
    EXPECT_GT(Line->GetWorldSummaryPoints().back().y, 2);
}

TEST_F(DrawLineTest, FadesAndComesBackAsItWas)
{
    Engine::LineRenderer& renderer = Line->LineRenderer();
    const auto texture = renderer.TextureOf(Engine::Property::MainTex);
    Run();
    // The alpha of 0.2 is not what is drawn: one frame after Release the start colour is still
    // above 0.9.
    Line->Begin({0, 0.4f, 0}, std::make_shared<DrawData>(DrawData{.LineColor = {1, 0, 0, 0.2f}}));
    Line->Draw({2, 0, 0});
    Line->SetOrderInLayer(5);
    renderer.OwnMaterial()->SetTexture(Engine::Property::MainTex, Engine::Texture::White());
    renderer.SetTiling(Engine::Property::MainTex, {3, 1});
    EXPECT_EQ(Pulses(), "LightImpact ");
    // Its ends are round.
    EXPECT_NEAR(renderer.WorldBounds().Min.x, -0.5f, 0.01f);

    Line->Release();
    Run();
    EXPECT_GT(renderer.StartColor().A, 0.9f);
    RunSeconds(0.5);
    EXPECT_FALSE(Line->Object().IsActive());
    EXPECT_TRUE(renderer.Points().empty());
    EXPECT_EQ(renderer.SortingOrder(), 0);
    EXPECT_EQ(renderer.TextureOf(Engine::Property::MainTex), texture);
    EXPECT_EQ(renderer.VectorOf(Engine::Property(Engine::Property::MainTex).Tiling()).x, 1);
    // The finger is still there.
    Line->Draw({3, 0, 0});
    EXPECT_TRUE(renderer.Points().empty());
    EXPECT_EQ(Recycler::Get<DrawLine>(), Line);
}

TEST(BezierTest, KeepsPointsApart)
{
    const Vector3 before{-1, 0, 0}, from{0, 0, 0}, to{1, 0, 1}, after{2, 0, 1};
    const auto points = Bezier::GetCurveImpruved(10, before, from, to, after, 3, 0.2f);
    ASSERT_GE(points.size(), 4);
    Vector3 last = from;
    for (const Vector3& point : points) {
        // Distances start at from, so a curve that repeated its first point would fail with 0. The
        // last point may come as near as 0.05 to the one before it.
        EXPECT_GE(glm::distance(last, point), point == points[points.size() - 1] ? 0.05f : 0.2f);
        last = point;
    }
    EXPECT_TRUE(Bezier::GetCurveImpruved(1, before, from, to, after, 3, 0.2f).empty());
    EXPECT_TRUE(Bezier::GetCurveImpruved(10, before, from, from, from, 3, 0.2f).empty());
    // At one half the weights are 1/8, 3/8, 3/8 and 1/8, so x is 3/8 + 1/8 = 0.5 and y is 3/8 +
    // 3/8 = 0.75.
    EXPECT_EQ(Bezier::CubeBezierPoint(0.5f, {0, 0, 0}, {0, 1, 0}, {1, 1, 0}, {1, 0, 0}), Vector3(0.5f, 0.75f, 0));
}

} // namespace Tarmora

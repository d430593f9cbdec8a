/*
 * Paints small scenes and reads pixels back to check order, depth, blending, grouping, light and
 * shadow. A test adds items to the fixture's list, adjusts its view, light or background, paints,
 * and compares pixels or the counts in the painter's statistics, which tell of the latest
 * painting. In the usual view the 64 pixels of a row run from -1 to 1, so x = 0.66 lands near
 * pixel 53. The camera looks along +z, so a smaller z is nearer.
 */
#include "engine/graphics/RenderTexture.h"
#include "tests/engine/graphics/Studio.h"

#include <cmath>
namespace Engine
{

namespace
{

using PainterTest = Studio;

// Turns linear light into the stored 8-bit value with the sRGB curve, which is a straight line
// near black and a power above it. 0.3 becomes about 0.584 and so 149. Going through Color32 gives
// the expected values the engine's own rounding.
std::uint8_t Srgb(float linear)
{
    return Color32(Color{linear <= 0.0031308f ? linear * 12.92f : 1.055f * std::pow(linear, 1 / 2.4f) - 0.055f, 0, 0})
        .R;
}

TEST_F(PainterTest, ColorsComeOutAsGivenAndBlendAsGiven)
{
    Add(Square(1, {200, 100, 50}), Flat());
    EXPECT_EQ(PaintMiddle(), Color32(200, 100, 50));
    // Half white over 200, 100, 50 is 227.5, 177.5, 152.5: the mix is made from stored values, not
    // in linear light.
    Add(Square(), Flat({1, 1, 1, 0.5f}, Blending::Alpha), {0, 0, -1});
    EXPECT_THAT(PaintMiddle(), IsAbout(Color32(228, 178, 153), 1));
    // Adds 0.1 x 255 = 25.5 to red and leaves the other two channels alone.
    Add(Square(), Flat({0.1f, 0, 0, 1}, Blending::Additive), {0, 0, -2});
    EXPECT_THAT(PaintMiddle(), IsAbout(Color32(253, 178, 153), 1));
}

// Of two squares over each other, both without depth, the one that is drawn last is seen.
TEST_F(PainterTest, TheOrderOfDrawing)
{
    struct Rank
    {
        int Order, Queue;
        float Z;
    };
    // In the first two cases the weaker criteria speak for the opposite order: the first square is
    // nearer, and in the first case its queue is higher too. Green can only win there if the
    // stronger criterion is looked at before them.
    struct
    {
        const char* What;
        Rank First, Last;
    } cases[] = {
        {"the sorting order comes before all, below 0 too", {-1, 4000, -5}, {0, 3000, 5}},
        {"then the queue", {0, 3000, -5}, {0, 3005, 5}},
        {"then from far to near", {0, 3000, 0.01f}, {0, 3000, 0.0099f}},
        {"a tie keeps the order of adding", {0, 3000, 0}, {0, 3000, 0}},
    };
    for (const auto& [what, first, last] : cases) {
        const bool isTie = first.Z == last.Z;
        for (const bool isReversed : {false, true}) {
            // With a tie the order of adding decides, so the reversed run would rightly end in
            // red.
            if (isReversed && isTie)
                continue;
            SCOPED_TRACE(what);
            Clear();
            const auto add = [&](const Rank& rank, const Color& color) {
                const auto material = Flat(color, Blending::Alpha);
                material->Queue = rank.Queue;
                DrawItem& item = Add(Square(), material, {0, 0, rank.Z});
                item.SortingOrder = rank.Order;
            };
            isReversed ? add(last, Green) : add(first, Red);
            isReversed ? add(first, Red) : add(last, Green);
            EXPECT_EQ(PaintMiddle(), Color32(Green));
        }
    }
}

TEST_F(PainterTest, NearThingsHideFarOnesWhateverTheOrder)
{
    // The sorting order has the near square drawn first, so only the depth test keeps the later
    // green one from covering it.
    Add(Square(0.5f), Flat(Red), {0, 0, -1}).SortingOrder = -1;
    Add(Square(), Flat(Green));
    Picture picture = Paint();
    EXPECT_EQ(picture.At(32, 32), Color32(Red));
    EXPECT_EQ(picture.At(4, 32), Color32(Green));

    // Each camera has a depth of its own: what it shows lies over all below it.
    View over = Front;
    // The second view was copied before this line; from here on the two show separate layers. Blue
    // lies at z = 5, behind everything, and is seen because the second view does not test against
    // the depth of the first.
    Front.Layers = 1 << 0;
    over.Layers = 1 << 3;
    Add(Square(0.25f), Flat(Blue), {0, 0, 5}).Layer = 3;
    picture = Paint({Front, over});
    EXPECT_EQ(picture.At(32, 32), Color32(Blue));
    EXPECT_EQ(picture.At(20, 32), Color32(Red));
}

TEST_F(PainterTest, ADepthMaskHidesWhatIsDrawnAfterItAndLiesBehind)
{
    const auto mask = Flat();
    // The mask still writes depth. Blue is drawn before it and stays, while red comes later, lies
    // behind it and is cut out in the middle.
    mask->WritesColor = false;
    Add(Square(), Flat(Blue), {0, 0, 1});
    Add(Square(0.5f), mask, {0, 0, -1}).SortingOrder = 1;
    Add(Square(), Flat(Red, Blending::Alpha)).SortingOrder = 2;
    const Picture picture = Paint();
    EXPECT_EQ(picture.At(32, 32), Color32(Blue));
    EXPECT_EQ(picture.At(4, 32), Color32(Red));
}

TEST_F(PainterTest, AWindowShowsOneThingInsideAndAnotherOutside)
{
    const auto window = Flat(), inside = Flat(Red), outside = Flat(Green);
    window->Window = Window::Opens;
    // The low queue has the window drawn before the two squares that depend on it, although it is
    // added last.
    window->Queue = 1000;
    inside->Window = Window::OnlyInside;
    outside->Window = Window::OnlyOutside;
    Add(Square(), inside);
    Add(Square(), outside);
    // For red at z = 0 to show in the middle, this nearer square must leave neither color nor
    // depth there.
    Add(Square(0.5f), window, {0, 0, -1});
    const Picture picture = Paint();
    EXPECT_EQ(picture.At(32, 32), Color32(Red));
    EXPECT_EQ(picture.At(4, 32), Color32(Green));
}

TEST_F(PainterTest, MirroredAndFlattenedThings)
{
    struct
    {
        // A negative x alone reverses the winding but not the side that is seen, so the square
        // must still show. Negating z as well turns its front away. A scale of 0 along z keeps the
        // area, a scale of 0 along all axes leaves nothing.
        Vector3 Scale;
        Color32 Seen;
    } cases[] = {
        {{-1, 1, 1}, Color32(Red)}, {{-1, -1, -1}, {0, 0, 0}}, {{1, 1, 0}, Color32(Red)}, {{0, 0, 0}, {0, 0, 0}}};
    for (const Blending blending : {Blending::None, Blending::Alpha}) {
        for (const auto& [scale, seen] : cases) {
            Clear();
            Add(Square(), Flat(Red, blending), {0, 0, 0}, scale);
            EXPECT_EQ(PaintMiddle(), seen) << scale.x << ", " << scale.y << ", " << scale.z;
        }
        Clear();
        // Half a turn without mirroring: the winding seen from the camera is reversed because this
        // really is the back.
        Add(Square(), Flat(Red, blending)).Place = glm::rotate(Matrix(1), 3.14f, Vector3(0, 1, 0));
        EXPECT_EQ(PaintMiddle(), Color32(0, 0, 0)) << "the back is not shown";
    }
}

// The renderer's values win over the material's, a slot's over the whole renderer's.
TEST_F(PainterTest, ValuesOfOneThingLeaveItsNeighboursAlone)
{
    // The items hold pointers to these two, so they have to live until the painting is done.
    PropertyValues whole, slot;
    whole.SetColor(Property::Color, Green);
    slot.SetColor(Property::Color, Blue);
    const auto material = Flat(Red);
    for (int i = 0; i < 3; ++i) {
        DrawItem& item = Add(Square(0.3f), material, {(i - 1) * 0.66f, 0, 0});
        item.Values = i > 0 ? &whole : nullptr;
        item.SlotValues = i > 1 ? &slot : nullptr;
    }
    const Picture picture = Paint();
    EXPECT_EQ(picture.At(11, 32), Color32(Red));
    EXPECT_EQ(picture.At(32, 32), Color32(Green));
    EXPECT_EQ(picture.At(53, 32), Color32(Blue));
}

TEST_F(PainterTest, EqualThingsAreDrawnTogether)
{
    // A deque keeps its elements in place when it grows. The items point into it, which a growing
    // vector would break.
    std::deque<PropertyValues> colors;
    const auto add = [&](std::shared_ptr<Mesh> mesh, std::shared_ptr<Material> material, int count) {
        for (int i = 0; i < count; ++i) {
            colors.emplace_back().SetColor(Property::Color, {i / 300.0f, 0, 0, 1});
            Add(mesh, material).Values = &colors.back();
        }
    };
    const auto one = Flat(), letters = Flat({}, Blending::Alpha);
    const auto square = Square(), other = Square();
    // The two runs of the same square join across the other mesh between them, and 300 different
    // colors do not split them: 2 draws, 300 x 2 triangles.
    add(square, one, 100);
    add(other, one, 100);
    add(square, one, 100);
    Paint();
    EXPECT_EQ(ThePainter.Statistics().Draws, 2);
    EXPECT_EQ(ThePainter.Statistics().Triangles, 600);

    // Letters of ten labels: another mesh each, one material.
    Clear();
    for (int i = 0; i < 10; ++i)
        Add(Square(), letters);
    Paint();
    EXPECT_EQ(ThePainter.Statistics().Draws, 1);
    // What lies outside of the picture is not drawn at all.
    Clear();
    // Bounds from x = 2 to 4 lie wholly beyond the right edge at 1.
    Add(Square(), one, {3, 0, 0}).Bounds = {{2, -1, 0}, {4, 1, 0}};
    Paint();
    EXPECT_EQ(ThePainter.Statistics().Draws, 0);
}

TEST_F(PainterTest, VerticesFollowTheirJoints)
{
    const auto mesh = Square(0.2f);
    // The third value names the joint. The left corners move by -0.5 and the right ones by 0.5,
    // which stretches the square from -0.7 to 0.7, about pixel 10 to 54.
    mesh->SetSurfaces(std::vector<Surface>{{140, 0, 0}, {140, 0, 0}, {140, 0, 1}, {140, 0, 1}});
    const Matrix joints[] = {glm::translate(Matrix(1), {-0.5f, 0, 0}), glm::translate(Matrix(1), {0.5f, 0, 0})};
    const auto material = Flat(Red);
    Add(mesh, material).Joints = joints;
    Add(mesh, material).Joints = joints;
    const Picture picture = Paint();
    EXPECT_EQ(picture.At(12, 32), Color32(Red));
    EXPECT_EQ(picture.At(52, 32), Color32(Red));
    EXPECT_EQ(picture.At(5, 32), Color32(0, 0, 0));
    EXPECT_EQ(ThePainter.Statistics().Draws, 1);
}

TEST_F(PainterTest, AViewWithItsOwnLightKnowsNeitherSunNorShadows)
{
    const auto wall = Square();
    wall->SetNormals(std::vector<Vector3>(4, {0, 0, -1}));
    Add(wall, std::make_shared<Material>(Shader::Load("Lit")));
    // The sun stands behind the wall, so the side that is seen gets none of it.
    Light.ToSun = {0, 1, 1};
    const Color32 fromBehind = PaintMiddle();
    EXPECT_GT(ThePainter.Statistics().ShadowDraws, 0);

    Front.HasOwnLight = true;
    const Color32 own = PaintMiddle();
    EXPECT_GT(own.R, fromBehind.R + 30);
    EXPECT_EQ(ThePainter.Statistics().ShadowDraws, 0);
    // Taking the sky's light away must not change the view either, not even by one step.
    Light.FromAbove = Light.FromBelow = {0, 0, 0};
    EXPECT_THAT(PaintMiddle(), IsAbout(own, 0));
}

TEST_F(PainterTest, CamerasOfOneLensShareTheirShadowMap)
{
    Add(Square(), std::make_shared<Material>(Shader::Load("Lit")));
    Paint();
    const int once = ThePainter.Statistics().ShadowDraws;
    View moved = Front;
    // The two equal views share one shadow map and the moved one needs its own: twice the draws of
    // a single view, not three times.
    moved.ToCamera[3].x += 0.1f;
    Paint({Front, Front, moved});
    EXPECT_GT(once, 0);
    EXPECT_EQ(ThePainter.Statistics().ShadowDraws, 2 * once);
}

// A plain TEST does without the Studio fixture and what that sets up for drawing.
TEST(RenderTextureTest, TakesEveryDrawingWithoutAContext)
{
    Platform::Reset();
    const auto texture = RenderTexture::Temporary(8, 8);
    EXPECT_NO_THROW(texture->Copy(RenderTexture::Temporary(8, 8)));
    EXPECT_NO_THROW(texture->Draw(nullptr, Material(Shader::Load("Unlit"))));
}

// Colour = base x (sky + sun x slope x shadow), computed in linear light. Seen from above, where nothing shines back.
TEST_F(PainterTest, SunAndSkyAndShadow)
{
    const auto lit = std::make_shared<Material>(Shader::Load("Lit"));
    const auto ground = Square(4);
    ground->SetPositions(std::vector<Vector3>{{-4, 0, -4}, {-4, 0, 4}, {4, 0, 4}, {4, 0, -4}});
    ground->SetNormals(std::vector<Vector3>(4, {0, 1, 0}));
    Light.ToSun = {1, 1, 0};
    Light.Sun = {0.4f, 0.3f, 0.2f};
    Light.FromAbove = {0.3f, 0.4f, 0.5f};
    Front.ToCamera = glm::lookAtLH(Vector3(0, 10, 0), Vector3(0, 0, 0), Vector3(0, 0, 1));

    // The sun stands at 45 degrees over the ground, so its light counts with the cosine, about
    // 0.707. Red in the sun is then 0.3 + 0.4 x 0.707 = 0.583 before the curve.
    const float slope = std::sqrt(0.5f);
    const Color32 sunny(Srgb(0.3f + 0.4f * slope), Srgb(0.4f + 0.3f * slope), Srgb(0.5f + 0.2f * slope));
    const Color32 shady(Srgb(0.3f), Srgb(0.4f), Srgb(0.5f));
    // The ground is 10 away from the camera: 13 reaches just past it, 100 far past it, and 0 turns
    // shadows off.
    for (const float distance : {13.0f, 100.0f, 0.0f}) {
        SCOPED_TRACE(distance);
        Light.ShadowDistance = distance;
        Clear();
        Add(ground, lit);
        // It hangs to the right; its shadow falls to the left of it.
        Add(Square(0.2f), lit, {0.5f, 0.5f, 0}).Place =
            glm::rotate(glm::translate(Matrix(1), {0.5f, 0.5f, 0}), -1.5708f, Vector3(1, 0, 0));
        // From a height of 0.5 the shadow moves by 0.5, so it covers x from -0.2 to 0.2, about
        // pixel 26 to 38. The points at 10 across and 50 up lie outside of it.
        const Picture picture = Paint();
        EXPECT_THAT(picture.At(10, 32), IsAbout(sunny, 3));
        EXPECT_THAT(picture.At(32, 32), IsAbout(distance > 0 ? shady : sunny, 3));
        EXPECT_THAT(picture.At(32, 50), IsAbout(sunny, 3));
    }
    Light.ShadowDistance = 100;
    Clear();
    Add(ground, lit).ReceivesShadow = false;
    Add(Square(0.2f), lit, {0.5f, 0.5f, 0});
    EXPECT_THAT(PaintMiddle(), IsAbout(sunny, 3));
}

// Each row of cameras over one lens has a shadow map of its own, whatever the others and the last frame have left.
TEST_F(PainterTest, ShadowsKeepTheirPlaceInAnyCompany)
{
    const auto lit = std::make_shared<Material>(Shader::Load("Lit")), overAll = Flat(Red);
    overAll->TestsDepth = false;
    const auto roof = Square(0.3f), ground = Square(4);
    for (const auto& mesh : {roof, ground})
        mesh->SetNormals(std::vector<Vector3>(4, {0, 0, -1}));
    // The roof hangs at x = 0.5, half a unit in front of the ground, so this direction puts its
    // shadow in the middle.
    Light.ToSun = {1, 0, -1};
    Add(ground, lit);
    Add(roof, lit, {0.5f, 0, -0.5f});
    const Picture alone = Paint();
    ASSERT_LT(alone.At(32, 32).R, alone.At(32, 60).R - 20) << "the roof's shadow";

    View other = Front;
    other.Layers = 1 << 3;
    other.ToCamera[3].x += 0.8f;
    // The sun has no y part, so this square and its shadow stay around y = 0.7 and do not touch
    // row 32, which is compared below.
    Add(Square(0.2f), lit, {0, 0.7f, -1}).Layer = 3;
    Add(Square(0.1f), overAll, {-0.7f, 0.7f, 0}).Layer = 3;
    // The second frame would show anything that the first one left behind in a shadow map.
    for (int frame = 0; frame < 2; ++frame) {
        const Picture picture = Paint({Front, other});
        for (int x = 0; x < 64; x += 4)
            EXPECT_THAT(picture.At(x, 32), IsAbout(alone.At(x, 32), 0)) << x << " in frame " << frame;
    }
}

TEST_F(PainterTest, TheBackgroundRunsFromTheUpperEdgeToTheLowerOne)
{
    Black = {Red, Blue};
    const Picture picture = Paint({});
    EXPECT_THAT(picture.At(5, 63), IsAbout(Color32(Red), 25));
    EXPECT_THAT(picture.At(60, 0), IsAbout(Color32(Blue), 25));
    // The middle is mixed in linear light: half of red and half of blue come out as 188 each,
    // where stored values would give 128.
    EXPECT_THAT(picture.At(32, 32), IsAbout(Color32(188, 0, 188), 3));
}

} // namespace

} // namespace Engine

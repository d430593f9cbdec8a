/*
 * Checks the meshes an image builds when it is simple, sliced, tiled or filled. MakeImage sets
 * type, sprite and size; the mesh is then read back as quads by Pieces and Places, or as triangles
 * by AreaOf and Covers, which also suit shapes that are not rectangles. Private settings are
 * written by name with Set, which builds nothing, so Rebuild or a setter that rebuilds has to
 * follow before the mesh is read.
 */
#include "ui/images/Image.h"

#include "engine/graphics/MeshRenderer.h"
#include "tests/ui/UiWorld.h"

namespace Ambrell::UI
{

namespace
{

using Engine::Vector2, Engine::Vector3, Engine::Vector4;
using testing::ElementsAre;
using testing::IsEmpty;
using Type = Image::Type;
using FillMethod = Image::FillMethod;
using FillDirection = Image::FillDirection;

// A quad by its lower left corner and the opposite one, in the order in which it was drawn, and the same on the
// texture.
struct Piece
{
    Vector4 Place, Uv;
};

// So that what is compared is readable when it differs.
std::string Text(const Vector4& v)
{
    // Adding 0 turns a negative zero into a plain one; otherwise -0.0001 would print as -0 and not
    // match 0.
    const auto round = [](float number) { return std::round(number * 1000) / 1000 + 0.0f; };
    return Engine::Format("{0},{1},{2},{3}", round(v.x), round(v.y), round(v.z), round(v.w));
}

struct ImageTest : UiWorld
{
    // 50 pixels a unit.
    static std::shared_ptr<Engine::Sprite> MakeSprite(int width, int height, const Vector4& border = Vector4(0))
    {
        auto sprite = std::make_shared<Engine::Sprite>(std::make_shared<Engine::Texture>(width, height));
        Set(*sprite, "_border", border);
        return sprite;
    }

    static Image& MakeImage(Vector2 size, Type type, const std::shared_ptr<Engine::Sprite>& sprite)
    {
        auto& image = Make<Image>("Image");
        image.SetImageType(type);
        image.SetSprite(sprite);
        // The size comes last because SetSize rebuilds even when nothing changes, so the mesh is
        // there whatever the earlier setters did.
        image.SetSize(size);
        return image;
    }

    static const Engine::Mesh& MeshOf(Image& image) { return *image.MeshRenderer().Mesh(); }

    // Takes four vertices as one quad and the first and third of them as opposite corners, so it
    // suits meshes made of separate quads. A mirrored quad comes out with its larger x first.
    static std::vector<Piece> Pieces(Image& image)
    {
        const Engine::Mesh& mesh = MeshOf(image);
        std::vector<Piece> pieces;
        for (std::size_t i = 0; i < mesh.Positions().size(); i += 4) {
            const Vector3 from = mesh.Positions()[i], to = mesh.Positions()[i + 2];
            const Vector2 uvFrom = mesh.Uvs()[i], uvTo = mesh.Uvs()[i + 2];
            pieces.push_back({{from.x, from.y, to.x, to.y}, {uvFrom.x, uvFrom.y, uvTo.x, uvTo.y}});
        }
        return pieces;
    }
    static std::vector<std::string> Places(Image& image)
    {
        std::vector<std::string> places;
        for (const Piece& piece : Pieces(image))
            places.push_back(Text(piece.Place));
        return places;
    }

    // What the triangles cover, a unit being the whole.
    static float AreaOf(Image& image)
    {
        const Engine::Mesh& mesh = MeshOf(image);
        float area = 0;
        for (std::size_t i = 0; i < mesh.Triangles().size(); i += 3) {
            const Vector3 a = mesh.Positions()[mesh.Triangles()[i]], b = mesh.Positions()[mesh.Triangles()[i + 1]],
                          c = mesh.Positions()[mesh.Triangles()[i + 2]];
            // Half the cross product of two sides. The absolute value lets the triangles count
            // whichever way they run, and overlapping ones count twice, so a doubled piece shows
            // as too large an area.
            area += std::abs((b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y)) / 2;
        }
        return area;
    }
    // True when the point lies to the right of the three sides of some triangle, that is, inside
    // one that runs clockwise. A point exactly on a side does not count, not even on the diagonal
    // between the two triangles of a quad, so test points have to keep off the edges.
    static bool Covers(Image& image, Vector2 point)
    {
        const Engine::Mesh& mesh = MeshOf(image);
        for (std::size_t i = 0; i < mesh.Triangles().size(); i += 3) {
            const auto side = [&](std::size_t from, std::size_t to) {
                const Vector3 a = mesh.Positions()[mesh.Triangles()[i + from]],
                              b = mesh.Positions()[mesh.Triangles()[i + to]];
                return (b.x - a.x) * (point.y - a.y) - (b.y - a.y) * (point.x - a.x) < 0;
            };
            if (side(0, 1) && side(1, 2) && side(2, 0))
                return true;
        }
        return false;
    }
};

TEST_F(ImageTest, ASpritesOwnOutlineIsStretchedOverTheImage)
{
    const auto sprite = MakeSprite(100, 50);
    Set(*sprite, "_pivot", Vector2(0, 0));
    Set(*sprite, "_vertices", std::vector<Vector2>{{0, 0}, {50, 50}, {100, 0}});
    Set(*sprite, "_triangles", std::vector<std::uint16_t>{0, 1, 2});
    Image& image = MakeImage({4, 6}, Type::Simple, sprite);
    EXPECT_EQ(AreaOf(image), 24);
    Set(image, "_useSpriteMesh", true);
    image.Rebuild();
    // The outline's pixels are shares of the 100 by 50 sprite: x 50 lands in the middle at 0 and y
    // 50 at the top, 3. The pivot in the corner does not move the shape off the object's centre.
    EXPECT_THAT(MeshOf(image).Positions(), ElementsAre(Vector3(-2, -3, 0), Vector3(0, 3, 0), Vector3(2, -3, 0)));
    EXPECT_EQ(MeshOf(image).Uvs()[1], Vector2(0.5f, 1));
    // There is nothing to slice without a border.
    EXPECT_EQ(AreaOf(MakeImage({4, 6}, Type::Sliced, sprite)), 12);
}

TEST_F(ImageTest, ASimpleImageIsOneQuadAroundItsObject)
{
    Image& image = MakeImage({2, 1}, Type::Simple, nullptr);
    EXPECT_THAT(Places(image), ElementsAre("-1,-0.5,1,0.5"));
    EXPECT_EQ(image.MeshRenderer().TextureOf("_MainTex"), Engine::Texture::White());
    EXPECT_EQ(MeshOf(image).LocalBounds().Max, Vector3(1, 0.5f, 0));

    Set(image, "_flipX", true);
    image.Rebuild();
    EXPECT_THAT(Places(image), ElementsAre("1,-0.5,-1,0.5"));

    const auto sprite = MakeSprite(200, 100);
    Set(image, "_preserveAspect", true);
    image.SetSprite(sprite);
    EXPECT_EQ(image.MeshRenderer().TextureOf("_MainTex"), sprite->Texture());
    image.SetSize({4, 4});
    // The sprite is 4 by 2 units, so of 4 by 4 it uses the full width and half the height; of 4 by
    // 1 it uses the full height and a width of 2. The larger x comes first because _flipX is still
    // set.
    EXPECT_THAT(Places(image), ElementsAre("2,-1,-2,1"));
    image.SetSize({4, 1});
    EXPECT_THAT(Places(image), ElementsAre("1,-0.5,-1,0.5"));
    image.SetNativeSize();
    EXPECT_EQ(image.Size(), Vector2(4, 2));

    image.SetColor({1, 0, 0, 0.5f});
    // Half of 255 is 127.5, which is rounded up.
    EXPECT_EQ(MeshOf(image).Colors()[3], Engine::Color32(255, 0, 0, 128));
    image.SetFillAmount(1.7f);
    EXPECT_EQ(image.FillAmount(), 1);
    EXPECT_THROW(image.SetImageType(static_cast<Type>(9)), std::out_of_range);
    // The refused type leaves the quad that was there.
    EXPECT_EQ(Places(image).size(), 1);
}

TEST_F(ImageTest, OnlyChangesRebuildButForTheSize)
{
    Image& image = MakeImage({2, 1}, Type::Simple, nullptr);
    // Takes the mesh away first, so that one is there afterwards only if the change built it.
    const auto isBuilt = [&](auto change) {
        image.MeshRenderer().SetMesh(nullptr);
        change();
        return image.MeshRenderer().Mesh() != nullptr;
    };
    EXPECT_FALSE(isBuilt([&] { image.SetColor({1, 1, 1, 1}); }));
    // 2 is cut to 1, the amount the image already has.
    EXPECT_FALSE(isBuilt([&] { image.SetFillAmount(2); }));
    EXPECT_TRUE(isBuilt([&] { image.SetSize(image.Size()); }));
    EXPECT_TRUE(isBuilt([&] { image.SetFillAmount(0.5f); }));
}

TEST_F(ImageTest, ImagesShareAMaterialAndCopiesKeepTheirOwn)
{
    Image &one = MakeImage({1, 1}, Type::Simple, nullptr), &other = MakeImage({1, 1}, Type::Simple, nullptr);
    EXPECT_EQ(one.MeshRenderer().SharedMaterial(), other.Material());

    one.MeshRenderer().OwnMaterial()->SetFloat("_Glow", 0.5f);
    Image& copy = *Copy(one.Object()).Get<Image>();
    EXPECT_EQ(copy.MeshRenderer().FloatOf("_Glow"), 0.5f);
    copy.SetSize({5, 5});
    // Had the copy shared its mesh with the first image, this one would have grown too.
    EXPECT_THAT(Places(one), ElementsAre("-0.5,-0.5,0.5,0.5"));

    Engine::SceneObject& plain = Engine::SceneObject::CreateTemplate("Template");
    // A new material object with the contents of the first image's. Had the copy gone back to that
    // one, the last comparison would fail.
    Set(plain.Add<Image>(), "_material", std::make_shared<Engine::Material>(*one.Material()));
    Image& made = *Copy(plain).Get<Image>();
    EXPECT_EQ(made.MeshRenderer().SharedMaterial(), made.Material());
    EXPECT_NE(made.Material(), one.Material());
    DestroyNow(plain);
}

TEST_F(ImageTest, ASlicedImageKeepsItsBorder)
{
    // A border of 10 pixels is 0.2 units, and 0.2 of the texture. Pieces come column by column
    // from the left and bottom up within a column, so the centre has index 4.
    Image& image = MakeImage({2, 1}, Type::Sliced, MakeSprite(50, 50, {10, 10, 10, 10}));
    EXPECT_THAT(Places(image), ElementsAre("-1,-0.5,-0.8,-0.3", "-1,-0.3,-0.8,0.3", "-1,0.3,-0.8,0.5",
                                           "-0.8,-0.5,0.8,-0.3", "-0.8,-0.3,0.8,0.3", "-0.8,0.3,0.8,0.5",
                                           "0.8,-0.5,1,-0.3", "0.8,-0.3,1,0.3", "0.8,0.3,1,0.5"));
    EXPECT_EQ(Text(Pieces(image)[4].Uv), "0.2,0.2,0.8,0.8");
    image.SetFillCenter(false);
    EXPECT_EQ(Pieces(image).size(), 8);

    // What is too narrow for both sides has no middle, and a mirrored one never has.
    image.SetSize({0.3f, 1});
    // The two sides need 0.4 but have 0.3, so they meet at 0. Index 3 is the bottom of the middle
    // column, which is left without width.
    EXPECT_EQ(Text(Pieces(image)[3].Place), "0,-0.5,0,-0.3");
    Set(image, "_flipX", true);
    image.SetSize({2, 1});
    // Mirrored, the first column runs from the right edge as far as the middle instead of keeping
    // its 0.2.
    EXPECT_EQ(Text(Pieces(image)[0].Place), "1,-0.5,0,-0.3");

    image.SetSprite(MakeSprite(50, 50));
    EXPECT_EQ(Pieces(image).size(), 1);
    Set(image, "_useCustomBorder", true);
    Set(image, "_customBorder", Vector4(5, 10, 15, 20));
    Set(image, "_flipX", false);
    image.Rebuild();
    // The custom border begins with left and bottom: 5 pixels are 0.1 units, 10 are 0.2.
    EXPECT_EQ(Text(Pieces(image)[0].Place), "-1,-0.5,-0.9,-0.3");
    EXPECT_EQ(Text(Pieces(image)[0].Uv), "0,0,0.1,0.2");
}

TEST_F(ImageTest, ASlicedImageCanBeFilledFromEverySide)
{
    struct
    {
        FillDirection Direction;
        float Amount;
        std::size_t Count;
        const char* Cut; // the last piece, or the first one, which the fill's edge crosses
        const char* Uv;
    } const cases[] = {
        {FillDirection::Right, 0.5f, 6, "-0.8,0.8,0,1", "0.2,0.8,0.5,1"},
        {FillDirection::Left, 0.5f, 6, "0.8,0.8,1,1", "0.8,0.8,1,1"},
        {FillDirection::Up, 0.95f, 9, "0.8,0.8,1,0.9", "0.8,0.8,1,0.9"},
        {FillDirection::Down, 0.05f, 3, "0.8,0.9,1,1", "0.8,0.9,1,1"},
        {FillDirection::Right, 0.0005f, 0, "", ""},
        {FillDirection::Right, 1, 9, "0.8,0.8,1,1", "0.8,0.8,1,1"},
    };
    // The image reaches from -1 to 1, with its inner edges at -0.8 and 0.8. Half of it towards the
    // right ends at 0, in the middle of the second column, so u stops at 0.2 + 0.6 / 2 = 0.5 and
    // the third column is left out: 6 pieces. Upwards, 0.95 ends at y 0.9, halfway through the top
    // row. An amount of 0.0005 is too little for a piece.
    Image& image = MakeImage({2, 2}, Type::SlicedFilled, MakeSprite(50, 50, {10, 10, 10, 10}));
    for (const auto& [direction, amount, count, cut, uv] : cases) {
        Set(image, "_fillDirection", direction);
        image.SetFillAmount(amount);
        // The second case has the same amount as the first, so SetFillAmount would not build again
        // for the new direction.
        image.Rebuild();
        const std::vector<Piece> pieces = Pieces(image);
        ASSERT_EQ(pieces.size(), count) << amount;
        if (count > 0) {
            EXPECT_EQ(Text(pieces.back().Place), cut);
            EXPECT_EQ(Text(pieces.back().Uv), uv);
            EXPECT_NEAR(AreaOf(image), 4 * amount, 1e-3f);
        }
    }
}

TEST_F(ImageTest, TilesKeepTheirSizeAndTheLastIsCut)
{
    const auto sprite = MakeSprite(50, 50);
    Image& image = MakeImage({3.5f, 1}, Type::Tiled, sprite);
    // A tile is 1 unit wide: three whole ones fit and half of a fourth, whose u therefore stops at
    // 0.5.
    EXPECT_THAT(Places(image),
                ElementsAre("-1.75,-0.5,-0.75,0.5", "-0.75,-0.5,0.25,0.5", "0.25,-0.5,1.25,0.5", "1.25,-0.5,1.75,0.5"));
    EXPECT_EQ(Text(Pieces(image).back().Uv), "0,0,0.5,1");
    // A texture that repeats by itself needs one quad.
    sprite->Texture()->SetWrap(Engine::WrapMode::Repeat);
    image.Rebuild();
    EXPECT_THAT(Places(image), ElementsAre("-1.75,-0.5,1.75,0.5"));
    EXPECT_EQ(Text(Pieces(image)[0].Uv), "0,0,3.5,1");
    image.SetFillCenter(false);
    // Without a border the centre is the whole image.
    EXPECT_THAT(Places(image), IsEmpty());
}

TEST_F(ImageTest, TheBorderIsTiledToo)
{
    Image& image = MakeImage({2, 1}, Type::Tiled, MakeSprite(50, 50, {10, 10, 10, 10}));
    // 1.6 units of tiles 0.6 wide, and one row.
    EXPECT_EQ(Pieces(image).size(), (3 + 2) * (1 + 2));
    EXPECT_NEAR(AreaOf(image), 2, 1e-4f);
    // The third tile of the lower edge starts at -0.8 + 2 * 0.6 = 0.4 and has room for 0.4 of its
    // 0.6 units, so u ends at 0.6 instead of 0.8.
    EXPECT_EQ(Text(Pieces(image)[3].Place), "0.4,-0.5,0.8,-0.3");
    EXPECT_EQ(Text(Pieces(image)[3].Uv), "0.2,0,0.6,0.2");
    image.SetFillCenter(false);
    // Three tiles each along top and bottom, one at either side, and four corners.
    EXPECT_EQ(Pieces(image).size(), 2 * 3 + 2 * 1 + 4);
    EXPECT_FALSE(Covers(image, {0.1f, 0.1f}));

    // Nothing but border, and no room: there is nothing to count.
    image.SetSprite(MakeSprite(20, 20, {10, 10, 10, 10}));
    image.SetFillCenter(true);
    image.SetSize({0, 0});
    EXPECT_NEAR(AreaOf(image), 0, 1e-6f);
}

TEST_F(ImageTest, TooManyTilesBecomeLarger)
{
    struct
    {
        Vector2 Size;
        bool HasCenter;
        Vector4 Border;
        std::size_t Most, Least;
    } const cases[] = {
        {{300, 300}, true, Vector4(0), 127 * 127, 127 * 127},
        {{300, 150}, true, Vector4(5), 16250, 15800},
        {{100000, 1}, true, Vector4(0), 16250, 16000},
        {{90000, 30000}, false, Vector4(5), 16250, 16000},
    };
    // A mesh takes at most 65000 vertices, which is 16250 quads. 300 by 300 units would need 90000
    // tiles of one unit; a square grid gets 127 * 127 = 16129, since 128 * 128 = 16384 is too
    // many. A single row or a bare frame can come closer to the limit.
    for (const auto& [size, hasCenter, border, most, least] : cases) {
        Image& image = MakeImage({1, 1}, Type::Tiled, MakeSprite(50, 50, border));
        image.SetFillCenter(hasCenter);
        // Drops what was logged before, so that the warning comes from SetSize alone.
        Logged();
        image.SetSize(size);
        EXPECT_THAT(Logged(), ElementsAre("Too many tiles on image Image; larger tiles are used."));
        EXPECT_LE(Pieces(image).size(), most) << size.x;
        EXPECT_GE(Pieces(image).size(), least) << size.x;
        // Larger tiles still have to reach the corner. The two distances are less than the
        // border's 0.1 units, and they differ to keep the point off a quad's diagonal, which
        // Covers does not count.
        EXPECT_TRUE(Covers(image, size / 2.0f - Vector2(0.04f, 0.07f))) << size.x;
    }
}

TEST_F(ImageTest, AFilledImageShowsItsShare)
{
    // Two points of a square from -1 to 1: one that is shown, one that is not.
    struct
    {
        FillMethod Method;
        int Origin;
        bool IsClockwise;
        float Amount;
        Vector2 Shown, Hidden;
    } const cases[] = {
        {FillMethod::Horizontal, 0, true, 0.25f, {-0.6f, 0.9f}, {-0.4f, 0.9f}},
        {FillMethod::Horizontal, 1, true, 0.25f, {0.6f, 0.9f}, {0.4f, 0.9f}},
        {FillMethod::Vertical, 0, true, 0.25f, {0.9f, -0.6f}, {0.9f, -0.4f}},
        {FillMethod::Vertical, 1, true, 0.25f, {0.9f, 0.6f}, {0.9f, 0.4f}},
        {FillMethod::Radial90, 0, false, 0.5f, {0.9f, 0.8f}, {0.8f, 0.9f}},
        {FillMethod::Radial90, 0, true, 0.5f, {0.8f, 0.9f}, {0.9f, 0.8f}},
        {FillMethod::Radial90, 1, true, 0.5f, {0.9f, -0.8f}, {0.8f, -0.9f}},
        {FillMethod::Radial90, 2, true, 0.5f, {-0.8f, -0.9f}, {-0.9f, -0.8f}},
        {FillMethod::Radial90, 3, true, 0.5f, {-0.9f, 0.8f}, {-0.8f, 0.9f}},
        {FillMethod::Radial180, 0, true, 0.5f, {-0.1f, 0.9f}, {0.1f, 0.9f}},
        {FillMethod::Radial180, 0, false, 0.5f, {0.1f, 0.9f}, {-0.1f, 0.9f}},
        {FillMethod::Radial180, 1, true, 0.5f, {0.9f, 0.1f}, {0.9f, -0.1f}},
        {FillMethod::Radial180, 2, true, 0.5f, {0.1f, 0.9f}, {-0.1f, 0.9f}},
        {FillMethod::Radial180, 3, true, 0.5f, {0.9f, -0.1f}, {0.9f, 0.1f}},
        {FillMethod::Radial360, 0, true, 0.5f, {-0.1f, 0.8f}, {0.1f, 0.9f}},
        {FillMethod::Radial360, 0, true, 0.125f, {-0.8f, -0.9f}, {-0.9f, -0.8f}},
        {FillMethod::Radial360, 1, true, 0.5f, {0.1f, -0.1f}, {0.1f, 0.1f}},
        {FillMethod::Radial360, 2, false, 0.5f, {-0.1f, 0.8f}, {0.1f, 0.9f}},
        {FillMethod::Radial360, 3, true, 0.75f, {0.1f, -0.1f}, {-0.1f, -0.1f}},
    };
    // The radial amounts put the edge on an axis or a diagonal of the square, where the share of
    // the angle equals the share of the area, so one area check serves for straight and radial
    // methods. For example, 0.125 of Radial360 clockwise from the bottom is 45 degrees: the
    // triangle between centre, bottom and lower left corner, whose area is 0.5 = 4 * 0.125.
    Image& image = MakeImage({2, 2}, Type::Filled, MakeSprite(100, 100));
    for (const auto& [method, origin, isClockwise, amount, shown, hidden] : cases) {
        Set(image, "_fillMethod", method);
        Set(image, "_fillOrigin", origin);
        Set(image, "_fillClockwise", isClockwise);
        // The amount goes from 1 to 0, to the case's own and back to 1, so that each call is a
        // change and rebuilds with the fields set above.
        image.SetFillAmount(0);
        EXPECT_NEAR(AreaOf(image), 0, 1e-6f);
        image.SetFillAmount(amount);
        const std::string which = Engine::NameOf(method) + " from " + std::to_string(origin);
        EXPECT_NEAR(AreaOf(image), 4 * amount, 1e-3f) << which;
        EXPECT_TRUE(Covers(image, shown)) << which;
        EXPECT_FALSE(Covers(image, hidden)) << which;
        // The picture is not bent.
        for (std::size_t i = 0; i < MeshOf(image).Positions().size(); ++i)
            Engine::ExpectNear(Vector3(MeshOf(image).Uvs()[i], 0),
                               (MeshOf(image).Positions()[i] + 1.0f) / 2.0f * Vector3(1, 1, 0));
        image.SetFillAmount(1);
        EXPECT_THAT(Places(image), ElementsAre("-1,-1,1,1")) << which;
    }
}

TEST_F(ImageTest, FillsTheScreenWhenItChanges)
{
    using enum ResizeType;
    struct
    {
        ResizeType Axes;
        bool KeepAspect;
        Vector2 Size;
    } const cases[] = {
        {Width, true, {11, 11}},          {Width, false, {11, 3}}, {Height, true, {22, 22}},
        {Width | Height, true, {22, 22}}, {None, false, {2, 3}},
    };
    Engine::Screen::SetSize(500, 1000);
    Image::Init();
    std::vector<Image*> images;
    int fits = 0;
    // The camera will show 10 by 20 units and the offset adds 1 and 2, giving 11 for the width and
    // 22 for the height. _keepAspect copies the fitted value to the other axis, or the larger one
    // if both are fitted; the image's own 2 to 3 is not kept.
    for (const auto& [axes, keepAspect, size] : cases) {
        images.push_back(&MakeImage({2, 3}, Type::Simple, nullptr));
        Set(*images.back(), "_resizeType", axes);
        Set(*images.back(), "_keepAspect", keepAspect);
        Set(*images.back(), "_offset", Vector2(1, 2));
        images.back()->FillToScreen.Add(*images.back(), [&](Vector2) { ++fits; });
        images.back()->FillScreen();
    }
    EXPECT_EQ(fits, 0) << "There is no camera yet.";
    MakeCamera(0).HostCamera().SetSize(10 / (9.0f / 16) / 2);
    Engine::Frame::Run();
    // The camera's arrival alone fits nothing; the new screen size below does.
    EXPECT_EQ(fits, 0);

    // The same shape with twice the pixels, so the camera still shows 10 by 20.
    Engine::Screen::SetSize(1000, 2000);
    Engine::Frame::Run();
    Engine::Frame::Run();
    // One fit for each image except the one with None, and the second frame adds no more.
    EXPECT_EQ(fits, 4);
    for (std::size_t i = 0; i < images.size(); ++i)
        Engine::ExpectNear(Vector3(images[i]->Size(), 0), Vector3(cases[i].Size, 0));
}

TEST_F(ImageTest, KnowsItsCorners)
{
    Image& image = MakeImage({2, 1}, Type::Simple, nullptr);
    image.Object().SetLocalPosition({5, 6, 7}).SetLocalScale(2).SetLocalRotation({0, 0, 90});
    // The corner (1, 0.5), doubled and turned by 90 degrees, is (-1, 2). x and y are counted from
    // the object, but z is the object's own 7.
    Engine::ExpectNear(image.CornersOuter().UpperRight, {-1, 2, 7});
    // Sorted again after the turn: the box reaches 1 sideways and 2 up and down from (5, 6).
    Engine::ExpectNear(image.NormalizedCorners().UpperRight, {6, 8, 7});
    Engine::ExpectNear(image.NormalizedCorners().BottomLeft, {4, 4, 7});
}

} // namespace

} // namespace Ambrell::UI

/*
 * Checks how textures get from memory or files to the screen: the order of rows, formats, tiling,
 * drawing into render textures, and loading. Most tests put a texture on the studio's square,
 * which fills the picture of 64 x 64, and look at single pixels. Those for render textures read
 * the texture itself back instead.
 */
#include "engine/graphics/Texture.h"

#include "engine/graphics/RenderTexture.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "tests/engine/graphics/Studio.h"

namespace Engine
{

namespace
{

class TextureTest : public Studio
{
protected:
    // Blends by alpha, so clear parts of a texture let the black background through.
    static std::shared_ptr<Material> Showing(std::shared_ptr<Texture> texture)
    {
        const auto material = Flat({}, Blending::Alpha);
        material->SetTexture(Property::MainTex, std::move(texture));
        return material;
    }
};

TEST_F(TextureTest, TheFirstRowIsTheLowest)
{
    const auto texture = std::make_shared<Texture>(2, 2);
    texture->SetPixels(std::vector<Color32>{{255, 0, 0}, {0, 255, 0}, {0, 0, 255}, {255, 255, 0}});
    Add(Square(), Showing(texture));
    Picture picture = Paint();
    // Each texel covers 32 pixels. Pixel 8 lies between the edge and the centre of its texel, so
    // filtering can't mix in a neighbour.
    EXPECT_EQ(picture.At(8, 8), Color32(255, 0, 0));
    EXPECT_EQ(picture.At(56, 8), Color32(0, 255, 0));
    EXPECT_EQ(picture.At(8, 56), Color32(0, 0, 255));

    // A part is replaced after the texture was drawn.
    texture->SetPixels(1, 0, 1, 2, std::vector<Color32>{{9, 9, 9}, {7, 7, 7}});
    picture = Paint();
    // The left column is outside the replaced part and keeps its colour.
    EXPECT_EQ(picture.At(8, 8), Color32(255, 0, 0));
    EXPECT_EQ(picture.At(56, 8), Color32(9, 9, 9));
    EXPECT_EQ(picture.At(56, 56), Color32(7, 7, 7));
    // Column 1 and a width of 2 would end at 3, beyond the width of 2.
    EXPECT_THROW(texture->SetPixels(1, 1, 2, 1, std::vector<Color32>(2)), std::out_of_range);
}

TEST_F(TextureTest, GlyphsAreCoverage)
{
    const auto texture = std::make_shared<Texture>(1, 1, TextureFormat::Coverage8);
    // The coverage acts as alpha while the colour comes from the mesh: 128 of 255 leaves half of
    // (200, 100, 0).
    texture->SetCoverage(0, 0, 1, 1, std::vector<std::uint8_t>{128});
    Add(Square(1, {200, 100, 0}), Showing(texture));
    EXPECT_THAT(PaintMiddle(), IsAbout(Color32(100, 50, 0), 1));
}

TEST_F(TextureTest, TilingRepeatsAndMirrors)
{
    const auto texture = std::make_shared<Texture>(2, 1);
    texture->SetPixels(std::vector<Color32>{{255, 0, 0}, {0, 255, 0}});
    texture->SetWrap(WrapMode::Repeat);
    const auto material = Showing(texture);
    Add(Square(), material);
    material->SetTiling(Property::MainTex, {2, 1});
    // Pixel 40 is at 0.63 of the width; doubled that is 1.27, which repeats as 0.27, in the red
    // half.
    EXPECT_THAT(Paint().At(40, 32), IsAbout(Color32(255, 0, 0), 10));
    material->SetTiling(Property::MainTex, {-1, 1});
    // Pixel 16 is at 0.26; mirrored that is -0.26, which repeats as 0.74, in the green half.
    EXPECT_THAT(Paint().At(16, 32), IsAbout(Color32(0, 255, 0), 10));
    material->SetOffset(Property::MainTex, {0.5f, 0});
    // The offset is added after the tiling: -0.26 + 0.5 = 0.24, red again.
    EXPECT_THAT(Paint().At(16, 32), IsAbout(Color32(255, 0, 0), 10));
    EXPECT_EQ(material->TilingOf(Property::MainTex), Vector2(-1, 1));
}

TEST_F(TextureTest, ARenderTextureBeginsClearAndKeepsItsStamps)
{
    RenderTexture map(16, 16);
    EXPECT_EQ(map.Read().At(3, 3), Color32(0, 0, 0, 0));

    const auto brush = std::make_shared<Texture>(1, 1);
    brush->SetPixels(std::vector<Color32>{{255, 128, 0}});
    // The brush covers a quarter of the map: a texture that isn't repeated ends at its edges.
    const auto stamp = [&](float x, float y) {
        // The outer ring of texels stays clear. Beyond the edges the ring's colour goes on, so
        // nothing is drawn there.
        const auto edge = std::make_shared<Texture>(4, 4);
        edge->SetPixels(1, 1, 2, 2, std::vector<Color32>(4, Color32(255, 128, 0)));
        const auto material = Flat({}, Blending::Alpha);
        // The brush is read at 2 * (place - x), which runs from 0 to 1 between x and x + 0.5. With
        // x = 0.5 that is pixels 8 to 15 of 16.
        material->SetTiling(Property::MainTex, {2, 2}, {-2 * x, -2 * y});
        map.Draw(edge, *material);
    };
    stamp(0, 0);
    stamp(0.5f, 0.5f);
    const Picture picture = map.Read();
    // The first stamp is still there after the second, so Draw adds to what the map holds.
    EXPECT_EQ(picture.At(4, 4), Color32(255, 128, 0));
    EXPECT_EQ(picture.At(12, 12), Color32(255, 128, 0));
    EXPECT_EQ(picture.At(4, 12), Color32(0, 0, 0, 0));

    // It can be shown and copied like any other texture.
    auto copy = RenderTexture::Temporary(16, 16);
    // Only the address is kept, to recognise the same texture when it is handed out again.
    const Texture* memory = copy.get();
    copy->Copy(std::make_shared<Texture>(16, 16));
    // Copying replaces everything, with clear pixels too. A single texel, as below, is stretched
    // over the whole.
    EXPECT_EQ(copy->Read().At(12, 12), Color32(0, 0, 0, 0));
    copy->Copy(brush);
    EXPECT_EQ(copy->Read().At(12, 12), Color32(255, 128, 0));
    // The first one is still held, so another must be given. Once it is let go it is given out
    // again, and comes back clear.
    EXPECT_NE(RenderTexture::Temporary(16, 16).get(), memory);
    copy.reset();
    EXPECT_EQ(RenderTexture::Temporary(16, 16).get(), memory);
    EXPECT_EQ(RenderTexture::Temporary(16, 16)->Read().At(12, 12), Color32(0, 0, 0, 0));
}

TEST_F(TextureTest, AnAreaOfARenderTextureIsDrawnAlone)
{
    const auto white = std::make_shared<Texture>(1, 1);
    white->SetPixels(std::vector<Color32>{{255, 255, 255}});
    const auto source = std::make_shared<RenderTexture>(8, 8);
    RenderTexture map(8, 8);
    map.Copy(white);
    // The source is made in the middle of this, and is clear all the same.
    map.Copy(source, {0.3f, 0.5f, 0.15f, 0.25f});
    // On 8 pixels the area goes from 2.4 to 3.6 in x and from 4 to 6 in y, which covers columns 2
    // and 3 and rows 4 and 5. Clear pixels replace the white there instead of being blended.
    const Picture picture = map.Read();
    for (int y = 0; y < 8; ++y)
        for (int x = 0; x < 8; ++x)
            EXPECT_EQ(picture.At(x, y).R, x >= 2 && x < 4 && y >= 4 && y < 6 ? 0 : 255) << x << ' ' << y;
    EXPECT_EQ(source->Read().At(7, 0), Color32(0, 0, 0, 0));
}

TEST_F(TextureTest, PictureFiles)
{
    // The two folders are made the same, so what the test saves can be loaded as an asset.
    Files::SetAssetFolder(Files::DataFolder());
    Picture picture{2, 2, {{255, 0, 0}, {0, 255, 0}, {0, 0, 255}, {255, 255, 255, 0}}};
    picture.SavePng(Files::DataFolder() + "/Dots.png");
    // The last pixel is white with no alpha, and its colour must survive the file as well.
    EXPECT_EQ(Picture::Load("Dots.png").Pixels, picture.Pixels);
    const auto texture = Texture::Load("Dots");
    EXPECT_EQ(texture, Texture::Load("Dots"));
    EXPECT_EQ(texture->Width(), 2);
    EXPECT_EQ(texture->Wrap(), WrapMode::Clamp);

    ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/Tiles.png", Files::ReadAsset("Dots.png").Bytes));
    // A file of the same name beside the picture holds its settings; without one the texture is
    // clamped.
    ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/Tiles.texture", R"({"Repeats": true})"));
    EXPECT_EQ(Texture::Load("Tiles")->Wrap(), WrapMode::Repeat);

    ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/Broken.png", "no picture"));
    // Empties the log, so only the messages of the loads below are counted.
    Log::Take();
    // Holds the textures, so the second round asks for paths whose textures are still in use. Four
    // loads then give two messages, one for each path.
    std::vector<std::shared_ptr<Texture>> standIns;
    for (int i = 0; i < 2; ++i)
        for (const char* path : {"Broken", "Missing"})
            standIns.push_back(Texture::Load(path));
    EXPECT_GT(standIns[0]->Width(), 0);
    const std::vector<LogRecord> log = Log::Take();
    ASSERT_EQ(log.size(), 2u);
    EXPECT_THAT(log[0].Text, testing::HasSubstr("assets/Broken.png"));
    EXPECT_THAT(log[1].Text, testing::HasSubstr("assets/Missing.png"));
}

} // namespace

} // namespace Engine

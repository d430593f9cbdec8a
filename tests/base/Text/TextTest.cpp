/*
 * Checks the label as a whole: its events, the choice of font and material, and the meshes it
 * draws. Setters change the label, and the tests then read the colours and boxes of its own mesh
 * and of the child objects that carry shadow, outline and pictures. Four colours belong to each
 * letter, so an index of 4 is the second letter. Shadow and Outline are plain fields, which is why
 * RebuildEffects follows them, and the removal of parts is checked after a frame has run.
 */
#include "base/Text/Text.h"

#include "engine/Frame.h"
#include "engine/graphics/GlyphAtlas.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"
#include "engine/platform/Log.h"
#include "tests/base/Text/LabelTest.h"

#include <gmock/gmock.h>

namespace Ambrell::UI
{

namespace
{

using Engine::Color32;
using testing::Each;
using testing::ElementsAre;
using testing::SizeIs;

using TextTest = LabelTest;

TEST_F(TextTest, ALabelTellsWhenItsTextChanges)
{
    Text& label = Make("a");
    // Six setters follow but only three tellings. As each carries the new text, setting the same
    // "a" again told nothing.
    std::vector<std::string> told;
    label.ValueChanged.Add(label, [&](const std::string& text) { told.push_back(text); });
    label.SetValue("a");
    // A tab becomes four blanks, and the carriage return is dropped.
    label.SetValue("a\tb\r\nc");
    label.SetScale(2);
    label.SetAllowEmoji(true);
    label.SetQuality(32);
    label.SetQuality(32);
    EXPECT_THAT(told, testing::AllOf(SizeIs(3), Each("a    b\nc")));
    EXPECT_EQ(label.Value(), "a    b\nc");
}

TEST_F(TextTest, FontsAndMaterialsComeFromTheTextData)
{
    const auto other = std::make_shared<BlockFont>(), unlisted = std::make_shared<BlockFont>();
    // A copy, so that comparing pointers tells it from Letters.
    const auto thick = std::make_shared<Engine::Material>(*Letters);
    Names->Fonts.push_back(other);
    Names->Materials.push_back({other, thick});
    Text& label = Make("a");
    EXPECT_EQ(label.Font(), Blocks);
    EXPECT_EQ(label.Material(), Letters);
    // Neither is taken: the font isn't listed, and the material belongs to another font than the
    // one in use.
    label.SetFont(unlisted);
    label.SetMaterial(thick);
    EXPECT_EQ(label.Font(), Blocks);
    EXPECT_EQ(label.Material(), Letters);
    // The listed font brings its own material along.
    label.SetFont(other);
    EXPECT_EQ(label.Renderer().SharedMaterial(), thick);

    // Without any font the text is kept, and nothing is drawn.
    Names->Fonts.clear();
    Text& bare = Make("b");
    bare.Init();
    EXPECT_EQ(bare.Value(), "b");
    EXPECT_EQ(Engine::Log::Take().back().Text, "Font not found! Create new font.");
}

TEST_F(TextTest, AFadeReachesEverything)
{
    // This picture isn't marked as coloured, so it stays white below and takes only the label's
    // alpha.
    TextData::AddRuntimeQuad("Coin", QuadData(std::make_shared<Engine::Texture>(4, 4)));
    Text& label = Make("a<c=red>b</c><q=Coin>");
    label.Shadow = label.Outline = true;
    label.ShadowData().Color = {0, 0, 0, 0.5f};
    label.RebuildEffects();
    for (const int alpha : {255, 128, 0}) {
        label.SetColor(Engine::Color(Color32(0, 0, 255, alpha)));
        // The shadow's own alpha of 0.5 multiplies the label's, rounded up: 255 gives 128, 128
        // gives 64, 0 gives 0.
        const int half = (alpha + 1) / 2;
        EXPECT_THAT(ColorsOf(label.Object()).first(4), Each(Color32(0, 0, 255, alpha)));
        // A tag's colour replaces the label's blue, but the label's alpha still applies.
        EXPECT_THAT(ColorsOf(label.Object()).subspan(4), Each(Color32(255, 0, 0, alpha)));
        EXPECT_THAT(ColorsOf(*Parts(label, "Shadow").at(0)), Each(Color32(0, 0, 0, half)));
        EXPECT_THAT(ColorsOf(*Parts(label, "Outline").at(7)), Each(Color32(0, 0, 0, alpha)));
        EXPECT_THAT(ColorsOf(*label.Quads()[0].SceneObject()), Each(Color32(255, 255, 255, alpha)));
    }
    // What was coloured while nothing could be seen shows once the label does.
    label.SetValue("<c=red>b</c>");
    // The red was set while the label's alpha was 0. It must come back in full, which it couldn't
    // if the faded colours were all that was kept.
    label.SetColor({1, 1, 1, 1});
    EXPECT_THAT(ColorsOf(label.Object()), Each(Color32(255, 0, 0)));
}

TEST_F(TextTest, ShadowAndOutlineComeAndGo)
{
    Text& label = Make("aaaaaaaaaaaaaaaa"); // shrunk to a half
    // Hidden before the parts exist, to see that new parts take over visibility and sorting order
    // from the label.
    label.SetVisible(false);
    label.SetSortingOrder(7);
    label.Shadow = label.Outline = true;
    label.RebuildEffects();
    ASSERT_THAT(Parts(label, "Shadow"), SizeIs(1));
    ASSERT_THAT(Parts(label, "Outline"), SizeIs(8));
    for (Engine::SceneObject* part : label.Object().Children()) {
        EXPECT_FALSE(part->Get<Engine::MeshRenderer>()->IsEnabled());
        EXPECT_EQ(part->Get<Engine::MeshRenderer>()->SortingOrder(), 7);
    }
    label.SetVisible(true);
    const auto boxOf = [](const Engine::SceneObject& object) {
        return object.Get<Engine::MeshRenderer>()->WorldBounds();
    };
    const Engine::Vector3 shift = boxOf(*Parts(label, "Shadow")[0]).Min - boxOf(label.Object()).Min;
    EXPECT_LT(glm::distance(shift, Engine::Vector3(0.02f, -0.02f, 0.005f)), 1e-5f);
    // The first outline part lies to the left of the letters.
    const Engine::Vector3 left = boxOf(*Parts(label, "Outline")[0]).Min - boxOf(label.Object()).Min;
    EXPECT_LT(glm::distance(left, Engine::Vector3(-0.0125f, 0, 0.01f)), 1e-5f);

    // A copy has its own parts, not the source's as well.
    Text& copy = *Engine::Copy(label.Object()).Get<Text>();
    // One shadow and eight outline parts. Had the copy kept the source's parts and made its own,
    // there would be 18.
    EXPECT_THAT(copy.Object().Children(), SizeIs(9));
    copy.SetValue("b");
    // The copy has its own mesh: one letter here, while the source keeps its sixteen with 64
    // colours.
    EXPECT_THAT(ColorsOf(copy.Object()), SizeIs(4));
    EXPECT_THAT(ColorsOf(label.Object()), SizeIs(64));

    label.Shadow = label.Outline = false;
    label.RebuildEffects();
    Engine::Frame::Run();
    EXPECT_THAT(label.Object().Children(), SizeIs(0));

    // Nothing stays of a label that is taken away from its object.
    Engine::SceneObject& object = copy.Object();
    // Only the component goes. The object and its renderer stay, without parts and without a mesh.
    Engine::Destroy(copy);
    Engine::Frame::Run();
    EXPECT_THAT(object.Children(), SizeIs(0));
    EXPECT_EQ(object.Get<Engine::MeshRenderer>()->Mesh(), nullptr);
}

TEST_F(TextTest, APresetBringsAnOutlineForItsOwnLetters)
{
    Names->Presets.resize(1);
    Names->Presets[0].Name = "Title";
    Names->Presets[0].IsOutline = true;
    Names->Presets[0].Outline = {.Color = {1, 0, 0, 1}, .Offset = 0.5f, .Position = {0, 0, 1}};
    // Outline isn't set on the label; the preset alone brings it. Four colours, not twelve, show
    // that aa has none.
    Text& label = Make("aa<p=Title>b</p>");
    ASSERT_THAT(Parts(label, "Outline"), SizeIs(8));
    EXPECT_THAT(ColorsOf(*Parts(label, "Outline")[0]), testing::AllOf(SizeIs(4), Each(Color32(255, 0, 0))));
    // The fifth part is opposite the first: the offset of 0.5 to the right, plus the preset's
    // position.
    EXPECT_EQ(Parts(label, "Outline")[4]->LocalPosition(), Engine::Vector3(0.5f, 0, 1));
}

TEST_F(TextTest, PicturesStandInTheLine)
{
    QuadData coin(std::make_shared<Engine::Texture>(4, 2));
    coin.Offset = {0, 0, 0};
    coin.IsColored = true;
    TextData::AddRuntimeQuad("Coin", coin);
    Text& label = Make("");
    // The label is turned while its pictures are made and turned back before they are measured, so
    // they must be placed relative to the label, not to the world.
    label.Object().SetRotation(Engine::Vector3(0, 0, 90));
    label.SetValue("aa<q=Coin>a<q=Coin>");
    ASSERT_THAT(label.Quads(), SizeIs(2));
    // Three letters take 1.5 and each picture 1.
    EXPECT_FLOAT_EQ(label.TextSize().x, 3.5f);
    label.SetColor({1, 0, 0, 1});
    EXPECT_THAT(ColorsOf(*label.Quads()[1].SceneObject()), Each(Color32(255, 0, 0)));

    label.Object().SetRotation(Engine::Vector3(0, 0, 0));
    // The line starts at -3.5 / 2 = -1.75, and two letters bring the picture to -0.75. The texture
    // is twice as wide as high, hence 1 x 0.5.
    const Engine::Bounds box = label.Quads()[0].MeshRenderer()->WorldBounds();
    EXPECT_LT(glm::distance(box.Min, Engine::Vector3(-0.75f, -0.25f, -0.1f)), 1e-5f);
    EXPECT_LT(glm::distance(box.Max, Engine::Vector3(0.25f, 0.25f, -0.1f)), 1e-5f);

    label.SetValue("<q=Coin>");
    // The second picture is gone at once, without a frame in between.
    EXPECT_THAT(label.Quads(), SizeIs(1));
    EXPECT_THAT(label.Object().Children(), SizeIs(1));
}

TEST_F(TextTest, Gradients)
{
    GradientData gradient;
    gradient.Gradient.ColorKeys = {{{0, 0, 0, 1}, 0}, {{1, 1, 1, 1}, 1}};
    Text& label = Make("aaaa");
    label.SetTextAnchor(TextAnchor::UpperLeft);
    label.SetIsGradient(true);
    // The place along the gradient is x times the spread, wrapped into 0 to 1: -2 * 0.2 = -0.4
    // becomes 0.6, and each letter of 0.5 adds 0.1.
    gradient.GradientSpread = 0.2f;
    label.SetGradientData(gradient); // from x = -2: along 0.6, 0.7, 0.8, 0.9
    for (int i = 0; i < 4; ++i)
        EXPECT_NEAR(ColorsOf(label.Object())[static_cast<std::size_t>(4 * i)].R, 255 * (0.6f + 0.1f * i), 1.1f);

    gradient.Direction = GradientData::GradientDirection::Vertical;
    gradient.ScrollSpeed = 0.25f;
    gradient.GradientSpread = 0.5f;
    label.SetGradientData(gradient);
    EXPECT_THAT(ColorsOf(label.Object()).first(4),
                ElementsAre(Color32(191, 191, 191), Color32(191, 191, 191), Color32(64, 64, 64), Color32(64, 64, 64)));
    // Without smoothing a letter has one colour at its four corners.
    gradient.SmoothGradient = false;
    label.SetGradientData(gradient);
    EXPECT_THAT(ColorsOf(label.Object()), Each(Color32(64, 64, 64)));
    // The new alpha keys leave the colour as it was.
    label.SetGradientAlphaKeys({{0.5f, 0}});
    EXPECT_THAT(ColorsOf(label.Object()), Each(Color32(64, 64, 64, 128)));

    // Named ones may move, one round a second.
    gradient.Name = "Wave";
    gradient.Animated = true;
    Names->Gradients = {gradient};
    label.SetValue("<c=Wave>a");
    const Color32 first = ColorsOf(label.Object())[0];
    // Sixty frames make one round: halfway the colour differs, at the end it is back.
    for (int frame = 1; frame <= 60; ++frame) {
        Engine::Frame::Run();
        if (frame == 30) {
            EXPECT_NE(ColorsOf(label.Object())[0], first);
        }
    }
    EXPECT_NEAR(ColorsOf(label.Object())[0].R, first.R, 1);
}

TEST_F(TextTest, LabelsFollowTheAtlas)
{
    const auto font = Engine::Font::Load("fonts/Andika-Bold");
    Names->Fonts = {font};
    Names->Materials = {{font, Letters}};
    Text& label = Make("g");
    const auto texture = Engine::GlyphAtlas::Texture();
    EXPECT_EQ(label.Renderer().TextureOf(Engine::Property::MainTex), texture);
    // Large letters fill it up.
    for (char32_t letter = 'A'; Engine::GlyphAtlas::Texture() == texture; ++letter)
        font->Find(letter, 256, Engine::FontStyle::Normal);
    // The label is told by hand that the atlas has changed. It must then take the new texture and
    // also look up its letter's new place there.
    Engine::GlyphAtlas::TellRebuilt();
    EXPECT_EQ(label.Renderer().TextureOf(Engine::Property::MainTex), Engine::GlyphAtlas::Texture());
    const Engine::Glyph glyph = font->Find('g', label.Quality(), Engine::FontStyle::Normal);
    const auto uvs = label.Renderer().Mesh()->Uvs();
    // Corners 0 and 2 lie opposite each other. Comparing the middles leaves out the margin around
    // the letter.
    EXPECT_LT(glm::distance((uvs[0] + uvs[2]) / 2.0f, (glyph.UvMin + glyph.UvMax) / 2.0f), 1e-5f);
}

} // namespace

} // namespace Ambrell::UI

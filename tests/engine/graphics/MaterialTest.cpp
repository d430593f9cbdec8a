/*
 * Writes material and shader files, loads them and checks the values, the logged errors and what
 * is painted. The fixture makes the data folder the asset folder, so tests can add files beside
 * the real shaders. Errors takes the records out of the log, so each call sees only what came
 * since the last one.
 */
#include "engine/graphics/Material.h"

#include "engine/graphics/Texture.h"
#include "engine/platform/Files.h"
#include "engine/platform/Log.h"
#include "tests/engine/graphics/Studio.h"

#include <filesystem>

namespace Engine
{

namespace
{

// An asset folder of its own that has the game's shaders.
class MaterialTest : public Studio
{
protected:
    MaterialTest()
    {
        // The copy has to come first, while AssetFolder still names the game's own folder.
        std::filesystem::copy(Files::AssetFolder() + "/shaders", Files::DataFolder() + "/shaders",
                              std::filesystem::copy_options::recursive);
        Files::SetAssetFolder(Files::DataFolder());
        // Drops what the setup logged, so that a test finds only its own errors.
        Log::Take();
    }

    static void Write(const std::string& path, std::string_view text)
    {
        ASSERT_TRUE(Files::Replace(Files::DataFolder() + "/" + path, text));
    }

    static std::string Errors()
    {
        std::string errors;
        for (const LogRecord& record : Log::Take())
            errors += record.Text + "\n";
        return errors;
    }
};

TEST_F(MaterialTest, AFileSaysHowItLooks)
{
    Write("Juice.material", R"({
        "Look": "SpriteFill", "Blending": "Alpha", "Culling": "None", "Window": "OnlyInside", "WritesDepth": false,
        "Values": {"_Color": "#FF8000", "_MainTexTiling": [2, 1, 0.5, 0]}
    })");
    const auto juice = Material::Load("Juice");
    EXPECT_EQ(Errors(), "");
    // The file gives no queue, yet the material has one.
    EXPECT_EQ(juice->Queue, 3000);
    EXPECT_EQ(juice->Window, Window::OnlyInside);
    EXPECT_FALSE(juice->WritesDepth);
    EXPECT_EQ(Color32(juice->ColorOf("_Color")), Color32(255, 128, 0));
    // The last two numbers of the tiling are the offset.
    EXPECT_EQ(juice->OffsetOf("_MainTex"), Vector2(0.5f, 0));
    EXPECT_EQ(juice->FloatOf("_Fill"), 1) << "the look's default";
    EXPECT_EQ(juice->TextureOf("_MainTex")->Width(), Texture::White()->Width());

    // A copy is a material of its own.
    Material copy(*juice);
    copy.SetFloat("_Fill", 0.5f);
    copy.Queue = 3005;
    EXPECT_EQ(juice->FloatOf("_Fill"), 1);
    EXPECT_EQ(juice->Queue, 3000);
    EXPECT_EQ(copy.OffsetOf("_MainTex"), Vector2(0.5f, 0));
}

TEST_F(MaterialTest, MistakesAreReportedWithTheirPlace)
{
    Write("Odd.material", "{\n\"Look\": \"Unlit\",\n\"Blendin\": \"Alpha\",\n\"Values\": {\n\"_Colour\": 1}}");
    Material::Load("Odd");
    const std::string errors = Errors();
    EXPECT_THAT(errors, testing::HasSubstr("assets/Odd.material:3"));
    EXPECT_THAT(errors, testing::HasSubstr("assets/Odd.material:5"));

    // A missing file is reported, but callers still get a material.
    EXPECT_NE(Material::Load("Missing"), nullptr);
    EXPECT_THAT(Errors(), testing::HasSubstr("assets/Missing.material"));
}

TEST_F(MaterialTest, ABrokenLookNamesItsLineAndIsDrawnGrey)
{
    Write("shaders/Broken.glsl",
          "#property float _Size = 2\n#include \"Scene.glsl\"\n#ifdef VERTEX\n"
          "void main() { gl_Position = vec4(_Size) * nothing; }\n#else\nvoid main() {}\n#endif\n");
    Write("shaders/Odd.glsl", "\n#property number _Size\n");
    const auto broken = std::make_shared<Material>(Shader::Load("Broken"));
    // Defaults are read from the #property lines, so they are there even though the shader does
    // not compile.
    EXPECT_EQ(broken->FloatOf("_Size"), 2);
    Add(Square(), broken);
    // Painted twice to see that the error is not logged with every picture.
    for (int i = 0; i < 2; ++i)
        EXPECT_THAT(PaintMiddle(), IsAbout(Color32(150, 156, 168), 1));
    const std::string errors = Errors();
    EXPECT_THAT(errors, testing::HasSubstr("assets/shaders/Broken.glsl:4"));
    EXPECT_EQ(errors.find("Broken"), errors.rfind("Broken")) << "it is named once";

    // Nothing is painted with this one: loading alone reports a bad property line.
    Shader::Load("Odd");
    EXPECT_THAT(Errors(), testing::HasSubstr("assets/shaders/Odd.glsl:2"));
}

} // namespace

} // namespace Engine

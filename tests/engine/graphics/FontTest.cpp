/*
 * Checks the glyph measures of the game's fonts and the pictures drawn for emoji. Fonts are asked
 * for single characters at a size and style; emoji are drawn from whole sequences of code points.
 */
#include "engine/graphics/Font.h"

#include "engine/graphics/Emoji.h"
#include "engine/platform/Text.h"

#include <algorithm>
#include <gtest/gtest.h>

namespace Engine
{

namespace
{

TEST(FontTest, TheGamesFontsHaveAllLettersOfItsLanguages)
{
    for (const char* path : {"fonts/Comfortaa-Bold", "fonts/Andika-Bold"}) {
        const auto font = Font::Load(path);
        // Loading a path again gives the same font, not a second copy.
        EXPECT_EQ(font, Font::Load(path));
        EXPECT_GT(font->Ascent(), font->FontSize() / 2);
        EXPECT_GT(font->LineHeight(), font->Ascent());
        for (const char32_t letter : ToCodePoints("AZaz09!?.,:;-–—+%&()'\"«»„“”’…№ÀÁÂÃÇÉÊÍÓÔÕÚàáâãçéêíóôõúÜüАЯЁЙаяёй"))
        {
            const Glyph glyph = font->Find(letter, 64, FontStyle::Normal);
            // A found glyph carries the size asked for; a lacking one has size, advance and width
            // 0, as checked below.
            EXPECT_EQ(glyph.Size, 64) << path << " lacks " << ToUtf8({&letter, 1});
            EXPECT_GT(glyph.MaxY, glyph.MinY);
        }
        for (const char32_t lacking : {U'\n', U'\t', U'\x7f', U'\u4e2d'}) {
            const Glyph glyph = font->Find(lacking, 64, FontStyle::Normal);
            EXPECT_EQ(glyph.Size + glyph.Advance + glyph.Width(), 0) << path << ", " << std::hex << int(lacking);
        }
        const Glyph blank = font->Find(' ', 64, FontStyle::Normal);
        EXPECT_GT(blank.Advance, 0);
        // A blank still has a box, as wide as its advance.
        EXPECT_EQ(blank.Width(), blank.Advance);
    }
}

TEST(FontTest, Styles)
{
    const auto font = Font::Load("fonts/Andika-Bold");
    const auto find = [&](FontStyle style) { return font->Find('l', 64, style); };
    const Glyph normal = find(FontStyle::Normal), bold = find(FontStyle::Bold), italic = find(FontStyle::Italic);
    // Bold makes a letter wider and moves the next one on; italic only leans it to the right and
    // keeps the advance.
    EXPECT_GT(bold.Width(), normal.Width());
    EXPECT_GT(bold.Advance, normal.Advance);
    EXPECT_GT(italic.MaxX, normal.MaxX);
    EXPECT_EQ(italic.Advance, normal.Advance);
    EXPECT_GT(find(FontStyle::BoldAndItalic).Width(), italic.Width());
}

TEST(EmojiTest, JoinedCharactersAreOnePicture)
{
    const auto draw = [](const char* text) { return Emoji::Draw(ToCodePoints(text), 32).Pixels; };
    const auto thumb = draw("👍");
    EXPECT_EQ(thumb.size(), 32u * 32u);
    // A skin tone is a second code point after the thumb.
    EXPECT_NE(draw("👍🏿"), thumb);
    // Flags are pairs of letters and both begin with U, so drawing only the first would make them
    // equal.
    EXPECT_NE(draw("🇺🇸"), draw("🇺🇦"));
    EXPECT_NE(draw("1️⃣"), draw("2️⃣"));
    const auto isClear = [](const Color32& pixel) { return pixel.A == 0; };
    EXPECT_TRUE(std::ranges::all_of(draw("a"), isClear));

    // The Ukrainian flag has its yellow below.
    const Picture flag = Emoji::Draw(ToCodePoints("🇺🇦"), 32);
    // Rows count from the bottom: 10 is in the yellow half and 21 in the blue.
    EXPECT_GT(flag.At(16, 10).R, 200);
    EXPECT_LT(flag.At(16, 21).R, 100);
    EXPECT_GT(flag.At(16, 21).B, 150);
}

} // namespace

} // namespace Engine

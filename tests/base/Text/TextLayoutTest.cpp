#include "engine/platform/Text.h"
#include "tests/base/Text/LabelTest.h"

#include <gmock/gmock.h>

namespace Ambrell::UI
{

namespace
{

struct TextLayoutTest : LabelTest
{
    // The lines of a text in a box.
    static std::string Lines(const std::string& text, const Engine::Vector2& box, float* factor = nullptr)
    {
        // The label supplies only the settings here; the layout is a separate one, so its
        // characters and factor can be read directly.
        Text& label = Make(text, true);
        label.SetBoundary(box);
        TextLayout layout;
        ParsedText parsed;
        ParseText(label, parsed);
        layout.Arrange(label, parsed);
        if (factor)
            *factor = layout.FactorSize();
        return Engine::ToUtf8(layout.Characters());
    }
};

// Compares x and y only, so it takes vectors with or without a z.
MATCHER_P2(IsAt, x, y, "") { return std::abs(arg.x - x) < 5e-3f && std::abs(arg.y - y) < 5e-3f; }

TEST_F(TextLayoutTest, ATextShrinksUntilItFitsAndNeverGrows)
{
    // The box is 4 x 4. Sixteen characters are 8 wide and shrink by 4 / 8 = 0.5; five lines are 5
    // high and shrink by 4 / 5 = 0.8. Mixed sizes add up their widths, 0.5 + 1 = 1.5, and the
    // largest sets the height.
    struct
    {
        const char* Text;
        float Factor;
        Engine::Vector2 Size;
    } cases[] = {
        {"", 1, {0, 0}},
        {"aaaa", 1, {2, 1}},
        {"aaaaaaaa aaaaaaa", 0.5f, {4, 0.5f}},
        {"a\na\na\na\na", 0.8f, {0.4f, 4}},
        {"aa  ", 1, {2, 1}}, // blanks take room
        {"aXa", 1, {1, 1}},  // what the font lacks doesn't
        {"a<s=2>a</s>", 1, {1.5f, 2}},
        {"a<s=0.5>a</s><s=0>a</s>", 1, {0.75f, 1}},
    };
    for (const auto& [text, factor, size] : cases) {
        SCOPED_TRACE(text);
        Text& label = Make(text);
        EXPECT_FLOAT_EQ(label.FactorSize(), factor);
        EXPECT_THAT(label.TextSize(), IsAt(size.x, size.y));
        // An empty text switches the renderer off.
        EXPECT_EQ(label.Renderer().IsEnabled(), *text != '\0');
    }
}

TEST_F(TextLayoutTest, WordsMoveIntoNewLines)
{
    struct
    {
        const char *Text, *Lines;
        Engine::Vector2 Box;
        float Factor;
    } cases[] = {
        {"aaa bbb", "aaa\nbbb", {1.6f, 2}, 1},
        {"aaaaaaa", "aaaaaaa", {1.75f, 2}, 0.5f},
        {" \n aaa bbb\n ", "aaa\nbbb", {1.6f, 2}, 1},
        {"a b cccccccc", "a b\ncccccccc", {2, 4}, 0.5f}, // a word that is too long spares the words before it
        {"aa\nbb cc", "aa\nbb\ncc", {1, 3}, 1},
        {"aaa bbb ccc ddd", "aaa bbb\nccc ddd", {2.5f, 1.5f}, 2.5f / 3.5f},
    };
    for (const auto& [text, lines, box, expected] : cases) {
        float factor = 0;
        EXPECT_EQ(Lines(text, box, &factor), lines) << text;
        EXPECT_NEAR(factor, expected, 1e-3f) << text;
    }
}

// It once kept a long tail in one line and became tiny.
TEST_F(TextLayoutTest, ALongTextFillsItsBox)
{
    // These 1134 characters cover 567 square units at full size, more than the largest box's 200,
    // so the text has to shrink at every height.
    std::string text;
    for (int i = 0; i < 200; ++i)
        text += i % 3 ? "word " : "longer ";
    for (const float height : {1.0f, 3.0f, 7.3f, 20.0f}) {
        Text& label = Make(text, true);
        label.SetBoundary({10, height});
        const Engine::Vector2 size = label.TextSize();
        EXPECT_LE(size.x, 10.001f);
        EXPECT_LE(size.y, height * 1.001f);
        // The upper limits alone would also pass a tiny text; this one demands three quarters of
        // the box.
        EXPECT_GT(size.x * size.y, 0.75f * 10 * height) << height;
    }
}

TEST_F(TextLayoutTest, RemovedCharactersTakeTheirLooksAlong)
{
    // The leading blanks and the emoji vanish during layout. The records must lose the same
    // entries, or b would get the red of a.
    Text& label = Make("  <c=red>a</c>😀<s=2>b</s>", true);
    const auto check = [&](float size) {
        TextLayout layout;
        ParsedText parsed;
        ParseText(label, parsed);
        layout.Arrange(label, parsed);
        ASSERT_EQ(layout.Characters(), U"ab");
        EXPECT_TRUE(layout.Records()[0].ColorData);
        EXPECT_FALSE(layout.Records()[1].ColorData);
        EXPECT_EQ(layout.Records()[1].FontSize, size);
    };
    check(2);
    // Two letters with four corners each; b starts at index 4.
    EXPECT_THAT(ColorsOf(label.Object()), testing::SizeIs(8));
    label.SetScale(0.5f); // lays the same text out again
    EXPECT_EQ(ColorsOf(label.Object())[0], Engine::Color32(255, 0, 0));
    EXPECT_EQ(ColorsOf(label.Object())[4], Engine::Color32());
}

TEST_F(TextLayoutTest, ABlockStandsWhereItsAnchorSays)
{
    Text& label = Make("aaaa\naa");
    for (int anchor = 0; anchor < 9; ++anchor) {
        SCOPED_TRACE(anchor);
        label.SetTextAnchor(static_cast<TextAnchor>(anchor));
        label.RebuildMeshOnly();
        const Engine::Bounds letters = LettersOf(label);
        // The block is 2 x 2 in a box reaching from -2 to 2, so each column or row of anchors
        // moves it by 1. Anchor 4 gives left -1 and top 1.
        const float left = -2.0f + static_cast<float>(anchor % 3), top = 2.0f - static_cast<float>(anchor / 3);
        EXPECT_THAT(letters.Min, IsAt(left, top - 1.8f)); // the last 0.2 belong to tails such as that of g
        EXPECT_THAT(letters.Max, IsAt(left + 2, top));
        // The shorter line keeps to the same side.
        const float end = left + 1 + static_cast<float>(anchor % 3) / 2;
        // The second line is 1 wide in a block of 2. For anchor 4 it ends at -1 + 1 + 0.5 = 0.5,
        // and the caret is at half the height of its letters, 1 - 1.4 = -0.4.
        EXPECT_THAT(label.GetTextEndPosition(), IsAt(end, top - 1 - 0.4f));
    }
}

TEST_F(TextLayoutTest, Spacing)
{
    Text& label = Make("aa\naa");
    label.SetLineSpacing(1.5f);
    EXPECT_THAT(label.TextSize(), IsAt(1, 2.5f));
    label.SetCharacterSpacing(32);
    EXPECT_THAT(label.TextSize(), IsAt(1.5f, 2.5f));
    label.SetScale(2);
    // The space added between lines doesn't grow with the scale: 2 + 2 + 0.5 = 4.5 high, in a box
    // of 4.
    EXPECT_FLOAT_EQ(label.FactorSize(), 4 / 4.5f);
    label.SetScale(-1);
    EXPECT_GT(label.Scale(), 0);
    label.SetScale(NAN);
    EXPECT_GT(label.Scale(), 0);
    label.SetScale(10);
    label.SetBoundary({1e30f, INFINITY}); // room for everything
    EXPECT_EQ(label.FactorSize(), 1);
}

TEST_F(TextLayoutTest, TheCaretFollowsBlanks)
{
    Text& label = Make("ab  ");
    label.SetTextAnchor(TextAnchor::UpperLeft);
    // Four characters from the left edge: -2 + 4 * 0.5 = 0. An empty text leaves the caret at that
    // edge.
    EXPECT_THAT(label.GetTextEndPosition(), IsAt(0, 1.6f));
    label.SetValue("");
    EXPECT_THAT(label.GetTextEndPosition(), IsAt(-2, 1.6f));
}

} // namespace

} // namespace Ambrell::UI

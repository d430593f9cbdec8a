/*
 * Checks what ParseText makes of tags, styles and emoji. The fixture fills the text data with
 * named colours, a gradient, pictures and a preset; Read then parses a label's text and writes it
 * out with the look of each stretch, so that a test compares plain strings. The emoji test also
 * walks the characters with EmojiHelper and holds its findings against the label's own counts and
 * pictures.
 */
#include "base/Text/EmojiHelper.h"
#include "engine/objects/EnumNames.h"
#include "engine/platform/Text.h"
#include "tests/base/Text/LabelTest.h"

#include <gmock/gmock.h>

namespace Ambrell::UI
{

namespace
{

// What a label shows, with the look of each stretch behind it: "A{#FF0000FF}B".
struct TextMarkupTest : LabelTest
{
    TextMarkupTest()
    {
        // The names overlap on purpose of the cases below: this yellow is blue and wins over the
        // usual one, and Sky is also a gradient, which wins over the colour.
        Names->Colors = {{{0.2f, 0, 0, 0.4f}, "Dark"}, {{0, 0, 1, 1}, "yellow"}, {{0, 0, 1, 1}, "Sky"}};
        Names->Gradients.resize(1);
        Names->Gradients[0].Name = "Sky";
        Names->Quads.resize(1);
        Names->Quads[0].Name = "Coin";
        Names->Presets.resize(1);
        Names->Presets[0].Name = "Title";
        Names->Presets[0].Scale = 3;
        Names->Presets[0].Color = {0, 1, 0, 1};
        Names->Presets[0].IsOutline = true;
        TextData::AddRuntimeQuad("Star", {});
    }

    static std::string LookOf(const TextInfo& record, const Text& label)
    {
        std::string look;
        const auto add = [&](const std::string& word) { look += (look.empty() ? "" : " ") + word; };
        if (record.ColorData) {
            const Engine::Color32 color(*record.ColorData);
            // Room for the sign, eight digits and the closing zero.
            char code[10];
            std::snprintf(code, sizeof code, "#%02X%02X%02X%02X", color.R, color.G, color.B, color.A);
            add(code);
        }
        if (record.GradientData)
            add(record.GradientData->Name);
        if (record.QuadData)
            add("picture");
        if (record.OutlineData)
            add("outline");
        // Sizes are told relative to the label, so x2 means twice its scale, whatever that is.
        if (record.FontSize != label.Scale())
            add("x" + Engine::ToText(record.FontSize / label.Scale()));
        if (record.CharacterInfo.Style != Engine::FontStyle::Normal)
            add(NameOf(record.CharacterInfo.Style));
        return look;
    }

    static std::string Read(const Text& label)
    {
        ParsedText text;
        ParseText(label, text);
        std::string result;
        // Characters and Records run in parallel, one record for each character.
        for (std::size_t i = 0; i < text.Characters.size(); ++i) {
            result += Engine::ToUtf8(text.Characters.substr(i, 1));
            const std::string look = LookOf(text.Records[i], label);
            // The look is written once, after the last character that has it. Plain characters get
            // no braces, so in "BCDE{x10}" the B may be plain: braces mark the end of a stretch,
            // not its start.
            const bool goesOn = i + 1 < text.Records.size() && LookOf(text.Records[i + 1], label) == look;
            if (!look.empty() && !goesOn)
                result += "{" + look + "}";
        }
        return result;
    }
};

TEST_F(TextMarkupTest, Tags)
{
    // Short colours double their digits, F80 to FF8800. A size that can't be used leaves the one
    // before it in force, and unknown tags stay in the text as they are. Closing tags needn't be
    // nested: </b> ends bold while italic goes on. A picture takes the place of one character,
    // shown as `.
    struct
    {
        const char *Text, *Shown;
    } cases[] = {
        {"<c=red>Ab</c>C", "Ab{#FF0000FF}C"},
        {"<c=F80>a<c=FF000080>b<c=F008>c", "a{#FF8800FF}b{#FF000080}c{#FF000088}"},
        {"<c=clear>a<c=#F00>b<c=>c", "a{#000000FF}bc{#0A141EFF}"}, // no colours: as the label
        {"<c=yellow>a<c=Dark>b<c=Sky>c<c=red>d", "a{#0000FFFF}b{#33000066}c{Sky}d{#FF0000FF}"},
        {"<s=2>A</s>B<size= 1e1 >C<s=abc>D<s=1e38>E</size>F", "A{x2}BCDE{x10}F"},
        {"a<b<x>c<b=1>d</q>", "a<b<x>c<b=1>d</q>"},
        {"<b>a<i>b</b>c</i>d", "a{Bold}b{BoldAndItalic}c{Italic}d"},
        {"a<br>b", "a\nb"},
        {"<q=Coin>a<quad=Star><q=Nothing>b", "`{picture}a`{picture}b"},
        {"<p=Title>a</p>b<p=Nothing>c<b><preset=Title></preset>d", "a{#00FF00FF outline x3}bcd{Bold}"},
        {"ж<c=red>ё", "жё{#FF0000FF}"},
    };
    Text& label = Make("");
    // A scale other than 1 shows that sizes multiply it: <s=2> gives 1 here, and the preset's 3
    // gives 1.5.
    label.SetScale(0.5f);
    // Where no colour is recognised the record takes 10, 20, 30 as 0A141E, but with full alpha
    // instead of 40.
    label.SetColor(Engine::Color(Engine::Color32(10, 20, 30, 40)));
    for (const auto& [text, shown] : cases) {
        label.SetValue(text);
        EXPECT_EQ(Read(label), shown) << text;
    }
    label.SetRichText(false);
    label.SetValue("<c=red>A</c>");
    EXPECT_EQ(Read(label), "<c=red>A</c>");
}

TEST_F(TextMarkupTest, TheLabelsOwnStyleStays)
{
    // The stray </b> closes nothing, so the bold set on the label itself remains.
    Text& label = Make("<i>a</i></b>b");
    label.SetFontStyle(Engine::FontStyle::Bold);
    EXPECT_EQ(Read(label), "a{BoldAndItalic}b{Bold}");

    // A font that can't change has only one style.
    Names->Fonts = {std::make_shared<BlockFont>(false)};
    // The new font gets its material in the text data too, as the first one did.
    Names->Materials.push_back({Names->Fonts[0], Letters});
    label.SetFontStyle(Engine::FontStyle::Normal);
    label.SetFont(Names->Fonts[0]);
    EXPECT_EQ(Read(label), "ab");
}

TEST_F(TextMarkupTest, Emoji)
{
    // Joined characters count as one emoji: a thumb with its skin tone, a family, a digit with its
    // keycap, a pair of flag letters. A bare digit, # or * is none. A tag before a lone emoji
    // doesn't matter to OnlyOneEmoji, but one behind it does.
    struct
    {
        const char* Text;
        std::vector<std::string> Emoji;
        bool IsOnlyOne;
    } cases[] = {
        {"Hi 😀", {"😀"}, false},
        {"😀", {"😀"}, true},
        {"<b>😀", {"😀"}, true},
        {"😀<b>", {"😀"}, false},
        {"👍🏽👨‍👩‍👧❤️", {"👍🏽", "👨‍👩‍👧", "❤️"}, false},
        {"1️⃣1#*", {"1️⃣"}, false},
        {"🇺🇸!🇧🇷🇺🇸", {"🇺🇸", "🇧🇷", "🇺🇸"}, false},
        {"😀🇺🇸", {"😀", "🇺🇸"}, false},
        {"→", {"→"}, true},
        {"plain é", {}, false},
    };
    Text& label = Make("");
    label.SetAllowEmoji(true);
    for (const auto& [text, emoji, isOnlyOne] : cases) {
        SCOPED_TRACE(text);
        const std::u32string characters = Engine::ToCodePoints(text);
        std::vector<std::string> found;
        for (std::size_t i = 0; i < characters.size(); ++i) {
            if (EmojiHelper::IsEmoji(characters, i)) {
                const std::u32string_view first = EmojiHelper::GetFirstEmoji(characters, i);
                found.push_back(Engine::ToUtf8(first));
                // Skips the rest of the emoji; the loop adds the last step. The thumb has two code
                // points, so i moves by 1 here and 1 there. This relies on a find of at least one
                // code point.
                i += first.size() - 1;
            }
        }
        EXPECT_EQ(found, emoji);
        label.SetValue(text);
        EXPECT_EQ(label.CountEmojis(), static_cast<int>(emoji.size()));
        EXPECT_EQ(label.OnlyOneEmoji(), isOnlyOne);
        EXPECT_EQ(label.Quads().size(), emoji.size());
    }
    label.SetValue("→");
    label.SetEmojisData({.Size = {2, 2}});
    // The picture's width counts in the line instead of the letter's 0.5.
    EXPECT_FLOAT_EQ(label.TextSize().x, 2);
}

} // namespace

} // namespace Ambrell::UI

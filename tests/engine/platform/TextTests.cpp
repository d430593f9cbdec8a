/*
 * Checks the text helpers: filling and finding placeholders, turning numbers into text and back,
 * changing case, converting between encodings and trimming. Malformed input is covered beside the
 * good: a broken format comes back unchanged with one log record, a bad number gives no value, and
 * broken UTF-8 becomes a replacement character. The log is shared, so a test that counts records
 * empties it first.
 */
#include "engine/platform/Log.h"
#include "engine/platform/Text.h"

#include <clocale>
#include <gtest/gtest.h>
#include <limits>

using namespace Engine;

TEST(TextTests, FormatFillsPlaceholders)
{
    // A positive width pads on the left and a negative one on the right. Width counts characters,
    // not bytes: "ж" has two bytes but still gets three spaces to reach 4.
    EXPECT_EQ(Format("{0} of {1,5:f2}|{2,-4}|", 3, 2.5, "ж"), "3 of  2.50|ж   |");
    EXPECT_EQ(Format("{{{0}}}", true), "{True}");
    EXPECT_EQ(Format("{1}{0}{1}", "a", std::string("b")), "bab");
    // Both a null argument and an index beyond the arguments become empty text.
    EXPECT_EQ(Format("[{0}][{7}]", nullptr), "[][]");
    EXPECT_EQ(Format("{0:count:int}", 2.5f), "2.5") << "a description changes nothing";
    // Halves round away from zero, 12.5 to 13 and -0.5 to -1, where rounding to even would give 12
    // and -0.
    EXPECT_EQ(Format("{0:f0}% {1:f0} {2:f2} {3:f1}", 12.5, -0.5f, 7, 0.05), "13% -1 7.00 0.1");
}

TEST(TextTests, MalformedFormatIsShownAsItIs)
{
    for (const char* text : {"{", "}", "a {0", "{x}", "{-1}", "{}", "{0,}", "{0,999999999}", "{0{1}}", "{0}}"}) {
        // Drops the records of earlier texts, so that the count below belongs to this one.
        Log::Take();
        EXPECT_EQ(Format(text, 1, 2), text);
        EXPECT_EQ(Log::Take().size(), 1u) << text;
    }
}

TEST(TextTests, PlaceholdersCanBeFound)
{
    const auto found = FindPlaceholders("{1:count:int} {{2}} {0}");
    ASSERT_TRUE(found && found->size() == 2);
    // Placeholders come in the order of the text, not of their indices, and the escaped {{2}} is
    // not among them.
    EXPECT_EQ((*found)[0].Index, 1);
    EXPECT_EQ((*found)[0].Options, "count:int");
    EXPECT_FALSE(FindPlaceholders("{0"));
}

TEST(TextTests, NumbersIgnoreTheProcessLocale)
{
    // Copied into a string because the next setlocale call may overwrite the text that this one
    // points to.
    const std::string before = std::setlocale(LC_ALL, nullptr);
    // The first of these that is installed will do, as all three write a decimal comma. With none
    // installed, the checks run in the locale already set.
    for (const char* name : {"de_DE.UTF-8", "ru_RU.UTF-8", "fr_FR.UTF-8"})
        if (std::setlocale(LC_ALL, name) != nullptr)
            break;
    EXPECT_EQ(ToText(2.5), "2.5");
    EXPECT_EQ(ParseNumber<double>("2.5"), 2.5);
    std::setlocale(LC_ALL, before.c_str());

    EXPECT_EQ(ToText(2.0), "2");
    EXPECT_EQ(ToText(0.1f), "0.1");
    EXPECT_EQ(ToText(-1200000.0), "-1200000");
    EXPECT_EQ(ToText(std::numeric_limits<std::int64_t>::min()), "-9223372036854775808");
}

TEST(TextTests, ParsingTakesWholeNumbersThatFit)
{
    EXPECT_EQ(ParseNumber<int>(" 26\t"), 26);
    EXPECT_EQ(ParseNumber<int>("+7"), 7);
    EXPECT_EQ(ParseNumber<float>("-0.5"), -0.5f);
    // 2147483648 is one more than the largest int. A sign alone, two signs, or anything left over
    // after the number is refused as well.
    for (const char* text : {"", " ", "+", "+-1", "2147483648", "1 2", "2,5", "0x1", "2.5"})
        EXPECT_FALSE(ParseNumber<int>(text)) << text;
    for (const char* text : {"nan", "inf", "1e999", "2,5", "1.x"})
        EXPECT_FALSE(ParseNumber<double>(text)) << text;
}

TEST(TextTests, CaseOfAccentsAndCyrillic)
{
    // Each row is checked in both directions, so every letter needs a partner that leads back to
    // it. "ß" stays as it is. So do "÷" and "×", although they lie 32 apart like the letter pairs
    // around them.
    const struct
    {
        const char *Small, *Capital;
    } cases[] = {{"привет, ёж!", "ПРИВЕТ, ЁЖ!"}, {"ação übergröße", "AÇÃO ÜBERGRÖßE"},
                 {"žlutý kůň ľ", "ŽLUTÝ KŮŇ Ľ"}, {"đường ệ ơ", "ĐƯỜNG Ệ Ơ"},
                 {"ÿ ł ő ș", "Ÿ Ł Ő Ș"},         {"їжак ґ ў", "ЇЖАК Ґ Ў"},
                 {"άλφα ώ", "ΆΛΦΑ Ώ"},           {"÷ × 😀 漢", "÷ × 😀 漢"}};
    for (const auto& [small, capital] : cases) {
        EXPECT_EQ(UpperCase(small), capital);
        EXPECT_EQ(LowerCase(capital), small);
    }
}

TEST(TextTests, BrokenUtf8)
{
    EXPECT_EQ(ToCodePoints("aж😀"), U"aж😀");
    EXPECT_EQ(ToUtf8(U"aж漢😀"), "aж漢😀");
    // The emoji lies above U+FFFF and takes two units: 1 + 1 + 2 = 4.
    EXPECT_EQ(Utf16Length("aж😀"), 4u);
    // Each breaks a rule of UTF-8, for instance with a continuation byte that follows nothing, an
    // overlong form, a surrogate or a value above U+10FFFF.
    const std::string broken[] = {"\x80", "\xC0\xAF", "\xED\xA0\x80", "\xF0\x9F\x98", "\xFF", "\xF4\x90\x80\x80"};
    for (const std::string& text : broken)
        EXPECT_EQ(ToCodePoints(text + "z").front(), U'\xFFFD');
    // A sequence that breaks off must not swallow the character after it.
    EXPECT_EQ(ToCodePoints("\xF0\x9F"
                           "z")
                  .back(),
              U'z');
}

TEST(TextTests, TrimKnowsUnicodeSpaces)
{
    EXPECT_EQ(Trim("\u00A0\u3000 \n a b\u2003\u2028"), "a b");
    EXPECT_EQ(Trim("Р"), "Р") << "its last byte is that of a no-break space";
    EXPECT_EQ(Trim(" \u2003 "), "");
    // Loose bytes that form no character are kept, even though 0xA0 as a code point is a space.
    EXPECT_EQ(Trim("\x80\xA0"), "\x80\xA0");
}

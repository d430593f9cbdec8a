/*
 * Turns values into text and text into values, and works on UTF-8 letter by letter. Formatting
 * runs through ReplacePlaceholders, which scans a pattern and asks a callback for each
 * placeholder's text; FormatValues fills in values that way, and FindPlaceholders collects the
 * placeholders. Decoding goes through TakeCodePoint, which consumes at least a byte on each call,
 * so that the loops that empty a text end even on broken input. Reading and writing numbers
 * doesn't depend on the process's locale.
 */
#include "engine/platform/Text.h"

#include "engine/platform/Log.h"

#include <algorithm>
#include <bit>
#include <charconv>
#include <clocale>
#include <cmath>
#include <cstdlib>
#include <cwctype>

namespace Engine
{

namespace
{

// The shortest digits that read back as the same number, without an exponent where people write none.
template<class Number>
std::string ShortestText(Number value)
{
    if (std::isnan(value))
        return "NaN";
    if (std::isinf(value))
        return value > 0 ? "Infinity" : "-Infinity";
    const Number size = std::abs(value);
    // Plain from 0.00001 up to, but without, 1e15, which becomes "1e+15".
    const bool isPlain = size == 0 || (size >= Number(1e-5) && size < Number(1e15));
    char text[40];
    const auto end = std::to_chars(text, text + sizeof text, value,
                                   isPlain ? std::chars_format::fixed : std::chars_format::scientific);
    return {text, end.ptr};
}

std::string FixedText(double value, int digits)
{
    if (!std::isfinite(value))
        return ShortestText(value);
    // The library rounds to the nearest, and an exact half to the even digit. Such a half is an odd number of halves of
    // the last binary digit that counts, and the next number beyond it is on the side where it should go.
    const double halves = std::ldexp(value, digits + 1);
    // With 2 digits 0.125 has 1 such half and becomes "0.13", where the library alone would give
    // "0.12". Negative numbers move away from zero as well.
    if (std::fmod(std::abs(halves), 2) == 1)
        value = std::nextafter(value, value * 2);
    // At 99 digits the longest text takes 410 characters: a sign, 309 digits, the point and the
    // decimals.
    char text[450];
    const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::fixed, digits);
    return {text, end.ptr};
}

// Reads the first letter off the text.
char32_t TakeCodePoint(std::string_view& text)
{
    static constexpr char32_t Broken = 0xFFFD;
    // By length in bytes: the smallest code that needs so many. A smaller one was written too long
    // and counts as broken.
    static constexpr char32_t Smallest[] = {0, 0, 0x80, 0x800, 0x10000};
    const auto first = static_cast<unsigned char>(text.front());
    // Only this byte is gone when the letter turns out to be broken, so reading goes on at the
    // next one.
    text.remove_prefix(1);
    if (first < 0x80)
        return first;
    const int length = std::countl_one(first);
    // A length of 1 is a stray continuation byte. The first byte has left the text already, hence
    // the + 1.
    if (length < 2 || length > 4 || text.size() + 1 < static_cast<std::size_t>(length))
        return Broken;
    // Keeps the bits after the length mark: 0xE2 0x82 0xAC starts with 2 and ends as 0x20AC.
    char32_t code = first & (0x7Fu >> length);
    for (int i = 0; i < length - 1; ++i) {
        const auto next = static_cast<unsigned char>(text[static_cast<std::size_t>(i)]);
        if ((next & 0xC0) != 0x80)
            return Broken;
        code = code << 6 | (next & 0x3F);
    }
    // Surrogates belong to UTF-16 and are no letters of their own.
    if (code < Smallest[length] || code > 0x10FFFF || (code >= 0xD800 && code < 0xE000))
        return Broken;
    text.remove_prefix(static_cast<std::size_t>(length - 1));
    return code;
}

void Append(std::string& text, char32_t code)
{
    if (code < 0x80) {
        text += static_cast<char>(code);
        return;
    }
    const int more = code < 0x800 ? 1 : code < 0x10000 ? 2 : 3;
    // The leading ones count the letter's bytes: for 0x20AC the mark is 0xE0, which with the top
    // bits 2 makes 0xE2.
    text += static_cast<char>((0xFF00u >> (more + 1) & 0xFF) | code >> 6 * more);
    for (int i = more - 1; i >= 0; --i)
        text += static_cast<char>(0x80 | (code >> 6 * i & 0x3F));
}

// On a system without it only the letters from A to Z change.
locale_t MakeUnicodeLocale()
{
    const locale_t unicode = newlocale(LC_CTYPE_MASK, "C.UTF-8", nullptr);
    return unicode ? unicode : newlocale(LC_CTYPE_MASK, "C", nullptr);
}

std::string MapLetters(std::string_view text, wint_t (*map)(wint_t, locale_t))
{
    static const locale_t unicode = MakeUnicodeLocale();
    std::string result;
    result.reserve(text.size());
    // One letter gives one letter, so "ß", whose capital form is two letters, can't become "SS".
    while (!text.empty())
        Append(result, map(TakeCodePoint(text), unicode));
    return result;
}

// "0", "0,5", "0:f2"
std::optional<Placeholder> ParsePlaceholder(std::string_view body)
{
    static constexpr int WidestColumn = 1000;
    Placeholder result;
    // The options are split off first, so a comma in them isn't taken for the width.
    if (const std::size_t colon = body.find(':'); colon != std::string_view::npos) {
        result.Options = body.substr(colon + 1);
        body = body.substr(0, colon);
    }
    const std::size_t comma = body.find(',');
    const std::optional<int> index = ParseNumber<int>(body.substr(0, comma));
    const std::optional<int> width =
        comma == std::string_view::npos ? std::optional(0) : ParseNumber<int>(body.substr(comma + 1));
    if (!index || *index < 0 || !width || std::abs(*width) > WidestColumn)
        return {};
    result.Index = *index;
    result.Width = *width;
    return result;
}

// The pattern with each placeholder replaced by what `write` makes of it; nothing if it is malformed.
template<class Write>
std::optional<std::string> ReplacePlaceholders(std::string_view pattern, const Write& write)
{
    std::string result;
    while (!pattern.empty()) {
        // Without a brace this is the whole rest, which is copied, and the loop ends.
        const std::size_t brace = std::min(pattern.find_first_of("{}"), pattern.size());
        result += pattern.substr(0, brace);
        pattern.remove_prefix(brace);
        if (pattern.empty())
            break;
        // A doubled brace stands for itself: "{{0}}" gives the text "{0}".
        if (pattern.size() > 1 && pattern[1] == pattern[0]) {
            result += pattern[0];
            pattern.remove_prefix(2);
            continue;
        }
        const std::size_t end = pattern.find_first_of("{}", 1);
        // Refuses a lone "}", a "{" without an end and one inside another.
        if (pattern[0] == '}' || end == std::string_view::npos || pattern[end] == '{')
            return {};
        const std::optional<Placeholder> placeholder = ParsePlaceholder(pattern.substr(1, end - 1));
        if (!placeholder)
            return {};
        const std::string value = write(*placeholder);
        const auto width = static_cast<std::size_t>(std::abs(placeholder->Width));
        // The width counts letters, not bytes, so "é" fills one place.
        std::size_t length = 0;
        for (std::string_view rest = value; !rest.empty(); ++length)
            TakeCodePoint(rest);
        const std::string blanks(width > length ? width - length : 0, ' ');
        // "42" becomes "   42" at width 5 and "42   " at width -5. A text that is too long isn't
        // cut.
        result += placeholder->Width > 0 ? blanks + value : value + blanks;
        pattern.remove_prefix(end + 1);
    }
    return result;
}

} // namespace

std::string TextValue::Text() const
{
    struct Writer
    {
        std::string operator()(std::monostate) const { return {}; }
        std::string operator()(bool value) const { return value ? "True" : "False"; }
        std::string operator()(std::int64_t value) const { return std::to_string(value); }
        std::string operator()(float value) const { return ShortestText(value); }
        std::string operator()(double value) const { return ShortestText(value); }
        std::string operator()(std::string_view value) const { return std::string(value); }
    };
    return std::visit(Writer{}, _value);
}

std::string TextValue::Text(int digits) const
{
    if (const auto* number = std::get_if<float>(&_value))
        return FixedText(*number, digits);
    if (const auto* number = std::get_if<double>(&_value))
        return FixedText(*number, digits);
    // Whole numbers get zeros: 7 with 2 digits is "7.00".
    if (const auto* number = std::get_if<std::int64_t>(&_value))
        return std::to_string(*number) + (digits > 0 ? "." + std::string(static_cast<std::size_t>(digits), '0') : "");
    return Text();
}

std::string FormatValues(std::string_view pattern, std::span<const TextValue> values)
{
    const auto write = [values](const Placeholder& placeholder) -> std::string {
        // A placeholder without a value shows nothing, though its width still gives blanks.
        if (static_cast<std::size_t>(placeholder.Index) >= values.size())
            return {};
        const TextValue& value = values[static_cast<std::size_t>(placeholder.Index)];
        const std::string_view options = placeholder.Options;
        // Options other than an f with 0 to 99 digits are ignored and leave the plain text.
        if (options.starts_with('f') || options.starts_with('F'))
            if (const std::optional<int> digits = ParseNumber<int>(options.substr(1));
                digits && *digits >= 0 && *digits < 100)
                return value.Text(*digits);
        return value.Text();
    };
    std::optional<std::string> text = ReplacePlaceholders(pattern, write);
    if (!text)
        Log::Warning("Malformed text: " + std::string(pattern));
    return text ? std::move(*text) : std::string(pattern);
}

std::optional<std::vector<Placeholder>> FindPlaceholders(std::string_view pattern)
{
    std::vector<Placeholder> found;
    // Runs the same scan with empty texts, so that it accepts just what FormatValues accepts.
    const auto note = [&found](const Placeholder& placeholder) {
        found.push_back(placeholder);
        return std::string();
    };
    return ReplacePlaceholders(pattern, note) ? std::optional(std::move(found)) : std::nullopt;
}

template<class Number>
std::optional<Number> ParseNumber(std::string_view text)
{
    text = Trim(text);
    // from_chars takes no leading "+". "+-5" keeps its plus and fails.
    if (text.size() > 1 && text[0] == '+' && text[1] != '-')
        text.remove_prefix(1);
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text has to be a number: "12px" fails, and so does one out of range.
    if (error != std::errc() || end != text.data() + text.size())
        return {};
    // from_chars also reads "inf" and "nan".
    if constexpr (std::is_floating_point_v<Number>)
        if (!std::isfinite(number))
            return {};
    return number;
}

// The template's body stands in this file, so other files can link only with these four types.
template std::optional<int> ParseNumber(std::string_view);
template std::optional<std::int64_t> ParseNumber(std::string_view);
template std::optional<float> ParseNumber(std::string_view);
template std::optional<double> ParseNumber(std::string_view);

std::u32string ToCodePoints(std::string_view text)
{
    std::u32string result;
    ToCodePoints(text, result);
    return result;
}

void ToCodePoints(std::string_view text, std::u32string& result)
{
    result.clear();
    // No text has more code points than bytes.
    result.reserve(text.size());
    while (!text.empty())
        result += TakeCodePoint(text);
}

std::string ToUtf8(std::u32string_view codePoints)
{
    std::string result;
    result.reserve(codePoints.size());
    for (const char32_t code : codePoints)
        Append(result, code);
    return result;
}

std::size_t Utf16Length(std::string_view text)
{
    std::size_t length = 0;
    // A code point above 0xFFFF takes a surrogate pair in UTF-16.
    while (!text.empty())
        length += TakeCodePoint(text) < 0x10000 ? 1 : 2;
    return length;
}

std::string UpperCase(std::string_view text) { return MapLetters(text, towupper_l); }
std::string LowerCase(std::string_view text) { return MapLetters(text, towlower_l); }

bool IsWhiteSpace(char32_t code)
{
    return (code >= 0x9 && code <= 0xD) || code == ' ' || code == 0x85 || code == 0xA0 || code == 0x1680 ||
           (code >= 0x2000 && code <= 0x200A) || code == 0x2028 || code == 0x2029 || code == 0x202F || code == 0x205F ||
           code == 0x3000;
}

std::string_view Trim(std::string_view text)
{
    // `rest` runs one letter ahead, so the first letter that is no blank stays in the text.
    for (std::string_view rest = text; !rest.empty() && IsWhiteSpace(TakeCodePoint(rest));)
        text = rest;
    while (!text.empty()) {
        std::size_t last = text.size() - 1;
        // Goes back over continuation bytes to where the last letter starts.
        while (last > 0 && (text[last] & 0xC0) == 0x80)
            --last;
        std::string_view letter = text.substr(last);
        // Bytes left over mean that a broken sequence ends the text; it stays.
        if (!IsWhiteSpace(TakeCodePoint(letter)) || !letter.empty())
            break;
        text = text.substr(0, last);
    }
    return text;
}

} // namespace Engine

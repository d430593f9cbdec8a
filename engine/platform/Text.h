#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

// Texts are UTF-8. Nothing here depends on the process's locale.
namespace Engine
{

// A value to be shown in a text, for the length of a call: it doesn't own a text that it was made from.
class TextValue
{
public:
    TextValue(std::nullptr_t = nullptr) {}
    TextValue(bool value) : _value(value) {}
    TextValue(float value) : _value(value) {}
    TextValue(double value) : _value(value) {}
    TextValue(const char* value)
    {
        if (value != nullptr)
            _value = std::string_view(value);
    }
    TextValue(std::string_view value) : _value(value) {}
    TextValue(const std::string& value) : _value(std::string_view(value)) {}
    template<class Number>
        requires(std::is_integral_v<Number> && !std::is_same_v<Number, char>)
    TextValue(Number value) : _value(static_cast<std::int64_t>(value))
    {}

    // Numbers in their shortest form with a point ("2", "2.5"); no value is an empty text.
    std::string Text() const;

    // With a fixed number of digits after the point, halves rounded away from zero; other values as Text().
    std::string Text(int digits) const;

private:
    std::variant<std::monostate, bool, std::int64_t, float, double, std::string_view> _value;
};

inline std::string ToText(TextValue value) { return value.Text(); }

// Fills {0}, {1,5} (at least five characters, right-aligned; left-aligned below zero) and {2:f2} (two digits after the
// point); {{ and }} are single braces. A missing value gives an empty text. A malformed pattern is returned as it is,
// with a warning.
std::string FormatValues(std::string_view pattern, std::span<const TextValue> values);

template<class... Values>
std::string Format(std::string_view pattern, const Values&... values)
{
    return FormatValues(pattern, std::array<TextValue, sizeof...(Values)>{TextValue(values)...});
}

struct Placeholder
{
    int Index = 0;
    int Width = 0;
    std::string_view Options; // what follows the colon
};

// In the order of the pattern; nothing if it is malformed.
std::optional<std::vector<Placeholder>> FindPlaceholders(std::string_view pattern);

// The whole text, but for white space around it, has to be one number that fits. For int, int64, float and double.
template<class Number>
std::optional<Number> ParseNumber(std::string_view text);

// Broken bytes become U+FFFD.
std::u32string ToCodePoints(std::string_view text);
// In place of what the result held, and in its memory.
void ToCodePoints(std::string_view text, std::u32string& result);
std::string ToUtf8(std::u32string_view codePoints);

// How long the text is in UTF-16, the measure of keyboards and character limits.
std::size_t Utf16Length(std::string_view text);

// Letter by letter, for Latin, Greek and Cyrillic with their accents.
std::string UpperCase(std::string_view text);
std::string LowerCase(std::string_view text);

bool IsWhiteSpace(char32_t codePoint);
std::string_view Trim(std::string_view text);

} // namespace Engine

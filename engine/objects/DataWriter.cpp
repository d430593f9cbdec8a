/*
 * Builds JSON in one string, adding a comma wherever one is due. No nesting is recorded: Separate
 * judges by the last character alone. Callers therefore have to pair each begin with its end and
 * give a key before each value in a map.
 */
#include "engine/objects/DataWriter.h"

#include "engine/platform/Text.h"

#include <charconv>
#include <cmath>

namespace Engine
{

void DataWriter::Separate()
{
    // No comma at the start, after an opening bracket or after the space that Key leaves. A quoted
    // text ends in its quote, so its content can't mislead this.
    if (!_json.empty() && _json.back() != '[' && _json.back() != '{' && _json.back() != ' ')
        _json += ", ";
}

void DataWriter::Quote(std::string_view text)
{
    _json += '"';
    // Broken bytes are replaced: they would make all of it no JSON.
    for (const char c : ToUtf8(ToCodePoints(text))) {
        if (c == '"' || c == '\\') {
            _json += '\\';
            _json += c;
        } else if (c == '\n') {
            _json += "\\n";
        } else if (static_cast<unsigned char>(c) < 0x20) {
            constexpr char Digits[] = "0123456789abcdef";
            _json += "\\u00";
            _json += Digits[c >> 4];
            _json += Digits[c & 15];
        } else {
            _json += c;
        }
    }
    _json += '"';
}

template<class T>
DataWriter& DataWriter::Add(T number)
{
    char digits[32];
    Separate();
    // Gives the shortest digits that read back as the same T, so the float 0.1 stays "0.1"; the
    // longest double takes 24 characters.
    _json.append(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
    return *this;
}

DataWriter& DataWriter::Null()
{
    Separate();
    _json += "null";
    return *this;
}

DataWriter& DataWriter::Flag(bool value)
{
    Separate();
    _json += value ? "true" : "false";
    return *this;
}

DataWriter& DataWriter::Number(std::int64_t value) { return Add(value); }
// A sum with zero has no sign when it is zero itself: nobody wants to read "-0".
DataWriter& DataWriter::Number(float value) { return std::isfinite(value) ? Add(value + 0.0f) : Null(); }
// JSON has no way to write infinity or NaN, so they become null.
DataWriter& DataWriter::Number(double value) { return std::isfinite(value) ? Add(value + 0.0) : Null(); }

DataWriter& DataWriter::Text(std::string_view value)
{
    Separate();
    Quote(value);
    return *this;
}

DataWriter& DataWriter::Raw(std::string_view json)
{
    // The text goes in as it is, so it must be one complete value without a space at its end.
    Separate();
    _json += json;
    return *this;
}

DataWriter& DataWriter::BeginList()
{
    Separate();
    _json += '[';
    return *this;
}

DataWriter& DataWriter::EndList()
{
    _json += ']';
    return *this;
}

DataWriter& DataWriter::BeginMap()
{
    Separate();
    _json += '{';
    return *this;
}

DataWriter& DataWriter::Key(std::string_view key)
{
    Separate();
    Quote(key);
    _json += ": ";
    return *this;
}

DataWriter& DataWriter::EndMap()
{
    _json += '}';
    return *this;
}

} // namespace Engine

#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace Ambrell::Localization
{

// A value that a text leaves open: {0}, {0:count} or {0:count:int}. Name and type tell translators what will stand
// there.
struct Parameter
{
    unsigned Number = 0;
    std::string Name;
    std::string Type = "object";

    // "[0] int count"
    std::string ToString() const { return "[" + std::to_string(Number) + "] " + Type + " " + Name; }
    bool operator==(const Parameter&) const = default;
};

// What stands for one of them.
struct IndexedParameter
{
    int Index = 0;
    std::string Parameter;

    std::string ToString() const { return "Index: " + std::to_string(Index) + " Parameter: " + Parameter; }
};

class ParameterFormatter
{
public:
    // A missing value is an empty text. A malformed text stays as it is, after a warning.
    static std::string Format(std::string_view text, std::span<const std::string> values);

    // By number. Nothing if the text is malformed or leaves a number out.
    static std::optional<std::vector<Parameter>> GetParameters(std::string_view text);
};

} // namespace Ambrell::Localization

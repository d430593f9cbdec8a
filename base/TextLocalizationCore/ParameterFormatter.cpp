/*
 * Works on the numbered placeholders of a text, either putting values in their place or listing
 * them with a name and a type. Both ways leave finding the braces to the engine; Parse then splits
 * what follows the number. Nothing is kept between calls.
 */
#include "base/TextLocalizationCore/ParameterFormatter.h"

#include "engine/platform/Text.h"

#include <map>

namespace Ambrell::Localization
{

namespace
{

// The options "count:int" give the name count and the type int. Without options, number 0 becomes
// param_0 and the type stays object.
Parameter Parse(const Engine::Placeholder& placeholder)
{
    const std::string_view options = placeholder.Options;
    const std::size_t end = options.find(':');
    const std::string_view name = options.substr(0, end);
    const std::string_view rest = end == options.npos ? std::string_view() : options.substr(end + 1);
    const std::string_view type = rest.substr(0, rest.find(':'));

    Parameter parameter{.Number = static_cast<unsigned>(placeholder.Index), .Name = std::string(name)};
    if (name.empty())
        parameter.Name = "param_" + std::to_string(placeholder.Index);
    if (!type.empty())
        parameter.Type = type;
    return parameter;
}

} // namespace

std::string ParameterFormatter::Format(std::string_view text, std::span<const std::string> values)
{
    return Engine::FormatValues(text, std::vector<Engine::TextValue>(values.begin(), values.end()));
}

std::optional<std::vector<Parameter>> ParameterFormatter::GetParameters(std::string_view text)
{
    const auto placeholders = Engine::FindPlaceholders(text);
    if (!placeholders)
        return {};
    std::map<int, Parameter> found;
    // A number may occur more than once: "{0:count} {0}" keeps count, because a bare occurrence
    // doesn't replace an earlier one, while a later one with options does.
    for (const Engine::Placeholder& placeholder : *placeholders)
        if (placeholder.Options.empty())
            found.try_emplace(placeholder.Index, Parse(placeholder));
        else
            found.insert_or_assign(placeholder.Index, Parse(placeholder));

    std::vector<Parameter> parameters;
    // The map runs in rising order, so a number has to equal the count of those before it: {0} and
    // {2} fail at 2, where 1 is due.
    for (auto& [number, parameter] : found)
        if (number == static_cast<int>(parameters.size()))
            parameters.push_back(std::move(parameter));
        else
            return {};
    return parameters;
}

} // namespace Ambrell::Localization

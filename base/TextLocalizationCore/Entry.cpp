/*
 * Reads and changes the texts of one entry and tracks which of them differ from the last commit.
 * SetText puts the old text aside the first time a language is set, IsChanged compares with it,
 * and Commit forgets it.
 */
#include "base/TextLocalizationCore/Entry.h"

#include "engine/objects/Values.h"

#include <algorithm>

namespace Ambrell::Localization
{

const std::string& Entry::Text(SystemLanguage language) const
{
    // Lives on after the call, so that a reference can be returned for a missing language too.
    static const std::string none;
    const std::string* text = Texts.Find(language);
    return text ? *text : none;
}

std::vector<SystemLanguage> Entry::NotEmptyLanguages() const
{
    std::vector<SystemLanguage> languages;
    for (const auto& [language, text] : Texts)
        if (!text.empty())
            languages.push_back(language);
    return languages;
}

Filter Entry::Filter() const
{
    // If several are filled in, the enumeration goes before the number and the number before the
    // word.
    if (!ValueEnum.empty())
        return Filter::Enum;
    if (FilterValueInt)
        return Filter::Integer;
    return FilterValueString ? Filter::String : Filter::None;
}

void Entry::SetText(SystemLanguage language, std::string text)
{
    // Must happen before the text is replaced, and just once per commit: setting "a" to "b" and
    // back to "a" counts as unchanged.
    if (!_originValues.Find(language))
        _originValues[language] = Texts.Find(language) ? std::optional(Text(language)) : std::nullopt;
    Texts[language] = std::move(text);
}

bool Entry::IsChanged(SystemLanguage language) const
{
    const std::optional<std::string>* origin = _originValues.Find(language);
    // A language that is new has no origin, which differs from every text, even an empty one.
    return origin && *origin != Text(language);
}

bool Entry::Changed() const
{
    return std::ranges::any_of(Texts, [this](const auto& text) { return IsChanged(text.first); });
}

void Entry::Describe(Engine::Fields<Entry>& fields)
{
    fields.Add<&Entry::Guid, &Entry::Key, &Entry::GroupName, &Entry::SelectedEnumName, &Entry::ValueEnum,
               &Entry::FilterValueInt, &Entry::FilterValueString, &Entry::Version, &Entry::Texts>();
}

} // namespace Ambrell::Localization

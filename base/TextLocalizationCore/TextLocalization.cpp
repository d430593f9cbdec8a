/*
 * Loads the asset's texts into a table and looks them up by id and language. An id has a row with
 * one text per language, in the order of the language list, so a language's position in that list
 * is also its place in the row. The language is settled at the first request and then kept both in
 * _language and in the preferences. A later change is saved first and then announced through
 * LanguageChanged.
 */
#include "base/TextLocalizationCore/TextLocalization.h"

#include "base/TextLocalizationCore/Asset.h"
#include "base/TextLocalizationCore/Locale.h"
#include "base/TextLocalizationCore/ParameterFormatter.h"
#include "engine/platform/Log.h"
#include "engine/platform/Preferences.h"

#include <algorithm>

namespace Ambrell::Localization
{

namespace
{

constexpr std::string_view LanguageKey = "Language";
// Of earlier versions, with numbers of their own.
constexpr std::string_view OldLanguageKey = "Localization_language_index";

// Lookups return references, so a failed one needs an empty string that outlives the call.
const std::string none;

// A stored 28 becomes Portuguese_pt_BR. The key is deleted at once, so the old number counts a
// single time; Language() then saves the outcome under LanguageKey.
SystemLanguage TakeOldLanguage()
{
    const int index = Engine::Preferences::GetWhole(OldLanguageKey);
    Engine::Preferences::Delete(OldLanguageKey);
    switch (index) {
    case 10:
        return SystemLanguage::English_en;
    case 28:
        return SystemLanguage::Portuguese_pt_BR;
    case 30:
        return SystemLanguage::Russian_ru;
    default:
        return SystemLanguage::Unknown;
    }
}

void WarnOf(SystemLanguage language)
{
    Engine::Log::Warning("[Localization] " + Engine::NameOf(language) + " is unsupported language");
}

} // namespace

void TextLocalization::RuntimeInitialization()
{
    const Asset& asset = Asset::Instance();
    // Starting from an empty table keeps a second call from appending to rows that are already
    // full.
    _store = {asset.Languages(), {}};
    for (const Entry& entry : asset.Entries) {
        std::vector<std::string>& texts = _store.Texts[entry.Id()];
        for (const SystemLanguage language : _store.Languages) {
            const std::string& text = entry.Text(language);
            texts.push_back(text.empty() ? entry.Text(asset.DefaultLanguage) : text);
        }
    }
}

const TextLocalization::Store& TextLocalization::Texts()
{
    // An empty language list is the mark for texts that aren't loaded yet.
    if (_store.Languages.empty())
        RuntimeInitialization();
    return _store;
}

SystemLanguage TextLocalization::Language()
{
    // Unknown means that no language has been settled yet. Settling it here doesn't raise
    // LanguageChanged.
    if (_language == SystemLanguage::Unknown) {
        _language = ChooseLanguage();
        Engine::Preferences::SetWhole(LanguageKey, static_cast<int>(_language));
    }
    return _language;
}

SystemLanguage TextLocalization::ChooseLanguage()
{
    if (Engine::Preferences::Has(OldLanguageKey))
        if (const SystemLanguage old = TakeOldLanguage(); IsSupportedLanguage(old))
            return old;
    const auto stored = static_cast<SystemLanguage>(Engine::Preferences::GetWhole(LanguageKey));
    if (IsSupportedLanguage(stored))
        return stored;
    const SystemLanguage ofSystem = Locale::GetSystemLanguage();
    return ofSystem == SystemLanguage::Unknown ? Asset::Instance().DefaultLanguage : ofSystem;
}

void TextLocalization::SetLanguage(SystemLanguage language)
{
    if (!IsSupportedLanguage(language))
        return WarnOf(language);
    Engine::Preferences::SetWhole(LanguageKey, static_cast<int>(language));
    if (language == _language)
        return;
    // Set before the event, so that a listener that asks Language() gets the new one.
    _language = language;
    LanguageChanged(language);
}

const std::vector<SystemLanguage>& TextLocalization::SupportedLanguage() { return Texts().Languages; }

bool TextLocalization::IsSupportedLanguage(SystemLanguage language)
{
    return std::ranges::find(SupportedLanguage(), language) != SupportedLanguage().end();
}

bool TextLocalization::ContainsKey(int id) { return Texts().Texts.contains(id); }

const std::string& TextLocalization::GetTranslations(int id, SystemLanguage language)
{
    const Store& store = Texts();
    const auto place = std::ranges::find(store.Languages, language);
    // Where there are no texts at all, no language is to blame.
    if (place == store.Languages.end() && !store.Texts.empty()) {
        WarnOf(language);
        return none;
    }
    // If place is the end here, the table is empty; the search then fails before the position is
    // used.
    const auto entry = store.Texts.find(id);
    if (entry == store.Texts.end()) {
        Engine::Log::Warning("[Localization] " + std::to_string(id) + " is not found");
        return none;
    }
    return entry->second[static_cast<std::size_t>(place - store.Languages.begin())];
}

std::string TextLocalization::GetTranslations(int id, SystemLanguage language, std::span<const std::string> parameters)
{
    return ParameterFormatter::Format(GetTranslations(id, language), parameters);
}

} // namespace Ambrell::Localization

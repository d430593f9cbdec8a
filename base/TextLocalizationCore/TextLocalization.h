#pragma once

#include "base/TextLocalizationCore/SystemLanguage.h"
#include "engine/objects/Static.h"
#include "engine/tasks/Event.h"

#include <span>
#include <string>
#include <unordered_map>
#include <vector>

namespace Ambrell::Localization
{

// The game's texts in the player's language: the one that was chosen before, else the system's, else the texts' own
// default. A text that isn't translated shows in the default language; an unknown one is empty, after a warning.
class TextLocalization
{
public:
    static inline Engine::Event<SystemLanguage> LanguageChanged;

    // Reads all texts. Happens by itself when one is needed earlier.
    static void RuntimeInitialization();

    static SystemLanguage Language();
    // Kept for the next start. An unsupported one changes nothing.
    static void SetLanguage(SystemLanguage language);
    static bool IsSupportedLanguage(SystemLanguage language);
    static const std::vector<SystemLanguage>& SupportedLanguage();

    static bool ContainsKey(int id);
    static const std::string& GetTranslations(int id) { return GetTranslations(id, Language()); }
    static const std::string& GetTranslations(int id, SystemLanguage language);
    // With the values in the place of {0}, {1} and so on.
    static std::string GetTranslations(int id, SystemLanguage language, std::span<const std::string> parameters);

private:
    struct Store
    {
        std::vector<SystemLanguage> Languages;
        // One text for each of the languages.
        std::unordered_map<int, std::vector<std::string>> Texts;
    };

    static const Store& Texts();
    static SystemLanguage ChooseLanguage();

    static inline auto& _store = Engine::Static<Store>();
    static inline auto& _language = Engine::Static(SystemLanguage::Unknown);
};

} // namespace Ambrell::Localization

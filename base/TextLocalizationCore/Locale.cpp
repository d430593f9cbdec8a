/*
 * Finds the game's language for a locale code by comparing it with the names of the SystemLanguage
 * values. The system's code is tried as a whole and then without its region.
 */
#include "base/TextLocalizationCore/Locale.h"

#include "base/TextLocalizationCore/TextLocalization.h"
#include "engine/platform/Locale.h"

namespace Ambrell::Localization
{

SystemLanguage Locale::GetSystemLanguage()
{
    const std::string_view code = Engine::Locale::Get();
    // For "pt_BR" the second try is "pt". A code without an underscore is simply tried twice.
    for (const std::string_view wanted : {code, code.substr(0, code.find('_'))})
        if (const SystemLanguage language = String2Language(wanted); TextLocalization::IsSupportedLanguage(language))
            return language;
    return SystemLanguage::Unknown;
}

SystemLanguage Locale::String2Language(std::string_view code)
{
    // The code is what follows the first underscore of the name; names without one are passed
    // over.
    for (const auto& [name, language] : Engine::EntriesOf<SystemLanguage>())
        if (const std::size_t end = name.find('_'); end != name.npos && name.substr(end + 1) == code)
            return language;
    return SystemLanguage::Unknown;
}

} // namespace Ambrell::Localization

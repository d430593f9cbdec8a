/*
 * Keeps one locale string for the whole process; FromEnvironment only works out a value, which a
 * caller hands to Set.
 */
#include "engine/platform/Locale.h"

#include <cstdlib>
#include <string_view>
#include <utility>

namespace Engine::Locale
{

namespace
{

std::string current;

} // namespace

const std::string& Get() { return current; }
void Set(std::string locale) { current = std::move(locale); }

std::string FromEnvironment()
{
    for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(name);
        if (value == nullptr || *value == '\0')
            continue;
        const std::string_view text(value);
        // Cuts off encoding and modifier, so "pt_BR.UTF-8" gives "pt_BR"; without either, the
        // whole text stays.
        const std::string_view locale = text.substr(0, text.find_first_of(".@"));
        return locale == "C" || locale == "POSIX" ? std::string() : std::string(locale);
    }
    return {};
}

} // namespace Engine::Locale

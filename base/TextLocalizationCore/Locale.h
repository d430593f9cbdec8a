#pragma once

#include "base/TextLocalizationCore/SystemLanguage.h"

#include <string_view>

namespace Ambrell::Localization
{

class Locale
{
public:
    // The supported language that suits the system best, or Unknown.
    static SystemLanguage GetSystemLanguage();

    // Portuguese_pt_BR for "pt_BR"; Unknown for a locale that has no language of its own.
    static SystemLanguage String2Language(std::string_view code);
};

} // namespace Ambrell::Localization

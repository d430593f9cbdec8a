#pragma once

#include "engine/platform/Text.h"

#include <string_view>

namespace Ambrell::Localization
{

class StringExtensions
{
public:
    // Whether the text has the value in it; false if either is empty.
    static bool Contains(std::string_view text, std::string_view value, bool caseIgnore)
    {
        if (text.empty() || value.empty())
            return false;
        return caseIgnore ? Engine::LowerCase(text).find(Engine::LowerCase(value)) != std::string::npos
                          : text.find(value) != text.npos;
    }
};

} // namespace Ambrell::Localization

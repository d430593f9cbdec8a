#pragma once

#include "core/kit/Character.h"

#include <string>

namespace Tarmora
{

class NameGenerator
{
public:
    // "Harry Smith"
    static std::string Get(SexType sexType);
};

} // namespace Tarmora

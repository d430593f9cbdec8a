#pragma once

#include "app/Driver.h"

#include <stdexcept>
#include <string>

namespace Skyquay
{

// The answer to a command of the driven run that must not fail.
inline std::string RunOrThrow(Driver& driver, const std::string& command)
{
    std::string answer = driver.Run(command);
    if (answer.starts_with("{\"error\""))
        throw std::runtime_error(command + ": " + answer);
    return answer;
}

} // namespace Skyquay

#pragma once

#include <string_view>

namespace Ambrell
{

// What this program was built from.
class Version
{
public:
    // How many commits there were.
    static const std::string_view BuildNumber;
    static const std::string_view Commit;
    static const std::string_view Branch;
    // Of the commit, in seconds since 1970, so that equal sources give equal programs.
    static const int BuildDate;

    static bool IsMaster() { return Branch == "master"; }
};

} // namespace Ambrell

#pragma once

namespace Tarmora
{

// The room's lists.
class Core
{
public:
    // The classes that data files may name.
    static void Register();

    // Everything that lives as long as the process, as in a new one.
    static void Reset();
};

} // namespace Tarmora

#pragma once

namespace Tarmora
{

class Core
{
public:
    // The classes of this room that data files may name.
    static void Register();

    // What lives as long as the process is as in a new one.
    static void Reset();
};

} // namespace Tarmora

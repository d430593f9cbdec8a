#pragma once

namespace Tarmora
{

// The classes of this room that data files may name.
void RegisterCore();

// What lives as long as the process is as in a new one.
void ResetCore();

} // namespace Tarmora

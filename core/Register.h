#pragma once

namespace Tarmora
{

// The classes of this room that data files may name.
void RegisterCore();

// Everything that lives as long as the process, as in a new one. Assets have their own reset.
void ResetCore();

} // namespace Tarmora

#pragma once

namespace Ambrell
{

// The classes of this room that data files may name.
void RegisterBase();

// Everything that lives as long as the process, as in a new one. Assets have their own reset.
void ResetBase();

} // namespace Ambrell

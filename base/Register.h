#pragma once

namespace Ambrell
{

// The classes of this room that data files may name.
void RegisterBase();

} // namespace Ambrell

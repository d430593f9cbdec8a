#pragma once

namespace Tarmora
{

// The classes of this room that data files may name.
void RegisterScreens();

} // namespace Tarmora

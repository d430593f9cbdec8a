#pragma once

namespace Tarmora
{

// The classes of this room that data files may name.
void RegisterScreens();

// As in a new process.
void ResetScreens();

} // namespace Tarmora

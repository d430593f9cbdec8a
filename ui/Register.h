#pragma once

namespace Ambrell::UI
{

// The classes of this room that data files may name.
void RegisterUi();

// Everything that lives as long as the process, as in a new one. Assets, the recycler among them, have their own reset.
void ResetUi();

} // namespace Ambrell::UI

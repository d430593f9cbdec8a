#pragma once

namespace Ambrell::UI
{

// The classes of this room that data files may name.
void RegisterUi();

} // namespace Ambrell::UI

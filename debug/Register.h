#pragma once

namespace Tarmora
{

// The classes of this room that data files may name.
void RegisterDebug();
// After the first scene: puts the panel over the game and ties it to the screens, if the debug service is present.
void StartDebug();

} // namespace Tarmora

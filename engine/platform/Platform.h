#pragma once

#include <string>

// Everything that comes from outside the game. A new process is driven: frames last a sixtieth of a second, random
// numbers come from seed 0, the clock shows a fixed date, files go to a fresh temporary folder, there is no network,
// and links, shares and vibrations are only written down (Reports.h). Each piece can be set by itself.
namespace Engine::Platform
{

// Connects the game to the real world: clocks, system locale, the player's own folder, network, phone.
void Connect();

// As in a new process. Tests call it between each other.
void Reset();

// The frame loop calls it first in every frame: clocks, input and application state move on.
void StartFrame();

} // namespace Engine::Platform

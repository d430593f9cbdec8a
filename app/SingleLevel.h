#pragma once

#include "app/Options.h"

// One mini-game by itself, on the gameplay page: its options from the chosen one on are the game's only loop. There is
// no logo, no menu, and no advertisement between the levels.
namespace Skyquay::SingleLevel
{

// In place of the first scene. Throws WrongOption unless the mini-game is among the settings, with its scene and this
// option.
void Start(const LevelChoice& level);

} // namespace Skyquay::SingleLevel

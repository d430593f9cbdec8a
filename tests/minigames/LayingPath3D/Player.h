#pragma once

#include "minigames/LayingPath3D/Domino.h"
#include "tests/minigames/Finger.h"

namespace Tarmora::LayingPath3D
{

// One stroke over those of the tiles that still hang.
void Sweep(Test::Finger& thumb, const Tiles& tiles);

} // namespace Tarmora::LayingPath3D

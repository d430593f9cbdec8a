#pragma once

namespace Tarmora::WeightSuitcases
{

void Register();
// Puts the game's statics back.
void Reset();

} // namespace Tarmora::WeightSuitcases

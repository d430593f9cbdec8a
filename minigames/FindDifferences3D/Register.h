/*
 * Declares the call that makes this minigame's components known to the engine.
 */
#pragma once

namespace Tarmora::FindDifferences3D
{

void Register();

} // namespace Tarmora::FindDifferences3D

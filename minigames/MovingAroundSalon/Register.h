/*
 * Declares the one call that registers this minigame's types.
 */
#pragma once

namespace Tarmora::MovingAroundSalon
{

void Register();

} // namespace Tarmora::MovingAroundSalon

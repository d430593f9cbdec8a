#pragma once

namespace Tarmora::MovingAroundSalon
{

void Register();
void Reset();

} // namespace Tarmora::MovingAroundSalon

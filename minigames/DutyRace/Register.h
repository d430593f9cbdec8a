#pragma once

namespace Tarmora::DutyRace
{

void Register();
void Reset();

} // namespace Tarmora::DutyRace

#pragma once

namespace Tarmora::DutyRace
{

void Register();

} // namespace Tarmora::DutyRace

#pragma once

namespace Tarmora::DutyFree
{

void Register();

} // namespace Tarmora::DutyFree

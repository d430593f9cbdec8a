#pragma once

namespace Tarmora::FillBus
{

void Register();
void Reset();

} // namespace Tarmora::FillBus

#pragma once

namespace Tarmora::FillBus
{

void Register();

} // namespace Tarmora::FillBus

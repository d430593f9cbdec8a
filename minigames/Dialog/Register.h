#pragma once

namespace Tarmora::Dialog
{

void Register();
void Reset();

} // namespace Tarmora::Dialog

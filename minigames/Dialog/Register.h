#pragma once

namespace Tarmora::Dialog
{

void Register();

} // namespace Tarmora::Dialog

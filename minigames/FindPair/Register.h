#pragma once

namespace Tarmora::FindPair
{

void Register();

} // namespace Tarmora::FindPair

#pragma once

namespace Tarmora::Runner
{

void Register();

} // namespace Tarmora::Runner

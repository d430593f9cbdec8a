#pragma once

namespace Tarmora::PassportControl
{

void Register();

} // namespace Tarmora::PassportControl

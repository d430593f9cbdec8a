#pragma once

namespace Tarmora::PassportStamp
{

void Register();

} // namespace Tarmora::PassportStamp

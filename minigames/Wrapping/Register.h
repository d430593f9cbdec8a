#pragma once

namespace Tarmora::Wrapping
{

void Register();

} // namespace Tarmora::Wrapping

#pragma once

namespace Tarmora::LayingPath3D
{

void Register();

} // namespace Tarmora::LayingPath3D

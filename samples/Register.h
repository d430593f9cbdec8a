#pragma once

namespace Tarmora
{

// The classes of the scenes that only `--scene` opens.
void RegisterSamples();

} // namespace Tarmora

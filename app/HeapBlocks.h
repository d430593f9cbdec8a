#pragma once

#include <cstddef>

namespace Skyquay::HeapBlocks
{

// How many blocks this thread has taken from the heap by `new` so far.
std::size_t Taken();
// Is called for each block that this thread takes, but not for those that it takes itself. Null for nobody.
void Observe(void (*observer)());

} // namespace Skyquay::HeapBlocks

#pragma once

#include <cstddef>

namespace Skyquay::HeapBlocks
{

// How many blocks this thread has taken from the heap by `new` so far.
std::size_t Taken();

} // namespace Skyquay::HeapBlocks

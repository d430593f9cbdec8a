/*
 * Counts, for each thread, the blocks taken from the heap, and tells an observer of each. Normally
 * its own operator new does the counting; under the address sanitizer a hook does, which the first
 * call of Taken installs.
 */
#include "app/HeapBlocks.h"

#include <cstdlib>
#include <new>
#include <utility>

namespace
{

constinit thread_local std::size_t taken = 0;
constinit thread_local void (*observer)() = nullptr;

void Count()
{
    ++taken;
    // The observer is taken out while it runs, or a block that it takes itself would call it again
    // without end.
    if (const auto tell = std::exchange(observer, nullptr)) {
        tell();
        observer = tell;
    }
}

} // namespace

void Skyquay::HeapBlocks::Observe(void (*newObserver)()) { observer = newObserver; }

#if __has_feature(address_sanitizer)

// The sanitizer's own new and delete find more faults.
#include <sanitizer/allocator_interface.h>

std::size_t Skyquay::HeapBlocks::Taken()
{
    [[maybe_unused]] static const int hook = __sanitizer_install_malloc_and_free_hooks(
        [](const volatile void*, std::size_t) { Count(); }, [](const volatile void*) {});
    return taken;
}

#else

std::size_t Skyquay::HeapBlocks::Taken() { return taken; }

// The forms for arrays come down to these.
void* operator new(std::size_t size)
{
    Count();
    for (;;) {
        // malloc may return null for size 0, which would look like a lack of memory.
        if (void* block = std::malloc(size > 0 ? size : 1))
            return block;
        const std::new_handler makeRoom = std::get_new_handler();
        if (!makeRoom)
            throw std::bad_alloc();
        makeRoom();
    }
}

void operator delete(void* block) noexcept { std::free(block); }
void operator delete(void* block, std::size_t) noexcept { std::free(block); }

#endif

#include "engine/physics/SolverMemory.h"

#include <LinearMath/btAlignedAllocator.h>
#include <array>
#include <cstddef>
#include <new>
#include <utility>

namespace Engine
{

namespace
{

// Stands before what the solver gets.
struct Header
{
    // The block's size, in grains.
    std::size_t Grains;
    Header* NextFree = nullptr;
};

constexpr std::size_t Grain = 64;

// A chain of free blocks for each size. Larger blocks go back to the heap.
constinit std::array<Header*, 32> firstFree{};

void* Take(std::size_t bytes)
{
    const std::size_t grains = (sizeof(Header) + bytes + Grain - 1) / Grain;
    if (grains < firstFree.size() && firstFree[grains])
        return std::exchange(firstFree[grains], firstFree[grains]->NextFree) + 1;
    return new (::operator new(grains * Grain)) Header{grains} + 1;
}

void GiveBack(void* block)
{
    Header* header = static_cast<Header*>(block) - 1;
    if (header->Grains < firstFree.size())
        header->NextFree = std::exchange(firstFree[header->Grains], header);
    else
        ::operator delete(header);
}

} // namespace

void SolverMemory::KeepFreedBlocks() { btAlignedAllocSetCustom(&Take, &GiveBack); }

} // namespace Engine

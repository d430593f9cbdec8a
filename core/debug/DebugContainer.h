#pragma once

#include "core/debug/DebugEntry.h"

#include <span>
#include <vector>

namespace Tarmora
{

class DebugTable;

// Entries that come onto the debug panel, and leave it, together.
class DebugContainer
{
public:
    DebugContainer() = default;
    DebugContainer(const DebugContainer&) = delete;
    DebugContainer& operator=(const DebugContainer&) = delete;
    virtual ~DebugContainer() = default;

    // In the order in which they are shown. They stay the same for as long as the container lives.
    std::span<const DebugEntry> Entries();

protected:
    // Once, when the entries are first asked for. An override calls that of its base.
    virtual void Describe(DebugTable& table) = 0;

private:
    std::vector<DebugEntry> _entries;
};

} // namespace Tarmora

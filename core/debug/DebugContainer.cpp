/*
 * Has the container describe itself into a temporary table and keeps the sorted result.
 */
#include "core/debug/DebugContainer.h"

#include "core/debug/DebugTable.h"

namespace Tarmora
{

std::span<const DebugEntry> DebugContainer::Entries()
{
    if (_entries.empty()) {
        DebugTable table;
        Describe(table);
        _entries = table.Sorted();
    }
    return _entries;
}

} // namespace Tarmora

/*
 * Collects the rows that a container describes, then sorts them for the panel. Each kind of row
 * starts in Add, which stamps it with the current category, and then gets the functions that its
 * kind needs. Flags and enumerations are numbers with a list of names.
 */
#include "core/debug/DebugTable.h"

#include <map>

namespace Tarmora
{

DebugEntry& DebugTable::Add(Type kind, std::string name)
{
    // The reference leads into a vector, so it is good only until the next entry is added. Options
    // such as SortAt have to be chained on at once.
    DebugEntry& entry = _entries.emplace_back();
    entry._kind = kind;
    entry._category = _category;
    entry._name = std::move(name);
    return entry;
}

DebugEntry& DebugTable::Action(std::string name, std::function<void()> run)
{
    DebugEntry& entry = Add(Type::Action, std::move(name));
    entry._run = std::move(run);
    return entry;
}

DebugEntry& DebugTable::AddNumber(Type kind, std::string name, std::function<int()> get, std::function<void(int)> set)
{
    DebugEntry& entry = Add(kind, std::move(name));
    entry._get = std::move(get);
    entry._set = std::move(set);
    return entry;
}

DebugEntry& DebugTable::AddChoice(Type kind, std::string name, std::vector<std::string_view> choices,
                                  std::function<int()> get, std::function<void(int)> set)
{
    DebugEntry& entry = AddNumber(kind, std::move(name), std::move(get), std::move(set));
    entry._choices = std::move(choices);
    // Two choices give the limits 0 and 1. These keep SetValue from passing on a place that has no
    // choice.
    return entry.Between(0, static_cast<int>(entry._choices.size()) - 1);
}

DebugEntry& DebugTable::AddText(std::string name, std::function<std::string()> get,
                                std::function<void(std::string)> set)
{
    DebugEntry& entry = Add(Type::Text, std::move(name));
    entry._getText = std::move(get);
    // An empty setter stays empty through this conversion, which is what marks the text as
    // read-only.
    entry._setText = std::move(set);
    return entry;
}

std::vector<DebugEntry> DebugTable::Sorted() const
{
    // The key is the position of the category's first entry, then the entry's own sort number.
    // Equal keys keep the order in which they were added. Entries A, B and another A with sort -1
    // get (0, 0), (1, 0) and (0, -1), so the last one comes first, then A, then B. A category that
    // is taken up again later thus stays in one block.
    std::multimap<std::pair<std::ptrdiff_t, int>, const DebugEntry*> order;
    for (const DebugEntry& entry : _entries) {
        const auto firstOfCategory = std::ranges::find(_entries, entry.Category(), &DebugEntry::Category);
        order.emplace(std::pair(firstOfCategory - _entries.begin(), entry.Sort()), &entry);
    }
    std::vector<DebugEntry> sorted;
    for (const auto& [place, entry] : order)
        sorted.push_back(*entry);
    return sorted;
}

} // namespace Tarmora

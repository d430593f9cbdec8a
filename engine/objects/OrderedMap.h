#pragma once

#include <algorithm>
#include <cstddef>
#include <utility>
#include <vector>

namespace Engine
{

// Values by key, in the order in which they were added. For small numbers of them: keys are compared one by one.
template<class Key, class Value>
class OrderedMap
{
public:
    using Entry = std::pair<Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> entries) : _entries(entries) {}

    // The value, or null.
    Value* Find(const Key& key)
    {
        const auto found = std::ranges::find(_entries, key, &Entry::first);
        return found == _entries.end() ? nullptr : &found->second;
    }
    const Value* Find(const Key& key) const { return const_cast<OrderedMap*>(this)->Find(key); }
    bool Contains(const Key& key) const { return Find(key) != nullptr; }

    // The value, made anew if there is none.
    Value& operator[](const Key& key)
    {
        if (Value* found = Find(key))
            return *found;
        return _entries.emplace_back(key, Value{}).second;
    }

    bool Remove(const Key& key)
    {
        return std::erase_if(_entries, [&](const Entry& entry) { return entry.first == key; }) > 0;
    }
    void Clear() { _entries.clear(); }

    std::size_t Count() const { return _entries.size(); }
    bool IsEmpty() const { return _entries.empty(); }
    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

    bool operator==(const OrderedMap&) const = default;

private:
    std::vector<Entry> _entries;
};

} // namespace Engine

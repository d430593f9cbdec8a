/*
 * Wraps a vector and raises Changed after altering it, so that a handler already sees the new
 * contents; Insert is the exception. Reading by index and Set throw if there is no such index,
 * while RemoveAt and Insert leave that check to their callers.
 */
#pragma once

#include "engine/tasks/Event.h"

#include <algorithm>
#include <cstddef>
#include <vector>

namespace Ambrell::UI::Core
{

// A list that tells when it has changed, but not of what was inserted.
template<class T>
class ObservableList
{
public:
    Engine::Event<> Changed;

    int Count() const { return static_cast<int>(_items.size()); }
    const T& operator[](int index) const { return _items.at(static_cast<std::size_t>(index)); }
    auto begin() const { return _items.begin(); }
    auto end() const { return _items.end(); }

    void Add(T value)
    {
        _items.push_back(std::move(value));
        Changed();
    }
    void Set(int index, T value)
    {
        _items.at(static_cast<std::size_t>(index)) = std::move(value);
        Changed();
    }
    // The first one like this.
    void Remove(const T& value)
    {
        if (const auto found = std::ranges::find(_items, value); found != _items.end())
            _items.erase(found);
        // Raised even if nothing was found.
        Changed();
    }
    void RemoveAt(int index)
    {
        // The index must lie between 0 and Count() - 1, which LinearListView::Remove ensures.
        _items.erase(_items.begin() + index);
        Changed();
    }
    void Clear()
    {
        _items.clear();
        Changed();
    }

    // Count() is a valid index too, and appends.
    void Insert(int index, T value) { _items.insert(_items.begin() + index, std::move(value)); }

private:
    std::vector<T> _items;
};

} // namespace Ambrell::UI::Core

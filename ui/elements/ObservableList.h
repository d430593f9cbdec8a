/*
 * Wraps a vector and, except on Insert, calls Changed once the vector has its new content, so that
 * listeners can read the list as it now is. The event carries no index or value.
 */
#pragma once

#include "engine/tasks/Event.h"

#include <algorithm>
#include <cstddef>
#include <utility>
#include <vector>

namespace Ambrell::UI::Core
{

// A list that tells when something was added at its end, set or taken away. Insert is silent.
template<class T>
class ObservableList
{
public:
    Engine::Event<> Changed;

    std::size_t Count() const { return _items.size(); }
    const T& operator[](std::size_t index) const { return _items.at(index); }
    auto begin() const { return _items.begin(); }
    auto end() const { return _items.end(); }

    void Add(T value)
    {
        _items.push_back(std::move(value));
        Changed();
    }
    void Insert(std::size_t index, T value)
    {
        // The index must not exceed Count; Count itself appends.
        _items.insert(_items.begin() + static_cast<std::ptrdiff_t>(index), std::move(value));
    }
    void Set(std::size_t index, T value)
    {
        // An index out of range throws here, before Changed.
        _items.at(index) = std::move(value);
        Changed();
    }
    // The first that is equal.
    void Remove(const T& value)
    {
        if (const auto found = std::ranges::find(_items, value); found != _items.end())
            _items.erase(found);
        Changed();
    }
    void RemoveAt(std::size_t index)
    {
        // The index must be below Count, as erasing at the end is undefined.
        _items.erase(_items.begin() + static_cast<std::ptrdiff_t>(index));
        Changed();
    }
    void Clear()
    {
        _items.clear();
        Changed();
    }

private:
    std::vector<T> _items;
};

} // namespace Ambrell::UI::Core

/*
 * Keeps items in a deque: they come in at the back and leave at the front, so index 0 is the
 * oldest. Enqueue, Dequeue and Clear raise a version counter; an enumerator remembers the count it
 * started with and compares it before each step. Taking or peeking from an empty queue throws,
 * except in the forms that return an optional or take a default.
 */
#pragma once

#include <algorithm>
#include <cstddef>
#include <deque>
#include <iterator>
#include <optional>
#include <span>
#include <stdexcept>
#include <utility>
#include <vector>

namespace Ambrell::UI
{

// First in, first out; the newest item and those between can be looked at, too. Walking over it while it changes throws
// at the next step.
template<class T>
class ViewsQueue
{
public:
    ViewsQueue() = default;
    explicit ViewsQueue(const std::vector<T>& items) : _items(items.begin(), items.end()) {}

    std::size_t Count() const { return _items.size(); }
    bool Contains(const T& item) const { return std::ranges::find(_items, item) != _items.end(); }
    // The oldest comes first.
    std::vector<T> ToArray() const { return {_items.begin(), _items.end()}; }
    void CopyTo(std::span<T> array, std::size_t arrayIndex) const
    {
        // An index equal to the size passes, so an empty queue can be copied to the very end of a
        // span.
        if (arrayIndex > array.size())
            throw std::out_of_range(
                "Index was out of range. Must be non-negative and less than the size of the collection.");
        // The subtraction can't wrap round, as arrayIndex is at most the size by now. With 5
        // places, index 3 and 3 items, 2 < 3 throws before anything is written.
        if (array.size() - arrayIndex < Count())
            throw std::invalid_argument("Offset and length were out of bounds for the array or count is greater than "
                                        "the number of elements from index to the end of the source collection.");
        std::ranges::copy(_items, array.subspan(arrayIndex).begin());
    }
    // Leaves the version alone: order and indices stay the same, so a walk under way can go on.
    void TrimExcess() { _items.shrink_to_fit(); }

    void Enqueue(T item)
    {
        _items.push_back(std::move(item));
        ++_version;
    }

    T Dequeue()
    {
        CheckNotEmpty();
        // Moved out first, because pop_front destroys the slot.
        T oldest = std::move(_items.front());
        _items.pop_front();
        ++_version;
        return oldest;
    }
    std::optional<T> TryDequeue() { return _items.empty() ? std::nullopt : std::optional(Dequeue()); }

    void Clear()
    {
        _items.clear();
        ++_version;
    }

    // The oldest item.
    const T& Peek() const
    {
        CheckNotEmpty();
        // The reference outlives later Enqueues, since a deque doesn't move its elements when it
        // grows at the back, but not the item's removal or a TrimExcess.
        return _items.front();
    }
    T Peek(T defaultValue) const { return _items.empty() ? std::move(defaultValue) : _items.front(); }
    // The one that came so many items after the oldest.
    std::optional<T> TryPeek(std::size_t offset = 0) const
    {
        // With three items, offsets 0 to 2 give a copy and 3 gives nothing.
        return offset < _items.size() ? std::optional(_items[offset]) : std::nullopt;
    }

    // The newest item.
    const T& PeekLast() const
    {
        CheckNotEmpty();
        return _items.back();
    }
    T PeekLast(T defaultValue) const { return _items.empty() ? std::move(defaultValue) : _items.back(); }

    class Enumerator
    {
    public:
        explicit Enumerator(const ViewsQueue& queue) : _queue(&queue), _version(queue._version) {}

        T operator*() const { return _queue->_items[_index]; }
        Enumerator& operator++()
        {
            if (_version != _queue->_version)
                throw std::logic_error("Collection was modified; enumeration operation may not execute.");
            ++_index;
            return *this;
        }
        bool operator==(std::default_sentinel_t) const { return _index == _queue->_items.size(); }

    private:
        // Not owned: the queue has to outlive the walk.
        const ViewsQueue* _queue;
        std::size_t _index = 0;
        int _version;
    };
    Enumerator begin() const { return Enumerator(*this); }
    static std::default_sentinel_t end() { return {}; }

private:
    void CheckNotEmpty() const
    {
        if (_items.empty())
            throw std::logic_error("Queue empty.");
    }

    std::deque<T> _items;
    int _version = 0;
};

} // namespace Ambrell::UI

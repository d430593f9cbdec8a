#pragma once

#include <deque>
#include <optional>
#include <utility>

namespace Ambrell::UI
{

// A line that can be joined at either end.
template<class T>
class PopupStack
{
public:
    bool IsEmpty() const { return _items.empty(); }
    void Clear() { _items.clear(); }

    // The head, or null.
    const T* Peek() const { return _items.empty() ? nullptr : &_items.front(); }
    std::optional<T> Pop()
    {
        if (_items.empty())
            return {};
        T head = std::move(_items.front());
        _items.pop_front();
        return head;
    }
    void PushInHead(T item) { _items.push_front(std::move(item)); }
    void PushInTail(T item) { _items.push_back(std::move(item)); }

private:
    std::deque<T> _items;
};

} // namespace Ambrell::UI

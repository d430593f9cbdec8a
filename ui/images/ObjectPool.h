#pragma once

#include "engine/platform/Log.h"

#include <cstddef>
#include <deque>
#include <vector>

namespace Ambrell::UI
{

// Lends things that are taken up and put down all the time, the last one that came back first. It keeps them as long as
// it lives. Main thread only.
template<class T>
class ObjectPool
{
public:
    using Action = void (*)(T& element);

    explicit ObjectPool(Action actionOnReceive = nullptr, Action actionOnRelease = nullptr)
        : _receive(actionOnReceive), _release(actionOnRelease)
    {}

    T& Get()
    {
        if (_stack.empty())
            _stack.push_back(&_elements.emplace_back());
        T& element = *_stack.back();
        _stack.pop_back();
        if (_receive)
            _receive(element);
        return element;
    }

    void Release(T& element)
    {
        if (!_stack.empty() && _stack.back() == &element)
            return Engine::Log::Error("Element released to its pool twice.");
        if (_release)
            _release(element);
        _stack.push_back(&element);
    }

    std::size_t CountAll() const { return _elements.size(); }
    std::size_t CountActive() const { return CountAll() - CountInactive(); }
    std::size_t CountInactive() const { return _stack.size(); }

private:
    Action _receive, _release;
    std::deque<T> _elements;
    std::vector<T*> _stack;
};

} // namespace Ambrell::UI

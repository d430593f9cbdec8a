/*
 * Stores elements in place up to a fixed number, then in a vector. The size alone tells which of
 * the two holds the list.
 */
#pragma once

#include <array>
#include <cstddef>
#include <type_traits>
#include <vector>

namespace Engine
{

// A list that takes memory from the heap only when it grows beyond its first places.
template<class T, std::size_t Places>
class ShortList
{
    static_assert(std::is_trivially_copyable_v<T>);

public:
    using value_type = T;

    void push_back(const T& value)
    {
        // All elements move over together, so that they stay in one row: with ten places, the
        // eleventh copies ten and then adds itself.
        if (_size == Places && _more.empty())
            _more.assign(_first.begin(), _first.end());
        if (_size < Places)
            _first[_size] = value;
        else
            _more.push_back(value);
        ++_size;
    }

    // Pointers obtained here no longer lead into the list once it has outgrown its places.
    T* begin() { return _size > Places ? _more.data() : _first.data(); }
    T* end() { return begin() + _size; }
    const T* begin() const { return _size > Places ? _more.data() : _first.data(); }
    const T* end() const { return begin() + _size; }
    const T& operator[](std::size_t index) const { return begin()[index]; }
    std::size_t size() const { return _size; }
    bool empty() const { return _size == 0; }

private:
    std::size_t _size = 0;
    std::array<T, Places> _first;
    std::vector<T> _more;
};

} // namespace Engine

#pragma once

#include <concepts>
#include <type_traits>

// Setters that notice whether anything changes.
namespace Ambrell::UI::Property
{

// True if the field held another value.
template<class T>
bool Set(T& current, const std::type_identity_t<T>& value)
{
    if (current == value)
        return false;
    current = value;
    return true;
}

// Calls before a new value is stored. The callback may take the field, as it still is, and the new value, which it may
// replace.
template<class T, class Changed>
void Set(T& current, std::type_identity_t<T> value, Changed&& changed)
{
    if (current == value)
        return;
    if constexpr (std::invocable<Changed, T&, T&>)
        changed(current, value);
    else
        changed();
    current = value;
}

} // namespace Ambrell::UI::Property

#pragma once

#include <functional>
#include <utility>

namespace Engine
{

void AddReset(std::function<void()> reset);

// Makes a value that the game keeps in a static. When the game ends it gets its first value again:
//
//     static inline bool& ShowBanner = Engine::Static(true);
//     static inline std::vector<int>& Levels = Engine::Static<std::vector<int>>();
//
// References to objects and events with handlers of theirs need none: they end with the objects.
template<class T>
T& Static(T first = {})
{
    T& value = *new T(first);
    AddReset([&value, first = std::move(first)] { value = first; });
    return value;
}

// Gives all of them their first values.
void ResetStatics();

} // namespace Engine

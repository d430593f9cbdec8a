#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Engine
{

// Sorting layers by name, in drawing order. "Default" is always there.
class SortingLayers
{
public:
    static void Set(std::vector<std::string> names);
    // The number of a layer; -1 for an unknown name.
    static int Find(std::string_view name);
};

} // namespace Engine

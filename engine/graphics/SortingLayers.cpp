/*
 * Keeps one process-wide list of layer names, where a name's index is its number.
 */
#include "engine/graphics/SortingLayers.h"

#include <algorithm>

namespace Engine
{

namespace
{

std::vector<std::string>& LayerNames()
{
    static std::vector<std::string> names{"Default"};
    return names;
}

} // namespace

void SortingLayers::Set(std::vector<std::string> names)
{
    // Put in front, it moves the others up: {"Back", "Front"} becomes Default 0, Back 1, Front 2.
    if (std::ranges::find(names, "Default") == names.end())
        names.insert(names.begin(), "Default");
    LayerNames() = std::move(names);
}

int SortingLayers::Find(std::string_view name)
{
    const auto found = std::ranges::find(LayerNames(), name);
    return found == LayerNames().end() ? -1 : static_cast<int>(found - LayerNames().begin());
}

} // namespace Engine

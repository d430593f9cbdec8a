/*
 * Translates between layer names and numbers through the library's table.
 */
#include "engine/objects/Layers.h"

#include "engine/objects/Library.h"

namespace Engine
{

std::optional<Layer> Layer::Named(std::string_view name)
{
    const auto& numbers = Library::The().LayerNumbers();
    const auto found = numbers.find(name);
    return found == numbers.end() ? std::nullopt : std::optional(Layer{found->second});
}

std::string Layer::Name() const
{
    // If two names share a number, the alphabetically first one is returned, as the map is sorted
    // by name.
    for (const auto& [name, number] : Library::The().LayerNumbers())
        if (number == Number)
            return name;
    return std::to_string(Number);
}

} // namespace Engine

#include "engine/graphics/Property.h"

#include <algorithm>
#include <deque>

namespace Engine
{

namespace
{

std::deque<std::string>& Names()
{
    static std::deque<std::string> names{"_Color", "_MainTex"};
    return names;
}

} // namespace

Property::Property(std::string_view name)
{
    std::deque<std::string>& names = Names();
    const auto found = std::find(names.begin(), names.end(), name);
    _number = static_cast<std::uint16_t>(found - names.begin());
    if (found == names.end())
        names.emplace_back(name);
}

const std::string& Property::Name() const { return Names()[_number & 0x7fff]; }

} // namespace Engine
